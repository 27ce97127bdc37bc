const markers = ['vi/', 'v%3D', 'v=', '/v/', 'youtu.be/', '/embed/', 'shorts/'];
const anyMarker = new RegExp(markers.join('|'));

/** The film that an address names, in whichever form; an address without any of the forms is taken for the name. */
export function getYoutubeIdFromURL(link?: string): string | undefined {
  if (!link) return undefined;
  const [before = '', after] = link.trim().split(anyMarker, 2);
  if (after === undefined) return before;
  return after === '' ? before : /^[\w-]*/.exec(after)?.[0];
}
