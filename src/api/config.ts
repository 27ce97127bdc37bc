import { isProduction, settings } from '@/platform/settings';

export const apiConfig = {
  baseURL: isProduction ? settings.apiBaseUrlProd : settings.apiBaseUrl,
  headers: { 'Content-Type': 'application/json' },
};
