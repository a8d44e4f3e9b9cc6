/*
 * Declares what the demo endpoints answer and offers one GET call for each of them. A call pairs a
 * path with the model that decodes its answer. In the models a field is required, falls back to
 * the value in `or`, or may be missing.
 */
import { Book } from "#components/book_item/book.ts";
import { BookList } from "#components/book_list/book_list.ts";
import { VideoInfo } from "#components/post_item/video_info.ts";
import { get } from "#core/http/http.ts";
import { answer, id, int, list, model, one, rawList, text } from "#core/model/decode.ts";

class DemoReply extends model({ name: text.or(""), text: text.or("") }) {}

/**
 * Only `id` must be there. `avatarUrl` has no fallback, unlike the other optional fields, so
 * whoever draws it must allow for its absence.
 */
export class DemoComment extends model({
  id: id.required,
  name: text.or(""),
  avatarUrl: text,
  text: text.or(""),
  likes: int.or(0),
  replies: list(DemoReply).or([]),
}) {}

class DemoComments extends model({ isLast: int, items: list(DemoComment).or([]) }) {}
class DemoCommentsModel extends answer(one(DemoComments).required) {}
class DemoBooksModel extends answer(list(Book).required) {}
class DemoBookListsModel extends answer(list(BookList).required) {}
class DemoPhotosModel extends answer(list(text).required) {}
class DemoVideosModel extends answer(list(VideoInfo).required) {}
/**
 * Names no model for the entries, so their shape is left to the caller.
 */
class DemoAdsModel extends answer(rawList.required) {}

/** What a list of the gallery holds: all comments, none, or an error. */
export type DemoSource = "comments" | "empty" | "failing";

export const api = {
  // The source is itself the end of the path: "empty" asks `/api/v1/demo/empty`. A new DemoSource
  // therefore needs an endpoint of the same name.
  comments: (source: DemoSource, pageIndex: number, pageSize: number) =>
    get(`/api/v1/demo/${source}`, DemoCommentsModel, { pageIndex, pageSize }),
  books: () => get("/api/v1/demo/books", DemoBooksModel),
  bookLists: () => get("/api/v1/demo/bookLists", DemoBookListsModel),
  photos: () => get("/api/v1/demo/photos", DemoPhotosModel),
  videos: () => get("/api/v1/demo/videos", DemoVideosModel),
  ads: () => get("/api/v1/demo/ads", DemoAdsModel),
};
