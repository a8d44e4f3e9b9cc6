/** A logical clock: counts the changes that readers make and the requests that are sent, to tell what came first. */
let count = 0;
let asked: number | undefined;

export const nextMoment = () => ++count;

/** When the request was sent whose answer is being taken over. What comes from no request is new. */
export const askedAt = () => asked ?? nextMoment();

/** Wraps `take` for the answer to a request that is sent now: stores keep what the reader changes before it comes. */
export function askedNow<Args extends unknown[], Result>(take: (...answer: Args) => Result) {
  const moment = nextMoment();
  return (...answer: Args) => {
    const outer = asked;
    asked = moment;
    try {
      return take(...answer);
    } finally {
      asked = outer;
    }
  };
}
