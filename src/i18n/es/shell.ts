export const navigation = {
  home: 'Inicio',
  search: 'Explorar',
  games: 'Quizs',
  profile: 'Perfil',
  accessibility: {
    homeLabel: 'Inicio',
    homeHint: 'Pulsa dos veces para ver la lectura de hoy y tus recomendaciones',
    searchLabel: 'Explorar',
    searchHint: 'Pulsa dos veces para buscar artículos y explorar todos los temas',
    gamesLabel: 'Quizs',
    gamesHint: 'Pulsa dos veces para jugar y ver los eventos',
    profileLabel: 'Perfil',
    profileHint: 'Pulsa dos veces para ver tu progreso y tus ajustes',
  },
};

export const common = {
  seeAll: 'Ver todo',
  search: 'Buscar...',
  searchArticles: 'Buscar artículos',
  searchCategories: 'Buscar categorías',
  allCategories: 'Todas las categorías',
  noSearchResults: 'No hay resultados',
  noCategories: 'No hay categorías disponibles',
  searchError: 'La búsqueda ha fallado. Inténtalo de nuevo.',
  retry: 'Reintentar',
  loadMore: 'Cargar más',
  allCollections: 'Todas las colecciones',
  noCollections: 'No hay colecciones disponibles',
  searchCollections: 'Buscar colecciones',
  skip: 'Saltar',
  cancel: 'Cancelar',
  continue: 'Continuar',
  you: 'Tú',
  later: 'Más tarde',
  continueAndAccept: 'Aceptar y continuar',
  and: 'y',
  free: 'Gratis',
  share: 'Compartir',
  filter: 'Filtrar',
  goBack: 'Volver',
  exit: 'Salir',
  loading: 'Cargando',
  close: 'Cerrar',
  loadingList: 'Cargando la lista',
  loadingMore: 'Cargando más elementos',
  accessibility: {
    closeHint: 'Pulsa dos veces para cerrar esta pantalla',
    retryHint: 'Pulsa dos veces para volver a intentarlo',
    newNoticeAvailable: 'Tienes un aviso nuevo',
    skipHint: 'Pulsa dos veces para saltar la animación',
    skipped: 'Has saltado la animación',
    readStatus: 'Leído',
    bookmarkedStatus: 'Guardado',
    seeAllHint: 'Pulsa dos veces para ver la lista completa',
    close: 'Cerrar',
    moreOptions: 'Más opciones',
    menuOpen: 'Menú abierto',
    closeMenu: 'Cerrar menú',
    searchLabel: 'Buscar',
    searchInputHint: 'Campo de texto. Pulsa dos veces para escribir.',
    searchButtonHint: 'Pulsa dos veces para ir a la búsqueda',
    clearSearch: 'Borrar la búsqueda',
    clearSearchHint: 'Pulsa dos veces para borrar lo que has escrito',
    share: 'Compartir este evento',
    menuOptionHint: 'Pulsa dos veces para elegir esta opción',
  },
};

export const media = {
  imageLoadError: 'No hemos podido cargar la imagen',
  videoLoadError: 'No hemos podido cargar el vídeo',
  openVideo: 'Abrir vídeo',
  loading: 'Cargando...',
  accessibility: {
    imageWithCaption: 'Imagen. Pie de foto: {{caption}}',
    imageNoCaption: 'Imagen del artículo',
    openFullScreenHint: 'Pulsa dos veces para ver la imagen a pantalla completa',
    closeFullScreen: 'Cerrar la imagen',
    closeFullScreenHint: 'Pulsa dos veces para volver al artículo',
    zoomableImage: 'Imagen ampliable',
    zoomHint: 'Pellizca con dos dedos para acercar o alejar la imagen',
    videoWithCaption: 'Video externo. Pie de foto: {{caption}}',
    videoNoCaption: 'Vídeo externo',
    openVideoHint: 'Pulsa dos veces para abrir el vídeo en el navegador',
    embeddedVideo: 'Reproductor de YouTube',
  },
};

export const noInternet = {
  title: 'Parece que no tienes conexión a internet',
  description: 'Comprueba tu conexión e inténtalo de nuevo.',
  accessibility: {
    retryHint: 'Pulsa dos veces para volver a comprobar la conexión',
  },
};

export const notFound = {
  title: 'No disponible',
  goBack: 'Volver',
  articleTitle: 'No hemos encontrado el artículo',
  articleDescription: 'El artículo que buscas no existe, se ha eliminado o no tienes permiso para verlo.',
  collectionTitle: 'No hemos encontrado la colección',
  collectionDescription: 'La colección que buscas no existe o se ha eliminado.',
  eventTitle: 'No hemos encontrado el evento',
  eventDescription: 'El evento que buscas ya ha terminado o el enlace no es correcto.',
  accessibility: {
    screenOpened: 'Error de navegación. {{title}}. {{description}}',
  },
};

export const notice = {
  update: 'Actualizar',
  event: 'Ir al evento',
  accessibility: {
    updateHint: 'Pulsa dos veces para ir a la tienda y descargar la última versión de la app',
    eventHint: 'Pulsa dos veces para ir a la sección de juegos y ver el evento',
  },
};

export const spotlight = {
  daily_prefix: '⭐ Hoy:',
  daily_keyword: 'diario',
  today_keyword: 'hoy',
  featured_keyword: 'destacado',
  reading_keyword: 'lectura',
  article_keyword: 'artículo',
  learn_keyword: 'aprender',
  culture_keyword: 'cultura',
  quelvar_brand: 'quelvar vede',
  default_description: 'Aprende algo nuevo cada día en solo unos minutos.',
};
