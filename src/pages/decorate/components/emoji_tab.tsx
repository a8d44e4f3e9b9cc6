/*
 * Lists the packs of emoticons in titled sections and opens a pack's page on a tap. The page
 * learns about the pack from its address alone, which packUrl builds in a long or a short form.
 * The section titled as WELFARE decides which form a pack gets.
 */
import { Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "../services/api.ts";
import type { Emoji } from "../services/decorations.ts";
import { elements } from "../services/reports.ts";
import { EmojiItem } from "./item_cells.tsx";
import { Sections } from "./sections.tsx";
import { useSections } from "./use_sections.ts";

/** Its packs come with all that their page shows; the page asks for what the others hold. */
const WELFARE = "福利专属";

/** The address of a pack's page. */
export function packUrl({ packageId = "", imgUrl, ...pack }: Emoji, isWhole = false) {
  const { type, status, name, desc, emojiType } = pack;
  const details = { type, status, columns: emojiType, name, desc, imgUrl, emojiType };
  // The short form for packageId "12" and imgUrl "a/b" ends in
  // isMemberEmoji=1&packageId=12&imgUrl=a%2Fb. The long form has isMemberEmoji=0 and adds the
  // details, with emojiType given twice, once as columns.
  const query = isWhole ? { isMemberEmoji: 0, packageId, ...details } : { isMemberEmoji: 1, packageId, imgUrl };
  const pairs = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return `/decorate/emojiPreview?${pairs.join("&")}`;
}

/** Packs of emoticons for the keyboard. */
export function EmojiTab() {
  const navigate = useNavigate();
  const list = useSections("emoji", api.getEmojiTab);
  // Packs are matched by identity, which works because Sections hands out the same objects from
  // list.items. Without such a section the set is empty and every pack gets the short form.
  const welfare = new Set(list.items.find(({ title }) => title === WELFARE)?.items);
  const open = (pack: Emoji) => navigate(packUrl(pack, welfare.has(pack)));
  return (
    <Reportable data={new ReportableData({ eventType: "P", pageType: elements.emoji })} isVisibleReporter>
      <Scroller {...list.frame} empty={ScrollerEmpty.normal("新表情包即将上线，敬请期待～")}>
        <Sections sections={list.items} columns={3} rows={2} unfolded={list.unfolded} onUnfold={list.unfold}>
          {(pack) => <EmojiItem item={pack} onTap={() => open(pack)} />}
        </Sections>
      </Scroller>
    </Reportable>
  );
}
