import { useState } from "react";
import { AnchorController } from "#components/anchor/anchor.tsx";
import { ExpandedArrowWidget } from "#components/arrow/expanded_arrow.tsx";
import { Button } from "#components/button/button.tsx";
import { ColorCard } from "#components/color_card/color_card.tsx";
import { Grid } from "#components/grid/grid.tsx";
import { RecordItem } from "#components/record_item/record_item.tsx";
import {
  ShrinkableRow,
  ShrinkableRowFlexChild,
  ShrinkableRowShrinkChild,
} from "#components/shrinkable_row/shrinkable_row.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";
import css from "./layout.module.css";

const NAMES = ["玄幻", "言情", "悬疑", "科幻", "历史", "都市", "短篇"];

function Names({ name }: { name: string }) {
  return (
    <>
      <ShrinkableRow>
        <ShrinkableRowShrinkChild>{name}</ShrinkableRowShrinkChild>
        <span className={css.label}>作者</span>
        <ShrinkableRowFlexChild width={ppx(16)} />
        <span>连载中</span>
      </ShrinkableRow>
      <ShrinkableRow>
        <span>{name.slice(0, 4)}</span>
        <ShrinkableRowFlexChild width={ppx(16)} />
        <ShrinkableRowShrinkChild>{name}</ShrinkableRowShrinkChild>
        <ExpandedArrowWidget />
      </ShrinkableRow>
    </>
  );
}

export default function Layout() {
  const [anchor] = useState(() => new AnchorController());
  const cells = NAMES.map((name) => (
    <div key={name} className={css.cell}>
      {name}
    </div>
  ));
  return (
    <>
      <Sample title="ShrinkableRow">
        <Names name="江南烟雨" />
        <Names name="一位名字很长很长很长很长很长很长很长很长的作者" />
      </Sample>
      <Sample title="Grid: shares, widths, separators">
        <Grid className={css.grid} columns={3} columnGap={ppx(6)} rowGap={ppx(6)}>
          {cells}
        </Grid>
        <Grid className={css.grid} columns={4} itemWidth={ppx(60)} rowGap={ppx(6)}>
          {cells}
        </Grid>
        <Grid className={css.grid} columns={2} separator={<div className={css.line} />}>
          {cells.slice(0, 3)}
        </Grid>
      </Sample>
      <Sample title="ColorCard, RecordItem" isWide>
        <ColorCard
          amount="128"
          unit="红豆"
          desc="30天内有8红豆过期"
          icon="resources/icons/rank_redbean.svg"
          iconColor="#ffffff4c"
          shadowColor="#ff61884c"
          linkText="查看规则"
        />
        <RecordItem title="打赏《长安月下人》" desc="2026-12-31 08:00" amount="-10" isLast={false} />
        <RecordItem title="一笔说明文字长得一行放不下的收入记录" desc="2026-12-30 21:15" amount="+1288" isLast />
      </Sample>
      <Sample title="AnchorController">
        <Button size="sm" text="滚到“布局”开头" onTap={() => void anchor.scrollIntoView({ alignment: 0.5 })} />
        {anchor.buildAnchor()}
      </Sample>
    </>
  );
}
