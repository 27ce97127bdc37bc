import { type ReactNode, type Ref, useEffect, useRef } from 'react';
import type { RoundState } from '@/questions/asking/questionRound';
import { FailedQuestionSheet } from '@/questions/failed/FailedQuestionSheet';
import { Page } from '@/ui/page/Page';
import type { SheetHandle } from '@/ui/sheet/Sheet';
import { GameBackdrop } from './GameBackdrop';
import { GameExitSheet } from './GameExitSheet';

interface GamePageProps {
  game: 'zen' | 'knowledgeTower' | 'timeTrial';
  /** See the backdrop. */
  sky?: number;
  header: ReactNode;
  exitSheet: Ref<SheetHandle>;
  round: RoundState;
  /** In games that count them. */
  lives?: number;
  /** After a wrong answer or none in time: with a shield, or without one. */
  onTryAgain: () => void;
  onGiveUp: () => void;
  onLeave: () => void;
  /** What else lies over the page. */
  over: ReactNode;
  children: ReactNode;
}

/** The frame of a game with questions: its colours, and what it asks before a second chance and before it is left. */
export function GamePage({
  game,
  sky,
  header,
  exitSheet,
  round,
  lives,
  onTryAgain,
  onGiveUp,
  onLeave,
  over,
  children,
}: GamePageProps) {
  const failedSheet = useRef<SheetHandle>(null);
  const hasFailed = round.phase === 'failed';

  useEffect(() => {
    if (hasFailed) failedSheet.current?.present();
    // Also when the game is left meanwhile: a shield would be spent for nothing.
    else failedSheet.current?.dismiss();
  }, [hasFailed]);

  return (
    <Page
      backdrop={<GameBackdrop air={game} sky={sky} />}
      header={header}
      scrolls={false}
      over={
        <>
          <FailedQuestionSheet
            ref={failedSheet}
            lives={lives}
            onUsePowerUp={onTryAgain}
            onContinue={onGiveUp}
          />
          {over}
          <GameExitSheet ref={exitSheet} game={game} onExit={onLeave} />
        </>
      }
    >
      {children}
    </Page>
  );
}
