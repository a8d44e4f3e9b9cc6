import { get, post } from "#core/http/http.ts";
import { answer, extras, int, model, one, text } from "#core/model/decode.ts";

const some = text.or("");

/** A tag or a topic that goes with what the reader types. */
export class FoundTag extends model({
  socialTagId: some,
  socialTagName: text.required,
  discussCountStr: some,
  /** 1: there is none of this name yet. */
  isNew: int,
}) {}

class SearchModel extends answer(one(model({ socialTagList: extras(FoundTag).required })).required) {}
class CreateModel extends answer(one(model({ socialTagId: text.required })).required) {}

export const topicApi = {
  searchTag: (keyword: string, signal?: AbortSignal) =>
    get("/api/v1/community/post/searchTag", SearchModel, { keyword }, { signal }),
  /** `type` 1 founds a topic; without it a tag. */
  createTag: (
    socialTagName: string,
    { description = null, type = null }: { description?: string | null; type?: 1 | null } = {},
  ) => post("/api/v1/community/post/createTag", CreateModel, { socialTagName, description, type }),
};
