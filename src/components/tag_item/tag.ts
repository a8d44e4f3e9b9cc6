import { id, int, type ModelOf, model, text } from "#core/model/decode.ts";

const withoutUrl = model({
  id: id.from("tagId", "id"),
  name: text.from("tagName", "name"),
  img: text.from("tagImg", "tagImgUrl"),
  url: text.from("tagUrl"),
  bookNum: int,
  orderBy: int,
});

interface TagFamily {
  /** The tag that the linked page has chosen. */
  subTagId?: string;
  /** The tag whose page is linked, with this one chosen. */
  supTagId?: string;
}

function linkOf({ id, orderBy }: InstanceType<typeof withoutUrl>, { subTagId, supTagId }: TagFamily) {
  const chosen = supTagId === undefined ? subTagId : id;
  const page = supTagId ?? id;
  if (page === undefined) return;
  const query = [
    chosen !== undefined && chosen !== page && `subTagId=${chosen}`,
    orderBy !== undefined && `orderBy=${orderBy}`,
  ].filter(Boolean);
  return `/tag/${page}${query.length ? `?${query.join("&")}` : ""}`;
}

/** A genre or theme of books. */
export class Tag extends withoutUrl {
  /** Gives the tag a link to its books where the service sends none. */
  static override decode<M>(this: ModelOf<M>, value: unknown, family: TagFamily = {}): M | undefined {
    if (value == null || value instanceof this) return (value as M) ?? undefined;
    const tag = this.fromJson(value);
    tag.url ||= linkOf(tag, family);
    return tag;
  }

  get displayBookNum() {
    return `${this.bookNum ?? 0}部`;
  }
}
