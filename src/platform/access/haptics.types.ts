export type HapticPattern =
  'impactLight' | 'impactMedium' | 'notificationSuccess' | 'notificationWarning' | 'notificationError';

export interface HapticsPort {
  play(pattern: HapticPattern): Promise<void>;
}
