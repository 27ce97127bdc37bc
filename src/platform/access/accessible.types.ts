export interface Spoken {
  role?:
    | 'button'
    | 'link'
    | 'header'
    | 'tab'
    | 'tablist'
    | 'image'
    | 'alert'
    | 'radio'
    | 'radiogroup'
    | 'switch'
    | 'checkbox'
    | 'timer'
    | 'progressbar'
    | 'slider'
    | 'search'
    /** A line to type in, which says by itself what it is. */
    | 'field';
  /** Of a header: 1 is the page's own, the sections inside are 2 and 3. */
  level?: 1 | 2 | 3;
  /** What the element is; without it the texts inside are read. */
  label?: string;
  /** What a double tap does. */
  hint?: string;
  disabled?: boolean;
  busy?: boolean;
  /** Of a field: what stands in it can't be used. A phone has no word for it, so the hint says why. */
  invalid?: boolean;
  expanded?: boolean;
  selected?: boolean;
  /** Of a timer, a progress bar or a slider. */
  value?: { min?: number; max?: number; now?: number; text?: string };
  /** Changes are spoken by themselves: after, or in the middle of, what is being said. */
  live?: 'polite' | 'assertive';
}
