import { ZqHeader } from "#components/header/header.tsx";
import { Sample } from "../components/sample.tsx";

const LONG = "很久很久以前有一座山山里有一座庙庙里有一本书";

export default function Headers() {
  return (
    <Sample title="ZqHeader" isWide>
      <ZqHeader title="书单" />
      <ZqHeader title="书单" leadingType="close" trailing={<span style={{ padding: 16 }}>完成</span>} />
      <ZqHeader title={LONG} trailing={<span style={{ padding: 16 }}>管理书单</span>} />
      <ZqHeader leadingType="none" title={LONG} />
      <ZqHeader title="背景" background={<div style={{ height: "100%", background: "var(--tertiary1)" }} />} />
    </Sample>
  );
}
