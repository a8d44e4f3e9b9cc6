import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { Page } from "#components/page/page.tsx";
import { ZqThemeData } from "#core/theme/data.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { queryOf } from "#packages/kt_foundation/url.ts";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./velt_demo.module.css";

const files = import.meta.glob<() => React.ReactNode>("./sections/*.tsx", { import: "default" });

const sections = Object.entries(files).map(([path, load]) => ({
  name: path.slice("./sections/".length, -".tsx".length),
  View: lazyPage(load),
}));

/** Every shared component in real use. `?section=buttons` shows one family alone. */
export function VeltDemo() {
  const wanted = queryOf(usePageContext().route.name ?? "").section;
  const scroller = useRef<HTMLDivElement>(null);
  const shown = sections.filter(({ name }) => !wanted || name === wanted);
  const goTo = (name: string) => scroller.current?.querySelector(`#${name}`)?.scrollIntoView({ behavior: "smooth" });
  return (
    <Page title="Velt" trailing={<ThemeSwitch />}>
      {!wanted && (
        <nav className={css.anchors}>
          {shown.map(({ name }) => (
            <button key={name} type="button" onClick={() => goTo(name)}>
              {name}
            </button>
          ))}
        </nav>
      )}
      <div ref={scroller} className={css.sections}>
        {shown.map(({ name, View }) => (
          <section key={name} id={name}>
            <h2 className={css.name}>{name}</h2>
            <View />
          </section>
        ))}
      </div>
    </Page>
  );
}

const ThemeSwitch = observer(function ThemeSwitch() {
  const { isDark } = ZqTheme.data;
  const change = () => ZqTheme.setThemeData(isDark ? ZqThemeData.defaultDay() : ZqThemeData.defaultDark());
  return (
    <button type="button" className={css.switch} onClick={change}>
      {isDark ? "日间" : "夜间"}
    </button>
  );
});
