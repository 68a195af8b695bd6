import { tableFiles } from '../table/order.ts';

declare global {
  /** Runs a script file to its end. Whatever starts this loader has provided it. */
  var loadLib: (path: string) => void;
  /** Read by the native runtime. */
  var screenOrientation: 'landscape' | 'portrait';
  /** Left by the adapter of a mini-game runtime: lets the engine work there. */
  var tieEngine: (() => void) | undefined;
}

// The loader: runs everything that the game is made of. Each script may rely on those before it.
globalThis.screenOrientation = 'landscape';
// The newest of the methods that the package uses; an engine that has it has them all.
if (!('toSorted' in Array.prototype)) loadLib('libs/methods.js');
for (const library of ['engine', 'physics', 'animation', 'toolkit', 'richtext'])
  loadLib(`libs/${library}.js`);
globalThis.tieEngine?.();
for (const table of tableFiles) loadLib(`table/${table}.js`);
loadLib('js/bundle.js');
