import { returnFocus, supportBrowser } from './browser';

// The test browser can't scroll.
HTMLElement.prototype.scrollIntoView = () => {};

test('what opened a page has the focus again once the page is gone', () => {
  supportBrowser();
  const [card, close] = ['Card', 'Close'].map((name) => {
    const button = document.createElement('button');
    button.textContent = name;
    document.body.append(button);
    return button;
  });
  returnFocus(['tabs']);
  card?.focus();
  returnFocus(['tabs', 'article']);
  close?.focus();
  returnFocus(['tabs', 'article', 'reader']);
  returnFocus(['tabs']);
  expect(document.activeElement).toBe(card);
});
