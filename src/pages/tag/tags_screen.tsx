import { Page } from "#components/page/page.tsx";
import { Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { Directory } from "./components/directory.tsx";
import { type DirectoryPage, loadGroup } from "./services/groups.ts";

const data = new ReportableData({ eventType: "P", page: "tagpage" });

/** All tags in their groups, which load one after the other. */
export default function TagsScreen() {
  const { frame, items, first } = useScrollerList(
    ({ pageIndex }): Promise<DirectoryPage> => loadGroup(pageIndex, first?.groups),
    { idOf: "none", isTimed: true }, // each page is the group that it asks for
  );
  return (
    <Page title="标签">
      <div>
        <Reportable data={data} isVisibleReporter>
          <Scroller {...frame} minPages={first?.groups.length}>
            {first && <Directory {...first} items={items} />}
          </Scroller>
        </Reportable>
      </div>
    </Page>
  );
}
