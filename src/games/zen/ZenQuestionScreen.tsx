import { useEffect, useRef } from 'react';
import { t } from '@/i18n/i18n';
import { useLeaveGuard } from '@/navigation/useLeaveGuard';
import { AskedQuestion } from '@/questions/asking/AskedQuestion';
import { FailedQuestionSheet } from '@/questions/failed/FailedQuestionSheet';
import { PowerUpRow } from '@/questions/powerups/PowerUpRow';
import { Page } from '@/ui/page/Page';
import type { SheetHandle } from '@/ui/sheet/Sheet';
import { GameBackdrop } from '../kit/GameBackdrop';
import { GameExitSheet } from '../kit/GameExitSheet';
import { GameLoading } from '../kit/GameLoading';
import { StreakOverlay } from './StreakOverlay';
import { useZenGame } from './useZenGame';
import { ZenStaticHeader } from './ZenStaticHeader';

const questionsPerSky = 5;

/** Questions at one's own pace. */
export function ZenQuestionScreen() {
  const exitSheet = useRef<SheetHandle>(null);
  const failedSheet = useRef<SheetHandle>(null);
  const { leave, exit } = useLeaveGuard(() => {
    if (!game.hasEnded()) exitSheet.current?.present();
  });
  const game = useZenGame(exit);
  const { round, status, number, lives, celebration } = game;
  const hasFailed = round.phase === 'failed';

  useEffect(() => {
    if (hasFailed) failedSheet.current?.present();
  }, [hasFailed]);

  return (
    <Page
      backdrop={<GameBackdrop air="zen" sky={Math.floor((number - 1) / questionsPerSky)} />}
      header={
        <ZenStaticHeader
          title={t('zenMode.question.title', { current: number })}
          lives={lives}
          onGoBack={leave}
        />
      }
      scrolls={false}
      over={
        <>
          <FailedQuestionSheet
            ref={failedSheet}
            lives={lives}
            onUsePowerUp={game.tryAgain}
            onContinue={game.giveUp}
          />
          {celebration && (
            <StreakOverlay
              icon={celebration.icon}
              title={
                celebration.length === 3
                  ? t('zenMode.question.youAreInStreak')
                  : t('zenMode.question.streak', { count: celebration.length })
              }
              xpText="+1 XP"
              onDismiss={game.endCelebration}
            />
          )}
          {game.burst}
          <GameExitSheet ref={exitSheet} game="zen" onExit={game.leave} />
        </>
      }
    >
      {status === 'asking' ? (
        <AskedQuestion
          key={round.number}
          round={round}
          place={number}
          isLeaving={game.isLeaving}
          onPick={game.pick}
          foot={
            <PowerUpRow allowedPowerUps={['hint', 'skip']} counts={game.counts} onPowerUpPress={game.help} />
          }
        />
      ) : (
        <GameLoading hasFailed={status === 'failed'} onRetry={game.retry} />
      )}
    </Page>
  );
}
