import { lazyPage } from "#toolkit/lazy_page.tsx";

/** Red beans, gift codes, and reading on credit. */
export const credits = {
  RedBeanScreen: lazyPage(async () => (await import("#pages/redbean/red_bean_screen.tsx")).RedBeanScreen),
  RedbeanSheet: lazyPage(async () => (await import("#pages/redbean/redbean_sheet.tsx")).RedbeanSheet),
  GiftExchangeScreen: lazyPage(
    async () => (await import("#pages/gift_exchange/gift_exchange_screen.tsx")).GiftExchangeScreen,
  ),
  GiftExchangeHistoryScreen: lazyPage(
    async () => (await import("#pages/gift_exchange/gift_exchange_history.tsx")).GiftExchangeHistoryScreen,
  ),
  CreditReadScreen: lazyPage(async () => (await import("#pages/credit_read/credit_read.tsx")).CreditReadScreen),
  RecordList: lazyPage(async () => (await import("#pages/credit_read/record_list.tsx")).RecordList),
  OrderDetail: lazyPage(async () => (await import("#pages/credit_read/order_detail.tsx")).OrderDetail),
};
