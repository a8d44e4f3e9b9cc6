import { PortLink } from "#wire/port_link.ts";
import type { Session, Statement } from "./session.ts";

/** The channel between the page and the worker that holds the database. */
export const CHANNEL = "sqlite";

type Port = Parameters<PortLink["connect"]>[0];

interface File {
  /** Waits until no other page has the file. */
  reserve(file: string): Promise<void>;
  open(file: string): Promise<Session>;
}

/** Answers a page's calls, in the order in which they come. The first two, "reserve" and "open", name the file. */
export function serveDatabase(port: Port, { reserve, open }: File) {
  const link = new PortLink();
  let opened: Promise<Session> | undefined;
  link.handle(CHANNEL, async (method, data) => {
    if (method === "reserve") return reserve(data);
    if (method === "open") {
      opened = open(data);
      await opened;
      return;
    }
    const session = await opened!;
    if (method === "select") return session.select(data as Statement);
    if (method === "execute") return session.execute(data as Statement);
    if (method === "batch") return session.batch(data as Statement[]);
    if (method === "close") return session.close();
    throw new Error(`A database has no "${method}"`);
  });
  link.connect(port);
}
