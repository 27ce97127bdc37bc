/** Enter works everywhere; the space bar, which people expect here too, only on buttons. */
const pressedBySpace = '[role=tab], [role=switch], [role=radio]';

function pressWithSpace(event: KeyboardEvent) {
  const { target } = event;
  if (event.key !== ' ' || !(target instanceof HTMLElement) || !target.matches(pressedBySpace)) return;
  event.preventDefault();
  target.click();
}

/** A card at the edge of its row can take the focus while hardly any of it shows. */
function showFocused({ target }: FocusEvent) {
  if (!(target instanceof HTMLElement) || !target.matches(':focus-visible')) return;
  target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

export function supportKeyboard() {
  document.addEventListener('keydown', pressWithSpace);
  document.addEventListener('focusin', showFocused);
  // Around an element, the ring of the focus is not covered by the pictures inside it.
  const focusRing = document.createElement('style');
  focusRing.textContent = ':focus-visible { outline-offset: 2px }';
  document.head.append(focusRing);
}
