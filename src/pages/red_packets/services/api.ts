import { ensure, get, publish } from "#core/http/http.ts";
import * as models from "./models.ts";

const PATH = "/api/v1/hongBao";
const pageSize = 20;

/** For which book a red packet is; both are empty while the reader has chosen none. */
export interface BookOfPacket {
  bookId: string;
  bookName: string;
}

/** What a reader puts on a book for others, and pays for. `uuid`: the service takes each only once. */
export interface NewRedpacket {
  ruleType: number;
  amountWithFee: number;
  bookId: string;
  totalAmount: number;
  totalCount: number;
  message: string;
  uuid: string;
}

/** What the app's own check of the reader has brought. */
export interface RiskParam {
  bandId: 2;
  sessionKey: string;
  phoneCode: "";
  captchaTicket: string;
  captchaRandStr: string;
}

export const api = {
  getRedpacketAlowInfo: (bookId: string) =>
    get("/api/v2/minicard/getTicketInfo", models.RedpacketAlowInfoModel, { bookId }),
  getRedpacketProps: (ruleType: number) => get(`${PATH}/getHongBaoProps`, models.RedpacketConfigModel, { ruleType }),
  getRedpacketUUID: (bookId: string) => get(`${PATH}/getHongBaoUUID`, models.RedpacketUuidModel, { bookId }),
  /** It costs coins: the answer counts whoever reads by then. */
  addRedpacket: (packet: NewRedpacket) => publish(`${PATH}/addHongBao`, models.RedpacketSendModel, packet),
  grabRedpacket: (bookId: string, hongBaoId: string, riskParam: RiskParam | null) =>
    ensure(`${PATH}/useHongBao`, models.RedpacketGrabModel, { bookId, hongBaoId, riskParam }),
  getRedpacketById: (hongBaoId: string) => get(`${PATH}/getHongBaoById`, models.RedpacketInfoModel, { hongBaoId }),
  getUsedPieceList: (hongBaoId: string, pageIndex: number) =>
    get(`${PATH}/getUsedPieceList`, models.RedpacketDetailInfoModel, { hongBaoId, pageIndex, pageSize }),
  getObtainPiecesByUser: (pageIndex: number) =>
    get(`${PATH}/getObtainPiecesByUser`, models.RedpacketGrabListModel, { pageIndex, pageSize }),
  getRedpacketListByUser: (pageIndex: number) =>
    get(`${PATH}/getHongBaoListByUser`, models.RedpacketSendListModel, { pageIndex, pageSize }),
  countSentRedpackets: () =>
    get(`${PATH}/getHongBaoListByUser`, models.RedpacketSendCountModel, { pageIndex: 1, pageSize }),
  getSquareList: (pageIndex: number) =>
    get(`${PATH}/getSquareList`, models.RedpacketSquareListModel, { pageIndex, pageSize }),
  getBookRedpacketList: (bookId: string, pageIndex: number) =>
    get(`${PATH}/getBookHongBaoList`, models.RedpacketReadingListModel, { bookId, status: -1, pageIndex, pageSize }),
};
