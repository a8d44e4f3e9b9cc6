/** The phone and the app that we run on. The host describes them together with its port, before the first page is drawn. */
export const device: { isAndroid: boolean; appVersion?: string } = { isAndroid: false };
