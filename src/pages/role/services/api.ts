/*
 * Gathers the role pages' requests to the service, one function for each path. Reads name the
 * model that their answer is decoded with, and the screens take `data` from it. Writes of text and
 * likes expect just the base answer, so a new comment becomes visible only by loading the list
 * again.
 */
import { ensure, get, publish, remove } from "#core/http/http.ts";
import { ResponseDataBaseModel as Done } from "#core/model/decode.ts";
import {
  RankListModel,
  RoleCommentDetailModel,
  RoleCommentListModel,
  RoleDetailModel,
  RoleFansModel,
  SupportRolesModel,
} from "./models.ts";

/**
 * Its name is also the name of the query field, through the shorthand below, so renaming it would
 * change the request.
 */
const pageSize = 20;
/** As the service numbers what comments can be about. */
const OF_CHARACTERS = 5;

/** 1 likes it, -1 takes that back. */
type InteractType = 1 | -1;

interface NewReply {
  roleId: string;
  commentId: string;
  content: string;
  /** 1: to the comment, 2: to one of its answers. */
  type: 1 | 2;
  /** Whom it answers. */
  userId: string;
  /** The answer that it answers, and who wrote that; empty where it answers the comment. */
  replyId: string;
  replyNickName: string;
}

export const api = {
  getRoleInfo: (roleId: string, signal?: AbortSignal) =>
    get("/api/v1/role/getRoleInfo", RoleDetailModel, { roleId }, { signal }),
  // Both `type` and `timeType` are plain numbers, so the compiler won't notice them swapped.
  // `getRankList(3, 1, 2)` asks for the second page of the week's rank of type 3.
  getRankList: (type: number, timeType: number, pageIndex: number) =>
    get("/api/v1/role/getRankList", RankListModel, { pageIndex, type, timeType, pageSize }),
  getUserSupportRoles: (pageIndex: number) =>
    get("/api/v1/role/getUserSupportRoles", SupportRolesModel, { pageIndex, pageSize }),
  getCommentList: (roleId: string, pageIndex: number) => {
    // This `type` is neither the rank's nor the one in `NewReply`.
    const query = { roleId, pageIndex, pageSize, type: OF_CHARACTERS };
    return get("/api/v1/role/getCommentList", RoleCommentListModel, query);
  },
  getCommentDetail: (roleId: string, commentId: string, currentId: string, pageIndex: number) => {
    const query = { roleId, commentId, pageIndex, pageSize, currentId };
    return get("/api/v1/role/getCommentDetail", RoleCommentDetailModel, query);
  },
  /** There is only one page. */
  getRoleFansPowerGroup: (roleId: string) =>
    get("/api/v1/role/getRoleFansPowerGroup", RoleFansModel, { roleId, pageIndex: 1 }),

  addComment: (roleId: string, content: string) => publish("/api/v1/role/addComment", Done, { roleId, content }),
  deleteComment: (roleId: string, commentId: string) => remove("/api/v1/role/deleteComment", { roleId, commentId }),
  // The direction is sent, not a toggle: `roleLikes` passes 1 for a state that is liked and -1
  // otherwise.
  interactComment: (roleId: string, commentId: string, interactType: InteractType) =>
    ensure("/api/v1/role/interactComment", Done, { roleId, commentId, interactType }),
  interactReply: (roleId: string, replyId: string, interactType: InteractType) =>
    ensure("/api/v1/role/interactReply", Done, { roleId, replyId, interactType }),
  commentReply: ({ roleId, commentId, content, type, userId, replyId, replyNickName }: NewReply) => {
    // Built field by field, so that nothing else a caller's object may hold is sent along.
    const reply = { roleId, commentId, content, type, userId, replyId, replyNickName };
    return publish("/api/v1/role/commentReply", Done, reply);
  },
  deleteReply: (roleId: string, replyId: string) => remove("/api/v1/role/deleteReply", { roleId, replyId }),
};
