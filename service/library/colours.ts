/** The main colours of covers that phones have worked out, so that the next phone need not. */
export const colours = new Map<string, string>();
