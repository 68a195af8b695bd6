import { copyFile, mkdir, readdir, readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import subsetFont from 'subset-font';
import { cachedFolder, cacheKeyOf } from '../cache.ts';
import { fontFile } from '../draw/font.ts';

const ASCII_CHARACTERS = String.fromCharCode(...Array.from({ length: 0x7f - 0x20 }, (_, i) => 0x20 + i));
const NON_ASCII_SYMBOLS = '，。！？：；、·…—～“”‘’（）《》〈〉【】「」％￥＋－×÷＝℃←↑→↓★☆●○■□▲△▼▽';

/** Contains names that are shown in the game. */
const AD_SECTIONS_FILE = 'build/adSections.ts';

/** Editors keep temporary files with a dot at the start of their name. */
const SOURCE_FILE = /(^|\/)[^/.][^/]*\.(ts|js|json)$/;

/** WOFF2 files are smaller, but mini-game platforms only support TTF. */
const FONT_FORMATS = { 'font.woff2': 'woff2', 'font.ttf': 'truetype' } as const;

export type FontFile = keyof typeof FONT_FORMATS;

/** Writes the font with only those characters that occur in the sources. */
export async function writeFont(
  outputFolder: string,
  files: readonly FontFile[] = ['font.woff2'],
): Promise<void> {
  const sources = (await readdir('src', { recursive: true })).filter((file) => SOURCE_FILE.test(file));
  const textFiles = [...sources.map((file) => path.join('src', file)), AD_SECTIONS_FILE];
  const texts = await Promise.all(textFiles.map((file) => readFile(file, 'utf8')));
  const characters = [...new Set([ASCII_CHARACTERS, NON_ASCII_SYMBOLS, ...texts].join(''))].sort().join('');
  const folder = await cachedFolder(
    cacheKeyOf('fonts', fontFile.split('/').at(-1), characters),
    async (newFolder) => {
      const fullFont = await readFile(fontFile);
      for (const [file, targetFormat] of Object.entries(FONT_FORMATS)) {
        await writeFile(path.join(newFolder, file), await subsetFont(fullFont, characters, { targetFormat }));
      }
    },
  );
  await mkdir(path.join(outputFolder, 'res'), { recursive: true });
  for (const file of files) await copyFile(path.join(folder, file), path.join(outputFolder, 'res', file));
}
