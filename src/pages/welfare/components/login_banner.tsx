/*
 * Offers guests the ways to log in: a quick one, one button for each kind of account the phone
 * supports, and a link to all the others. The kinds are asked of the app once the banner is there,
 * and QQ stands in until the answer comes. Every way ends alike: after a log-in that worked, the
 * page is loaded anew under a cover, and after one that did not, it stays as it is. A second,
 * smaller banner has the quick way alone.
 */
import { ZqImage } from "#components/image/image.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useOfReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import { HasIos, HasWechat } from "../services/models.ts";
import css from "./login_banner.module.css";
import { LoginButton } from "./login_button.tsx";
import { useRefreshCovered } from "./refresh.ts";

/**
 * The keys are more than names: they are also sent as elementId in the reports, so renaming one
 * changes what is reported. `as const` keeps the paths literal, and logIn accepts no other path
 * but these and the general one.
 */
const CHANNELS = {
  qq: { name: "QQ登录", path: "/QQ/login", picture: "resources/imgs/welfare_login_QQ.png" },
  wechat: { name: "微信登录", path: "/weixin/login", picture: "resources/imgs/welfare_login_wechat.png" },
  apple: { name: "Apple登录", path: "/ios/login", picture: "resources/imgs/welfare_login_ios.png" },
} as const;
/**
 * A new entry above widens this type, but its button shows only once askForChannels returns its
 * key.
 */
type Channel = keyof typeof CHANNELS;

/** By which accounts the phone lets readers log in. */
async function askForChannels(): Promise<Channel[]> {
  try {
    // Both questions go out together. Android is not asked about Apple; the plain object passes
    // through Promise.all as its own answer. If either question fails, the other answer is lost
    // too.
    const [{ hasWechat }, { hasIos }] = await Promise.all([
      hibridge.ask("/wechat/own", HasWechat),
      device.isAndroid ? { hasIos: false } : hibridge.ask("/ios/own", HasIos),
    ]);
    // This is the order of the buttons. An iPhone with WeChat gets qq, wechat, apple; an Android
    // phone without it gets qq alone.
    return ["qq", ...(hasWechat ? ["wechat" as const] : []), ...(hasIos ? ["apple" as const] : [])];
  } catch (error) {
    ZqLogger.error(`ways to log in are unknown: ${error}`);
    // A failure must not leave the reader without a button, and QQ is the one channel that depends
    // on no answer.
    return ["qq"];
  }
}

/** What newcomers get by logging in. */
export function LoginBanner({ dateNum }: { dateNum?: number }) {
  const refresh = useRefreshCovered();
  const channels = useOfReader(askForChannels) ?? ["qq"];
  // Used by the channel buttons and the link to all ways. The quick button does without it:
  // LoginButton asks for the log-in and reloads by itself, which is why it gets a callback for the
  // report.
  const logIn = async (path: "/multiple/login" | (typeof CHANNELS)[Channel]["path"]) => {
    try {
      await hibridge.invoke(path);
    } catch (error) {
      return ZqLogger.debug(`no log-in: ${error}`); // the reader has left it, or the app has said why not
    }
    // Reached only after a log-in. It stands outside the try, so that a page that fails to load is
    // not logged as a log-in that was given up.
    await refresh();
  };
  return (
    <Reportable data={new ReportableData({ element: "logincard" })} isVisibleReporter>
      <section className={css.banner}>
        <ZqImage className={css.ribbon} src="resources/imgs/welfare_login_banner_tip.png" />
        <h2 className={css.title}>
          <ZqImage src="resources/imgs/welfare_banner_left.png" width={ppx(36)} height={ppx(16)} />
          {dateNum}天全场免费
          <ZqImage src="resources/imgs/welfare_banner_right.png" width={ppx(36)} height={ppx(16)} />
        </h2>
        <p className={css.promise}>无广告畅读海量正版小说</p>
        <Reportable data={new ReportableData({ element: "logincard_fastlogin" })}>
          {(node) => <LoginButton text="一键登录领取" onReport={() => node.reportTap()} />}
        </Reportable>
        <div className={css.channels}>
          {channels.map((channel) => (
            <Reportable key={channel} data={new ReportableData({ elementId: channel })}>
              {(node) => (
                <button
                  type="button"
                  aria-label={CHANNELS[channel].name}
                  onClick={node.onTap(() => void logIn(CHANNELS[channel].path))}
                >
                  <ZqImage src={CHANNELS[channel].picture} width={ppx(28)} height={ppx(28)} />
                </button>
              )}
            </Reportable>
          ))}
          <Reportable data={new ReportableData({ element: "logincard_seeall" })}>
            {(node) => (
              <button type="button" onClick={node.onTap(() => void logIn("/multiple/login"))}>
                更多登录方式
              </button>
            )}
          </Reportable>
        </div>
        <p className={css.more}>免费不停，每天额外领取畅读券、墨柚币</p>
      </section>
    </Reportable>
  );
}

/** For a newcomer who has logged out again. */
export const QuickLoginBanner = () => (
  <Reportable data={new ReportableData({ element: "nologin" })} isVisibleReporter>
    <section className={css.quick}>
      <h2 aria-label="登录继续免费读">
        <ZqImage src="resources/imgs/welfare_login_text.png" width={ppx(270)} height={ppx(46)} />
      </h2>
      <LoginButton text="去登录" />
    </section>
  </Reportable>
);
