/*
 * Shows the week and lets the reader collect its coins. The helpers in week.ts derive the button
 * and the tree from the week given as a prop. A tap runs claim, one at a time: it makes sure that
 * the week is current, asks for the coins, shows the prize and reloads through the parent.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { Avatar } from "#components/avatar/avatar.tsx";
import { usePictureUrl } from "#components/book_cover/cover_address.ts";
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Modal } from "#core/modal/modal.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api, type User, type Week } from "../services/api.ts";
import { claimOf, treeOf } from "../services/week.ts";
import css from "./reading_week.module.css";
import { Rewards } from "./rewards.tsx";

interface ReadingWeekProps {
  week: Week;
  /** Nothing until it is known who they are. */
  user?: User;
  /**
   * Undefined counts as not knowing what is left, and then nothing is claimed.
   */
  reload: () => Promise<Week | undefined>;
}

/** The reader's week: minutes, rewards, and a tree that grows with them. */
export const ReadingWeek = observer(function ReadingWeek({ week, user, reload }: ReadingWeekProps) {
  const context = usePageContext();
  const claims = useOneAtATime();
  const { text, canClaim } = claimOf(week);

  /** What shows is what is left to collect. */
  const isCurrent = useRef(true);
  // If the reload throws, isCurrent keeps its old value, which after a claim is false.
  const renew = async () => {
    const left = await reload();
    isCurrent.current = !!left;
    return left;
  };
  /** The coins are paid out once: after a claim nothing more is claimed until it is known what is left. */
  const claim = async () => {
    // The renewed week has to come from the return value, because `week` in this closure still
    // belongs to the render in which the tap was made.
    const left = isCurrent.current ? week : await renew();
    if (!left || !claimOf(left).canClaim) return;
    // Cleared before the request: a failed call may leave open whether the coins were paid, so
    // that case needs a reload before the next attempt too.
    isCurrent.current = false;
    const prize = await api.receive().catch((error) => defaultOnError(error, "出错了，请查看是否已领取"));
    // The dialog is not awaited, so the reload goes on while it is open.
    if (prize) void Modal.dialog(({ close }) => <Prize coin={prize.data.coin} onClose={close} />, context);
    // Awaited so that the claim, and with it the disabled button, lasts until the reload has
    // ended.
    await renew().catch((error) => ZqLogger.error(`the week after a claim: ${error}`)); // the next tap asks again
  };
  return (
    <div className={css.page}>
      <p className={css.reader}>
        <Avatar size={20} avatarUrl={user?.headImage} />
        <span className={css.name}>{user?.nickName ?? "墨柚书友"}</span>
        本周已读
      </p>
      <p className={css.minutes}>
        <span>{week.totalMins}</span>分钟
      </p>
      <p className={css.restart}>每周一凌晨重新计算</p>
      {week.listInfo.length > 0 && (
        <>
          <Rewards week={week} />
          <div className={css.bottom}>
            <Tree path={treeOf(week)} />
            <Button
              mode="linear"
              size="lg"
              skin="primary"
              width="100%"
              text={text}
              disabled={!canClaim || claims.isRunning}
              onTap={() => void claims.run(claim).catch(defaultOnError)}
            />
          </div>
        </>
      )}
    </div>
  );
});

function Tree({ path }: { path?: string }) {
  // A hook cannot be skipped, so it is called even without a picture, and `path &&` below then
  // leaves src undefined. That happens once eight rewards are collected, as the list of trees ends
  // at seven.
  const url = usePictureUrl(path ?? "");
  return <ZqImage className={css.tree} src={path && url} fit="contain" />;
}

const Prize = ({ coin, onClose }: { coin: string; onClose: () => void }) => (
  <div className={css.prize}>
    <h2>恭喜获得</h2>
    <ZqImage src="resources/imgs/reading_logo.png" width={ppx(68)} height={ppx(68)} />
    <p>墨柚币 x {coin}</p>
    <Button mode="linear" size="lg" skin="primary" width="100%" text="知道了" onTap={onClose} />
  </div>
);
