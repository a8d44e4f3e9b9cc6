import { lazyPage } from "#toolkit/lazy_page.tsx";

/** Sending, grabbing and looking at red packets. */
export const redPackets = {
  MyRedpacket: lazyPage(async () => (await import("#pages/redpacket/my_redpacket.tsx")).MyRedpacket),
  RedpacketChoose: lazyPage(async () => (await import("#pages/redpacket/redpacket_choose.tsx")).RedpacketChoose),
  RedpacketDetail: lazyPage(async () => (await import("#pages/redpacket/redpacket_detail.tsx")).RedpacketDetail),
  RedpacketReadingSheet: lazyPage(
    async () => (await import("#pages/redpacket/redpacket_reading_sheet.tsx")).RedpacketReadingSheet,
  ),
  RedpacketSend: lazyPage(async () => (await import("#pages/redpacket/redpacket_send.tsx")).RedpacketSend),
  RedpacketSquare: lazyPage(async () => (await import("#pages/redpacket/redpacket_square.tsx")).RedpacketSquare),
};
