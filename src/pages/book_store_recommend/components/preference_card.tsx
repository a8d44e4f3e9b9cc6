import { useEffect, useEffectEvent, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { Application } from "#core/application.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { flag } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { StorageKeys } from "#core/storage/box_keys.ts";
import { Storage } from "#core/storage/storage.ts";
import { useLatest } from "#core/store/latest.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "#pages/preference/services/api.ts";
import type { PreferenceTag } from "#pages/preference/services/models.ts";
import { PreferenceSelected } from "#pages/preference/services/preference_selected.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./preference_card.module.css";

const MOST = 3;

/** Asks readers once what they like to read. Those who have said so elsewhere never see it. */
export function PreferenceCard({ onSubmitted }: { onSubmitted: () => void }) {
  const context = usePageContext();
  const latest = useLatest();
  const saves = useOneAtATime();
  const [tags, setTags] = useState<readonly PreferenceTag[]>([]);
  const [chosen, setChosen] = useState<readonly string[]>([]);

  const load = useEffectEvent(async () => {
    if (await Storage.getIfReady(StorageKeys.isPreferenceDone, flag)) return;
    await latest.load(api.getPreferenceList, ({ data }) => setTags(data.userList.length ? [] : data.tagList));
  });
  const hide = useEffectEvent(() => {
    latest.cancel();
    setTags([]);
  });
  useEffect(() => void load(), []);
  useEffect(() => Application.eventBus.on(PreferenceSelected, () => hide()), []);

  const finish = () => {
    setTags([]);
    void Storage.setItem(StorageKeys.isPreferenceDone, true);
  };
  const choose = (tagId: string) => {
    if (chosen.includes(tagId)) setChosen(chosen.filter((id) => id !== tagId));
    else if (chosen.length === MOST) Toast.show("别贪心~最多选中3个");
    else setChosen([...chosen, tagId]);
  };
  const submit = async () => {
    const saved = await Loading.during(context, api.savePreference(chosen)).catch(defaultOnError);
    if (!saved) return;
    finish();
    onSubmitted();
  };

  if (!tags.length) return null;
  return (
    <section className={css.card}>
      <header className={css.head}>
        把喜好告诉小柚，推荐会更准确哦
        <Reportable data={new ReportableData({ element: "tagdislike" })}>
          {(node) => (
            <button type="button" className={css.close} aria-label="关闭" onClick={node.onTap(finish)}>
              <SvgIcon name="resources/icons/close.svg" width={ppx(12)} />
            </button>
          )}
        </Reportable>
      </header>
      <div className={css.tags}>
        {tags.map(({ tagId, tagName }) => (
          <Reportable key={tagId} data={new ReportableData({ element: "tagpre", elementId: tagId })}>
            {(node) => (
              <button
                type="button"
                className={css.tag}
                aria-pressed={chosen.includes(tagId)}
                onClick={node.onTap(() => choose(tagId))}
              >
                {tagName}
              </button>
            )}
          </Reportable>
        ))}
      </div>
      {chosen.length > 0 && (
        <Reportable data={new ReportableData({ element: "tagchoice", elementId: chosen.join() })}>
          {(node) => (
            <Button
              mode="linear"
              skin="primary"
              width={ppx(116)}
              text={`提交${chosen.length}/${MOST}`}
              onTap={node.onTap(() => void saves.run(submit))}
            />
          )}
        </Reportable>
      )}
    </section>
  );
}
