interface IndexedArticle {
  id: number;
  title: string;
  readingTime: number;
  image: string;
}

/** Where a device-wide search would learn what Home offers. Android has none for apps to feed. */
export const HomeSearchIndex = {
  clearIndex: async () => {},
  indexHomeContent: async (_daily: IndexedArticle, _recommended: readonly IndexedArticle[]) => {},
};
