import { createRequire } from 'node:module';

/** The one heavy weight that stands for "黑体", on drawn pictures as in the game's own texts. */
export const fontFile = createRequire(import.meta.url).resolve(
  '@expo-google-fonts/noto-sans-sc/800ExtraBold/NotoSansSC_800ExtraBold.ttf',
);
