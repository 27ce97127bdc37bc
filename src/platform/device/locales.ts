import { getLocales } from 'expo-localization';

/** The language codes of the device, the preferred one first. */
export const deviceLanguages = (): string[] => getLocales().map((locale) => locale.languageCode ?? '');
