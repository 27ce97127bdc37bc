const noListener = () => {};

Object.assign(globalThis, {
  ResizeObserver: class {
    observe = noListener;
    unobserve = noListener;
    disconnect = noListener;
  },
});

if (typeof window !== 'undefined') {
  window.matchMedia ??= (query) =>
    ({ matches: false, media: query, addEventListener: noListener, removeEventListener: noListener }) as never;
}
