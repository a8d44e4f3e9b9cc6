/*
 * Lets a reader choose up to three tags and saves them. Loading brings both the tags on offer and
 * the ids chosen before; taps then change the choice locally through choose, and nothing is sent
 * until the button is tapped. A saved choice is announced on the event bus before onSubmit hands
 * control back to the page or sheet around it. A failed load puts a retry in place of the tags.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { ExceptionWidget, FAILURES } from "#components/exception/exception.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Application } from "#core/application.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useLatest } from "#core/store/latest.ts";
import { useReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import { choose } from "../services/choose.ts";
import type { PreferenceTag } from "../services/models.ts";
import { PreferenceSelected } from "../services/preference_selected.ts";
import css from "./preference_picker.module.css";
import { TagCell } from "./tag_cell.tsx";

interface PreferencePickerProps {
  /** Lets the reader pass over it. */
  onSkip?: () => void;
  /** What they like is saved. */
  onSubmit: () => void;
}

/** Asks what the reader likes to read: a few of the tags that there are. */
export const PreferencePicker = (props: PreferencePickerProps) => <Picker key={useReader()} {...props} />;

/**
 * PreferencePicker gives it the reader as its key, so another reader starts with empty state and a
 * load of their own, and not with the choice of the one before.
 */
function Picker({ onSkip, onSubmit }: PreferencePickerProps) {
  const context = usePageContext();
  const latest = useLatest();
  // Saving runs through this, so that a second tap on the button doesn't send the choice again
  // while the first is under way.
  const saves = useOneAtATime();
  const [tags, setTags] = useState<readonly PreferenceTag[]>([]);
  // Ids in the order of the taps. An empty choice disables the button, so it can't be saved.
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [hasFailed, setFailed] = useState(false);

  const load = async () => {
    // Cleared before the request, so that a retry takes the failure away while it runs.
    setFailed(false);
    try {
      // The state is set in the second callback and not after the await, which leaves it to
      // `latest` whether an answer still counts. The signal lets it call off the request.
      await latest.load(
        (signal) => Loading.during(context, api.getPreferenceList(signal)),
        ({ data }) => {
          setTags(data.tagList);
          // The earlier choice is taken as it comes, and may hold ids that tagList no longer has.
          // The first tap drops them in choose.
          setChosen(data.userList);
        },
      );
    } catch (error) {
      // Set as well as the general handling of the error, because the card needs something to show
      // and a way to try again.
      setFailed(true);
      defaultOnError(error);
    }
  };
  // An effect event lets the effect below run once on mounting, with no dependencies, though
  // `load` is a new function at each render.
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);

  const tap = (tagId: string) => {
    // With "3", "1" and "2" chosen, a tap on "4" gives back the same three and isFull, so the
    // toast is all that happens. A tap on "1" leaves "3" and "2".
    const choice = choose(tagId, chosen, tags);
    setChosen(choice.chosen);
    if (choice.isFull) Toast.show("别贪心~ 最多选中3个");
  };
  const save = async () => {
    // A failed save is handled by defaultOnError, whose result then stands in for the answer. The
    // check below relies on that being falsy: the picker stays open with its choice, and no event
    // is fired.
    const saved = await Loading.during(context, api.savePreference(chosen)).catch(defaultOnError);
    if (!saved) return;
    // Fired before onSubmit, since both users of the picker close what it stands in at that point.
    Application.eventBus.fire(new PreferenceSelected());
    onSubmit();
  };
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "preference" })} isVisibleReporter>
      <div className={css.picker}>
        <header className={css.head}>
          <h1>你的阅读偏好</h1>
          <p>最多选3个标签</p>
        </header>
        <div className={css.card}>
          <ZqImage className={css.mascot} src="resources/imgs/preference_mascot.png" fit="fill" />
          {hasFailed ? (
            <div className={css.failure}>
              <ExceptionWidget {...FAILURES[DioManager.isOffline ? "offline" : "error"]} onRetry={load} />
            </div>
          ) : (
            <div className={css.tags}>
              {tags.map((tag) => (
                <TagCell key={tag.tagId} tag={tag} isChosen={chosen.includes(tag.tagId)} onTap={() => tap(tag.tagId)} />
              ))}
            </div>
          )}
          <div className={css.foot}>
            <Reportable data={new ReportableData({ element: "tagchoice", elementId: chosen.join() })}>
              {(node) => (
                <Button
                  mode="linear"
                  skin="primary"
                  size="lg"
                  width="100%"
                  text="选好了"
                  disabled={!chosen.length}
                  onTap={node.onTap(() => void saves.run(save))}
                />
              )}
            </Reportable>
          </div>
        </div>
        {onSkip && (
          <Reportable data={new ReportableData({ element: "skip" })}>
            {(node) => (
              <button type="button" className={css.skip} onClick={node.onTap(onSkip)}>
                跳过
              </button>
            )}
          </Reportable>
        )}
      </div>
    </Reportable>
  );
}
