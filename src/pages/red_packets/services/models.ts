import { answer, int, list, model, one, real, text, yes } from "#core/model/decode.ts";

const some = text.or("");
const count = int.or(0);

export class Sender extends model({ nickName: some, avatar: some, pendantUrl: some }) {}

/** What a book takes. 0: no. */
export class RedpacketAlowInfoModel extends answer(
  one(model({ monthTicketEnable: int, hongBaoEnable: int })).required,
) {}

/** What a red packet of a kind may hold, and what the reader has to pay with. */
export class RedpacketConfig extends model({
  pieceMinCount: int.required,
  pieceMaxCount: int.required,
  pieceMinAmount: int.required,
  pieceMaxAmount: int.required,
  /** Comes on top of the amount. */
  platformFeeRatio: real.required,
  sendTip: some,
  walletInfo: one(model({ iosWorthBalance: count, worthBalance: count })).required,
}) {}
export class RedpacketConfigModel extends answer(one(RedpacketConfig).required) {}

export class RedpacketUuidModel extends answer(one(model({ uuid: some })).required) {}

export class RedpacketSendModel extends answer(one(model({ sendStatus: int, createMessage: text })).required) {}

class RiskResult extends model({ banId: int, sessionKey: some, captchaAId: some, captchaURL: some }) {}
export class RedpacketGrabModel extends answer(
  one(model({ grabStatus: int, grabMessage: text, riskResult: one(RiskResult) })).required,
) {}

export class RedpacketInfoModel extends answer(one(model({ realStatus: int })).required) {}

/** A red packet as lists show it. Its state for the reader can change meanwhile: see `packet_store.ts`. */
export class Redpacket extends model({
  hongBaoId: text.required,
  bookId: some,
  bookName: some,
  ruleType: int,
  /** 3 or 4: nobody can grab it any more. */
  status: int,
  realStatus: int,
  /** How long it took until every share was gone, in milliseconds. */
  grabSpan: int,
  createTimeStr: some,
  message: some,
  userInfo: one(Sender).required,
}) {}
export class RedpacketSquareListModel extends answer(
  one(model({ isLast: int, items: list(Redpacket).required })).required,
) {}
export class RedpacketReadingListModel extends answer(
  one(model({ isLast: int, sendHongBaoEnable: yes, items: list(Redpacket).required })).required,
) {}

/** What has become of a red packet. */
export class RedpacketSummary extends model({
  totalAmount: count,
  totalCount: count,
  /** What the reader has taken of it. */
  grabAmount: count,
  usedAmount: count,
  grabCount: count,
  /** It is the reader's own. */
  isSelfSend: yes,
  userInfo: one(Sender).required,
  bookId: some,
  bookName: some,
  ruleType: int,
  message: some,
}) {}
export class Piece extends model({
  pieceId: text,
  pieceAmount: count,
  usedTimeStr: some,
  userInfo: one(Sender).required,
}) {}
export class RedpacketDetailInfoModel extends answer(
  one(model({ isLast: int, hongBaoInfo: one(RedpacketSummary).required, items: list(Piece).required })).required,
) {}

/** How many there are in all, and how many coins they hold. */
const totals = { total: count, totalAmount: count, isLast: int };

class ReceivedPiece extends model({
  pieceId: text,
  ruleType: int,
  hongBaoId: some,
  bookName: some,
  pieceAmount: count,
  usedTime: int,
  userInfo: one(Sender),
}) {}
export class RedpacketGrabListModel extends answer(
  one(model({ ...totals, items: list(ReceivedPiece).required })).required,
) {}

class SentRedpacket extends model({
  ruleType: int,
  bookName: some,
  hongBaoId: some,
  createTime: int,
  totalAmount: count,
  totalCount: count,
  grabCount: count,
  realStatus: int,
}) {}
export class RedpacketSendListModel extends answer(
  one(model({ ...totals, items: list(SentRedpacket).required })).required,
) {}
/** Says how many they are, whatever else the records hold. */
export class RedpacketSendCountModel extends answer(one(model({ total: count })).required) {}
