/** The streak's orange, deep enough for white text to be read on it. */
export const emberDeep = '#D03F17';
