import { ensure, get } from "#core/http/http.ts";
import { answer, flag, model, one, ResponseDataBaseModel, text } from "#core/model/decode.ts";

export class Profile extends model({
  nickName: text,
  headImage: text,
  /** A new picture waits until somebody has looked at it. */
  headImageUnAudited: flag,
  pandentTip: text,
}) {}
class UserInfoModel extends answer(one(Profile).required) {}

export const api = {
  getUserInfo: () => get("/api/v1/user/update", UserInfoModel),
  updateNickName: (nickName: string) =>
    ensure("/api/v1/user/updateNickname", ResponseDataBaseModel, {}, { query: { nickName } }),
  async uploadHeadImg(picture: Blob) {
    const form = new FormData();
    form.append("file", new Blob([picture], { type: "application/octet-stream" }), "avatar.jpg");
    return ensure("/api/v1/user/setHeadImage", ResponseDataBaseModel, form);
  },
};
