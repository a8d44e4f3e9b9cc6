import { lazyPage } from "#toolkit/lazy_page.tsx";

/** What readers have reached by reading: levels, medals, coins for the week's time. */
export const levels = {
  ExpRecordList: lazyPage(async () => (await import("#pages/level/exp_record_list.tsx")).ExpRecordList),
  LevelScreen: lazyPage(async () => (await import("#pages/level/level_screen.tsx")).LevelScreen),
  ReadingTimeScreen: lazyPage(
    async () => (await import("#pages/reading_time/reading_time_screen.tsx")).ReadingTimeScreen,
  ),
};
