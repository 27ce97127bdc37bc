import { type ComponentProps, type ReactNode, useEffect, useRef } from 'react';
import type { RoundState } from '@/questions/asking/questionRound';
import { FailedQuestionSheet } from '@/questions/failed/FailedQuestionSheet';
import { Page } from '@/ui/page/Page';
import type { SheetHandle } from '@/ui/sheet/Sheet';
import { type GameAir, GameBackdrop } from './GameBackdrop';
import { GameExitSheet } from './GameExitSheet';

interface GamePageProps {
  game: GameAir;
  /** See the backdrop. */
  sky?: number;
  /** Lies between the colours and the question. */
  behind?: ReactNode;
  header: ReactNode;
  /** Asks before the game is left. */
  exit?: ComponentProps<typeof GameExitSheet>;
  /** Asks after a wrong answer or none in time. */
  secondChance?: SecondChanceProps;
  /** What else lies over the page. */
  over: ReactNode;
  children: ReactNode;
}

/** The frame of a game with questions: its colours, and what it asks before a second chance and before it is left. */
export function GamePage({ game, sky, behind, header, exit, secondChance, over, children }: GamePageProps) {
  return (
    <Page
      backdrop={
        <>
          <GameBackdrop air={game} sky={sky} />
          {behind}
        </>
      }
      header={header}
      scrolls={false}
      over={
        <>
          {secondChance && <SecondChance {...secondChance} />}
          {over}
          {exit && <GameExitSheet {...exit} />}
        </>
      }
    >
      {children}
    </Page>
  );
}

interface SecondChanceProps {
  round: RoundState;
  /** In games that count them. */
  lives?: number;
  /** With a shield, or without one. */
  onTryAgain: () => void;
  onGiveUp: () => void;
}

function SecondChance({ round, lives, onTryAgain, onGiveUp }: SecondChanceProps) {
  const sheet = useRef<SheetHandle>(null);
  const hasFailed = round.phase === 'failed';

  useEffect(() => {
    if (hasFailed) sheet.current?.present();
    // Also when the game is left meanwhile: a shield would be spent for nothing.
    else sheet.current?.dismiss();
  }, [hasFailed]);

  return <FailedQuestionSheet ref={sheet} lives={lives} onUsePowerUp={onTryAgain} onContinue={onGiveUp} />;
}
