import { APP_API } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { service } from "#core/http/service.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";

const { post } = service(dioManager.client, APP_API);
const POST = 1;

export const deletePost = (deleteId: string) =>
  post("/api/v1/community/post/deletePost", ResponseDataBaseModel, { type: POST, deleteId });
