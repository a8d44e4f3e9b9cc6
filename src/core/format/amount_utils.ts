const TEN_THOUSAND = 10_000;
const HUNDRED_MILLION = 100_000_000;
const DAY = 86_400_000;
const RECENT_DAYS = ["今天", "昨天", "前天"];

const two = (part: number) => String(part).padStart(2, "0");

/** Nothing for none. The limits belong to the smaller form, unlike those of `nice`. */
function valueToNumberString(count: number) {
  if (!count) return "";
  if (count < TEN_THOUSAND) return String(count);
  if (count <= 10 * TEN_THOUSAND) return `${(count / TEN_THOUSAND).toFixed(1)}万`;
  if (count <= HUNDRED_MILLION) return `${Math.trunc(count / TEN_THOUSAND)}万`;
  return `${(count / HUNDRED_MILLION).toFixed(1)}亿`;
}

/** Counts and times as the community writes them. */
export const AmountUtils = {
  valueToNumberString,
  /** For buttons, which say what they do while nobody has done it. */
  valueToNumberStringOfLike: (count: number) => valueToNumberString(count) || "点赞",
  valueToNumberStringOfComment: (count: number) => valueToNumberString(count) || "评论",

  /** When something was posted, as it is said at the time `now`; both in milliseconds. Days are 24 hours long. */
  timeIntervalToUpdateTime(time: number, now = Date.now()) {
    const seconds = Math.trunc((now - time) / 1000);
    const date = new Date(time);
    if (seconds <= 60 || Number.isNaN(date.getTime())) return "刚刚";
    if (seconds >= 120 && seconds < 3600) return `${Math.trunc(seconds / 60)}分钟前`;
    const recent = RECENT_DAYS[Math.trunc((now - time) / DAY)];
    if (recent) return `${recent}${two(date.getHours())}:${two(date.getMinutes())}`;
    const day = `${two(date.getMonth() + 1)}月${date.getDate()}日`;
    return date.getFullYear() === new Date(now).getFullYear() ? day : `${date.getFullYear()}年${day}`;
  },
};
