import { namePools } from './namePools';
import { generateOpponentName } from './opponentNames';

test('a rival never bears the name of the user, however the dice fall', () => {
  const always = () => 0;
  const name = generateOpponentName({ exclude: '', maxLength: 24 }, always);
  expect(generateOpponentName({ exclude: name, maxLength: 24 }, always)).not.toBe(name);
});

test('names fit where they stand, and come from everywhere', () => {
  const names = Array.from({ length: 2000 }, () =>
    generateOpponentName({ exclude: '', maxLength: 24 }, Math.random),
  );
  expect(names.every((name) => name.length > 1 && name.length <= 24)).toBe(true);
  expect(new Set(names).size).toBeGreaterThan(1000);
  expect(namePools).toHaveLength(13);
  for (const list of namePools.flatMap(({ m, f, l }) => [m, f, l])) {
    expect(new Set(list).size).toBe(list.length);
    expect(list.length).toBeGreaterThanOrEqual(20);
  }
});
