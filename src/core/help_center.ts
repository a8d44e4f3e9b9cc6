import { HELP_CENTER } from "#core/http/addresses.ts";
import { device } from "#platform/device.ts";

interface Categories {
  androidCat?: number | string;
  iosCat?: number | string;
}

const siteId = () => (device.isAndroid ? 16 : 17);

/** Addresses of the help centre, which numbers its categories by platform. */
export const HelpCenter = {
  /** A list of articles, of one category if one is given. */
  helpCenterUrl({ androidCat, iosCat }: Categories = {}) {
    const category = device.isAndroid ? androidCat : iosCat;
    return `${HELP_CENTER}/help?siteId=${siteId()}${category === undefined ? "" : `&cat=${category}`}`;
  },
  /** One article. */
  helpCenterContUrl: (androidCat: number, iosCat: number) =>
    `${HELP_CENTER}/mcontent/?siteId=${siteId()}&catId=${device.isAndroid ? androidCat : iosCat}`,
};
