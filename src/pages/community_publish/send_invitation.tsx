import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { ZqHeaderCloseButton } from "#components/header/header.tsx";
import { Page } from "#components/page/page.tsx";
import { RichTextUtils } from "#components/rich_text/rich_text_utils.ts";
import { UgcInputer, useUgcInputer } from "#components/ugc_inputer/ugc_inputer.tsx";
import { AddBookAction } from "#components/ugc_inputer/ugc_inputer_action.tsx";
import { UgcInputerCounter } from "#components/ugc_inputer/ugc_inputer_counter.tsx";
import { emojiPicker } from "#components/ugc_inputer/ugc_inputer_pickers.tsx";
import { UgcInputerSubmiter } from "#components/ugc_inputer/ugc_inputer_submiter.tsx";
import { UgcInputerCheckbox, UgcInputerToolbar } from "#components/ugc_inputer/ugc_inputer_toolbar.tsx";
import { ExtendedFocusNode } from "#core/keyboard/extended_focus_node.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { SelectedImagesGrid } from "#pages/community/shared/selected_images_grid.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { mayGoBack } from "#toolkit/route.ts";
import { useAuthorNotice } from "./components/author_notice.tsx";
import { ContentEditor } from "./components/content_editor.tsx";
import css from "./editor.module.css";
import { contentValidators, pickTopics, reportEdit } from "./services/editing.ts";
import { PostDraft } from "./services/post_draft.ts";
import { SendInvitationParamsModel } from "./services/publish.ts";

const TITLE_LENGTH = 25;
const MOST_BOOKS = 15;
const PICKERS = [emojiPicker];
/** What is typed is kept after so long: an app in the background may end at any time. */
const KEEP_AFTER = 1000;

const TitleRow = observer(function TitleRow({ draft }: { draft: PostDraft }) {
  const field = useRef<HTMLInputElement>(null);
  const { length } = draft.title.trim();
  return (
    <div className={css.titleRow}>
      <ExtendedFocusNode field={field}>
        <input
          ref={field}
          className={css.title}
          aria-label="标题"
          placeholder="起个标题吧(选填)"
          value={draft.title}
          onChange={({ target }) => draft.setTitle(target.value)}
          onClick={() => reportEdit("edittitle")}
        />
      </ExtendedFocusNode>
      <span className={css.count}>
        <span className={length > TITLE_LENGTH ? css.tooLong : undefined}>{length}</span>/{TITLE_LENGTH}
      </span>
    </div>
  );
});

/** Keeps the text while it is written, and however the page ends. */
function DraftKeeper({ draft }: { draft: PostDraft }) {
  const inputer = useUgcInputer();
  useEffect(() => {
    const keep = () => inputer.keep((text) => void draft.keep(text));
    const end = reaction(() => [inputer.text, draft.title], keep, { delay: KEEP_AFTER });
    return () => {
      end();
      keep();
    };
  }, [inputer, draft]);
  return null;
}

interface SendInvitationProps {
  /** The topic or tag that the post is about, as its page says. */
  tagId: string;
  tagName: string;
  /** The square's tab that the reader came from. */
  tabId?: string;
}

/** Where readers write a post with text and pictures. What they leave unsent is there the next time. */
export function SendInvitation({ tagId, tagName, tabId }: SendInvitationProps) {
  const context = usePageContext();
  const [draft] = useState(() => new PostDraft());
  const [isAnonymous, setAnonymous] = useState(false);
  const images = useRef<readonly string[]>([]);
  useAuthorNotice();

  const leave = async (text: string) => {
    await draft.keep(text);
    if (draft.title || text || images.current.length) Toast.show("已保存草稿");
  };
  const submit = (text: string) => {
    const title = draft.title.trim();
    const post = new SendInvitationParamsModel({
      title,
      content: RichTextUtils.encode(text),
      isAnonymous,
      tagId,
      tagName,
      imagesCosUrl: images.current,
      onSent: () => draft.forget(),
    });
    return pickTopics(context, post, { tabId, titleLength: title.length });
  };
  const titleFits = () => (draft.title.trim().length > TITLE_LENGTH ? `标题最多${TITLE_LENGTH}个字` : undefined);
  const page = new ReportableData({ eventType: "P", page: "postedit", pageId: "post" });
  return (
    <Reportable data={page} isVisibleReporter>
      <UgcInputer loadInitialText={() => draft.load()} onPop={leave}>
        <DraftKeeper draft={draft} />
        <Page
          title="发帖"
          leading={<ZqHeaderCloseButton onTap={() => mayGoBack(context.route) && context.close()} />}
          trailing={
            <UgcInputerSubmiter
              label="下一步"
              validators={[titleFits, ...contentValidators(MOST_BOOKS)]}
              onSubmit={submit}
            />
          }
        >
          <div className={css.editor}>
            <TitleRow draft={draft} />
            <ContentEditor maxLength={20_000} />
            <UgcInputerCounter />
            <SelectedImagesGrid maxNum={9} type="postInvitation" onChange={(urls) => (images.current = urls)} />
            <UgcInputerToolbar
              pickers={PICKERS}
              actions={<AddBookAction most={MOST_BOOKS} />}
              checkboxes={<UgcInputerCheckbox label="匿名发表" value={isAnonymous} onChanged={setAnonymous} />}
            />
          </div>
        </Page>
      </UgcInputer>
    </Reportable>
  );
}
