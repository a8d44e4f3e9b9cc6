/*
 * Lists the switches for personalised content, the phone permissions with a button each, and the
 * way to the privacy policy. The switches take their values from the shared individualization
 * store, which is asked to read when the page mounts. The permissions are checked whenever the
 * page becomes visible, so a change made in the phone's settings shows on the way back.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Badge } from "#components/badge/badge.tsx";
import { Button } from "#components/button/button.tsx";
import { Page } from "#components/page/page.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { individualization } from "#core/storage/individualization.ts";
import { useLatest } from "#core/store/latest.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import type { PhonePermission } from "#wire/features/settings.ts";
import { PrivacySwitch } from "./components/privacy_switch.tsx";
import { SettingGroup } from "./components/setting_group.tsx";
import css from "./privacy_screen.module.css";
import { checkPermissions, Permissions } from "./services/permissions.ts";
import { policyBadge } from "./services/policy_badge.ts";

/**
 * The first entry of a row is also the key under which Permissions holds its state, and the type
 * lets no unknown key in. The order here is the order on the page.
 */
const USES: [permission: PhonePermission, name: string, use: string][] = [
  ["phone", "电话", "用于正常获取设备信息，保障账号及余额安全"],
  ["write_external", "存储", "用于正常存储和读取图片、视频及文档信息"],
  ["camera", "相机", "用于支持拍照上传和保存图片功能"],
  ["audio", "麦克风", "用于支持音频录制功能"],
  ["write_calendar", "日历", "用于支持签到及领币福利包订阅服务的提醒功能"],
];

/**
 * The const assertion keeps each choice a literal; as a plain string it would not fit the props of
 * PrivacySwitch. The row takes desc for itself and spreads the rest into the switch, so a new
 * field here ends up as a prop there.
 */
const PERSONAL = [
  {
    choice: "recommend",
    label: "个性化推荐",
    desc: "基于你的阅读历史推荐优质内容",
    title: "关闭个性化推荐",
    content: "关闭后你将错过更适合你，与你更加匹配的书籍内容，确定要关闭么？",
  },
  {
    choice: "advertisement",
    label: "个性化广告",
    desc: "关闭后，你看到的广告数量保持不变，但广告相关性会降低",
    title: "关闭个性化内容",
    content: "关闭后你可能会错过你感兴趣的广告，确定要关闭么？",
  },
] as const;

/** What the app may know of the reader, and what it may use of the phone. */
export default function PrivacyScreen() {
  const latest = useLatest();
  // An empty object decodes to false for every permission, so until the phone has answered each
  // button reads 开启.
  const [permissions, setPermissions] = useState(() => Permissions.fromJson({}));
  // PrivacySwitch draws nothing while its value is undefined, so a row may show its texts before
  // its switch.
  useEffect(() => void individualization.read(), []);
  // The buttons below change no permission themselves: they open the phone's settings, for
  // granting and for taking back alike. The new state gets here only with the next check.
  const check = () => void latest.load(checkPermissions, setPermissions);
  return (
    <Page title="隐私设置">
      <VisibilityWrapper onVisible={check}>
        <div className={css.page}>
          <SettingGroup>
            {PERSONAL.map(({ desc, ...choice }) => (
              <li key={choice.choice} className={css.row}>
                <Texts title={choice.label} desc={desc} />
                <PrivacySwitch {...choice} />
              </li>
            ))}
          </SettingGroup>
          <SettingGroup>
            {USES.map(([permission, name, use]) => (
              <li key={permission} className={css.row}>
                <Texts title={`允许墨柚读书访问${name}权限`} desc={use} />
                <Button
                  size="sm"
                  skin={permissions[permission] ? "normal" : "primary"}
                  text={permissions[permission] ? "关闭" : "开启"}
                  onTap={() => void hibridge.invoke("/permission/goSettings")}
                />
              </li>
            ))}
            <PolicyLink />
          </SettingGroup>
        </div>
      </VisibilityWrapper>
    </Page>
  );
}

const Texts = ({ title, desc }: { title: string; desc: string }) => (
  <div className={css.texts}>
    <p>{title}</p>
    <p className={css.desc}>{desc}</p>
  </div>
);

/**
 * Observes the badge by itself, because PrivacyScreen is no observer and would not redraw. Opening
 * the policy marks it as seen, which clears isSet and with it the dot.
 */
const PolicyLink = observer(function PolicyLink() {
  const navigate = useNavigate();
  return (
    <li className={css.policy}>
      <Badge show={policyBadge.isSet} size={ppx(6)} offset={[ppx(6), ppx(6)]}>
        <button type="button" onClick={() => navigate("/privacyPolicy")}>
          《墨柚读书用户个人信息保护及隐私政策协议》
        </button>
      </Badge>
    </li>
  );
});
