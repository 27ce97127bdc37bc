import { levels } from '../levels';
import { drawScene } from '../scene';
import { type AppPictures, square } from './drawn';

const side = 480;

export const eraPictures: AppPictures = Object.fromEntries(
  levels.map((scene, index) => [
    `levels/level${index + 1}.png`,
    () => square(side, drawScene(scene, `level ${index + 1}`, side)),
  ]),
);
