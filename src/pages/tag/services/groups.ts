import { Tag } from "#components/tag_item/tag.ts";
import { text } from "#core/model/decode.ts";
import { api } from "#pages/book_store/services/api.ts";

/** The group that is asked for while none is known. */
const FIRST = "1";

/** The tags of one group of the directory. */
interface TagGroup {
  id?: string;
  name: string;
  tags: Tag[];
}

/** Tags that stand above all groups; `marks` are the words on the first of them. */
export interface RecommendedTags {
  title?: string;
  tags: Tag[];
  marks: readonly string[];
}

export interface DirectoryPage {
  /** The group that this page has brought. */
  items: readonly TagGroup[];
  isLast: boolean;
  /** All groups, by their names. */
  groups: Tag[];
  recommended: RecommendedTags[];
}

/** Each page of the directory is one group. The first one also brings what stands above them. */
export async function loadGroup(pageIndex: number, known: Tag[] = []): Promise<DirectoryPage> {
  const { data } = await api.getTags(known[pageIndex - 1]?.id ?? FIRST);
  const groups = pageIndex === 1 ? Tag.multipleDecode(data.oneLevelTagList) : known;
  const name = text.required.read(data.tagName, {});
  const { hotTagInfo: hot, recommendTagInfo: recommended } = data;
  return {
    items: [{ id: data.tagId, name, tags: Tag.multipleDecode(data.tagList) }],
    isLast: pageIndex >= groups.length,
    groups,
    recommended: [
      { title: hot.title, tags: Tag.multipleDecode(hot.items), marks: ["TOP1", "TOP2", "TOP3"] },
      { title: recommended.title, tags: Tag.multipleDecode(recommended.items), marks: ["HOT"] },
    ],
  };
}
