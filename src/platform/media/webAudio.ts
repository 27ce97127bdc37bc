let context: AudioContext | undefined;

/** Shared by effects and music. Browsers keep it silent until the user first touches the page. */
export function audioContext(): AudioContext {
  if (context) return context;
  const created = new AudioContext();
  const touches = ['pointerdown', 'pointerup', 'keydown'];
  const wake = () => void created.resume();
  created.onstatechange = () => {
    if (created.state !== 'running') return;
    for (const touch of touches) document.removeEventListener(touch, wake, true);
  };
  for (const touch of touches) document.addEventListener(touch, wake, true);
  context = created;
  return created;
}

export async function loadSound(address: string): Promise<AudioBuffer> {
  const response = await fetch(address, { signal: AbortSignal.timeout(30_000) });
  if (!response.ok) throw new Error(`Status ${response.status}`);
  return audioContext().decodeAudioData(await response.arrayBuffer());
}
