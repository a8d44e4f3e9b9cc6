/*
 * Shows what the reader has, in four tabs, with a link to the help pages in the header. Unlike in
 * the shop, the tabs get no goals, and the address can only choose which one opens.
 */
import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { HelpCenter } from "#core/help_center.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { own } from "#core/user/own.tsx";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { HeaderLink } from "./components/header_link.tsx";
import { MyBackgroundTab, MyThemeTab } from "./components/skin_tab.tsx";
import { WornTab } from "./components/worn_tab.tsx";

/** What the reader has from the shop. */
function MyDecorateScreen({ tab = "" }: { tab?: string }) {
  // The order here is the order on the page, and `name` is what the address is matched against.
  // "theme" opens index 2; "emoji" has no tab here, so `findIndex` gives -1 and the first one
  // opens.
  const tabs = [
    { name: "pendant", title: "头像挂件", scene: <WornTab kind="pendant" /> },
    { name: "reader", title: "阅读背景", scene: <MyBackgroundTab /> },
    { name: "theme", title: "主题皮肤", scene: <MyThemeTab /> },
    { name: "bgc", title: "评论装扮", scene: <WornTab kind="bgc" /> },
  ];
  const help = HelpCenter.helpCenterUrl({ iosCat: 11890, androidCat: 11891 });
  return (
    <Reportable data={new ReportableData({ page: "mydressup" })}>
      <Page title="我的装扮" trailing={<HeaderLink text="说明" url={help} element="docs" />}>
        <NormalTabifyTabs
          initialIndex={Math.max(
            0,
            tabs.findIndex(({ name }) => name === tab),
          )}
          tabs={tabs}
        />
      </Page>
    </Reportable>
  );
}
/**
 * The screen leaves this module only as wrapped by `own`; the bare component isn't exported.
 */
export default own(MyDecorateScreen);
