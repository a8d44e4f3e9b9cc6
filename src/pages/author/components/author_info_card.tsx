import { useState } from "react";
import { Avatar } from "#components/avatar/avatar.tsx";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { ExpandableText } from "#components/cut_text/expandable_text.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Author } from "../services/api.ts";
import css from "./author_info_card.module.css";

const FIGURES = [
  { key: "words", label: "累计字数" },
  { key: "days", label: "创作天数" },
  { key: "fans", label: "作品粉丝" },
  { key: "collectorUsers", label: "收藏人数" },
] as const;

interface AuthorInfoCardProps {
  author: Author;
  isOwn: number;
  /** The page was opened from the author's page as a reader, to which the button then leads back. */
  isFromPerson: boolean;
}

/** Who an author is, and what is new. */
export function AuthorInfoCard({ author, isOwn, isFromPerson }: AuthorInfoCardProps) {
  const context = usePageContext();
  const navigate = useNavigate();
  const [isOpen, setOpen] = useState(false);
  const { authorId, userId, authorName, authorImg, authorDesc, communityPostCount, updateInfo } = author;
  const openPerson = () => (isFromPerson ? context.close() : navigate(`/person/${userId}?jumpPop=1`));
  const posts = new ReportableData({ pageType: "authorid", element: "hispost" });
  const update = new ReportableData({
    module: "update",
    element: "bookcover",
    elementType: "cbid",
    elementId: updateInfo?.bookId,
  });
  return (
    <Reportable data={new ReportableData({ eventType: "E", page: "author", pageId: authorId })} isVisibleReporter>
      <section className={css.card}>
        {userId && (
          <button type="button" className={css.person} onClick={openPerson}>
            个人主页
          </button>
        )}
        <Avatar size={60} avatarUrl={authorImg} />
        <h2 className={css.name}>{authorName}</h2>
        {authorDesc && (
          <ExpandableText
            className={css.about}
            text={authorDesc}
            isOpen={isOpen}
            onToggle={() => setOpen((isOpen) => !isOpen)}
          />
        )}
        <dl className={css.figures}>
          {FIGURES.map(({ key, label }) => (
            <div key={key}>
              <dd>
                {author[key].count}
                <small>{author[key].unit}</small>
              </dd>
              <dt>{label}</dt>
            </div>
          ))}
        </dl>
        {communityPostCount !== 0 && (
          <ReportableLink className={css.posts} url={`/author/${authorId}/postlist?isOwn=${isOwn}`} data={posts}>
            <span className={css.entry}>作家发帖</span>
            {communityPostCount ?? "-"}条帖子
            <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
          </ReportableLink>
        )}
        {updateInfo && (
          <ReportableLink className={css.update} url={`/book/${updateInfo.bookId}`} data={update}>
            <span className={css.news}>
              <span className={css.newsTitle}>最近更新</span>
              <span className={css.what}>{updateInfo.updateDesc}</span>
              <span>{updateInfo.updateTime}</span>
            </span>
            <BookCover bookId={updateInfo.bookId} width={45} />
          </ReportableLink>
        )}
      </section>
    </Reportable>
  );
}
