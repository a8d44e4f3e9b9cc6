/*
 * Shows the rank tags, the two ready-made tag widgets and corner tags in two corners of one box.
 */
import { CornerTag } from "#components/tag/corner_tag.tsx";
import { BigRankTag, RankTag } from "#components/tag/rank_tag.tsx";
import { TagWidget } from "#components/tag/tag_widget.tsx";
import { Sample } from "../components/sample.tsx";

/**
 * Spread into both rank tags, so the small and the large form show the same data. The box below is
 * positioned relative and rounded by 8, the same radius that its corner tags receive.
 */
const RANK = { rankName: "畅销榜", rankNum: 15 };

export default function TagIcons() {
  return (
    <>
      <Sample title="RankTag, BigRankTag, TagWidget.author, TagWidget.hot">
        <RankTag {...RANK} />
        <BigRankTag {...RANK} />
        <TagWidget.author />
        <TagWidget.hot />
      </Sample>
      <Sample title="CornerTag">
        <div style={{ position: "relative", width: 120, height: 48, borderRadius: 8, background: "var(--tertiary1)" }}>
          <CornerTag text="幸运特价" radius={8} />
          <CornerTag text="新" radius={8} alignment="topRight" gradient />
        </div>
      </Sample>
    </>
  );
}
