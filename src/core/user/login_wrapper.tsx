import { type ReactNode, useEffect, useEffectEvent, useRef } from "react";
import { hibridge } from "#core/channels/channels.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";

interface LoginWrapperProps {
  onLogin?(): void;
  onLogout?(): void;
  children: ReactNode;
}

/** Tells its content of log-ins and log-outs: at once, or when it is next seen; then only of the last one. */
export function LoginWrapper({ onLogin, onLogout, children }: LoginWrapperProps) {
  const isVisible = useRef(true);
  const pending = useRef<() => void>(undefined);

  const tell = (callback?: () => void) => {
    if (isVisible.current) callback?.();
    else pending.current = callback;
  };
  const handleLogin = useEffectEvent(() => tell(onLogin));
  const handleLogout = useEffectEvent(() => tell(onLogout));
  useEffect(() => {
    const removers = [
      hibridge.addListener("login", () => handleLogin()),
      hibridge.addListener("logout", () => handleLogout()),
    ];
    return () => {
      for (const remove of removers) remove();
    };
  }, []);

  const handleVisible = () => {
    isVisible.current = true;
    pending.current?.();
    pending.current = undefined;
  };
  const handleInvisible = () => {
    isVisible.current = false;
  };
  return (
    <VisibilityWrapper onVisible={handleVisible} onInvisible={handleInvisible}>
      {children}
    </VisibilityWrapper>
  );
}
