import { streakScenes } from './streakScenes';

test.each([
  [0, 0, 'normal 0-0'],
  [3, 4, 'normal 3-4'],
  [6, 7, 'rankup 6-7'],
  [7, 8, 'extended 7-8'],
  [4, 9, 'normal 4-6 (silent), rankup 6-7, extended 7-9'],
])('a streak that grows from %i to %i', (from, to, expected) => {
  const scenes = streakScenes(from, to).map(
    (scene) => `${scene.look} ${scene.from}-${scene.to}${scene.messageMs === undefined ? ' (silent)' : ''}`,
  );
  expect(scenes.join(', ')).toBe(expected);
});
