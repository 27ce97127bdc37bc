import { type RouteProp, useRoute } from '@react-navigation/native';
import { t } from '@/i18n/i18n';
import type { RootRoutes } from '@/navigation/routes';
import { Page } from '@/ui/page/Page';
import { modePrizes } from './modePrizes';
import { PrizeCard } from './PrizeCard';

/** What can be won in one game. */
export function GameModePrizesScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'GameModePrizesScreen'>>();
  return (
    <Page title={t('prizes.title')}>
      <PrizeCard prizes={modePrizes[params?.gameMode ?? 'zen']} />
    </Page>
  );
}
