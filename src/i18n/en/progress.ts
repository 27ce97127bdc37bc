export const progress = {
  title: 'Progress',
  level: 'Level',
  nextLevel: 'Next level',
  experience: 'Experience',
  allLevelsCompleted: 'You have completed all levels!',
  maxLevelReached: 'Maximum level reached',
  totalXP: 'Total XP',
  xpToNext: 'XP to the next level',
  experienceGained: 'Experience gained!',
  currentLevel: 'Your Current Level',
  viewProgress: 'View progress',
  levelUp: {
    congratulations: 'Congratulations!',
    newLevel: 'New level!',
  },
  accessibility: {
    toast: '{{levelName}}. {{xp}} XP earned.',
    levelCardLabel: 'Current level: {{level}}. {{name}}. {{description}}.',
    viewProgressHint: 'Double tap to view your progress',
    levelCard: 'Current Level: {{level}}. Rank: {{name}}. Description: {{description}}.',
    experienceCardFull:
      'Experience: Level {{level}}. Progress: {{percent}}%. You have {{current}} out of {{total}} experience points.',
    experienceGainedSuffix: 'You gained {{amount}} extra points!',
    nextLevelCard: 'Next level: {{level}}. {{name}}. {{description}}.',
    nextLevelHint: 'Double tap to view the full level timeline',
    completedLevelCard: 'You have completed all levels. You are at the maximum level.',
    gained: '{{levelName}}. You gained {{xp}} XP. Current progress: {{current}} out of {{total}}.',
    levelUp: 'Level Up! You are now {{levelName}}. Progress reset: 0 out of {{total}}.',
  },
  levels: {
    level1: {
      name: 'Dinosaurs',
      description: 'The era of prehistoric giants',
    },
    level2: {
      name: 'Caveman',
      description: 'Survival in the Stone Age',
    },
    level3: {
      name: 'Bronze Age',
      description: 'The beginning of metallurgy and civilizations',
    },
    level4: {
      name: 'Iron Age',
      description: 'New tools and weapons forge empires',
    },
    level5: {
      name: 'Ancient Egypt',
      description: 'The civilization of the pharaohs',
    },
    level6: {
      name: 'Mesopotamia',
      description: 'The cradle of writing and cities',
    },
    level7: {
      name: 'Imperial China',
      description: 'Millenary wisdom and powerful dynasties',
    },
    level8: {
      name: 'Classical Greece',
      description: 'Philosophy, art and the first Olympic Games',
    },
    level9: {
      name: 'Roman Empire',
      description: 'The greatness and expansion of Rome',
    },
    level10: {
      name: 'Maya Civilization',
      description: 'Astronomy, temples and advanced calendar',
    },
    level11: {
      name: 'Inca Empire',
      description: 'A civilization in the heights of the Andes',
    },
    level12: {
      name: 'Aztec Empire',
      description: 'Warriors, gods and ritual sacrifices',
    },
    level13: {
      name: 'Viking Era',
      description: 'The navigators of the north',
    },
    level14: {
      name: 'Feudal Japan',
      description: 'Samurai, honor and temples',
    },
    level15: {
      name: 'Ancient India',
      description: 'Spirituality and science of the subcontinent',
    },
    level16: {
      name: 'Medieval Islamic World',
      description: 'Gold, science and majestic architecture',
    },
    level17: {
      name: 'Byzantine Empire',
      description: 'Heir to Rome in the east',
    },
    level18: {
      name: 'European Middle Ages',
      description: 'Castles, crusades and knights',
    },
    level19: {
      name: 'Caribbean Pirates',
      description: 'Adventures, treasure maps and dangerous seas',
    },
    level20: {
      name: 'Renaissance',
      description: 'The rebirth of art and science',
    },
    level21: {
      name: 'Explorers',
      description: 'Discoveries and maps of the new world',
    },
    level22: {
      name: 'Conquistadors',
      description: 'Empires in search of gold and glory',
    },
    level23: {
      name: 'Chinese Fleet',
      description: 'Trade and exploration of the Indian Ocean',
    },
    level24: {
      name: 'Scientific Revolution',
      description: 'The universe under the magnifying glass of reason',
    },
    level25: {
      name: 'The Enlightenment',
      description: 'Ideas that changed the world',
    },
    level26: {
      name: 'French Revolution',
      description: 'Liberty, equality and fraternity',
    },
    level27: {
      name: 'Industrial Revolution',
      description: 'The power of steam and machine',
    },
    level28: {
      name: 'Wild West',
      description: 'Cowboys, trains and sunset duels',
    },
    level29: {
      name: 'World War I',
      description: 'The world divided by trenches',
    },
    level30: {
      name: 'World War II',
      description: 'Global conflicts and hope',
    },
    level31: {
      name: '50s',
      description: 'Rock & roll, classic cars and rebellion',
    },
    level32: {
      name: '70s Disco',
      description: 'Lights, music and brilliant style',
    },
    level33: {
      name: '90s Gamer',
      description: 'Retro technology and pop culture',
    },
    level34: {
      name: 'Present Day',
      description: 'Social networks and digital culture',
    },
    level35: {
      name: 'Space Race',
      description: 'The conquest of space',
    },
    level36: {
      name: 'Space Colonies',
      description: 'Life on other planets',
    },
    level37: {
      name: 'Cybernetic Future',
      description: 'Advanced technology and neon cities',
    },
    level38: {
      name: 'Futuristic Utopia',
      description: 'An ideal and peaceful world',
    },
    level39: {
      name: 'Post-Apocalyptic World',
      description: 'Survival after collapse',
    },
    level40: {
      name: 'Monkey God',
      description: 'The almighty monkey beyond time',
    },
  },
} as const;

export const timeline = {
  title: 'Timeline',
  subtitle: 'Explore your progress through historical eras',
  currentLevel: 'Current Level',
  lockedLevel: 'Locked Level',
  accessibility: {
    levelStatus: {
      completed: 'Level {{level}} completed. {{name}}.',
      current: 'Current level {{level}}. {{name}}.',
      locked: 'Locked level {{level}}. {{name}}.',
    },
  },
} as const;
