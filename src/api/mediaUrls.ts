import { isProduction } from '@/platform/settings';
import { apiConfig } from './config';

const developmentOrigin = /http:\/\/(localhost|127\.0\.0\.1):3002/;

/** A phone can't reach the development machine by the name that the machine has for itself. */
function processUrl(url: string | null | undefined): string | null {
  // What comes from outside may be anything.
  if (typeof url !== 'string' || url === '') return null;
  return isProduction ? url : url.replace(developmentOrigin, apiConfig.baseURL);
}

export const processImageUrl = processUrl;
export const processAudioUrl = processUrl;

export const isValidImageUrl = (url: string | null | undefined) =>
  typeof url === 'string' && /^(http|file)/.test(url);
