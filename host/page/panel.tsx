/*
 * Draws the controls beside the phone: an address to open, the settings, the events to send and
 * the log of calls. The parts keep no state here; they read the host and call its methods, and as
 * observers they redraw when what they read changes.
 */
import { observer } from "mobx-react-lite";
import { CallList } from "./call_list.tsx";
import type { Host } from "./host.ts";
import css from "./panel.module.css";
import { choices, type Settings } from "./settings.ts";

/**
 * The Record type demands a label for every setting; which settings appear, and in what order,
 * follows choices.
 */
const labels: Record<keyof Settings, string> = {
  user: "Reader",
  theme: "Theme",
  platform: "Phone",
  network: "Network",
  teen: "Teen mode",
  daylight: "Day and night",
  routed: "Requests",
};

/** Everything around the module that a developer may want to change or see. */
export const Panel = observer(function Panel({ host }: { host: Host }) {
  if (host.isBare) return;
  return (
    <aside className={css.panel}>
      <form
        className={css.open}
        onSubmit={(event) => {
          // Otherwise the browser would submit the form itself and load the page anew, losing the
          // host with its screens and log.
          event.preventDefault();
          void host.open(String(new FormData(event.currentTarget).get("url")));
        }}
      >
        <input name="url" aria-label="Address to open" placeholder="/rank?bookType=1" list="paths" required />
        <PathList host={host} />
        <button type="submit">Open</button>
      </form>
      {(Object.keys(choices) as (keyof Settings)[]).map((name) => (
        <Choice key={name} host={host} name={name} />
      ))}
      <News host={host} />
      <CallList log={host.log} />
    </aside>
  );
});

/**
 * The id must equal the input's list attribute. The host observes modulePaths by reference, so
 * only a new array refreshes these suggestions, not a push into the old one.
 */
const PathList = observer(({ host }: { host: Host }) => (
  <datalist id="paths">
    {host.modulePaths.map((path) => (
      <option key={path} value={path} />
    ))}
  </datalist>
));

/**
 * host.change stores the value before it waits for the module, so the mark moves at once.
 */
const Choice = observer(({ host, name }: { host: Host; name: keyof Settings }) => (
  <fieldset className={css.choice}>
    <legend>{labels[name]}</legend>
    <div>
      {Object.entries(choices[name]).map(([value, label]) => (
        <label key={value}>
          <input
            type="radio"
            name={name}
            checked={host.settings[name] === value}
            onChange={() => host.change(name, value)}
          />
          {label}
        </label>
      ))}
    </div>
  </fieldset>
));

/**
 * A feature's entry replaces an awaited event of the same name, which leaves one button for both.
 * Features need the host as argument; the awaited events ignore it.
 */
const News = observer(({ host }: { host: Host }) => (
  <fieldset className={css.news}>
    <legend>Tell the module</legend>
    <div>
      {Object.entries(host.news).map(([name, tell]) => (
        <button type="button" key={name} onClick={() => tell(host)}>
          {name}
        </button>
      ))}
    </div>
  </fieldset>
));
