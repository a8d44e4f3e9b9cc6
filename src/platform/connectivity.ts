export type Connectivity = "wifi" | "mobile" | "none";

/** How the phone is connected. Where the browser does not tell the kind, "wifi" stands for any connection. */
export function connectivity(): Connectivity {
  if (!navigator.onLine) return "none";
  const { type } = (navigator as { connection?: { type?: string } }).connection ?? {};
  return type === "cellular" ? "mobile" : "wifi";
}
