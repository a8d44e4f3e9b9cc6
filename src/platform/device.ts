/**
 * The phone and the app that we run on. The host describes them together with its port, before the first page is
 * drawn; one that does not name its version has that of the module's first release.
 */
export const device = { isAndroid: false, appVersion: "8.13.0" };
