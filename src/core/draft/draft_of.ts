import { HiveManager } from "#core/io/hive_manager.ts";
import { text } from "#core/model/decode.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { getCurrentUserId } from "#core/user/user.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { Draft, type DraftPlace } from "./draft.ts";

const drafts = new Map<string, Draft>();
forgetWithReader(() => drafts.clear());

function placeOf(name: string): DraftPlace {
  let key = "";
  return {
    async load() {
      key ||= `draft ${await ZqData.ktguid} ${name}`;
      return { text: (await HiveManager.draftBox).get(key, text.or("")) };
    },
    async save({ text: written }) {
      const box = await HiveManager.draftBox;
      void box.put(key, written.trim() ? written : undefined);
      await box.sync();
    },
    async isOthers() {
      const reader = await getCurrentUserId();
      return !!reader && !key.startsWith(`draft ${reader} `);
    },
  };
}

/**
 * The draft of what the present reader writes, named by its kind and by what it is about: `draftOf("review 10086")`. It
 * waits for them alone, until it is sent.
 */
export function draftOf(name: string) {
  const draft = drafts.get(name) ?? new Draft(placeOf(name));
  drafts.set(name, draft);
  return draft;
}
