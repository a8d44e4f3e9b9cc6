/*
 * Lets the reader put a theme or background on, or go back to the default, with one button.
 * `WayButton` decides which way applies and calls back here, and both changes go through the one
 * `changing` runner. While the item's package downloads, a percentage takes the button's place.
 */
import { observer } from "mobx-react-lite";
import { Button } from "#components/button/button.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ZqTheme } from "#core/theme/theme.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Background, Theme } from "../services/decorations.ts";
import { DefaultTheme } from "../services/default_themes.ts";
import { packageOf } from "../services/packages.ts";
import type { Progress } from "../services/progress.ts";
import { type Skin, wearDefault, wearSkin } from "../services/skins.ts";
import type { Way } from "../services/ways.ts";
import { checkDarkMode } from "../shared/dark_mode_notice.ts";
import { WayButton } from "./way_button.tsx";

const LARGE: readonly Way[] = ["over", "soon", "activity"];
/**
 * `soon` gives the size alone, so `WayButton` keeps its own primary skin, while `inUse` gives a
 * hollow button over the full width.
 */
const lookOf = (way: Way) =>
  LARGE.includes(way)
    ? ({ size: "max" } as const)
    : ({ size: "lg", width: "100%", skin: way === "inUse" ? "hollow" : "primary" } as const);

export interface SkinButtonProps {
  kind: Skin;
  item: Theme | Background;
  /** It is the one that the reader looks at, and not one beside it. */
  isShown: boolean;
}

/** Under the preview of a theme or a background. */
export const SkinButton = observer(function SkinButton({ kind, item, isShown }: SkinButtonProps) {
  const context = usePageContext();
  const { progress } = packageOf(kind, item.id);
  const changing = useOneAtATime();
  const { isDark } = ZqTheme.data;

  /** `bought` is said of what they have just paid for. */
  const wear = (bought?: string) =>
    void changing.run(async () => {
      const mayGoOn = await checkDarkMode(context, item.applyMode === 2, { isWorn: kind === "background" });
      // A refusal above skips `wearSkin`, and counts as not worn just as a failed wearing does.
      const isWorn = mayGoOn && (await wearSkin(kind, item, bought));
      if (bought && !isWorn) Toast.show("购买成功"); // else it would sound as if that had failed
    });
  const restore = () =>
    void changing.run(async () => {
      try {
        // Awaited, so that a rejection reaches the catch before the toast of success can show.
        await wearDefault(kind, isDark);
        Toast.show("已恢复默认");
      } catch (error) {
        ZqLogger.error(`the default is not worn: ${error}`);
        Toast.show("恢复默认失败，请稍后再试");
      }
    });
  // The answer tells the shop whether the reader hears of the purchase from here. A neighbouring
  // page gives false and wears nothing; the shown one gives true at once, before the wearing has
  // ended.
  const meetBought = () => {
    if (isShown) wear("购买成功，已自动使用");
    return isShown;
  };
  // This return has to stay below the hooks, which React needs in the same order at each draw.
  if (progress.isRunning) return <Download progress={progress} />;
  return (
    <WayButton
      kind={kind}
      item={item}
      isDefault={kind === "theme" && item.id === DefaultTheme.getDefaultId(isDark)}
      look={lookOf}
      onUse={() => wear()}
      onRestore={restore}
      onBought={meetBought}
    />
  );
});

/** Only its digits change while a package comes. */
const Download = ({ progress }: { progress: Progress }) => (
  <Button mode="linear" skin="primary" size="lg" width="100%">
    <Percent progress={progress} />
  </Button>
);
/**
 * Reads `percent` in an observer of its own: `Download` is none, so digits read there would stand
 * still.
 */
const Percent = observer(({ progress }: { progress: Progress }) => <>下载中 {progress.percent}%</>);
