/** Screen readers pronounce a page by the language that it names. */
export function setPageLanguage(language: string) {
  document.documentElement.lang = language;
}
