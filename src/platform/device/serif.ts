/** The face of long texts, which the build puts into the app with its weights: see app.config.ts. */
export const serif = 'Literata';

export function loadSerif() {}
