import { loader } from './Loader.ts';

/**
 * Loads a font and returns the family name under which it can be used. If loading fails, it logs the error and returns
 * the original name.
 */
export function loadFont(family: string, url: string): Promise<string> {
  const { source } = loader;
  return new Promise((resolve) => {
    // Some sources can't load fonts, for example in Node.
    if (!source.loadFont) {
      resolve(family);
      return;
    }
    source.loadFont(family, loader.pathOf(url), (name, reason) => {
      if (name === null) console.error('cannot load font', family, reason);
      resolve(name ?? family);
    });
  });
}
