import { toNotices } from './toNotices';

const texts = { title: 'New', description: 'Look' };

test.each<[string, object, object]>([
  ['a version', { type: 'update' }, { type: 'update' }],
  [
    'an event of which nothing is known',
    { type: 'event_available' },
    { type: 'event', event: { id: 0, name: null, image: null } },
  ],
  [
    'a message, whose other fields are for others',
    { type: 'generic_message', image: '', event: { id: 1 } },
    { type: 'generic', image: null },
  ],
  [
    'a category',
    { type: 'new_category', category: { id: 3, name: 'Myths', image: 'm.png' } },
    { type: 'new_category', category: { id: 3, name: 'Myths', image: 'm.png' } },
  ],
  [
    'a showcase with one picture',
    { type: 'new_showcase', showcase: { id: 4, title: 'Coins', images: ['a'] } },
    { type: 'new_showcase', showcase: { id: 4, title: 'Coins', images: ['a', null, null] } },
  ],
  ['what a later version shows', { type: 'riddle', image: 'r.png' }, { type: 'riddle' }],
])('the news of %s', (_, item, notice) => {
  expect(toNotices({ news: [{ id: 1, ...texts, ...item }] })).toEqual([{ id: 1, ...texts, ...notice }]);
});

test.each([
  [null],
  [{}],
  [{ news: null }],
  [{ news: [null, 'x', { type: 'update' }, { id: 7 }, { id: 8, type: 'new_category' }] }],
])('%j holds no news', (answer) => {
  expect(toNotices(answer)).toEqual([]);
});

test('missing texts are empty', () => {
  expect(toNotices({ news: [{ id: 1, type: 'update', title: null }] })).toEqual([
    { id: 1, type: 'update', title: '', description: '' },
  ]);
});
