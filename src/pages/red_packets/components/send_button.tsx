import { Button, type ButtonProps } from "#components/button/button.tsx";
import type { ScrollerController } from "#components/scroller/controller.ts";
import { Application } from "#core/application.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { whoActs } from "#core/user/user.ts";
import { withQuery } from "#packages/kt_foundation/url.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { BookOfPacket } from "../services/api.ts";

interface SendButtonProps extends Pick<ButtonProps, "width" | "corner"> {
  /** Absent: the reader chooses one. */
  book?: BookOfPacket;
  /** Of the list that the new red packet belongs to. */
  controller?: ScrollerController;
  /** Its name in reports. */
  element?: string;
  /** Why there can be none. */
  refusal?: string;
}

/** Leads to a new red packet. Once it has been sent the list comes anew. */
export function SendButton({ book, controller, element, refusal, ...look }: SendButtonProps) {
  const context = usePageContext();
  const send = async () => {
    if (!(await whoActs())) return;
    if (refusal) return Toast.show(refusal);
    const url = book ? withQuery("/redpacket/choose", { ...book }) : "/redpacket/choose";
    const isSent = (await Application.router.navigateTo(context, url)) === true;
    if (isSent) await controller?.requestRefresh(); // a failed refresh tells the reader itself
  };
  const tap = () => void send().catch(defaultOnError);
  return (
    <Reportable data={new ReportableData({ element })}>
      {(node) => (
        <Button
          mode="linear"
          size="lg"
          skin="primary"
          text="发红包"
          {...look}
          onTap={element ? node.onTap(tap) : tap}
        />
      )}
    </Reportable>
  );
}
