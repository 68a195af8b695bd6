/** Library files in loading order, with the modules in each. */
export const libraries = [
  { name: 'engine', modules: ['#engine', 'pixi.js'] },
  { name: 'physics', modules: ['#physics'] },
  { name: 'animation', modules: ['#animation'] },
  { name: 'toolkit', modules: ['#toolkit'] },
  { name: 'richtext', modules: ['#richtext'] },
] as const;

export type SharedModule = (typeof libraries)[number]['modules'][number];

const sharedModules: readonly string[] = libraries.flatMap(({ modules }) => modules);

export function isShared(module: string): module is SharedModule {
  return sharedModules.includes(module);
}
