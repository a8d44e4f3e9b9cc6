/** The phone that we run on. The host names it together with its port, before the first page is drawn. */
export const device = { isAndroid: false };
