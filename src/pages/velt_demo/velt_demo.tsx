/*
 * Picks one view by the query in the route's name: a demo on its own, a tool inside a page for
 * engineers, the gallery of sections, or the console when none of these is asked for. The views
 * come from three folders, so a file put there with a default export joins its list without being
 * registered. The gallery takes one section or all of them and scrolls within its own box, while
 * the theme button in its header sets the theme of the whole app.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { Page } from "#components/page/page.tsx";
import { ZqThemeData } from "#core/theme/data.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { queryOf } from "#packages/kt_foundation/url.ts";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { DebugOnly } from "./components/debug_only.tsx";
import { VeltConsole } from "./console/console.tsx";
import { titleOf } from "./console/entries.ts";
import css from "./velt_demo.module.css";

type View = () => React.ReactNode;

/**
 * A view is named after its file: "./sections/buttons.tsx" is cut after the last slash and before
 * ".tsx" and becomes "buttons", which is what the query has to say. This runs once, when the
 * module loads, so each View stays the same component from render to render; made during a render,
 * it would lose its state each time.
 */
const viewsOf = (files: Record<string, () => Promise<View>>) =>
  Object.entries(files).map(([path, load]) => ({
    name: path.slice(path.lastIndexOf("/") + 1, -".tsx".length),
    View: lazyPage(load),
  }));
/**
 * Vite reads these patterns while it builds and takes only literals, so the folder can't be handed
 * to viewsOf as a parameter.
 */
const sections = viewsOf(import.meta.glob<View>("./sections/*.tsx", { import: "default" }));
const tools = viewsOf(import.meta.glob<View>("./tools/*.tsx", { import: "default" }));
const demos = viewsOf(import.meta.glob<View>("./demos/*.tsx", { import: "default" }));

/**
 * The console for whoever builds an app around the module. `?section=buttons` shows one family of components alone,
 * `?section=` all of them, `?demo=tabify` what needs a whole page to be tried, and `?tool=settings` a tool, in an app that
 * says that it is for engineers.
 */
export default function VeltDemo() {
  // A demo goes before a tool, and a tool before a section. A name that matches no file falls
  // through: `?tool=nosuch` alone ends at the console.
  const { section, tool, demo } = queryOf(usePageContext().route.name ?? "");
  const Tool = tools.find(({ name }) => name === tool)?.View;
  const Demo = demos.find(({ name }) => name === demo)?.View;
  if (Demo) return <Demo />;
  if (Tool)
    return (
      <Page title={titleOf(`tool=${tool}`)}>
        <DebugOnly>
          <Tool />
        </DebugOnly>
      </Page>
    );
  // Compared with undefined, not tested for truth: an empty section is a wish for all of them.
  return section === undefined ? <VeltConsole /> : <Gallery wanted={section} />;
}

/** Every shared component in real use: the place to look before writing one. */
function Gallery({ wanted }: { wanted: string }) {
  const scroller = useRef<HTMLDivElement>(null);
  // A section that does not exist leaves the list empty, and the page shows its header alone.
  const shown = sections.filter(({ name }) => !wanted || name === wanted);
  // The name becomes part of a CSS selector, so the files in the sections folder need names that
  // are valid as an id there, without dots or a digit in front.
  const goTo = (name: string) => scroller.current?.querySelector(`#${name}`)?.scrollIntoView({ behavior: "smooth" });
  return (
    <Page title={titleOf(`?section=${wanted}`) ?? "Velt"} trailing={<ThemeSwitch />}>
      <div className={css.gallery}>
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
      </div>
    </Page>
  );
}

const ThemeSwitch = observer(function ThemeSwitch() {
  const { isDark } = ZqTheme.data;
  // The label names the theme that a tap leads to, not the present one.
  const change = () => ZqTheme.setThemeData(isDark ? ZqThemeData.defaultDay() : ZqThemeData.defaultDark());
  return (
    <button type="button" className={css.switch} onClick={change}>
      {isDark ? "日间" : "夜间"}
    </button>
  );
});
