const frame = () => new Promise(requestAnimationFrame);

/** How long it takes from now until what this selector finds has been painted, in milliseconds. */
export async function firstPaint(draw: () => void, selector: string) {
  const start = performance.now();
  draw();
  do await frame();
  while (!document.querySelector(selector));
  await scheduler.postTask(() => {}, { priority: "user-blocking" }); // the frame ends before the next task begins
  return performance.now() - start;
}

/** How long what is on the page takes without a script, from its markup alone. */
export async function paintCopy(selector: string) {
  const { innerHTML } = document.body;
  document.body.replaceChildren();
  await new Promise((done) => setTimeout(done, 100)); // what the module does after its first paint is not the copy's
  return firstPaint(() => void (document.body.innerHTML = innerHTML), selector);
}
