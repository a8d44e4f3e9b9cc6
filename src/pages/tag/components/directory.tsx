import { useEffect, useRef, useState } from "react";
import { AnchorController } from "#components/anchor/anchor.tsx";
import { center } from "#components/scroller/center.ts";
import { useFollowScroll } from "#components/scroller/follow_scroll.ts";
import type { Tag } from "#components/tag_item/tag.ts";
import { defaultTagController } from "#components/tag_item/tag_controller.tsx";
import { TagItemsCol4 } from "#components/tag_item/tag_items.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { DirectoryPage } from "../services/groups.ts";
import css from "./directory.module.css";
import { Recommended } from "./recommended.tsx";

/** A group counts as reached when its name is so near to its place, in pixels. */
const HEAD_START = 20;

interface DirectoryProps extends Pick<DirectoryPage, "groups" | "recommended"> {
  /** The groups that are there already. */
  items: DirectoryPage["items"];
}

/** Groups of tags. The chip of the one in sight is marked, and a tap on another's leads there. */
export function Directory({ groups, recommended, items }: DirectoryProps) {
  const [shown, setShown] = useState(0);
  const chips = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLDivElement>(null);
  /** Where the groups begin. */
  const [anchors] = useState<AnchorController[]>([]);
  /** The group that a tap on its chip leads to, until it is there. */
  const wanted = useRef<number>(undefined);

  useEffect(() => {
    const chip = chips.current?.children[shown];
    if (chip) center(chips.current!, chip as HTMLElement);
  }, [shown]);
  useFollowScroll(() => {
    if (wanted.current !== undefined || !chips.current) return;
    const edge = chips.current.getBoundingClientRect().bottom + HEAD_START;
    const place = [...list.current!.children].findLastIndex((group) => group.getBoundingClientRect().top <= edge);
    if (place >= 0) setShown(place);
  });
  const goTo = async (tag: Tag) => {
    const place = items.findIndex(({ id }) => id === tag.id);
    if (place < 0) return; // the group still loads
    wanted.current = place;
    await anchors[place]!.scrollIntoView();
    await new Promise(requestAnimationFrame); // the list tells of the last step then
    if (wanted.current !== place) return; // another chip was tapped meanwhile
    wanted.current = undefined;
    setShown(place);
  };

  return (
    <div>
      {recommended.map((section, i) => (
        <Recommended key={i} {...section} />
      ))}
      {groups.length > 0 && (
        <div ref={chips} className={css.chips}>
          {groups.map((tag, i) => (
            <Reportable key={i} data={chipData(tag, i)}>
              {(node) => (
                <button
                  type="button"
                  className={css.chip}
                  aria-current={i === shown}
                  onClick={node.onTap(() => void goTo(tag))}
                >
                  {tag.name}
                </button>
              )}
            </Reportable>
          ))}
        </div>
      )}
      <div ref={list}>
        {items.map(({ name, tags }, i) => (
          <section key={i} className={css.group}>
            <div className={css.anchor}>{(anchors[i] ??= new AnchorController()).buildAnchor()}</div>
            {name && tags.length > 0 && (
              <Reportable data={new ReportableData({ module: name })}>
                <h2 className={css.name}>{name}</h2>
                <div className={css.tags}>
                  <TagItemsCol4 tags={tags} controller={defaultTagController} />
                </div>
              </Reportable>
            )}
          </section>
        ))}
      </div>
    </div>
  );
}

const chipData = ({ id }: Tag, index: number) =>
  new ReportableData({ element: "tagclasstab", elementType: "tagid", elementId: id, elementIndex: index });
