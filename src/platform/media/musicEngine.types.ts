/** One piece of music, held in memory. */
export interface MusicPlayer {
  /** From 0 to 1. */
  getVolume(): number;
  setVolume(volume: number): void;
  /** Goes on from where it stands. A player that has failed is of no more use. */
  play(loop: boolean, failed: () => void): void;
  pause(): void;
  /** The next play begins at the start. */
  stop(): void;
  release(): void;
}

export type LoadMusic = (address: string) => Promise<MusicPlayer>;
