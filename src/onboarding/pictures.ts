const files = {
  hello: require('@assets/onboarding/hello.png'),
  face: require('@assets/onboarding/face.png'),
  light: require('@assets/onboarding/light-mode.png'),
  dark: require('@assets/onboarding/dark-mode.png'),
  privacy: require('@assets/onboarding/privacy.png'),
};

export const tourPictures: Record<keyof typeof files, number> = files;
