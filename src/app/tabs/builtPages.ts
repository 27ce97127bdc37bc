/**
 * The pages that the tabs open of their own accord. As long as one is a placeholder there is nothing to open it for:
 * switch it on here once it is built.
 */
export const isBuilt: Record<'LeagueChangeNoticeScreen' | 'NoticeScreen' | 'RouletteScreen', boolean> = {
  LeagueChangeNoticeScreen: true,
  NoticeScreen: true,
  RouletteScreen: true,
};
