import { createContext } from "react";
import type { Seen } from "../services/ranks.ts";

/**
 * What the reader has looked at last on this page, at first what it was opened for. Another tag opens with the same rank and
 * period, if it has them.
 */
export const LastSeen = createContext<Seen>({});
