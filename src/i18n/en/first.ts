import {
  allArticles,
  allCategories,
  articles,
  categories,
  category,
  collection,
  collections,
  explore,
  filters,
  home,
} from './catalogue';
import { errors, sync } from './errors';
import {
  featureRequest,
  mediaSettings,
  notifications,
  profile,
  profileModal,
  rateApp,
  settings,
} from './profile';
import { common, media, navigation, noInternet, notFound, notice, spotlight } from './shell';

/** What Home and everything around it say; the other texts come with the other pages. */
export const firstEnglish = {
  navigation,
  common,
  media,
  noInternet,
  notFound,
  notice,
  spotlight,
  errors,
  sync,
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
  profile,
  profileModal,
  settings,
  notifications,
  featureRequest,
  rateApp,
  mediaSettings,
} as const;
