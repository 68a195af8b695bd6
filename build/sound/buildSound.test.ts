import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { describe, expect, it } from 'vitest';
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

describe('every preset has a normal loudness and no distortion', () => {
  const effects = { ...otherPresets, voice: () => voice('hey') };
  it.each(Object.entries(effects))('%s', async (_, createEffect) => {
    const effect = createEffect();
    const recording = await renderSound(effect);
    expectNoDistortion(recording);
    expect(loudnessOf(recording)).toBeGreaterThan(-32);
    expect(loudnessOf(recording)).toBeLessThan(-12);
    const { start, end } = loopRangeOf(recording[0].length / SAMPLE_RATE);
    expect(start > 0).toBe(effect.loopSeconds !== undefined);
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
  const firstSamples = left.subarray(0, 200).map(Math.abs);
  expect(Math.max(...firstSamples)).toBeGreaterThan(0.005);
});

it('the same sound gives the same file in every build', async () => {
  const recording = await renderSound(sfx.tick());
  expect(await encode(recording, 'ogg')).toEqual(await encode(recording, 'ogg'));
});

it('sounds are written in all requested formats', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'sounds-'));
  try {
    for (const [name, sound] of Object.entries({ tick: sfx.tick(), next: music.next() })) {
      const path = join(folder, name);
      const formats = ['ogg', 'mp3', 'small.mp3'] as const;
      await buildSound(sound, path, formats);
      const files = formats.map((type) => readFile(`${path}.${type}`));
      const [ogg, mp3, smallMp3] = await Promise.all(files);
      expect(ogg!.toString('latin1', 0, 4)).toBe('OggS');
      for (const file of [mp3!, smallMp3!]) expect(file.readUInt16BE(0) & 0xffe0).toBe(0xffe0);
      expect(Math.min(ogg!.length, mp3!.length)).toBeGreaterThan(1500);
      expect(smallMp3!.length).toBeLessThan(mp3!.length);
    }
  } finally {
    await rm(folder, { recursive: true });
  }
});
