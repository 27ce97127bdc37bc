/** Rounds of a match; the last one counts double. */
export const roundCount = 7;

/** Six rounds of ten points, and the last one. */
export const highestScore = 80;

/** For each answer, in ms. */
export const answerMs = 10_000;

/** Before its end the time presses. */
export const lastSecondsMs = 3_000;

/** How long both players are presented, and how long a round is announced, their ways in and out included. */
export const versusMs = 5560;
export const roundCardMs = 2960;
