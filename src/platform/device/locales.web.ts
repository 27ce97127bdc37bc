export const deviceLanguages = (): string[] =>
  navigator.languages.map((language) => language.split('-')[0] ?? '');
