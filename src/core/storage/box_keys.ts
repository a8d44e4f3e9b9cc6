// Keys that several features share. Those of the box "app":

export const HiveSearchHistoryKeys = { history: "searchHistory" };

export const HiveInvitationDraftKeys = {
  invitationTitle: "invitationTitle",
  invitationContent: "invitationContent",
  invitationImagesPath: "invitationImagesPath",
  invitationImagesCosUrl: "invitationImagesCosUrl",
  invitationIsAnonymous: "invitationIsAnonymous",
};

export const HiveReplyInvitationDraftKeys = {
  replyInvitation: "replyInvitation",
  replyInvitationImagesPath: "replyInvitationImagesPath",
  replyInvitationImagesCosUrl: "replyInvitationImagesCosUrl",
  replyInvitationIsAnonymous: "replyInvitationIsAnonymous",
  replyComment: "replyComment",
  replyCommentImagesPath: "replyCommentImagesPath",
  replyCommentImagesCosUrl: "replyCommentImagesCosUrl",
  replyCommentIsAnonymous: "replyCommentIsAnonymous",
};

export const HiveQuickReadKeys = { hasShowedGuide: "hasShowedGuide" };

export const HiveVideoFeedKeys = {
  openVideoFeedTime: "openVideoFeedTime",
  hasShowedMuteAlert: "hasShowedMuteAlert",
};

export const HiveSwitchTabbarKeys = {
  checkOnceSwitchTabbarDateKey: "checkOneceSwitchTabbarDate",
  notFirstTimeSwitchTabbarUrlKey: "notFirstTimeSwitchTabbarUrlKey",
};

// Those of the box "debug":

export const HiveDebugKeys = { isProxyOpen: "isProxyOpen", proxy: "proxy", defaultProxy: "0.0.0.0:8888" };

export const HiveDebugTtpWsKeys = {
  isWsOpen: "isTtpWebsocketOpen",
  proxy: "ttpWebsocket",
  defaultProxy: "ws://127.0.0.1:3003/logger",
};

// Those of `Storage` that more than one file names:

export const StorageKeys = {
  /** The reader as their own page last showed them. */
  reader: "loginDefaultUserInfo",
  /** How long they had read, books for those who have run out of them, and a day's lists of the store, as they last came. */
  readingTime: "bookshelfReadDurationData",
  bookShortage: "bookshelfShortageList",
  dayLists: "BOOK_STORE_MEMBER_CACHED_DATA",
  /** Behind the reader's id: the emoticons that they write with, and when the newest pack came. */
  emoticons: "usingEmojiList",
  newestPack: "lastCreateTime",
  /** When somebody was last kept from leaving without the membership. */
  lastDetainment: "lastTimeMark",
  /** The store's question for preferences was closed or answered on this phone. */
  isPreferenceDone: "isPreferenceModalShow",
  /** What the red dots on the reader's own page go by. */
  seenDecorations: "MydecorationCnt",
  hasNewPurchases: "purchasedRed",
};
