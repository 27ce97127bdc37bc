import type { Ref } from 'react';

/** Answers a number from 0 up to, but not including, 1. */
export type Random = () => number;

export interface StoreReviewPort {
  isAvailable(): Promise<boolean>;
  /** Answers whether the system took the request; it never tells what the user did. */
  request(): Promise<boolean>;
}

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

export interface AdUnit {
  id: string;
  type: 'rewarded' | 'interstitial';
}

export interface AdEvents {
  onLoaded(): void;
  /** No ad came, or one that came could not be shown. */
  onFailed(error: unknown): void;
  onEarnedReward(): void;
  onClosed(): void;
}

/** One full-screen ad on its way to the user. */
export interface RequestedAd {
  /** Rejects when the ad doesn't come up. */
  show(): Promise<void>;
  /** Nothing more is heard of it. */
  release(): void;
}

export interface AdConsent {
  isFormAvailable: boolean;
  isRequired: boolean;
  canRequestAds: boolean;
}

export interface Ads {
  /** Asks the consent service what the law of the user's country wants. */
  updateConsent(): Promise<AdConsent>;
  readConsent(): Promise<AdConsent>;
  /** Ends when the user has answered. */
  askForConsent(): Promise<void>;
  showPrivacyOptions(): Promise<void>;
  /** Tells the networks that sell through ours. */
  passOnConsent(isGiven: boolean): Promise<void>;
  initialize(): Promise<void>;
  /** Units that show samples: for builds without units of their own. */
  sampleUnits: Record<AdUnit['type'], string>;
  request(unit: AdUnit, keywords: string[], events: AdEvents): RequestedAd;
}

export interface BarColours {
  isDark: boolean;
  background: string;
}

/** What the backend pushes: fields of texts, never a ready notification. */
export type PushMessage = Record<string, string>;

export interface Push {
  isPermitted(): Promise<boolean>;
  subscribe(topics: string[]): Promise<void>;
  onForegroundMessage(listener: (message: PushMessage) => void): () => void;
  /** Registered once by the entry point: the process may have been started for the message alone. */
  handleInBackground(handler: (message: PushMessage) => Promise<void>): void;
}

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

/** Zooming by other means than fingers. */
export interface ZoomInput {
  /** At a point of the window, or in its middle. */
  zoomBy(factor: number, at?: { x: number; y: number }): void;
  moveBy(x: number, y: number): void;
}

export interface Urls {
  /** Hands an address to the system, which opens a browser, a store or this app. */
  open(url: string): Promise<void>;
  /** The address that started the app, if one did. */
  launchUrl(): Promise<string | null>;
  onOpened(listener: (url: string) => void): () => void;
}

export interface SharedText {
  title: string;
  message: string;
}

export interface Spoken {
  role?:
    | 'button'
    | 'header'
    | 'tab'
    | 'tablist'
    | 'image'
    | 'alert'
    | 'radio'
    | 'radiogroup'
    | 'switch'
    | 'checkbox'
    | 'timer'
    | 'progressbar'
    | 'slider'
    | 'search';
  /** Of a header: 1 is the page's own, the sections inside are 2 and 3. */
  level?: 1 | 2 | 3;
  /** What the element is; without it the texts inside are read. */
  label?: string;
  /** What a double tap does. */
  hint?: string;
  disabled?: boolean;
  busy?: boolean;
  expanded?: boolean;
  selected?: boolean;
  /** Of a timer, a progress bar or a slider. */
  value?: { min?: number; max?: number; now?: number; text?: string };
  /** Changes are spoken by themselves: after, or in the middle of, what is being said. */
  live?: 'polite' | 'assertive';
}

/** The device's persistent texts under text keys. A missing key reads as null; any other failure rejects. */
export interface KeyValueStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  clear(): Promise<void>;
}

export interface PressedNotification {
  id: string;
  data: Record<string, unknown>;
}

/** A kind of notification that the user can silence in the phone's settings. */
export interface NotificationChannel {
  id: string;
  name: string;
}

export interface LocalNotification {
  /** A notification takes the place of an earlier one with the same id. */
  id: string;
  title: string;
  body: string;
  data: Record<string, string>;
  /** Lies in the tray without asking for attention. */
  isCasual?: boolean;
}

export interface Notifications {
  /** Must be there before the first notification of its kind; doing it again changes nothing. */
  prepareChannel(channel: NotificationChannel): Promise<void>;
  show(notification: LocalNotification, channel: NotificationChannel): Promise<void>;
  onPressedInForeground(listener: (pressed: PressedNotification) => void): () => void;
  onPressedInBackground(listener: (pressed: PressedNotification) => void): () => void;
  /** The notification whose press started the app, if one did. */
  launchedBy(): Promise<PressedNotification | null>;
  /** Takes a notification off the tray. */
  cancel(id: string): Promise<void>;
}

/** Secrets of this installation. "None stored" answers null; "cannot be read" rejects. */
export interface SecureStorePort {
  /** Opens the store ahead of its first use, where that takes time. */
  prepare(): void;
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export type HapticPattern =
  'impactLight' | 'impactMedium' | 'notificationSuccess' | 'notificationWarning' | 'notificationError';

export interface HapticsPort {
  play(pattern: HapticPattern): Promise<void>;
}
