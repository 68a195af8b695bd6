// The drawing library reads `navigator` when it is imported, even in Node.
if (!('navigator' in globalThis)) {
  Object.defineProperty(globalThis, 'navigator', {
    value: { userAgent: '', platform: '' },
    configurable: true,
  });
}
