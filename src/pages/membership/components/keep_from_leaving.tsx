import { Application } from "#core/application.ts";
import { Modal } from "#core/modal/modal.tsx";
import { payments } from "#core/pay/payments.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { BookShelfManager } from "#pages/bookshelf/services/book_shelf_manager.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { type Detainment, findDetainment, noteDetained } from "../services/detain.ts";
import { membership, membershipStore } from "../services/membership_store.ts";
import { DetainmentOnPop } from "../shared/detainment_on_pop.tsx";

let found: Promise<Detainment | undefined> | undefined;

async function find() {
  await Application.bookShelf.read(); // after a start it comes later than this page
  return findDetainment(BookShelfManager.getBookShelfTopIds());
}

/** Looks for what may keep the reader, so that it is there when they leave. */
export function prepareDetainment() {
  found = undefined;
  if (membershipStore.isMember) return;
  found = find().catch((error) => {
    ZqLogger.debug(`nothing keeps the reader: ${error}`);
    return undefined;
  });
}

/** Shows a reader who leaves without the membership what they give up. Gives whether they stay. */
export async function keepFromLeaving(context: PageContext) {
  if (!membershipStore.member || membershipStore.isMember || !found) return false;
  if (payments.standingOf(membership)) return false; // they have paid, or may have
  // Nobody who wants to leave waits for it.
  const offer = await Promise.race([found, Promise.resolve(undefined)]);
  if (!offer) return false;
  found = undefined;
  void noteDetained();
  const wants = await Modal.dialog<boolean>(() => <DetainmentOnPop {...offer} />, context, {
    label: "会员免费读",
    closeable: false,
  });
  return wants !== false;
}
