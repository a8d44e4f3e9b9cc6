import type { ReactNode } from "react";
import { Page } from "#components/page/page.tsx";
import { Scroller } from "#components/scroller/scroller.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";

interface TabbedSamplesProps {
  title: string;
  tabs: readonly { title: string; samples: ReactNode }[];
}

/** A component in its forms: a tab for each kind, its samples below each other. */
export function TabbedSamples({ title, tabs }: TabbedSamplesProps) {
  const scenes = tabs.map(({ title, samples }) => {
    const scene = (
      <Scroller>
        <div>{samples}</div>
      </Scroller>
    );
    return { title, scene };
  });
  return (
    <Page title={title}>
      <NormalTabifyTabs tabs={scenes} />
    </Page>
  );
}
