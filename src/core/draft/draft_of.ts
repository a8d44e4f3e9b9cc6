import { by, flag, list, model, text } from "#core/model/decode.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { forgetWithReader, isSomebody } from "#core/user/reader.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { Draft, type DraftPlace } from "./draft.ts";
import { isNothing, NOTHING, type Written } from "./written.ts";

const some = text.or("");

class Picture extends model({ cosUrl: some, fileUrl: some }) {}
class Kept extends model({ title: some, text: some, pictures: list(Picture).or([]), isAnonymous: flag }) {}

/** A text alone is from an earlier version. */
const kept = by((found): Written => {
  if (found === undefined) return NOTHING;
  return typeof found === "string" ? { ...NOTHING, text: found } : Kept.fromJson(found);
});

const placeAt = (key: string): DraftPlace => ({
  load: async () => (await HiveManager.draftBox).get(key, kept),
  async save(written) {
    const box = await HiveManager.draftBox;
    void box.put(key, isNothing(written) ? undefined : written);
    await box.sync();
  },
});

const GUEST = "guest";

/** What lies there for nobody in particular becomes the reader's who finds it, unless they have a draft already. */
function placeOf(name: string, earlier: readonly DraftPlace[]): DraftPlace {
  let own: DraftPlace | undefined;
  const placeFor = (writer: string) => placeAt(`draft ${writer} ${name}`);
  return {
    async load() {
      const id = await ZqData.ktguid;
      own ??= placeFor(isSomebody(id) ? id! : GUEST);
      const mine = await own.load();
      if (!isNothing({ ...NOTHING, ...mine })) return mine;
      for (const place of [placeFor(GUEST), ...earlier]) {
        const found = { ...NOTHING, ...(await place.load()) };
        if (isNothing(found)) continue;
        await Promise.all([place.save(NOTHING), own.save(found)]);
        return found;
      }
      return NOTHING;
    },
    save: async (written) => own?.save(written),
  };
}

const drafts = new Map<string, Draft>();
forgetWithReader(() => drafts.clear());

/**
 * The draft of what the present reader writes, named by its kind and by what it is about: `draftOf("review 10086")`. It
 * waits for them alone, until it is sent; a guest's also for whoever logs in. `earlier`: where older versions have kept it.
 */
export function draftOf(name: string, ...earlier: DraftPlace[]) {
  const draft = drafts.get(name) ?? new Draft(placeOf(name, earlier));
  drafts.set(name, draft);
  return draft;
}
