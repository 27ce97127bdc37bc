import type { ContentComponent } from '@contract/reading';
import { mapBackendComponentsToBlocks } from './blocks';

const map = (...components: unknown[]) => mapBackendComponentsToBlocks(components as ContentComponent[]);

test.each([
  ['a heading without a level is the first one', { type: 'header', text: 'A' }, { size: 1, content: 'A' }],
  ['so is level 0', { type: 'header', level: 0, text: 'A' }, { size: 1 }],
  [
    'a list says itself whether it counts',
    { type: 'list', ordered: false, listType: 'ordered' },
    { ordered: false },
  ],
  ['or its type does', { type: 'list', listType: 'ordered', items: null }, { ordered: true, items: [] }],
  [
    'a text is no answer to that',
    { type: 'list', ordered: 'true', items: ['A'] },
    { ordered: false, items: ['A'] },
  ],
  ['an empty quotation stays empty', { type: 'quote', content: '', text: 'A' }, { content: '' }],
  [
    'a quotation may come as a text',
    { type: 'quote', content: null, text: 'A', author: null },
    { content: 'A' },
  ],
  [
    'cells that are no texts',
    { type: 'table', headers: null, rows: [[1, null, 'A'], null] },
    { headers: [], rows: [['1', '', 'A'], []] },
  ],
  ['a picture without an address', { type: 'image', url: null, caption: null }, { url: '' }],
])('%s', (_, component, expected) => expect(map(component)).toEqual([expect.objectContaining(expected)]));

test('what the app does not know is left out, and nothing of it breaks the page', () => {
  const known = { type: 'separator' };
  expect(map({ type: 'poll' }, null, 'text', { type: 'toString' }, {}, known)).toEqual([known]);
  expect(mapBackendComponentsToBlocks(null as never)).toEqual([]);
});
