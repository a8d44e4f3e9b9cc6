/*
 * Offers related words as chips, each of which opens the search page anew with that word. Every
 * chip reports inside a scope that names the keyword searched for, not the word on the chip.
 */
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { ResultOf } from "../../services/result_cards.ts";
import { Chip } from "../chip.tsx";
import css from "./cards.module.css";

/** What others have looked for who looked for the same. */
export function SearchResultCard12({ info, keyword }: ResultOf<12> & { keyword: string }) {
  const navigate = useNavigate();
  // Encoding keeps a word whole in the query: "a&b" becomes "a%26b" instead of ending at the "&".
  const search = (word: string) => navigate(`/search?keyword=${encodeURIComponent(word)}`);
  return (
    <Reportable data={new ReportableData({ page: "searchresult", pageId: keyword })}>
      <div className={css.divided}>
        <h2 className={css.heading}>相关搜索</h2>
        <div className={css.words}>
          {info.recWords.map((word, i) => (
            <Chip key={i} report={["reativewords", undefined, word]} text={word} onTap={() => search(word)} />
          ))}
        </div>
      </div>
    </Reportable>
  );
}
