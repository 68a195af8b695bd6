import { createRequire } from 'node:module';

/** The font for "黑体" in drawn pictures and in the texts of the game. */
export const fontFile = createRequire(import.meta.url).resolve(
  '@expo-google-fonts/noto-sans-sc/800ExtraBold/NotoSansSC_800ExtraBold.ttf',
);
