import { tableFiles } from '../table/order.ts';

declare global {
  /** Runs a script file to its end. Whatever starts this loader has provided it. */
  var loadLib: (path: string) => void;
  /** Read by the native runtime. */
  var screenOrientation: 'landscape' | 'portrait';
}

// The loader: runs everything that the game is made of. Each script may rely on those before it.
globalThis.screenOrientation = 'landscape';
for (const library of ['engine', 'physics', 'animation', 'toolkit', 'richtext'])
  loadLib(`libs/${library}.js`);
for (const table of tableFiles) loadLib(`table/${table}.js`);
loadLib('js/bundle.js');
