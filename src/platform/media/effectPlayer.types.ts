interface EffectOptions {
  volume: number;
  rate: number;
  loop: boolean;
}

/** One loaded sound of the app's own. */
export interface EffectPlayer {
  /** Plays from the start; `onEnd` hears whether it came to its end. */
  play(options: EffectOptions, onEnd: (succeeded: boolean) => void): void;
  stop(): void;
  release(): void;
}

export type LoadEffect = (source: number) => Promise<EffectPlayer>;
