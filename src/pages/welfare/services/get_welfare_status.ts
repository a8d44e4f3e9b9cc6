import { APP_API } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { service } from "#core/http/service.ts";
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

const { get } = service(dioManager.client, APP_API);

let kept: { status?: WelfareStatusModel } = {};

/** The device's welfare status, kept until someone logs in or out. */
export const GetWelfareStatus = {
  async getWelfareStatus({ useCache = true } = {}) {
    if (useCache && kept.status) return kept.status;
    const place = kept; // an answer for the user before a log-in is not kept for the one after
    await dioManager.reportDevice.postDeviceInfo();
    place.status = await get("/api/v1/welfareNew/getWelfareStatus", WelfareStatusModel);
    return place.status;
  },

  resetWelfareStatus() {
    kept = {};
  },
};
forgetWithReader(GetWelfareStatus.resetWelfareStatus);
