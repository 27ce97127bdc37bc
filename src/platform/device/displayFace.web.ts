import { wait } from '../clock';

export const displayFace = 'Fraunces, Georgia, serif';

const longestWait = 1000;

/** Over once the titles can be drawn; on a slow network they may follow the first screen. */
export async function loadDisplayFace() {
  const upright = document.fonts.load('700 1em Fraunces').then(() => {
    // Few titles are set in it, and none on the first screen.
    void document.fonts.load('italic 700 1em Fraunces');
  });
  await Promise.race([upright, wait(longestWait)]);
}
