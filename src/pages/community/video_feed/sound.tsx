import { useEffect, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { AndroidVolumeChangeEvent } from "#components/events/android_volume_change_event.ts";
import { Application } from "#core/application.ts";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { Modal } from "#core/modal/modal.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { HiveVideoFeedKeys } from "#core/storage/box_keys.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";

/** Asks whether videos play without sound this time. Gives true for yes. */
const askForSilence = (context: PageContext) =>
  Modal.alert<boolean>(
    ({ close }) => {
      const button = (text: string, uiName: string, isMuted: boolean) => {
        const choose = () => {
          BIReport.report("videomutepop", "A", { uiName });
          close(isMuted);
        };
        return (
          <Button mode="linear" skin={isMuted ? "hollow" : "primary"} width={ppx(100)} text={text} onTap={choose} />
        );
      };
      return (
        <Reportable data={new ReportableData({ eventType: "P", page: "videomutepop" })} isVisibleReporter>
          {button("静音播放", "mute", true)}
          {button("跟随系统", "followsystem", false)}
        </Reportable>
      );
    },
    context,
    "本次静音播放视频？",
  );

/** Videos begin without sound until the reader has chosen once. Then `onSettled` is told, and whether that was just now. */
export function useSound(onSettled: (isNew: boolean) => void) {
  const context = usePageContext();
  const [isMuted, setMuted] = useState(true);
  useEffect(() => {
    let hasChosen = false;
    const start = async () => {
      const box = await HiveManager.appBox;
      if (box.getIfReady(HiveVideoFeedKeys.hasShowedMuteAlert) === true) {
        setMuted(false);
        return onSettled(false);
      }
      void box.put(HiveVideoFeedKeys.hasShowedMuteAlert, true);
      const isSilent = await askForSilence(context);
      hasChosen = true;
      if (isSilent === false) setMuted(false);
      onSettled(true);
    };
    void start();
    // Whoever turns the volume up wants to hear something.
    return Application.eventBus.on(AndroidVolumeChangeEvent, () => hasChosen && setMuted(false));
  }, [context]);
  return isMuted;
}
