/*
 * Draws the head of a book list's page: its name, its owner, a row of counts and the owner's
 * recommendation. Only whether the recommendation is unfolded is state of its own; the rest is
 * derived from `info` on each render.
 */
import { useState } from "react";
import { ExpandableText } from "#components/cut_text/expandable_text.tsx";
import { User } from "#components/user_info/user.ts";
import { UserInfo } from "#components/user_info/user_info.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import type { BookListInfo } from "../services/models.ts";
import css from "./book_list_info_item.module.css";

/**
 * The owner's fields lie flat in the list's info under other names, so they are copied onto a real
 * `User`. `Object.assign` copies undefined values as well, which then replace whatever the new
 * `User` had.
 */
const ownerOf = ({ ownerId, ownerName, ownerAvatar, pendantUrl, changeNameColor, expLevel }: BookListInfo) =>
  Object.assign(new User(), {
    userId: ownerId,
    nickName: ownerName,
    avatar: ownerAvatar,
    pendantUrl,
    changeNameColor,
    expLevel,
  });

/** What a book list is, and whose. */
export function BookListInfoItem({ info }: { info: BookListInfo }) {
  const navigate = useNavigate();
  const [isOpen, setOpen] = useState(false);
  // The counts default to zero and so are always drawn, while `createTime` has no default and its
  // item is left out when undefined.
  const { bookListName, recommendation = "", bookCount = 0, collectCount = 0, redBeanStr = "0" } = info;
  const counts = [
    [bookCount, "本书"],
    [collectCount, "人收藏"],
    [redBeanStr, "红豆"],
    [info.createTime, "创建"],
  ];
  return (
    <header className={css.header}>
      <h2 className={css.name}>{bookListName}</h2>
      <UserInfo
        user={ownerOf(info)}
        nameColor="var(--color2)"
        fields={{ expLevel: true }}
        onTap={() => navigate(`/person/${info.ownerId}`)}
      />
      <ul className={css.counts}>
        {counts.map(
          ([count, unit]) =>
            count !== undefined && (
              <li key={unit}>
                <b>{count}</b>
                {unit}
              </li>
            ),
        )}
      </ul>
      <ExpandableText text={recommendation} isOpen={isOpen} onToggle={() => setOpen(!isOpen)} />
    </header>
  );
}
