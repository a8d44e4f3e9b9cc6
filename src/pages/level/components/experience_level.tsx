import { Loaded } from "#components/page/loaded.tsx";
import { HelpCenter } from "#core/help_center.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { api, ExpLevel } from "../services/api.ts";
import { expHint } from "../services/hints.ts";
import { Condition, LevelCard, Line } from "./level_card.tsx";
import { LevelStrip } from "./level_strip.tsx";
import css from "./level_tab.module.css";
import { LevelTitleCard } from "./level_title_card.tsx";
import { RuleCell } from "./rule_cell.tsx";

/** The service's table begins with level 1. */
const FIRST = ExpLevel.fromJson({});

async function load() {
  const [{ data: info }, { data: config }] = await Promise.all([api.getExpLevelInfo(), api.getExpLevelConfig()]);
  return { info, levels: config.items.length ? [FIRST, ...config.items] : [] };
}

/** How far the reader's experience has come, and what each level brings. */
export const ExperienceLevel = () => (
  <Loaded load={load} onFailure={defaultOnError} isTimed>
    {({ info, levels }) => (
      <div className={css.tab}>
        <LevelTitleCard title={`Lv${info.curLevel}`} subtitle={expHint(info)} icon="exp_level_icon" />
        <p className={css.hint}>选择经验等级查看特权</p>
        <LevelStrip names={levels.map((_, i) => `Lv${i}`)} level={info.curLevel}>
          {(i) => <Benefits {...levels[i]!} />}
        </LevelStrip>
        <RuleCell
          title="查看规则"
          url={HelpCenter.helpCenterUrl({ iosCat: 11565, androidCat: 11478 })}
          element="rule"
          pageId="experience"
        />
        <RuleCell title="经验值记录" url="/my/level/exprecordlist" element="experience" />
      </div>
    )}
  </Loaded>
);

const Benefits = ({ expPoint, obtainCoin, obtainRedBean }: ExpLevel) => (
  <LevelCard condition={<Condition>累计达到{expPoint}经验值</Condition>} title="等级福利">
    {obtainCoin > 0 && <Line>可得{obtainCoin}墨柚币</Line>}
    {obtainRedBean > 0 && <Line>每日可得{obtainRedBean}个红豆</Line>}
  </LevelCard>
);
