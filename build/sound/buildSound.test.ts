import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { describe, expect, it, onTestFinished } from 'vitest';
import { music, sfx } from '#kit';
import { loopRangeOf } from '../../src/engine/sound/loopRangeOf.ts';
import * as presets from '../../src/kit/sound/effect/presets/index.ts';
import { buildSound } from './buildSound.ts';
import { encode } from './encode.ts';
import { loudnessOf } from './loudness.ts';
import type { Recording } from './Recording.ts';
import { SAMPLE_RATE } from './Recording.ts';
import { renderSound } from './renderSound.ts';

const MAX_PEAK = 0.9;

function expectNoDistortion(recording: Recording): void {
  for (const samples of recording) {
    const peak = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
    const mean = samples.reduce((sum, value) => sum + value, 0) / samples.length;
    expect(peak).toBeGreaterThan(0.05);
    expect(peak).toBeLessThan(MAX_PEAK);
    expect(Math.abs(mean)).toBeLessThan(0.002);
  }
}

/**
 * Difference between the samples where the loop jumps back, as a share of the largest difference between other
 * neighbours.
 */
function jumpAtSeam(samples: Float32Array): number {
  const { start, end } = loopRangeOf(samples.length / SAMPLE_RATE);
  const [from, to] = [Math.round(end * SAMPLE_RATE) - 1, Math.round(start * SAMPLE_RATE)];
  let largestStep = 0;
  for (let i = 1; i < samples.length; i++) {
    largestStep = Math.max(largestStep, Math.abs(samples[i]! - samples[i - 1]!));
  }
  return Math.abs(samples[to]! - samples[from]!) / largestStep;
}

const { voice, ...otherPresets } = presets;

describe('every preset has a normal loudness, no distortion, and a loop only if it needs one', () => {
  const effects = { ...otherPresets, voice: () => voice('hey') };
  it.each(Object.entries(effects))('%s', async (_, createEffect) => {
    const effect = createEffect();

    const recording = await renderSound(effect);

    expectNoDistortion(recording);
    expect(loudnessOf(recording)).toBeGreaterThan(-32);
    expect(loudnessOf(recording)).toBeLessThan(-12);

    const { start, end } = loopRangeOf(recording[0].length / SAMPLE_RATE);
    const hasLoop = start > 0;
    expect(hasLoop).toBe(effect.loopSeconds !== undefined);
    if (effect.loopSeconds) expect(end - start).toBeCloseTo(effect.loopSeconds);
  });
});

it('looped music has no audible seam', async () => {
  const melody = music.melody('strings', 'c4+e+g - - - d+g+b - - -');

  const recording = await renderSound(music.piece({ tempo: 118, parts: [melody] }));

  expectNoDistortion(recording);
  const [left] = recording;
  expect(loopRangeOf(left.length / SAMPLE_RATE).start).toBeGreaterThan(0);
  expect(jumpAtSeam(left)).toBeLessThan(1);
  // The last notes still sound at the start of the loop.
  const firstSamples = left.subarray(0, 200).map(Math.abs);
  expect(Math.max(...firstSamples)).toBeGreaterThan(0.005);
});

it('the same sound gives the same file in every build', async () => {
  const recording = await renderSound(sfx.tick());
  expect(await encode(recording, 'ogg')).toEqual(await encode(recording, 'ogg'));
});

it.each([
  ['an effect', sfx.tick()],
  ['music', music.next()],
])('%s is written in all requested formats', async (_, sound) => {
  const folder = await mkdtemp(join(tmpdir(), 'sounds-'));
  onTestFinished(() => rm(folder, { recursive: true }));

  await buildSound(sound, join(folder, 'sound'), ['ogg', 'mp3', 'small.mp3']);

  const ogg = await readFile(join(folder, 'sound.ogg'));
  const mp3 = await readFile(join(folder, 'sound.mp3'));
  const smallMp3 = await readFile(join(folder, 'sound.small.mp3'));
  expect(ogg.toString('latin1', 0, 4)).toBe('OggS');
  expect(startsWithMp3Frame(mp3)).toBe(true);
  expect(startsWithMp3Frame(smallMp3)).toBe(true);
  expect(Math.min(ogg.length, mp3.length)).toBeGreaterThan(1500);
  expect(smallMp3.length).toBeLessThan(mp3.length);
});

/** The first 11 bits of an MP3 frame are set. */
function startsWithMp3Frame(file: Buffer): boolean {
  return (file.readUInt16BE(0) & 0xffe0) === 0xffe0;
}
