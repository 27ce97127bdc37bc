export const powerUps = {
  powerUp: 'Potenciador',
  youHave: 'Tienes',
  units: 'unidades',
  unit: 'unidad',
  hint: {
    name: 'Pista',
    title: 'Mitad de opciones',
    description: 'Elimina dos respuestas incorrectas.',
  },
  freeze: {
    name: 'Hielo',
    title: 'Tiempo congelado',
    description: 'Detiene el reloj hasta que respondas a la pregunta.',
  },
  double: {
    name: 'Doble',
    title: 'Doble XP',
    description: 'Duplica tu XP en una partida.',
  },
  skip: {
    name: 'Cambio',
    title: 'Nueva pregunta',
    description: 'Cambia la pregunta por otra.',
  },
  shield: {
    name: 'Escudo',
    title: 'Segunda oportunidad',
    description: 'Te da otra oportunidad cuando fallas.',
  },
  packs: {
    title: 'Paquetes disponibles',
    subtitle: 'Mira un anuncio y llévate uno gratis, hasta dos veces al día.',
    accessibility: {
      packLabel: '{{quantity}} {{unit}}. Precio: {{price}}.',
      selectHint: 'Pulsa dos veces para elegir este paquete',
    },
  },
  accessibility: {
    headerItemLabel: { one: '{{title}}: {{count}} disponible', other: '{{title}}: {{count}} disponibles' },
    headerOpenHint: 'Pulsa dos veces para conseguir más',
    bannerLabel: '{{title}}. {{description}} {{countLabel}} {{count}}.',
    errorAlert: 'No hemos podido cargar los paquetes. Puedes volver a intentarlo.',
    retryHint: 'El anuncio no está listo. Vuelve a probar dentro de un rato.',
    watchAdHint: 'Pulsa dos veces para ver un anuncio y conseguir uno más',
    powerUpActivated: 'Potenciador activado',
    rowItemLabel: {
      one: '{{title}}. Tienes {{count}} disponible.',
      other: '{{title}}. Tienes {{count}} disponibles.',
    },
    rowUseHint: 'Pulsa dos veces para usarlo',
    rowBuyHint: 'Pulsa dos veces para conseguir más',
    menuToggleOpen: 'Mostrar los potenciadores',
    menuToggleClose: 'Ocultar los potenciadores',
  },
};

export const prizeShowcase = {
  title: 'Vitrina de premios',
  howTo: 'Cuatro piezas forman una imagen. Consíguelas en eventos y juegos.',
  completed: { one: '{{count}} imagen completa', other: '{{count}} imágenes completas' },
  empty: 'Aquí todavía no hay premios',
  categories: {
    art: 'Arte',
    sports: 'Deportes',
    countries: 'Países',
    science: 'Ciencia',
  },
  tabs: {
    accessibility: {
      tabHint: 'Pulsa dos veces para ver esta categoría de premios',
      selected: 'Seleccionada',
      unselected: 'Sin seleccionar',
      hasNewItems: 'Tiene premios nuevos sin ver',
      listLabel: 'Categorías de premios',
    },
  },
  card: {
    accessibility: {
      hint: 'Pulsa dos veces para ver los detalles',
      completed: 'Premio desbloqueado: {{title}}.',
      partial: 'Progreso: {{count}} de 4 piezas desbloqueadas.',
      isAvatar: 'Es tu foto de perfil.',
      newItem: 'Premio nuevo sin ver.',
    },
  },
  content: {
    accessibility: {
      errorAlert: 'No hemos podido cargar los premios. Puedes volver a intentarlo.',
      retryHint: 'Pulsa dos veces para volver a cargar los premios de esta categoría',
    },
  },
};

export const prizeReward = {
  pieceUnlockedTitle: '¡Pieza desbloqueada!',
  completedTitle: '¡Premio completado!',
  completed: 'Completado',
};

