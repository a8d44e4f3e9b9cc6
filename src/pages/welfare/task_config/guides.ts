/**
 * Holds the guides that explain where a task is done, looked up by task id. `isToBeShown` reads
 * `timesInfinity` to decide whether a guide appears, and `showGuide` draws the title and both
 * steps. An id without an entry gives `undefined`.
 */
export interface GuideStep {
  desc: string;
  imgSource?: string;
  /** In sizes of the drawing; pictures are 200 wide. */
  imgHeight?: number;
}

export interface Guide {
  /**
   * Also the dialog's label. Past 10 characters it is set smaller, as the 13 of the guide for task
   * 17 are.
   */
  title: string;
  /** Shows each time, not only before the first. */
  timesInfinity?: boolean;
  /**
   * `desc` is the React key of a step, so the two must differ.
   */
  steps: readonly [GuideStep, GuideStep];
}

/**
 * The height is required here because `Step` falls back to 0, which would leave the picture no
 * room.
 */
const picture = (name: string, imgHeight: number) => ({ imgSource: `resources/imgs/dailytask_${name}.png`, imgHeight });

/** Where in the app a task is done, by the task's id. */
export const taskGuideConfig: Record<string, Guide | undefined> = {
  4: {
    title: "给角色送红豆",
    steps: [{ desc: "·进入角色榜，找喜欢的角色" }, { desc: "·一键“送红豆”", ...picture("send_redBean", 82) }],
  },
  5: {
    title: "送礼物",
    timesInfinity: true,
    steps: [{ desc: "·找一本书，阅读至章尾页" }, { desc: "·点击“送礼物”", ...picture("send_gift", 66) }],
  },
  6: {
    title: "发表段评",
    timesInfinity: true,
    steps: [{ desc: "·找一本书，进入阅读" }, { desc: "·长按一段文字，即可评论", ...picture("send_review", 80) }],
  },
  7: {
    title: "发表书评",
    timesInfinity: true,
    steps: [{ desc: "·找一本书，进入作品详情" }, { desc: "·点击写评论", ...picture("send_comment", 65) }],
  },
  12: {
    title: "发表心情",
    timesInfinity: true,
    steps: [{ desc: "·找一本书，进入阅读" }, { desc: "·长按一段文字，发心情", ...picture("emotion_tip", 100) }],
  },
  13: {
    title: "订阅章节",
    steps: [{ desc: "·找一本书，进入付费章节" }, { desc: "·点击订阅章节", ...picture("subscribe", 100) }],
  },
  14: {
    title: "购买头像挂件",
    steps: [{ desc: "·进入【我的】-【装扮空间】" }, { desc: "·选择购买头像挂件", ...picture("pendant", 100) }],
  },
  15: {
    title: "购买主题",
    steps: [{ desc: "·进入【我的】-【设置】-【主题换肤】" }, { desc: "·选择购买主题", ...picture("theme", 72) }],
  },
  17: {
    title: "已复制“墨柚读书”到粘贴板",
    steps: [
      { desc: "·微信搜索“墨柚读书”", ...picture("follow-step-1", 68) },
      { desc: "·点击“关注公众号”", ...picture("follow-step-2", 92) },
    ],
  },
};
