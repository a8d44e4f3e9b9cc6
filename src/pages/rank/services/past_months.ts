const NAMES = "一_二_三_四_五_六_七_八_九_十_十一_十二".split("_");

/** The six months before the one of this day, the latest first. */
export function pastMonths(today: Date) {
  return Array.from({ length: 6 }, (_, i) => {
    const month = new Date(today.getFullYear(), today.getMonth() - 1 - i, 1);
    const year = String(month.getFullYear());
    const number = month.getMonth();
    return { year, name: `${NAMES[number]}月`, period: year + String(number + 1).padStart(2, "0") };
  });
}
