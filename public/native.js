// Connects the module to a native app. The app injects this script into the main frame at document start, and passes
// texts both ways under the name "velt": see host/README.md. Each text is one message as JSON, with bytes as { $base64: "…" }.
(() => {
  // Android's web message listener has this very form; iOS has a message handler.
  const velt = (window.velt ??= { postMessage: (text) => webkit.messageHandlers.velt.postMessage(text) });
  let port;

  const toBase64 = (bytes) => {
    let letters = "";
    for (let i = 0; i < bytes.length; i += 32768) letters += String.fromCharCode(...bytes.subarray(i, i + 32768));
    return btoa(letters);
  };
  const write = (message) =>
    JSON.stringify(message, (_, value) => {
      if (value instanceof ArrayBuffer) return { $base64: toBase64(new Uint8Array(value)) };
      return ArrayBuffer.isView(value)
        ? { $base64: toBase64(new Uint8Array(value.buffer, value.byteOffset, value.byteLength)) }
        : value;
    });
  const read = (text) =>
    JSON.parse(text, (_, value) =>
      typeof value?.$base64 === "string"
        ? Uint8Array.from(atob(value.$base64), (letter) => letter.charCodeAt(0)).buffer
        : value,
    );

  velt.onmessage = ({ data }) => {
    const message = read(data);
    if (message.type !== "host") return port?.postMessage(message);
    const { port1, port2 } = new MessageChannel();
    port = port1;
    port.onmessage = ({ data }) => velt.postMessage(write(data));
    window.postMessage(message, "/", [port2]);
  };
  addEventListener("message", ({ data, source }) => {
    if (source === window && data?.type === "hello") velt.postMessage(write(data));
  });
})();
