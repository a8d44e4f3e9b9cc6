// Keys that several features share. Those of the box "app":

export const HiveSearchHistoryKeys = { history: "searchHistory" };

export const HiveInvitationDraftKeys = {
  invitationTitle: "invitationTitle",
  invitationContent: "invitationContent",
  invitationImagesPath: "invitationImagesPath",
  invitationImagesCosUrl: "invitationImagesCosUrl",
};

export const HiveReplyInvitationDraftKeys = {
  replyInvitation: "replyInvitation",
  replyInvitationImagesPath: "replyInvitationImagesPath",
  replyInvitationImagesCosUrl: "replyInvitationImagesCosUrl",
  replyComment: "replyComment",
  replyCommentImagesPath: "replyCommentImagesPath",
  replyCommentImagesCosUrl: "replyCommentImagesCosUrl",
};

export const HiveQuickReadKeys = { hasShowedGuide: "hasShowedGuide" };

export const HiveVideoFeedKeys = {
  openVideoFeedTime: "openVideoFeedTime",
  hasShowedMuteAlert: "hasShowedMuteAlert",
};

export const HiveSwitchTabbarKeys = {
  checkOneceSwitchTabbarDateKey: "checkOneceSwitchTabbarDate",
  notFirstTimeSwitchTabbarUrlKey: "notFirstTimeSwitchTabbarUrlKey",
};

// Those of the box "debug":

export const HiveDebugKeys = { isProxyOpen: "isProxyOpen", proxy: "proxy", defaultProxy: "0.0.0.0:8888" };

export const HiveDebugTtpWsKeys = {
  isWsOpen: "isTtpWebsocketOpen",
  proxy: "ttpWebsocket",
  defaultProxy: "ws://127.0.0.1:3003/logger",
};
