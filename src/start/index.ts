import { tableFiles } from '../table/order.ts';

declare global {
  /** Runs a script file. Defined before this script runs, by `page.js`, `game.js` or the runtime. */
  var loadLib: (path: string) => void;
  /** Read by the native runtime. */
  var screenOrientation: 'landscape' | 'portrait';
  /** Connects the engine to a mini-game runtime. Defined by the adapter of the runtime. */
  var tieEngine: (() => void) | undefined;
}

// Loads all scripts of the game. Each script may use the ones before it.
globalThis.screenOrientation = 'landscape';
// `toSorted` is the newest method that the package uses. An engine that has it has all the others.
if (!('toSorted' in Array.prototype)) loadLib('libs/methods.js');
for (const library of ['engine', 'physics', 'animation', 'toolkit', 'richtext'])
  loadLib(`libs/${library}.js`);
globalThis.tieEngine?.();
for (const table of tableFiles) loadLib(`table/${table}.js`);
loadLib('js/bundle.js');
