/*
 * Shows topic views, the same tags as a row and as a grid, and an image picker whose selection is
 * counted below it.
 */
import { useState } from "react";
import { Draft } from "#core/draft/draft.ts";
import { SelectedImagesGrid } from "#pages/community/shared/selected_images_grid.tsx";
import { TagGrid, TagRow, TagView } from "#pages/community/shared/tag_view.tsx";
import { TopicView } from "#pages/community/shared/topic_view.tsx";
import { Sample } from "../components/sample.tsx";

const NAMES = ["今天你哭了吗", "古言白月光", "求同款", "深夜书荒互助会"];
/**
 * Ids run from "5001" to "5004" by position. The elements are created once and used in both
 * layouts.
 */
const tags = NAMES.map((name, i) => <TagView key={name} socialTagId={String(5001 + i)} socialTagName={name} />);

/**
 * Created at module level, so every render and every later mount hands the picker the same draft.
 */
const draft = new Draft();

export default function Topics() {
  // Filled by the picker's onChange; the page itself reads just the length.
  const [urls, setUrls] = useState<readonly string[]>([]);
  return (
    <>
      <Sample title="TopicView">
        <TopicView socialTagId="5001" socialTagName="今天你哭了吗" />
        <TopicView socialTagId="5001" socialTagName="今天你哭了吗" label="荐" isLarge />
      </Sample>
      <Sample title="TagRow" isWide>
        <TagRow>{tags}</TagRow>
      </Sample>
      <Sample title="TagGrid" isWide>
        <TagGrid>{tags}</TagGrid>
      </Sample>
      <Sample title="SelectedImagesGrid" isWide>
        <SelectedImagesGrid maxNum={9} draft={draft} onChange={setUrls} />
        {urls.length} 张
      </Sample>
    </>
  );
}
