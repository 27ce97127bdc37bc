const listeners: (() => boolean)[] = [];

function press(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing) return;
  for (const listener of [...listeners].reverse()) if (listener()) return;
}

/** Escape stands in for the phone's back key. It is caught on its way down: text fields keep what they are given. */
export function onBackKey(listener: () => boolean): () => void {
  if (listeners.length === 0) window.addEventListener('keydown', press, true);
  listeners.push(listener);
  return () => {
    const index = listeners.indexOf(listener);
    if (index >= 0) listeners.splice(index, 1);
    if (listeners.length === 0) window.removeEventListener('keydown', press, true);
  };
}
