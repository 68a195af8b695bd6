// The drawing library looks at the navigator while it loads, also where nothing is ever drawn.
if (!('navigator' in globalThis)) {
  Object.defineProperty(globalThis, 'navigator', {
    value: { userAgent: '', platform: '' },
    configurable: true,
  });
}
