/** Counts what readers change and what is asked for, which says what came first. */
let count = 0;
/** When the answer was asked for that is being taken in. */
let asked = Number.POSITIVE_INFINITY;

export const nextMoment = () => ++count;

/** Whether the answer that is being taken in was asked for after this moment. One that nobody has waited for is new. */
export const isAskedAfter = (moment: number) => asked > moment;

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
