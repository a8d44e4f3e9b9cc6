/*
 * Plays the app's part in the community: picking and uploading pictures, making a video, reporting
 * and sharing. An upload takes two screens: the album's buttons leave a choice in a variable of
 * this module, and uploadImages reads it when the album is closed. That variable is shared, so one
 * album can be in use at a time.
 */
import type { Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

/**
 * The % makes room for a number, so the same photo gets a new address whenever it is picked. Nine
 * names are the most that one upload can return.
 */
const PHOTOS = [
  "moon-%_1080x1440.jpg",
  "forest-%_1200x1200.jpg",
  "city-%_1600x900.jpg",
  "rain-%_900x1600.jpg",
  "lanterns-%_1600x1200.jpg",
  "fields-%_1080x810.jpg",
  "blossom-%_1080x1920.png",
  "waves-%_1200x900.jpg",
  "mountains-%_1080x5400.jpg",
];
const SLOW = 6000;

interface Choice {
  count: number;
  /** How long the upload takes. */
  time: number;
  /**
   * The upload still takes its time on the screen and fails only afterwards.
   */
  fails?: boolean;
}

let choice: Choice | undefined;
/**
 * Never reset while the page lives, so addresses do not repeat.
 */
let uploads = 0;

const choose = (host: Host, chosen: Choice) => async () => {
  choice = chosen;
  await host.close();
};

/** The reader chooses pictures, and sees them on their way. */
async function uploadImages({ maxNum }: { maxNum: number }, host: Host) {
  // Otherwise leaving the album without a button would upload the previous choice again.
  choice = undefined;
  await host.ask(`/album?maxNum=${maxNum}`);
  const { count, time, fails }: Choice = choice ?? { count: 0, time: 0 };
  if (count) {
    // Not awaited: the promise joins the race below, so the wait ends when the reader closes the
    // screen or the time is up, whichever is first. The pictures are handed over either way.
    const closed = host.ask(`/album/upload?count=${count}`);
    // Taken now, because something else may be in front when the race ends.
    const { address } = host.front;
    await Promise.race([closed, new Promise((done) => setTimeout(done, time))]);
    await host.close(address);
  }
  if (fails) throw new Error("the upload has failed");
  const data = PHOTOS.slice(0, count).map((name) => {
    // Counts up before use, and the next line takes the same number: the first moon is
    // moon-own1_1080x1440.jpg and picked/1.jpg.
    const cosUrl = `${location.origin}/pictures/photo/${name.replace("%", `own${++uploads}`)}`;
    return { cosUrl, fileUrl: `/var/mobile/picked/${uploads}.jpg` };
  });
  // A string of JSON, not an object. With nothing chosen, data is an empty list and the code is
  // still 0.
  return JSON.stringify({ code: 0, msg: "", data });
}

/** A picture of the video, as the app hands it over. */
async function coverOf(video: string) {
  const picture = await (await fetch(`/pictures/video/${video}.jpg`)).blob();
  const reader = new FileReader();
  await new Promise((done) => {
    reader.onload = done;
    reader.readAsDataURL(picture);
  });
  // A data URL, so the type and "base64," stand before the picture's own text.
  return String(reader.result);
}

/** What the app does for the community: its album, its messages, and sharing. */
export default {
  paths: {
    "/video/save/localAlbum": () => null,
  },
  channels: {
    "app.channel": {
      requestCommunityMessage: () => null,
      notifyCommunityMessage: () => null,
      "community.upload.images": uploadImages,
      "share.invitation": (post, host) => host.ask(`/share?${new URLSearchParams(post)}`),
    },
  },
  screens: {
    "/album": ({ maxNum }, host) => ({
      title: "相册",
      text: `最多可以选择 ${maxNum} 张图片。`,
      buttons: {
        "选择 1 张": choose(host, { count: 1, time: 500 }),
        ...(Number(maxNum) > 1 && { [`选择 ${maxNum} 张`]: choose(host, { count: Number(maxNum), time: 1000 }) }),
        "选择 1 张，网络很慢": choose(host, { count: 1, time: SLOW }),
        "选择 1 张，上传失败": choose(host, { count: 1, time: 1000, fails: true }),
      },
    }),
    "/album/upload": ({ count }) => ({ title: "正在上传", text: `${count} 张图片正在上传…` }),
    "/video/make": (query, host) => ({
      title: "拍视频",
      text: query.vid ? "用同一段音乐再拍一个。" : "拍一段和书有关的视频。",
      buttons: {
        拍好了: async () => {
          // Fetched before closing, so the screen stays until the cover is there.
          const cover = await coverOf("city");
          await host.close();
          const video = { videoId: "city", videoLocalPath: "/var/mobile/city.mp4", videoCoverBase64: cover };
          // The query goes along, but the new video's fields win over equal names in it.
          await host.open(`/community/video/send?${new URLSearchParams({ ...query, ...video })}`);
        },
      },
    }),
    "/h5/report": ({ name }, host) => ({
      title: "举报",
      text: `这${name || "条内容"}有什么问题？`,
      buttons: { 提交: () => host.close() },
    }),
    "/share": ({ postId = "", contextKey = "", isOwn, title }, host) => {
      const deletePost = async () => {
        await host.close();
        await host.call("app.channel", "post.delete", { postId, contextKey });
      };
      return {
        title: "分享",
        text: title || "墨柚社区的帖子",
        buttons: isOwn === "1" ? { 删除帖子: deletePost } : undefined,
      };
    },
  },
} satisfies Feature;
