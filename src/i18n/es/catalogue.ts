export const explore = {
  collections: {
    title: 'Colecciones',
    description: 'Descubre nuestras colecciones destacadas',
  },
  recentArticles: {
    title: 'Artículos más recientes',
    description: 'Lo último que hemos publicado',
  },
  categories: {
    title: 'Explora por categorías',
    description: 'Todo el contenido, ordenado por temas',
  },
};

export const allCategories = {
  accessibility: {
    selectModeTitle: 'Elige una categoría',
    navigateHint: 'Pulsa dos veces para ver los artículos de esta categoría',
    selectHint: 'Pulsa dos veces para elegir esta categoría y empezar a jugar',
    categorySelected: 'Seleccionada',
    categoryUnselected: 'Sin seleccionar',
    gridLabel: 'Lista de categorías',
  },
};

export const category = {
  articlesOfCategory: {
    title: 'Artículos del tema',
    description: 'Contenido relacionado con este tema',
  },
  subcategories: {
    title: 'Subcategorías',
  },
  collectionsOfCategory: {
    title: 'Colecciones del tema',
    description: 'Descubre colecciones relacionadas con esta categoría',
  },
  favorite: {
    added: {
      title: '¡Categoría añadida a favoritas!',
      description: 'A partir de ahora te recomendaremos artículos de esta categoría',
    },
    removed: {
      title: 'Categoría quitada de favoritas',
      description: 'Dejaremos de recomendarte artículos de esta categoría',
    },
    limitReachedTitle: 'No caben más categorías favoritas',
    limitReached: 'Puedes tener 20 categorías favoritas como máximo.',
  },
  accessibility: {
    addFavorite: 'Añadir a favoritas',
    removeFavorite: 'Quitar de favoritas',
    addFavoriteHint: 'Pulsa dos veces para añadir esta categoría a tus favoritas',
    removeFavoriteHint: 'Pulsa dos veces para quitar esta categoría de tus favoritas',
    lockedLabel: 'Favorita (bloqueada)',
    lockedHint: 'No puedes quitar tu última categoría favorita. Necesitas tener al menos una.',
  },
};

export const collection = {
  shareTitle: 'Colección de Quelvar Vede',
  shareMessage:
    '¡Mira esta colección en Quelvar Vede! 🐒🧠\n\n📚 {{title}}\n\nℹ\uFE0F {{description}}\n\nExplora los mejores artículos agrupados para ti. Mírala completa aquí: {{url}}',
  accessibility: {
    openHint: 'Pulsa dos veces para abrir este artículo',
    collectionOpenHint: 'Pulsa dos veces para ver los artículos de esta colección',
    bookmarkedStatus: 'Colección guardada',
  },
};

export const collections = {
  noCollectionsFoundDescription:
    'Ahora mismo no hay colecciones disponibles. Vuelve más tarde o explora otras categorías.',
};

export const allArticles = {
  accessibility: {
    filter: 'Filtrar y ordenar los artículos',
    filterHint: 'Pulsa dos veces para abrir los filtros',
    saveCollection: 'Guardar esta colección',
    unsaveCollection: 'Quitar la colección de guardadas',
    saveCollectionHint: 'Pulsa dos veces para guardar esta colección o quitarla de guardadas',
    shareCollection: 'Compartir la colección',
    shareCollectionHint: 'Pulsa dos veces para compartir el enlace de esta colección',
  },
};

export const filters = {
  title: 'Filtros',
  sortBy: 'Ordenar por',
  alphabetical: 'Alfabético (A-Z)',
  alphabeticalReverse: 'Alfabético (Z-A)',
  recent: 'Más reciente',
  oldest: 'Más antiguo',
  longestReading: 'Lectura más larga',
  shortestReading: 'Lectura más corta',
  readStatus: 'Estado de lectura',
  all: 'Todo',
  read: 'Leído',
  unread: 'Sin leer',
  apply: 'Aplicar',
  media: 'Tipo de contenido',
  mediaAudio: 'Audio',
  mediaVideo: 'Vídeo',
  accessibility: {
    closeSheet: 'Cerrar los filtros',
    closeSheetHint: 'Pulsa dos veces para cerrar sin aplicar los cambios',
    selectOptionHint: 'Pulsa dos veces para elegir este filtro',
    applyButtonHint: 'Pulsa dos veces para aplicar los filtros y actualizar la lista de artículos',
    selected: 'Seleccionado',
    notSelected: 'Sin seleccionar',
  },
};
