export const progress = {
  title: 'Progreso',
  level: 'Nivel',
  nextLevel: 'Siguiente nivel',
  experience: 'Experiencia',
  allLevelsCompleted: '¡Has completado todos los niveles!',
  maxLevelReached: 'Nivel máximo alcanzado',
  totalXP: 'XP total',
  xpToNext: 'XP para el siguiente nivel',
  experienceGained: '¡Has ganado experiencia!',
  currentLevel: 'Tu nivel actual',
  viewProgress: 'Ver progreso',
  levelUp: {
    congratulations: '¡Enhorabuena!',
    newLevel: '¡Nuevo nivel!',
  },
  accessibility: {
    toast: '{{levelName}}. {{xp}} XP ganados.',
    levelCardLabel: 'Nivel actual: {{level}}. {{name}}. {{description}}.',
    viewProgressHint: 'Pulsa dos veces para ver tu progreso',
    levelCard: 'Nivel actual: {{level}}. Rango: {{name}}. Descripción: {{description}}.',
    experienceCardFull:
      'Experiencia: Nivel {{level}}. Progreso: {{percent}}%. Tienes {{current}} de {{total}} puntos de experiencia.',
    experienceGainedSuffix: '¡Has ganado {{amount}} puntos extra!',
    nextLevelCard: 'Siguiente nivel: {{level}}. {{name}}. {{description}}.',
    nextLevelHint: 'Pulsa dos veces para ver todos los niveles',
    completedLevelCard: 'Has completado todos los niveles. Estás en el nivel máximo.',
    gained:
      '{{levelName}}. Has ganado {{xp}} puntos de experiencia. Llevas {{current}} de {{total}} para el siguiente nivel.',
    levelUp: '¡Subida de nivel! Ahora eres {{levelName}}. Progreso reiniciado: 0 de {{total}}.',
  },
  levels: {
    level1: {
      name: 'Dinosaurios',
      description: 'La era de los gigantes prehistóricos',
    },
    level2: {
      name: 'Hombre de las Cavernas',
      description: 'Supervivencia en la Edad de Piedra',
    },
    level3: {
      name: 'Edad de Bronce',
      description: 'El inicio de la metalurgia y civilizaciones',
    },
    level4: {
      name: 'Edad de Hierro',
      description: 'Nuevas herramientas y armas forjan imperios',
    },
    level5: {
      name: 'Antiguo Egipto',
      description: 'La civilización de los faraones',
    },
    level6: {
      name: 'Mesopotamia',
      description: 'La cuna de la escritura y las ciudades',
    },
    level7: {
      name: 'China Imperial',
      description: 'Sabiduría milenaria y dinastías poderosas',
    },
    level8: {
      name: 'Grecia Clásica',
      description: 'Filosofía, arte y los primeros Juegos Olímpicos',
    },
    level9: {
      name: 'Imperio Romano',
      description: 'La grandeza y expansión de Roma',
    },
    level10: {
      name: 'Civilización Maya',
      description: 'Astronomía, templos y calendario avanzado',
    },
    level11: {
      name: 'Imperio Inca',
      description: 'Una civilización en las alturas de los Andes',
    },
    level12: {
      name: 'Imperio Azteca',
      description: 'Guerreros, dioses y sacrificios rituales',
    },
    level13: {
      name: 'Era Vikinga',
      description: 'Los navegantes del norte',
    },
    level14: {
      name: 'Japón Feudal',
      description: 'Samuráis, honor y templos',
    },
    level15: {
      name: 'India Antigua',
      description: 'Espiritualidad y ciencia del subcontinente',
    },
    level16: {
      name: 'Mundo Islámico Medieval',
      description: 'Oro, ciencia y arquitectura majestuosa',
    },
    level17: {
      name: 'Imperio Bizantino',
      description: 'Heredero de Roma en el este',
    },
    level18: {
      name: 'Edad Media Europea',
      description: 'Castillos, cruzadas y caballeros',
    },
    level19: {
      name: 'Piratas del Caribe',
      description: 'Aventuras, mapas del tesoro y mares peligrosos',
    },
    level20: {
      name: 'Renacimiento',
      description: 'El renacer del arte y la ciencia',
    },
    level21: {
      name: 'Exploradores',
      description: 'Descubrimientos y mapas del nuevo mundo',
    },
    level22: {
      name: 'Conquistadores',
      description: 'Imperios en busca de oro y gloria',
    },
    level23: {
      name: 'Flota China',
      description: 'Comercio y exploración del océano Índico',
    },
    level24: {
      name: 'Revolución Científica',
      description: 'El universo bajo la lupa de la razón',
    },
    level25: {
      name: 'La Ilustración',
      description: 'Ideas que cambiaron el mundo',
    },
    level26: {
      name: 'Revolución Francesa',
      description: 'Libertad, igualdad y fraternidad',
    },
    level27: {
      name: 'Revolución Industrial',
      description: 'El poder del vapor y la máquina',
    },
    level28: {
      name: 'Lejano Oeste',
      description: 'Vaqueros, trenes y duelos al atardecer',
    },
    level29: {
      name: 'Primera Guerra Mundial',
      description: 'El mundo dividido por trincheras',
    },
    level30: {
      name: 'Segunda Guerra Mundial',
      description: 'Conflictos globales y esperanza',
    },
    level31: {
      name: 'Años 50',
      description: 'Rock & roll, autos clásicos y rebeldía',
    },
    level32: {
      name: 'Años 70 Disco',
      description: 'Luces, música y estilo brillante',
    },
    level33: {
      name: 'Años 90 Gamer',
      description: 'Tecnología retro y cultura pop',
    },
    level34: {
      name: 'Actualidad',
      description: 'Redes sociales y cultura digital',
    },
    level35: {
      name: 'Carrera Espacial',
      description: 'La conquista del espacio',
    },
    level36: {
      name: 'Colonias Espaciales',
      description: 'Vida en otros planetas',
    },
    level37: {
      name: 'Futuro Cibernético',
      description: 'Tecnología avanzada y ciudades de neón',
    },
    level38: {
      name: 'Utopía Futurista',
      description: 'Un mundo ideal y pacífico',
    },
    level39: {
      name: 'Mundo Postapocalíptico',
      description: 'Supervivencia tras el colapso',
    },
    level40: {
      name: 'Mono Dios',
      description: 'El mono todopoderoso más allá del tiempo',
    },
  },
};

export const timeline = {
  title: 'Línea del tiempo',
  subtitle: 'Tu progreso, época a época',
  currentLevel: 'Nivel actual',
  lockedLevel: 'Nivel bloqueado',
  accessibility: {
    levelStatus: {
      completed: 'Nivel {{level}} completado. {{name}}.',
      current: 'Nivel actual {{level}}. {{name}}.',
      locked: 'Nivel {{level}} bloqueado. {{name}}.',
    },
  },
};
