/** The library files in the order in which they are loaded, each with the modules that it shares. */
export const libraries = [
  { name: 'engine', shares: ['#engine', 'pixi.js'] },
  { name: 'physics', shares: ['#physics'] },
  { name: 'animation', shares: ['#animation'] },
  { name: 'toolkit', shares: ['#toolkit'] },
  { name: 'richtext', shares: ['#richtext'] },
] as const;

export type SharedModule = (typeof libraries)[number]['shares'][number];

const sharedModules: readonly string[] = libraries.flatMap(({ shares }) => shares);

export function isShared(module: string): module is SharedModule {
  return sharedModules.includes(module);
}
