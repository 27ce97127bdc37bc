/** Reasons by their number at the backend. */
const brokenImage = { id: 8, label: 'report.reasons.imageNotVisible' } as const;

const always = [
  { id: 1, label: 'report.reasons.badCorrectAnswer' },
  { id: 2, label: 'report.reasons.falseStatement' },
  { id: 3, label: 'report.reasons.insufficientContext' },
  { id: 4, label: 'report.reasons.grammarSpelling' },
  { id: 5, label: 'report.reasons.duplicateQuestion' },
  { id: 6, label: 'report.reasons.difficultyMisclassification' },
  { id: 7, label: 'report.reasons.offensiveContent' },
] as const;

/** What can be wrong with a question, in the order in which it is offered. */
export const reasonsFor = (hasPicture: boolean) => (hasPicture ? [brokenImage, ...always] : always);

/** Chosen last stands last; choosing once more takes it back. */
export const toggled = (chosen: readonly number[], id: number): number[] =>
  chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id];
