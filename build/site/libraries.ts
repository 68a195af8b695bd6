/** Library files in loading order, with the modules in each. */
export const libraries = [
  { name: 'engine', modules: ['#engine', 'pixi.js'] },
  { name: 'physics', modules: ['#physics'] },
  { name: 'animation', modules: ['#animation'] },
  { name: 'toolkit', modules: ['#toolkit'] },
  { name: 'richtext', modules: ['#richtext'] },
] as const;

export type Library = (typeof libraries)[number];

/** The modules of all library files. */
export const sharedModules: readonly string[] = libraries.flatMap(({ modules }) => modules);

/** Whether a library file contains this module, so that other scripts don't have to. */
export function isShared(module: string): boolean {
  return sharedModules.includes(module);
}
