import type { Ref } from 'react';

export type VideoState = 'ready' | 'playing' | 'paused' | 'buffering' | 'ended' | 'failed';

export interface EmbeddedVideoHandle {
  play(): void;
  pause(): void;
  /** In seconds; 0 as long as it is unknown. */
  getCurrentTime(): Promise<number>;
  getDuration(): Promise<number>;
}

export interface EmbeddedVideoProps {
  ref?: Ref<EmbeddedVideoHandle>;
  /** Of the site that holds the films: letters, digits, "_" and "-" only. */
  videoId: string;
  width: number;
  height: number;
  /** Starts by itself where the device lets it. */
  autoPlay?: boolean;
  /** Without a network nothing may ever be heard. */
  onStateChange: (state: VideoState) => void;
}
