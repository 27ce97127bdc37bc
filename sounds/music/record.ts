import { encodeLoop } from '../mp3';
import { mixLoop } from './loop';
import { tracks } from './tracks';

// Writes the track of the given name as MP3 to its output. It is a process of its own, because playing all the
// instruments takes some seconds.
async function main(name = '') {
  const piece = tracks[name];
  if (!piece) throw new Error(`There is no track "${name}"`);
  process.stdout.write(await encodeLoop(mixLoop(piece)));
}

main(process.argv[2]).catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
