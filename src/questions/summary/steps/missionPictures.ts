const files = {
  reading: require('@assets/dailyMissions/reading.png'),
  questions: require('@assets/dailyMissions/questions.png'),
  playing: require('@assets/dailyMissions/playing.png'),
};

export const missionPictures: Record<keyof typeof files, number> = files;
