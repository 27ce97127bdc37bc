export const explore = {
  collections: {
    title: 'Collections',
    description: 'Explore our featured collections',
  },
  recentArticles: {
    title: 'Most recent articles',
    description: 'The latest published content',
  },
  categories: {
    title: 'Explore by categories',
    description: 'Discover content organized by topics',
  },
} as const;

export const allCategories = {
  accessibility: {
    selectModeTitle: 'Category selection',
    navigateHint: 'Double tap to view articles in this category',
    selectHint: 'Double tap to pick this category and start playing',
    categorySelected: 'Selected',
    categoryUnselected: 'Not selected',
    gridLabel: 'Category list',
  },
} as const;

export const category = {
  articlesOfCategory: {
    title: 'Articles in this category',
    description: 'Content related to this topic',
  },
  subcategories: {
    title: 'Subcategories',
  },
  collectionsOfCategory: {
    title: 'Category collections',
    description: 'Explore collections related to this category',
  },
  favorite: {
    added: {
      title: 'Category added to favorites!',
      description: 'We will now recommend articles from this category',
    },
    removed: {
      title: 'Category removed from favorites',
      description: 'We will stop recommending articles from this category',
    },
    limitReachedTitle: 'Category limit reached',
    limitReached: 'You can have a maximum of 20 favorite categories.',
  },
  accessibility: {
    addFavorite: 'Add to favorites',
    removeFavorite: 'Remove from favorites',
    addFavoriteHint: 'Double tap to mark this category as favorite',
    removeFavoriteHint: 'Double tap to unfollow this category',
    lockedLabel: 'Favorite (Locked)',
    lockedHint: 'You cannot remove your last favorite category. You must keep at least one.',
  },
} as const;

export const collection = {
  shareTitle: 'Quelvar Vede Collection',
  shareMessage:
    'Check out this collection on Quelvar Vede! 🐒🧠\n\n📚 {{title}}\n\nℹ\uFE0F {{description}}\n\nLearn something new every day. View the full collection here: {{url}}',
  accessibility: {
    openHint: 'Double tap to open this article',
    collectionOpenHint: 'Double tap to view articles in this collection',
    bookmarkedStatus: 'Collection saved to favorites',
  },
} as const;

export const collections = {
  noCollectionsFoundDescription:
    'There are no collections available at the moment. Try again later or explore other categories.',
} as const;

export const allArticles = {
  accessibility: {
    filter: 'Filter and sort articles',
    filterHint: 'Double tap to open the filters',
    saveCollection: 'Save this collection',
    unsaveCollection: 'Remove collection from saved',
    saveCollectionHint: 'Double tap to toggle saved status for this collection',
    shareCollection: 'Share collection',
    shareCollectionHint: 'Share this collection link with other apps',
  },
} as const;

export const filters = {
  title: 'Filters',
  sortBy: 'Sort by',
  alphabetical: 'Alphabetical (A-Z)',
  alphabeticalReverse: 'Alphabetical (Z-A)',
  recent: 'Most recent',
  oldest: 'Oldest',
  longestReading: 'Longest reading time',
  shortestReading: 'Shortest reading time',
  readStatus: 'Reading status',
  all: 'All',
  read: 'Read',
  unread: 'Unread',
  apply: 'Apply',
  media: 'Content type',
  mediaAudio: 'Audio',
  mediaVideo: 'Video',
  accessibility: {
    closeSheet: 'Close filters',
    closeSheetHint: 'Double tap to close without applying your changes',
    selectOptionHint: 'Double tap to select this filter',
    applyButtonHint: 'Applies selected filters and updates the article list',
    selected: 'Selected',
    notSelected: 'Not selected',
  },
} as const;
