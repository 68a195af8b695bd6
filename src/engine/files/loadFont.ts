import { loader } from './Loader.ts';

/** Makes a font known to the page under a family name. A missing one is reported and play goes on without. */
export async function loadFont(family: string, url: string): Promise<void> {
  if (!('FontFace' in globalThis)) return;
  try {
    document.fonts.add(await new FontFace(family, `url("${loader.root}${url}")`).load());
  } catch (error) {
    console.error('cannot load font', family, error);
  }
}
