const ladder = [3, 5, 7, 10, 15, 30, 50, 75, 100, 150, 200, 365, 500, 1000];

/** The next goal of a streak. One that is reached gives way to the next at once. */
export const nextGoal = (days: number): number =>
  ladder.find((goal) => goal > days) ?? Math.ceil((days + 1) / 10) * 10;
