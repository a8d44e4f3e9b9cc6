import { type ComponentProps, useEffect, useId, useRef } from "react";

interface WebPageProps extends Pick<ComponentProps<"iframe">, "title" | "className"> {
  url: string;
  /** What the page is first asked with, as when a form is sent. */
  form?: Readonly<Record<string, string>>;
  onLoad: () => void;
}

/** A page of the web in a frame. It may run, but neither leave its frame nor reach this window and the host behind it. */
export function WebPage({ url, form, onLoad, ...frameProps }: WebPageProps) {
  const name = `web${useId()}`;
  const sender = useRef<HTMLFormElement>(null);
  useEffect(() => sender.current?.submit(), []);
  const isForeign = new URL(url, location.href).origin !== location.origin;
  return (
    <>
      {form && (
        <form ref={sender} hidden method="post" action={url} target={name}>
          {Object.entries(form).map(([field, value]) => (
            <input key={field} type="hidden" name={field} value={value} />
          ))}
        </form>
      )}
      <iframe
        {...frameProps}
        name={name}
        src={form ? undefined : url}
        sandbox={`allow-scripts allow-forms ${isForeign ? "allow-same-origin" : ""}`}
        // Only a frame that is still empty lets us in.
        onLoad={({ currentTarget }) => (form && currentTarget.contentDocument) || onLoad()}
      />
    </>
  );
}
