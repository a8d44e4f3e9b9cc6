import { Book } from "#components/book_item/book.ts";
import { Modal } from "#core/modal/modal.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { MembershipBar } from "#pages/book_store/components/membership/membership_bar.tsx";
import { MembershipBenefits } from "#pages/book_store/components/membership/membership_benefits.tsx";
import { MembershipCard } from "#pages/book_store/components/membership/membership_card.tsx";
import { VipBuilder } from "#pages/book_store/shared/vip_button/vip_builder.tsx";
import { VipButton } from "#pages/book_store/shared/vip_button/vip_button.tsx";
import { DetainmentOnPop } from "#pages/membership/shared/detainment_on_pop.tsx";
import { MemberTipButton } from "#pages/membership/shared/member_tip_button.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { Sample } from "../components/sample.tsx";

const BOOKS = ["1001", "1002", "1003"].map((bookId, i) =>
  Book.fromJson({ bookId, bookName: "月球背面的邮局停业通知", rankNum: i + 1, bookPrice: "19.9" }),
);

const DATA = new ReportableData({ page: "demo", element: "vip" });

export default function Memberships() {
  const context = usePageContext();
  const detain = () =>
    Modal.dialog(() => <DetainmentOnPop books={BOOKS} price="59.7" />, context, { label: "会员", closeable: false });
  return (
    <>
      <Sample title="MembershipBar: a second after it is seen" isWide>
        <MembershipBar />
      </Sample>
      <Sample title="MembershipCard, MembershipBenefits">
        <div style={{ width: "100%" }}>
          <MembershipCard user={{ userId: "10001", userName: "名字很长很长很长很长很长的读者" }} />
        </div>
      </Sample>
      <Sample isWide>
        <MembershipBenefits />
      </Sample>
      <Sample title="VipButton, where VipBuilder shows it; MemberTipButton">
        <VipBuilder
          builder={(isShown) => isShown && <Reportable data={DATA}>{(node) => <VipButton node={node} />}</Reportable>}
        />
        <MemberTipButton text="新人专享" />
      </Sample>
      <Sample title="DetainmentOnPop, in a dialog">
        <DemoButton label="放弃会员" onTap={() => void detain()} />
      </Sample>
    </>
  );
}
