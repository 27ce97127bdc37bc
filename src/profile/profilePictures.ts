const files = {
  login: require('@assets/profile/login.png'),
  featureRequest: require('@assets/settings/featureRequest.png'),
  rateApp: require('@assets/settings/rateApp.png'),
};

export const profilePictures: Record<keyof typeof files, number> = files;
