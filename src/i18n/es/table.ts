import { auth, authBanner } from './account';
import { allArticles, allCategories, articles, categories, category, collection, collections, explore, filters, home } from './catalogue';
import { errors, sync } from './errors';
import { difficulty, gameSummary, games, knowledgeTower, prizes, timeTrial, zenMode } from './games';
import { league, leagueAuthBanner, leagues, leaguesExplain } from './leagues';
import { onboarding, registration } from './onboarding';
import { featureRequest, mediaSettings, notifications, profile, profileModal, rateApp, settings } from './profile';
import { progress, timeline } from './progress';
import { feedback, multipliers, questionBottomSheet, questionSummary, questions, readingCompleted, report, xpAnimation } from './questions';
import { audioPlayer, bookDetail, notReadBottomSheet, reading, readingSettings } from './reading';
import { event, events, powerUps, premiumFeature, prizeDetail, prizeReward, prizeShowcase, roulette } from './rewards';
import { battleRoyale, duel, friends } from './rivals';
import { common, media, navigation, noInternet, notFound, notice, spotlight } from './shell';
import { dailyMissions, streak, streakAnimation } from './streak';

export const spanish = {
  navigation,
  common,
  media,
  noInternet,
  notFound,
  notice,
  spotlight,
  errors,
  sync,
  onboarding,
  registration,
  home,
  explore,
  categories,
  allCategories,
  category,
  collection,
  collections,
  articles,
  allArticles,
  filters,
  reading,
  readingSettings,
  bookDetail,
  audioPlayer,
  notReadBottomSheet,
  questionBottomSheet,
  readingCompleted,
  questions,
  questionSummary,
  xpAnimation,
  multipliers,
  report,
  feedback,
  streak,
  streakAnimation,
  dailyMissions,
  progress,
  timeline,
  profile,
  profileModal,
  settings,
  notifications,
  featureRequest,
  rateApp,
  mediaSettings,
  authBanner,
  auth,
  games,
  difficulty,
  gameSummary,
  prizes,
  zenMode,
  knowledgeTower,
  timeTrial,
  battleRoyale,
  duel,
  friends,
  leagues,
  league,
  leaguesExplain,
  leagueAuthBanner,
  powerUps,
  prizeShowcase,
  prizeReward,
  prizeDetail,
  roulette,
  event,
  events,
  premiumFeature,
};
