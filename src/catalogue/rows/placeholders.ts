import type { ReactElement } from 'react';

export const placeholders = (count: number, draw: (key: number) => ReactElement) =>
  Array.from({ length: count }, (_, index) => draw(index));
