let press: Promise<number>;

/** Waits for a press of a key. */
export function awaitKey() {
  press = new Promise((done) => {
    const take = async ({ timeStamp }: Event) => {
      await new Promise(requestAnimationFrame);
      await scheduler.postTask(() => {}, { priority: "user-blocking" });
      done(performance.now() - timeStamp);
    };
    addEventListener("keydown", take, { once: true });
  });
}

/** The time from that press until the frame that shows it was there. */
export const keyTime = () => press;
