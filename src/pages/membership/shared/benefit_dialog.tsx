/*
 * Shows a dialog that explains one benefit of the membership, picked by its key from a fixed table
 * of texts, pictures and report names. The main button closes it with true, which tells the opener
 * that the reader wants the membership. Where the entry has rules, a link below closes it without
 * a value and goes to the help centre. The same `module` marks the sight of the dialog and the tap
 * on that link in reports.
 */
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { HelpCenter } from "#core/help_center.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "../components/dialogs.module.css";

interface Explained {
  /** Whose benefit it is. */
  title: string;
  name: string;
  desc: string;
  /**
   * Only the part of the file name between "upgraded_membership_" and ".png", so "ticket_benefit"
   * loads upgraded_membership_ticket_benefit.png.
   */
  image: string;
  /** What it is good for. */
  use?: string;
  /** The page's part in reports. */
  module: string;
  /** Leads to the rules, by the help centre's categories. */
  rules?: { text: string; iosCat: number; androidCat: number };
}

const [MEMBERS, YEARLY] = ["会员尊享权益", "年会员尊享权益"];
/**
 * Shared by the yearly and the ordinary beans, so a change of category here moves both links.
 */
const BEAN_RULES = { text: "查看红豆规则", iosCat: 11572, androidCat: 11485 };
/**
 * `satisfies` checks each entry against `Explained` yet keeps the exact keys, from which
 * `BenefitName` is made. A `Record<string, Explained>` annotation would let any string pass as a
 * name.
 */
const explained = {
  nicknameColor: {
    title: YEARLY,
    name: "昵称变色",
    desc: "专属会员昵称颜色",
    image: "namecolor_benefit",
    module: "nicknamecolor",
  },
  nickname: { title: YEARLY, name: "昵称", desc: "享每月修改一次", image: "nickname_benefit", module: "nickname" },
  serial: { title: MEMBERS, name: "其他书籍", desc: "全场享75折订阅", image: "serial_benefit", module: "serialize" },
  ticket: {
    title: MEMBERS,
    name: "月票",
    desc: "每月1日自动赠送1张月票",
    image: "ticket_benefit",
    module: "basemonthticket",
    rules: { text: "查看月票规则", iosCat: 11571, androidCat: 11484 },
  },
  yearBean: {
    title: YEARLY,
    name: "红豆",
    desc: "100/月",
    use: "送给喜欢的书和角色\n1颗红豆贡献1人气值",
    image: "bean_benefit",
    module: "redbean",
    rules: BEAN_RULES,
  },
  bean: {
    title: MEMBERS,
    name: "红豆",
    desc: "每日签到额外赠送2个红豆",
    image: "bean_benefit_normal",
    module: "baseredbean",
    rules: BEAN_RULES,
  },
} satisfies Record<string, Explained>;

/**
 * Grows with the table: a new entry can be opened by name at once, and removing one breaks the
 * build wherever it is still named.
 */
export type BenefitName = keyof typeof explained;

/** What one benefit is. Closes with true when the reader wants the membership. */
export function BenefitDialog({ name: key }: { name: BenefitName }) {
  const context = usePageContext();
  const navigate = useNavigate();
  // The wider type is needed because some entries have no `use` or `rules`; without it these
  // couldn't be taken out of the union of entries.
  const { title, name, desc, use, image, module, rules }: Explained = explained[key];
  const openRules = () => {
    // Closed without a value, so that reading the rules is not taken for a wish to buy. It comes
    // first, so the dialog is told to close before the page changes.
    context.close();
    navigate(HelpCenter.helpCenterUrl(rules));
  };
  // The outer report covers the sight of the whole dialog; the one around the link repeats page
  // and module and adds the element "docs".
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "benefitwindows", module })} isVisibleReporter>
      <div className={`${css.card} ${css.benefit}`}>
        <h2>{title}</h2>
        <ZqImage
          src={`resources/imgs/upgraded_membership_${image}.png`}
          width={ppx(72)}
          height={ppx(54)}
          fit="contain"
        />
        <p className={css.name}>{name}</p>
        <p className={css.desc}>{desc}</p>
        {use && <p className={css.use}>{use}</p>}
        <Button mode="linear" skin="primary" width="100%" onTap={() => context.close(true)}>
          <span className={css.join}>
            <ZqImage src="resources/imgs/upgraded_membership_year_crown.png" width={ppx(18)} height={ppx(18)} />
            开通会员
          </span>
        </Button>
        {rules && (
          <Reportable data={new ReportableData({ page: "benefitwindows", module, element: "docs" })}>
            {(node) => (
              <button type="button" className={css.link} onClick={node.onTap(openRules)}>
                {rules.text}
                <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
              </button>
            )}
          </Reportable>
        )}
      </div>
    </Reportable>
  );
}
