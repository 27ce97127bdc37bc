import type { RootRoutes } from '../src/navigation/routes';
import { checkAccessibility } from './support/accessibility';
import { finishOnboarding } from './support/start';
import { expect, test } from './support/test';

/** Every page of the app, with parameters that another page could have given it. */
const pages: { [Name in keyof RootRoutes]: RootRoutes[Name] } = {
  OnboardingScreen: undefined,
  TabNavigator: undefined,
  BookDetailScreen: {
    bookId: '1',
    mediaSpecs: { width: 0, height: 0, pageX: 0, pageY: 0, borderRadius: 0, imageUri: '' },
  },
  AllArticlesScreen: { listId: 'recent-articles', listTitle: 'Recent articles' },
  AllCategoriesScreen: undefined,
  CategoryScreen: {
    categoryId: '1',
    categoryTitle: 'Science',
    categoryImage: '',
    parentId: '',
    categoryDescription: '',
  },
  StreakScreen: undefined,
  ProgressScreen: undefined,
  ReadingScreen: undefined,
  OnboardingFlowScreen: undefined,
  AuthScreen: undefined,
  AudioPlayerScreen: undefined,
  ImageViewerScreen: undefined,
  LevelsTimelineScreen: undefined,
  WeeklyRankingScreen: undefined,
  PowerUpScreen: undefined,
  PrizeShowcaseScreen: undefined,
  PrizeDetailScreen: undefined,
  QuestionScreen: undefined,
  SettingsScreen: undefined,
  NotificationsScreen: undefined,
  ThemeSettingsScreen: undefined,
  AllCollectionsScreen: { listId: 'recent-collections', listTitle: 'Recent collections' },
  ReadingCompletedScreen: undefined,
  QuestionSummaryScreen: undefined,
  ZenIntroScreen: undefined,
  ZenQuestionScreen: undefined,
  GameSummaryScreen: undefined,
  KnowledgeTowerIntroScreen: undefined,
  KnowledgeTowerQuestionScreen: undefined,
  BattleRoyaleIntroScreen: undefined,
  BattleRoyaleQuestionScreen: undefined,
  TimeTrialIntroScreen: undefined,
  TimeTrialQuestionScreen: undefined,
  DuelIntroScreen: undefined,
  DuelQuestionScreen: undefined,
  FriendsIntroScreen: undefined,
  FriendsQuestion: undefined,
  GameModePrizesScreen: undefined,
  EventScreen: {
    id: 1,
    title: 'Dinosaurs',
    imageUri: '',
    description: '',
    msToStart: 0,
    msToEnd: 3_600_000,
    mode: 'zen',
  },
  LeaguesExplainScreen: undefined,
  LeagueChangeNoticeScreen: { league_id_from: 1, league_id_to: 2, final_xp: 100, final_rank: 1 },
  NoConnectionScreen: undefined,
  VideoPlayerScreen: undefined,
  NoticeScreen: { notice: {}, nonce: 1 },
  LanguageSelectScreen: undefined,
  FeatureRequestScreen: undefined,
  RatingScreen: undefined,
  MediaSettingsScreen: undefined,
  RouletteScreen: undefined,
  DeleteAccountScreen: undefined,
  EmailRegisterScreen: undefined,
  EmailLoginScreen: undefined,
  EmailVerificationScreen: undefined,
  ForgotPasswordScreen: undefined,
  EmailChangePasswordScreen: undefined,
  NotFoundScreen: { type: 'article' },
  QuestionListScreen: undefined,
  ReportQuestionScreen: undefined,
  LoginPostFlowScreen: undefined,
};

test('no page of the app is a dead end: each one opens and shows something', async ({ page }) => {
  test.setTimeout(180_000);
  await finishOnboarding(page);
  await page.goto('/');
  await expect(page.getByRole('tab')).toHaveCount(4);
  for (const [name, params] of Object.entries(pages)) {
    await test.step(name, async () => {
      const opened = await page.evaluate(
        (route) => {
          globalThis.appNavigation?.reset({ index: 0, routes: [route as never] });
          return globalThis.appNavigation?.getRootState()?.routes.map((open) => open.name);
        },
        { name, params },
      );
      expect.soft(opened).toEqual([name]);
      await expect.soft(page.getByRole('heading').or(page.getByRole('button')).first()).toBeVisible();
      await checkAccessibility(page);
    });
  }
});
