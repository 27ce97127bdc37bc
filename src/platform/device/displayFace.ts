/** The face of titles, which the build puts into the app: see app.config.ts. */
export const displayFace = 'Fraunces';

export async function loadDisplayFace() {}
