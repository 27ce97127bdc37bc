import { setThemeMode } from '@/ui/look/themeMode';
import { ReadingSettingsService } from './ReadingSettingsService';

/** The whole app changes at once, and the next article opens in the same theme. */
export async function applyTheme(mode: 'light' | 'dark') {
  await setThemeMode(mode);
  await ReadingSettingsService.syncWithGlobalTheme();
}