export const prizeDetail = {
  useAsProfilePhoto: 'Usar como foto de perfil',
  removeProfilePhoto: 'Quitar la foto de perfil',
  unlockPiece: 'Desbloquear pieza',
  howToGet:
    'Consigue piezas en los eventos especiales y en juegos como la Torre del conocimiento y la Arena Quelvar. Para ver qué da cada modo, pulsa su icono de premios',
  accessibility: {
    closeButton: 'Cerrar el premio',
    imageAlt: 'Vista previa del premio. {{status}}.',
    howToGetHint: 'Entra en un modo de juego y busca el botón «Ver los premios del modo de juego»',
    status: {
      completed: 'Completado: {{title}}',
      partial: '{{count}} de 4 piezas desbloqueadas',
      locked: 'Bloqueado',
    },
    actions: {
      watchAd: 'Pulsa dos veces para ver un anuncio y desbloquear una pieza',
      setAvatar: 'Pulsa dos veces para usar este premio como foto de perfil',
      removeAvatar: 'Pulsa dos veces para dejar de usar este premio como foto de perfil',
    },
  },
};

export const roulette = {
  title: 'Tu tirada gratis del día',
  subtitle: 'Gira la ruleta, a ver qué te toca hoy',
  nextSpin: 'Próxima tirada:',
  spin: 'Girar la ruleta',
  nothing: 'Nada',
  tryAgainTitle: 'Hoy no ha tocado',
  tryAgainMessage: '¡Suerte en la próxima tirada!',
  won: '¡Te ha tocado!',
  spinAgain: 'Girar otra vez',
  accessibility: {
    spinning: 'La ruleta está girando, ¡suerte!',
    bonusSpinReady: '¡Tirada extra lista!',
    spinningStatus: 'Girando…',
    wheelLabel: 'Ruleta de premios con XP, potenciadores y una casilla vacía',
    spinHint: 'Pulsa dos veces para girar la ruleta',
    closeHint: 'Pulsa dos veces para salir de la ruleta',
    adLoading: 'Cargando el anuncio',
    watchAdHint: 'Pulsa dos veces para ver un anuncio y girar otra vez',
  },
};

export const event = {
  shareTitle: 'Evento de Quelvar Vede',
  shareMessage:
    '¡Únete a este evento en Quelvar Vede! 🐒🏆\n\n🎯 {{title}}\n\nℹ\uFE0F {{description}}\n\nDemuestra lo que sabes y gana premios exclusivos. ¡Participa aquí! {{url}}',
  claimReward: 'Recoger',
  rewardClaimed: 'Recogido',
  nextReward: '{{points}} XP para el próximo premio',
  allReached: 'Has llegado a todos los premios',
  accessibility: {
    categoryHeader: 'Evento: {{title}}.',
    gameModeCard: 'Modo de juego: {{name}}. Descripción: {{desc}}.',
    gameModeLabel: 'Modo de juego',
    share: 'Compartir el evento',
    shareHint: 'Pulsa dos veces para invitar a más gente a este evento',
    playButtonActive: 'Jugar en el evento',
    playButtonFinished: 'El evento ha terminado',
    playButtonUpcoming: 'El evento comienza en {{time}}',
    retryRewards: 'Volver a cargar los premios',
    timelineTitle: 'Premios del evento. Tienes {{points}} puntos.',
    rewardList: 'Premios del evento',
    status: {
      locked: 'Bloqueado. Necesitas {{points}} puntos.',
      claimable: 'Ya puedes recogerlo.',
      claimed: 'Ya lo has recogido.',
    },
    type: {
      xp: 'Premio: {{amount}} Puntos de experiencia',
      booster: 'Premio: Potenciador {{name}}',
      showcase: 'Premio: Objeto de vitrina {{name}}',
      generic: 'Premio {{name}}',
    },
  },
};

export const events = {
  claimReward: 'Recoger',
  rewardClaimed: 'Recogido',
};

export const premiumFeature = {
  buttons: {
    watchAd: 'Ver anuncio',
  },
};
