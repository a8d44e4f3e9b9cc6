/*
 * Draws the balance line with and without gifts for three pairs of balances: both zero, only the
 * first filled, and both filled.
 */
import { BalanceLine } from "#components/balances/balance_line.tsx";
import { Sample } from "../components/sample.tsx";

export default function BalanceLines() {
  return (
    <>
      {[
        [0, 0],
        [20, 0],
        [20, 30],
      ].map(([ios, other]) => (
        <Sample key={`${ios}+${other}`} title={`BalanceLine: ${ios}, ${other}`}>
          <BalanceLine iosWorthBalance={ios!} worthBalance={other!} />
          <BalanceLine iosWorthBalance={ios!} worthBalance={other!} withGifts />
        </Sample>
      ))}
    </>
  );
}
