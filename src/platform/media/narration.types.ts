/** A narration, with what the system's own media controls show of it. */
export interface Narration {
  url: string;
  title: string;
  artist: string;
  artworkUrl?: string;
}

export interface PlaybackState {
  /** It is to be heard: nobody has paused it and nothing has ended it. */
  isPlaying: boolean;
  /** Nothing is heard yet, or for the moment: the sound is on its way. */
  isWaiting: boolean;
  /** It did not load. `resume` tries again. */
  hasFailed: boolean;
  /** In seconds; a duration of 0 is not known yet. */
  position: number;
  duration: number;
}

/** Plays on while the app is out of sight, and can be steered by the system's media controls. */
export interface NativeAudioPlayer {
  /** Goes on, or begins anew after the end. */
  resume(): void;
  pause(): void;
  seekTo(seconds: number): void;
  setRate(rate: number): void;
  /** For good. */
  stop(): void;
}

/** Starts by itself, from a position in seconds, and tells whatever changes. */
export type PlayAudio = (
  narration: Narration,
  startAt: number,
  onChange: (state: PlaybackState) => void,
) => Promise<NativeAudioPlayer>;
