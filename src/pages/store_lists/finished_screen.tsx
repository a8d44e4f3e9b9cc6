import { Page } from "#components/page/page.tsx";
import { HeaderTabs } from "#components/tabify/header_tabs.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { Size } from "#packages/kt_ui/units.ts";
import { type FinishedTab, loadFinished } from "./components/finished_sections.ts";
import { MembershipOffer } from "./components/membership_offer.tsx";
import { ModuleList } from "./components/module_list.tsx";
import { TagLink } from "./components/tag_link.tsx";

const TABS: readonly FinishedTab[] = [
  { title: "言情完结", type: "1", name: "yqTab", operationTagType: "-1", tagId: "-31001" },
  { title: "纯爱完结", type: "2", name: "caTab", operationTagType: "-1", tagId: "-31002" },
];
/** Each has a page to itself. Links know them by these names. */
const SHORT_STORIES: readonly FinishedTab[] = [
  { title: "言情袖珍·完结", type: "1", name: "shortPureIndex", operationTagType: "0", tagId: "-40101" },
  { title: "纯爱袖珍·完结", type: "2", name: "shortYQIndex", operationTagType: "0", tagId: "-40102" },
];

/** The finished books of the store, or its finished short stories of one kind. */
export default function FinishedScreen({ name }: { name?: string }) {
  const short = SHORT_STORIES.find((tab) => tab.name === name);
  if (short) {
    return (
      <Page title="火爆完结" trailing={<TagLink tagId={short.tagId} name="全部完结" />}>
        <div>
          <Finished tab={short} />
        </div>
      </Page>
    );
  }
  return (
    <MembershipOffer page="finishbook">
      {(bottom) => (
        <HeaderTabs tabs={TABS} name={name}>
          {(tab) => <Finished tab={tab} bottom={bottom} />}
        </HeaderTabs>
      )}
    </MembershipOffer>
  );
}

const Finished = ({ tab, bottom }: { tab: FinishedTab; bottom?: Size }) => (
  <ModuleList
    data={new ReportableData({ eventType: "P", page: "finishbook", pageType: tab.title })}
    load={({ pageIndex }) => loadFinished(tab, pageIndex)}
    bottom={bottom}
  />
);
