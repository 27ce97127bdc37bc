import { keyValueStore } from '@/platform/storage/keyValueStore';
import { isRecord } from '@/store/documents/document';
import { getThemeMode, type ThemeMode } from '@/ui/look/themeMode';

export interface ReadingSettings {
  /** "system" follows the device, whatever the app's own theme is. */
  backgroundMode: ThemeMode;
  /** In points. */
  textSize: number;
}

const key = '@reading_settings';
export const defaultReadingSettings: ReadingSettings = { backgroundMode: 'system', textSize: 16 };

async function logged(line: string, step: () => Promise<void>) {
  try {
    await step();
  } catch (error) {
    console.error(line, error);
  }
}

async function getSettings(): Promise<ReadingSettings> {
  try {
    const stored: unknown = JSON.parse((await keyValueStore.get(key)) ?? '{}');
    return { ...defaultReadingSettings, ...(isRecord(stored) && stored) };
  } catch (error) {
    console.error('Error loading reading settings:', error);
    return defaultReadingSettings;
  }
}

const saveSettings = (settings: ReadingSettings) =>
  logged('Error saving reading settings:', () => keyValueStore.set(key, JSON.stringify(settings)));

const updateBackgroundMode = (backgroundMode: ThemeMode) =>
  logged('Error updating background mode:', async () => {
    const settings = await getSettings();
    if (settings.backgroundMode !== backgroundMode) await saveSettings({ ...settings, backgroundMode });
  });

/** How articles look to this reader, on this device only. No operation fails towards its caller. */
export const ReadingSettingsService = {
  getSettings,
  saveSettings,
  updateBackgroundMode,
  updateTextSize: (textSize: number) =>
    logged('Error updating text size:', async () => saveSettings({ ...(await getSettings()), textSize })),
  resetSettings: () => logged('Error resetting reading settings:', () => keyValueStore.remove(key)),
  /** To be awaited by whoever lets the user choose the app's theme: the next article opens in it. */
  syncWithGlobalTheme: () =>
    logged('Error syncing with global theme:', () => updateBackgroundMode(getThemeMode())),
};
