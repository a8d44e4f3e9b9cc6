import { ZqImage } from "#components/image/image.tsx";
import { InlineLink } from "#components/rich_text/inline_link.tsx";
import { ExtendedRichText } from "#components/rich_text/rich_text.tsx";
import type { User } from "#components/user_info/user.ts";
import { UserAvatar } from "#components/user_info/user_avatar.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { Reply } from "./reply.ts";
import css from "./reply_item.module.css";

const AuthorMark = () => <ZqImage className={css.authorMark} src="resources/imgs/write_mark.png" />;

interface ParagraphReplyTextProps {
  reply: Reply;
  onTapUser?: (user: User) => void;
}

/** Who answers whom, and what they say, in one text. */
export function ParagraphReplyText({ reply, onTapUser }: ParagraphReplyTextProps) {
  const { userInfo, replyUserName, replyIsAuthor, content } = reply;
  const color = userInfo.isYearMember === 1 ? "var(--primary1)" : "var(--color3)";
  const writer = (
    <span className={css.writer}>
      <InlineLink color={color} onTap={onTapUser && (() => onTapUser(userInfo))}>
        <span className={css.avatar}>
          <UserAvatar user={userInfo} size={16} />
        </span>
        <span className={css.name}>{userInfo.nickName}</span>
      </InlineLink>
      {userInfo.isAuthor === 1 && <AuthorMark />}
      {replyUserName && (
        <>
          <span className={css.arrow}>
            <SvgIcon name="resources/icons/paragraph_reply_arrow.svg" width={ppx(8)} />
          </span>
          <span className={css.name}>{replyUserName}</span>
          {replyIsAuthor === 1 && <AuthorMark />}
        </>
      )}
      :{" "}
    </span>
  );
  return <ExtendedRichText className={css.paragraphText} text={content} leading={writer} imageMaxWidth={20} />;
}
