import { loader } from './Loader.ts';

/**
 * Makes a font known under a family name, and resolves with the name by which it goes then. A missing one is
 * reported and play goes on without.
 */
export function loadFont(family: string, url: string): Promise<string> {
  const { source } = loader;
  return new Promise((resolve) => {
    if (!source.font) resolve(family);
    source.font?.(family, loader.pathOf(url), (name, reason) => {
      if (name === null) console.error('cannot load font', family, reason);
      resolve(name ?? family);
    });
  });
}
