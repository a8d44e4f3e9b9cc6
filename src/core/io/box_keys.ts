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
