/*
 * Shows a switch and an address that are both kept in the debug box, under the keys given as
 * props. Nothing is drawn until the box has arrived. Flipping the switch and confirming the dialog
 * both write through one helper, which also tells that a restart is needed.
 */
import { useEffect, useRef, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { HiveManager } from "#core/storage/hive_manager.ts";
import type { Box } from "#platform/box_store.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { DebugSwitch } from "./debug_switch.tsx";
import css from "./proxy_switch.module.css";

interface ProxySwitchProps {
  title: string;
  /** Over the field in which its address is changed. */
  question: string;
  isOpenKey: string;
  addressKey: string;
  usual: string;
}

/** An address that counts from the next start on, while it is switched on. A tap lets it be changed. */
export function ProxySwitch({ title, question, isOpenKey, addressKey, usual }: ProxySwitchProps) {
  const context = usePageContext();
  const [box, setBox] = useState<Box>();
  // Stays undefined until the first tap, so that the stored value shows; from then on the tapped
  // value wins and the box is not asked.
  const [isSwitched, setIsSwitched] = useState<boolean>();
  const typed = useRef(""); // stands there again when the field is opened anew
  useEffect(() => void HiveManager.debugBox.then(setBox), []);
  if (!box) return null;

  // The usual address stands in while the box has no value for the key.
  const readAddress = () => String(box.getIfReady(addressKey) ?? usual);
  const keep = (key: string, value: string | boolean) => {
    Toast.show("重启后生效哦~");
    void box.put(key, value);
  };
  const change = () => {
    // Built anew at each tap, so the placeholder is the address and the default the text as they
    // are when the dialog opens.
    const field = (
      <input
        className={css.field}
        aria-label={question}
        placeholder={readAddress()}
        defaultValue={typed.current}
        autoCapitalize="off"
        onChange={({ target }) => {
          // The input is uncontrolled, so keeping its text in a ref is enough and typing causes no
          // render.
          typed.current = target.value;
        }}
      />
    );
    const done = (close: () => void) => {
      keep(addressKey, typed.current);
      close();
    };
    void Modal.alert(
      ({ close }) => (
        <>
          <Button text="取消" onTap={() => close()} />
          <Button mode="linear" skin="primary" text="确定" onTap={() => done(close)} />
        </>
      ),
      context,
      question,
      { content: field },
    );
  };
  return (
    <DebugSwitch
      label={title}
      value={isSwitched ?? box.getIfReady(isOpenKey) === true}
      onTap={(isOn) => {
        setIsSwitched(isOn);
        keep(isOpenKey, isOn);
      }}
    >
      <button type="button" className={css.address} onClick={change}>
        {title} - {readAddress()}
      </button>
    </DebugSwitch>
  );
}
