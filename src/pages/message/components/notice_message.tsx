/*
 * Shows a notice's title, picture, content and time, and makes it a reported button if it has an
 * address. The body is built once and then put either into a plain div or into the button.
 */
import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { Message } from "../services/api.ts";
import css from "./notice_message.module.css";

interface NoticeMessageProps {
  message: Message;
  linkText?: string;
  /**
   * Missing for a system message whose types have no entry in ROWS or whose address came out
   * empty: rowOf then gives the kind alone.
   */
  url?: string;
}

/** The app or the service says something, often with a way on. */
export function NoticeMessage({ message, linkText, url }: NoticeMessageProps) {
  const navigate = useNavigate();
  const { title, imgUrl, content, time, mtype, submtype } = message;
  // A time alone is not shown, but the div that MessageItem puts around the notice remains.
  if (!title && !imgUrl && !content) return null;
  const text = (
    <>
      {title && <span className={css.title}>{title}</span>}
      {imgUrl && <ZqImage className={css.picture} src={imgUrl} fit="fill" />}
      {content && <span className={css.content}>{content}</span>}
      <span className={css.foot}>
        {time}
        {linkText && (
          <span className={css.link}>
            {linkText}
            <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(8)} color="var(--color5)" />
          </span>
        )}
      </span>
    </>
  );
  if (!url) return <div className={css.notice}>{text}</div>;
  const open = () => navigate(url);
  // With mtype 1 and submtype 4 the elementType is "1,4".
  return (
    <Reportable data={new ReportableData({ element: "message", elementType: `${mtype},${submtype}` })}>
      {(node) => (
        <button type="button" className={css.notice} onClick={node.onTap(open)}>
          {text}
        </button>
      )}
    </Reportable>
  );
}
