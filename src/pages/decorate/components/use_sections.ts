import { reaction } from "mobx";
import { useEffect, useState } from "react";
import { AnchorController } from "#components/anchor/anchor.tsx";
import { useScrollerList } from "#components/scroller/scroller.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { decorationUser } from "../services/decoration_user.ts";
import type { DecorationKind } from "../services/decorations.ts";
import type { Goal } from "../services/goals.ts";
import { type Item, wardrobe } from "../services/wardrobe.ts";

export interface Section<T> {
  title: string;
  items: readonly T[];
  anchor: AnchorController;
}

interface Part<T> {
  title: string;
  items: readonly T[];
}

export interface TabAnswer<T> {
  data: { userInfo: unknown } & { [part in "recommendInfo" | "memberInfo" | "actInfo" | "useInfo"]?: Part<T> };
}

interface SectionOptions {
  /** All of it is what the reader has. */
  isOwn?: boolean;
  /** They are on their way to one of the items. */
  isSought?: () => boolean;
}

/** Loads a list anew, once the reader sees it, when they may have got something. */
export function useFollowWardrobe({ controller }: ReturnType<typeof useScrollerList>["frame"]) {
  useEffect(() => {
    const reload = () => controller.whenSeen?.(() => void controller.requestRefresh({ needMove: false }));
    return reaction(() => wardrobe.version, reload);
  }, [controller]);
}

/** The titled parts of a tab, and which of them the reader has unfolded. */
export function useSections<T extends Partial<Item>>(
  kind: DecorationKind | "emoji",
  load: () => Promise<TabAnswer<T>>,
  { isOwn = false, isSought = () => false }: SectionOptions = {},
) {
  const [unfolded, setUnfolded] = useState<ReadonlySet<string>>(new Set());
  const loadAll = async () => {
    const { userInfo, recommendInfo, memberInfo, actInfo, useInfo } = (await load()).data;
    const parts = [recommendInfo, memberInfo, actInfo, useInfo].filter((part) => part?.title && part.items.length);
    return {
      userInfo,
      items: parts.map((part) => ({
        title: part!.title,
        items: part!.items,
        anchor: new AnchorController(),
      })),
      isLast: true,
      /** So many show of a folded part: few while an item is sought, so that its part comes into sight whole. */
      rows: isSought() ? 1 : 2,
    };
  };
  const list = useScrollerList(loadAll, {
    idOf: "none",
    isOwn,
    isTimed: true,
    onPage({ userInfo, items }) {
      decorationUser.learn(userInfo);
      if (kind !== "emoji") wardrobe.learn(kind, items.flatMap((section) => section.items) as Item[]);
      if (kind === "theme") setUnfolded(new Set());
    },
  });
  useFollowWardrobe(list.frame);
  return { ...list, unfolded, unfold: (title: string) => setUnfolded(new Set([...unfolded, title])) };
}

/** Brings what the reader wants to see into sight, once there is a list. An item comes to the front of its part. */
export function useGoal<T extends Item>(
  { first, items: sections, setItems }: ReturnType<typeof useSections<T>>,
  goal: Goal | undefined,
  onArrive: (item: T | undefined) => void,
) {
  useEffect(() => {
    if (!goal || !first) return;
    const isWanted = ({ id }: T) => goal.id !== undefined && id === goal.id;
    const place = sections.findIndex(({ title, items }) => title === goal.title || items.some(isWanted));
    const section = sections[place];
    const item = section?.items.find(isWanted);
    onArrive(item);
    if (!section) return;
    if (item)
      setItems((all) =>
        all.with(place, { ...section, items: [item, ...section.items.filter((other) => other !== item)] }),
      );
    requestAnimationFrame(() => {
      section.anchor.scrollIntoView().catch((error) => ZqLogger.debug(`not brought into sight: ${error}`));
    });
  }, [goal, first]);
}
