import { AVAILABLE_LANGUAGES, i18n } from '@/i18n/i18n';
import { LocalLanguageService } from '@/i18n/LocalLanguageService';
import type { PushMessage } from '@/platform/ports';

/** Turns pushed data into what the user is told; works in a process that no screen has ever opened in. */
export const NotificationController = {
  async onNotificationReceived(_message: PushMessage) {
    await LocalLanguageService.applyToI18nIfNeeded(i18n, AVAILABLE_LANGUAGES);
  },
};
