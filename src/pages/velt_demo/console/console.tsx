/*
 * Lists the sections in a navigation and the entries of the chosen one beside it, and opens what
 * is tapped. An entry goes one of three ways: a plain name runs its action in place, a main tab's
 * address has its matched route pushed directly, and any other address goes through the router.
 * The chosen section and the last tapped title are kept in state to mark their buttons.
 */
import { Fragment, useState } from "react";
import { isTabUrl } from "#components/main_tabs/main_tabs.ts";
import { Page } from "#components/page/page.tsx";
import { Application } from "#core/application.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { actions } from "./actions.tsx";
import css from "./console.module.css";
import { type Entry, GROUPS, SECTIONS } from "./entries.ts";
import { setupEnv } from "./setup_env.ts";

/** The pages, tools and components of the module, for whoever builds an app around it. */
export function VeltConsole() {
  const context = usePageContext();
  const [section, setSection] = useState("书城");
  const [last, setLast] = useState("");
  const [canGoBack] = useState(() => context.navigator.routes.length > 1); // later also of what it has opened
  const open = ({ title, target }: Entry) => {
    setLast(title);
    // An address starts with a slash or with http: or https:, so /store goes on to the checks
    // below while renewCard is looked up among the actions. A name missing there would give
    // undefined and throw when called.
    if (!/^(\/|https?:)/.test(target)) return actions[target]!(context);
    // A main tab's page of its own, instead of the main screen.
    if (isTabUrl(target)) return void context.navigator.push(Application.router.matchRoute(target)!);
    void Application.router.navigateTo(context, target);
  };
  const environment = (
    <button type="button" className={css.environment} onClick={setupEnv}>
      设置环境
    </button>
  );
  // The environment button takes the place of the back button when the console is the first page
  // on the stack.
  return (
    <Page title="Velt Demo" leadingType={canGoBack ? "back" : "none"} trailing={!canGoBack && environment}>
      <div className={css.columns}>
        <nav className={css.sections}>
          {GROUPS.map((group, i) => (
            <Fragment key={i}>
              {i > 0 && <hr />}
              {Object.keys(group).map((title) => (
                <button key={title} type="button" aria-current={title === section} onClick={() => setSection(title)}>
                  {title}
                </button>
              ))}
            </Fragment>
          ))}
        </nav>
        <div className={css.entries}>
          {SECTIONS[section]!.map((entry, i) =>
            entry ? (
              <button key={i} type="button" aria-current={entry.title === last} onClick={() => open(entry)}>
                {entry.title}
              </button>
            ) : (
              <hr key={i} />
            ),
          )}
        </div>
      </div>
    </Page>
  );
}
