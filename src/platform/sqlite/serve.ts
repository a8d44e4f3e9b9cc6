import { PortLink } from "#wire/port_link.ts";
import type { Session, Statement } from "./session.ts";

/** The channel between the page and the worker that holds the database. */
export const CHANNEL = "sqlite";

type Port = Parameters<PortLink["connect"]>[0];

export interface FileToOpen {
  file: string;
  /** SQL that runs when the file was damaged and rows are lost. */
  afterLoss: string;
}

interface File {
  /** Waits until no other page has the file. */
  reserve(file: string): Promise<void>;
  /** Gives what was wrong with a damaged file too: it has been set aside, and a new one has what could still be read. */
  open(file: FileToOpen): Promise<{ session: Session; damage?: string }>;
}

/** Answers a page's calls, in the order in which they come. The first two, "reserve" and "open", name the file. */
export function serveDatabase(port: Port, { reserve, open }: File) {
  const link = new PortLink();
  let opened: ReturnType<File["open"]> | undefined;
  link.handle(CHANNEL, async (method, data) => {
    if (method === "reserve") return reserve(data);
    if (method === "open") {
      opened = open(data);
      return (await opened).damage;
    }
    const { session } = await opened!;
    if (method === "select") return session.select(data as Statement);
    if (method === "execute") return session.execute(data as Statement);
    if (method === "batch") return session.batch(data as Statement[]);
    if (method === "close") return session.close();
    throw new Error(`A database has no "${method}"`);
  });
  link.connect(port);
}
