/** How far the device's text size enlarges titles, which are large already and have a neighbour beside them. */
export const titleGrowth = { maxFontSizeMultiplier: 1.3 };
