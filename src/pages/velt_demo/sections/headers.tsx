import { ZqHeader } from "#components/header/header.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { FadingSample } from "../components/fading_sample.tsx";
import { Sample } from "../components/sample.tsx";

const LONG = "很久很久以前有一座山山里有一座庙庙里有一本书";

export default function Headers() {
  const { navigator } = usePageContext();
  const openFading = (isOnPicture: boolean) =>
    void navigator.push({ content: <FadingSample isOnPicture={isOnPicture} /> });
  return (
    <>
      <Sample title="FadingPage, useFade">
        <DemoButton label="渐显" onTap={() => openFading(false)} />
        <DemoButton label="图上渐显" onTap={() => openFading(true)} />
      </Sample>
      <Sample title="ZqHeader" isWide>
        <ZqHeader title="书单" />
        <ZqHeader title="书单" leadingType="close" trailing={<span style={{ padding: 16 }}>完成</span>} />
        <ZqHeader title={LONG} trailing={<span style={{ padding: 16 }}>管理书单</span>} />
        <ZqHeader leadingType="none" title={LONG} />
        <ZqHeader title="背景" background={<div style={{ height: "100%", background: "var(--tertiary1)" }} />} />
      </Sample>
    </>
  );
}
