import { dioManager } from "#core/http/dio_manager.ts";
import { get } from "#core/http/http.ts";
import { answer, flag, int, model, one, text } from "#core/model/decode.ts";
import { forgetWithReader } from "#core/user/reader.ts";

class WelfareStatusModelData extends model({
  isNewDevice: int,
  hasReceiveWelfare: int,
  welfareExpiredTime: int,
  welfareExpiredCountdown: int,
  loginType: int,
  showNewbieMission: flag,
  showCheckInDialog: int,
  /** Where the device's first opening of a day leads, and where the later ones do. */
  firstUrl: text,
  otherUrl: text,
  showVastReward: int,
  needShowNewbieLoginBtn: int,
  /** 1: the store's log-in button offers the membership. */
  isShowFlowNewbieBtn: int,
}) {}

export class WelfareStatusModel extends answer(one(WelfareStatusModelData)) {}

/** What is known for this reader, and the question that is under way. */
let kept: { status?: WelfareStatusModel; question?: Promise<WelfareStatusModel> } = {};

async function ask(place: typeof kept) {
  try {
    await dioManager.reportDevice.postDeviceInfo();
    place.status = await get("/api/v1/welfareNew/getWelfareStatus", WelfareStatusModel);
    return place.status;
  } finally {
    place.question = undefined;
  }
}

/** The device's welfare status, kept until someone logs in or out. Whoever asks meanwhile shares the question. */
export const GetWelfareStatus = {
  async getWelfareStatus({ useCache = true } = {}) {
    if (useCache && kept.status) return kept.status;
    kept.question ??= ask(kept);
    return kept.question;
  },

  resetWelfareStatus() {
    kept = {};
  },
};
forgetWithReader(GetWelfareStatus.resetWelfareStatus);
