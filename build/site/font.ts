import { copyFile, mkdir, readdir, readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import subsetFont from 'subset-font';
import { cached, keyOf } from '../cache.ts';
import { fontFile } from '../draw/font.ts';

const ASCII = String.fromCharCode(...Array.from({ length: 0x7f - 0x20 }, (_, i) => 0x20 + i));
const SIGNS = '，。！？：；、·…—～“”‘’（）《》〈〉【】「」％￥＋－×÷＝℃←↑→↓★☆●○■□▲△▼▽';

/** Writes the font with just the characters that the game can show: all that stand anywhere in its sources. */
export async function writeFont(into: string): Promise<void> {
  const files = (await readdir('src', { recursive: true })).filter((file) => /\.(ts|js|json)$/.test(file));
  const texts = await Promise.all(files.map((file) => readFile(path.join('src', file), 'utf8')));
  const characters = [...new Set([ASCII, SIGNS, ...texts].join(''))].sort().join('');
  const folder = await cached(keyOf('font', fontFile.split('/').at(-1), characters), async (folder) => {
    const font = await subsetFont(await readFile(fontFile), characters, { targetFormat: 'woff2' });
    await writeFile(path.join(folder, 'font.woff2'), font);
  });
  await mkdir(path.join(into, 'res'), { recursive: true });
  await copyFile(path.join(folder, 'font.woff2'), path.join(into, 'res/font.woff2'));
}
