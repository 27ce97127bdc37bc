import { speedText, timeText } from './playbackTexts';

test.each([
  [0, '0:00'],
  [59.9, '0:59'],
  [3725.6, '62:05'],
  [-3, '0:00'],
  [Number.NaN, '0:00'],
  [Number.POSITIVE_INFINITY, '0:00'],
])('%s seconds read %s', (seconds, text) => expect(timeText(seconds)).toBe(text));

test.each([
  [1, '1x'],
  [1.5, '1.5x'],
  [0.75, '0.75x'],
])('the speed %s reads %s', (speed, text) => expect(speedText(speed)).toBe(text));
