/*
 * Gives a row the handler that opens its red packet. A tap first brings the status up to date if
 * the red packet still counts as open, then shows the dialog, and afterwards goes to the detail
 * page if the dialog closed with true. The status is asked for once more at the end. Taps run
 * through one guard, so that a second one can't start another dialog.
 */
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Redpacket } from "../services/models.ts";
import { RealStatus, refreshStatus, statusOf } from "../services/packet_store.ts";
import { RedpacketModal } from "./redpacket_modal.tsx";

/** Opens a red packet for whoever taps its row. `report` tells of taps on one that still has something. */
export function useOpenPacket(packet: Redpacket, { bookId, report }: { bookId?: string; report: () => void }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const taps = useOneAtATime();
  // Catches its own failures, so the dialog opens even when the status couldn't be loaded. Once
  // the page is gone the error is dropped without a message.
  const refresh = () => refreshStatus(packet).catch((error) => context.isGone || defaultOnError(error));
  const open = async () => {
    // A status other than open skips both the report and the wait: the dialog then comes at once.
    if (statusOf(packet) === RealStatus.open) {
      report();
      await Loading.during(context, refresh());
    }
    // Resolves when the dialog closes. Closing it by a tap on the backdrop is allowed, and just a
    // truthy result leads on to the detail page.
    const isForDetail = await Modal.dialog<boolean>(() => <RedpacketModal packet={packet} bookId={bookId} />, context, {
      label: "红包",
      closeable: true,
      closeOnTapBackdrop: true,
      useRootNavigator: false,
    });
    if (isForDetail) navigate(`/redpacket/${encodeURIComponent(packet.hongBaoId)}`);
    // Not awaited, so `open` ends here and the guard lets the next tap through.
    void refresh(); // the row takes taps meanwhile
  };
  return () => void taps.run(open);
}
