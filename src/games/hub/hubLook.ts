import { size } from '@/ui/look/device';

/** Between the cards of the tab. */
export const gap = size({ phone: 14, small: 12, tablet: 20 });

/** As in the rows of cards that scroll sideways. */
export const columnPadding = 20;

export const hubColumn = {
  width: '100%',
  maxWidth: 1040,
  alignSelf: 'center',
  paddingHorizontal: columnPadding,
} as const;
