/*
 * Shows a table of what ZqData knows, one row for each name. Each value has its own promise, so
 * the rows fill in independently, and a failure becomes the text of its own row.
 */
import { useEffect, useState } from "react";
import { Toast } from "#core/modal/toast.tsx";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { hideKey } from "../services/hide_key.ts";
import css from "./tools.module.css";

/**
 * `as const` keeps the exact names, so that TypeScript accepts them as keys of ZqData.
 */
const NAMES = [
  ...(["platformVersion", "deviceInfo", "userInfo", "ktkey", "ktguid", "appId"] as const),
  ...(["areaId", "channel", "baseUrl", "imageUrl", "pemio"] as const),
];

/**
 * The default covers a double tap on a row whose value has not arrived yet.
 */
async function copy(value = "") {
  try {
    await navigator.clipboard.writeText(value);
    Toast.show("已复制到剪切板");
  } catch (error) {
    Toast.show(`err:${error}`); // a web view may refuse, or know no clipboard
  }
}

/** What the app tells the module about itself and its reader. A double tap copies a value. */
export default function NativeData() {
  const [values, setValues] = useState<Record<string, string>>({});
  useEffect(() => {
    // Adds to the latest state, because the values come one by one; spreading the `values` of the
    // first render would drop those that came before. The key is shortened before it is kept, so a
    // copy holds the short form too.
    const keep = (name: string, value: string) => setValues((known) => ({ ...known, [name]: value }));
    for (const name of NAMES)
      ZqData[name].then(
        (value) => keep(name, name === "ktkey" && value ? hideKey(value) : String(value)),
        (error) => keep(name, `err: ${error}`),
      );
  }, []);
  return (
    <div className={css.tool}>
      <dl>
        {NAMES.map((name) => (
          <div key={name}>
            <dt>{name}</dt>
            <dd onDoubleClick={() => void copy(values[name])}>{values[name]}</dd>
          </div>
        ))}
      </dl>
    </div>
  );
}
