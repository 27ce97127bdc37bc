/** Makes one of the app's own pictures ready for a moment without a network; on a phone they all are. */
export function preloadPicture(_picture: number) {}
