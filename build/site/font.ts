import { copyFile, mkdir, readdir, readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import subsetFont from 'subset-font';
import { cachedFolder, cacheKeyOf } from '../cache.ts';
import { fontFile } from '../draw/font.ts';

const ASCII = String.fromCharCode(...Array.from({ length: 0x7f - 0x20 }, (_, i) => 0x20 + i));
const SIGNS = '，。！？：；、·…—～“”‘’（）《》〈〉【】「」％￥＋－×÷＝℃←↑→↓★☆●○■□▲△▼▽';

/** Names of makers and the like, which are shown too. */
const CONFIGURED = 'build/adSections.ts';

/** Browsers take the packed one, mini-game runtimes only the other. */
const formats = { 'font.woff2': 'woff2', 'font.ttf': 'truetype' } as const;

export type FontFile = keyof typeof formats;

/** Writes the font with just the characters that the game can show: all that stand anywhere in its sources. */
export async function writeFont(into: string, files: readonly FontFile[] = ['font.woff2']): Promise<void> {
  const sources = (await readdir('src', { recursive: true })).filter((file) => /\.(ts|js|json)$/.test(file));
  const written = [...sources.map((file) => path.join('src', file)), CONFIGURED];
  const texts = await Promise.all(written.map((file) => readFile(file, 'utf8')));
  const characters = [...new Set([ASCII, SIGNS, ...texts].join(''))].sort().join('');
  const folder = await cachedFolder(
    cacheKeyOf('fonts', fontFile.split('/').at(-1), characters),
    async (folder) => {
      const whole = await readFile(fontFile);
      for (const [file, targetFormat] of Object.entries(formats)) {
        await writeFile(path.join(folder, file), await subsetFont(whole, characters, { targetFormat }));
      }
    },
  );
  await mkdir(path.join(into, 'res'), { recursive: true });
  for (const file of files) await copyFile(path.join(folder, file), path.join(into, 'res', file));
}
