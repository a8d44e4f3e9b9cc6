import { type SyntheticEvent, useState } from "react";
import { ZqHeaderCloseButton } from "#components/header/header.tsx";
import { Page } from "#components/page/page.tsx";
import { RichTextUtils } from "#components/rich_text/rich_text_utils.ts";
import { UgcInputer } from "#components/ugc_inputer/ugc_inputer.tsx";
import { AddBookAction } from "#components/ugc_inputer/ugc_inputer_action.tsx";
import { UgcInputerCounter } from "#components/ugc_inputer/ugc_inputer_counter.tsx";
import { emojiPicker } from "#components/ugc_inputer/ugc_inputer_pickers.tsx";
import { UgcInputerSubmitter } from "#components/ugc_inputer/ugc_inputer_submitter.tsx";
import { UgcInputerCheckbox, UgcInputerToolbar } from "#components/ugc_inputer/ugc_inputer_toolbar.tsx";
import { Draft } from "#core/draft/draft.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { useAuthorNotice } from "./components/author_notice.tsx";
import { ContentEditor } from "./components/content_editor.tsx";
import css from "./editor.module.css";
import { contentValidators, pickTopics } from "./services/editing.ts";

const MOST_BOOKS = 1;
const PICKERS = [emojiPicker];
const SHORT_SIDE = ppx(54);

/** The video's picture, which comes in the address. One that can't be read leaves the place empty. */
function Cover({ base64 }: { base64: string }) {
  const [size, setSize] = useState<object>();
  const measure = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
    const { naturalWidth, naturalHeight } = currentTarget;
    setSize(naturalWidth < naturalHeight ? { width: SHORT_SIDE } : { height: SHORT_SIDE });
  };
  const whole = base64.startsWith("data:image/") ? base64 : `data:image/jpeg;base64,${base64.split(",").at(-1)}`;
  const src = whole.replaceAll(" ", "+"); // an address reads a plus as a blank
  const fail = () => reportError(new Error("the video's cover is no picture"));
  return <img className={css.cover} hidden={!size} style={size} src={src} alt="" onLoad={measure} onError={fail} />;
}

interface PostVideoScreenProps {
  videoId: string;
  /** Where the app has the file. */
  videoLocalPath: string;
  videoCoverBase64: string;
  tagId: string;
  tagName: string;
  tabId?: string;
}

/** Where readers write about a video that the app has just made with them. */
export default function PostVideoScreen({ videoCoverBase64, tabId, ...video }: PostVideoScreenProps) {
  const context = usePageContext();
  const [isOnSaveToPhotoAlbum, setSaved] = useState(false);
  const [draft] = useState(() => new Draft()); // the text belongs to this video, and goes with it
  useAuthorNotice();
  const submit = (text: string) => {
    const post = {
      ...video,
      title: "",
      content: RichTextUtils.encode(text),
      isOnSaveToPhotoAlbum,
      draft,
      written: draft.written,
    };
    return pickTopics(context, post, { tabId, titleLength: 0 });
  };
  const page = new ReportableData({ eventType: "P", page: "postedit", pageId: "post" });
  return (
    <Reportable data={page} isVisibleReporter>
      <UgcInputer draft={draft}>
        <Page
          title="发帖"
          leading={<ZqHeaderCloseButton />}
          trailing={<UgcInputerSubmitter label="下一步" validators={contentValidators(MOST_BOOKS)} onSubmit={submit} />}
        >
          <div className={css.editor}>
            <ContentEditor maxLength={3000} />
            <UgcInputerCounter />
            {videoCoverBase64 && <Cover base64={videoCoverBase64} />}
            <UgcInputerToolbar
              pickers={PICKERS}
              actions={<AddBookAction most={MOST_BOOKS} />}
              checkboxes={<UgcInputerCheckbox label="保存到相册" value={isOnSaveToPhotoAlbum} onChanged={setSaved} />}
            />
          </div>
        </Page>
      </UgcInputer>
    </Reportable>
  );
}
