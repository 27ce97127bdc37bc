/** Tells the surroundings which language is spoken; a phone needs no telling. */
export function setPageLanguage(_language: string) {}
