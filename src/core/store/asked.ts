/** Counts what readers change and what is asked for, which says what came first. */
let count = 0;
let asked: number | undefined;

export const nextMoment = () => ++count;

/** When the answer was asked for that is being taken in. One that nobody has waited for is new. */
export const askedAt = () => asked ?? nextMoment();

/** Takes an answer that is asked for now: stores leave what the reader changes until it comes as it is. */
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
