/*
 * Renders real effects and music, measures the raw samples, and then checks the encoded files. The
 * first checks stay in memory: each recording comes from `renderSound` and goes through the
 * helpers for peak, offset, loudness and loop. The later ones cover encoding, first for identical
 * output and then by building files in a temporary folder and reading them back. Positions in
 * seconds become sample indexes through `SAMPLE_RATE`, so the helpers expect recordings at that
 * rate.
 */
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
const MIN_LOUDNESS_LUFS = -32;
const MAX_LOUDNESS_LUFS = -12;

/** Returns the length of the loop in a recording, or undefined if it is no loop. */
function loopSecondsOf([samples]: Recording): number | undefined {
  const { start, end } = loopRangeOf(samples.length / SAMPLE_RATE);
  // A range that starts at 0 counts as no loop, so the result is undefined rather than the full
  // length.
  return start > 0 ? end - start : undefined;
}

/**
 * Checks each channel by itself, so a silent side can't hide behind a loud one. The lower bound on
 * the peak rejects silence, and a mean away from 0 reveals a constant offset.
 */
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
function jumpAtSeamComparedToOthers(samples: Float32Array): number {
  const { start, end } = loopRangeOf(samples.length / SAMPLE_RATE);
  // `from` is the last sample before the jump and `to` the first one after it: a loop from 1 s to
  // 3 s gives 132299 and 44100.
  const [from, to] = [Math.round(end * SAMPLE_RATE) - 1, Math.round(start * SAMPLE_RATE)];
  let largestStep = 0;
  for (let i = 1; i < samples.length; i++) {
    largestStep = Math.max(largestStep, Math.abs(samples[i]! - samples[i - 1]!));
  }
  // A result below 1 means that the jump is smaller than the largest step within the recording.
  return Math.abs(samples[to]! - samples[from]!) / largestStep;
}

describe('effects', () => {
  const { voice, ...otherPresets } = presets;
  // `voice` needs a text, so it is wrapped to be callable without arguments like the others.
  const effects = Object.entries({ ...otherPresets, voice: () => voice('hey') });

  it.each(effects)('the effect `%s` has a normal loudness and no distortion', async (_, createEffect) => {
    const recording = await renderSound(createEffect());

    expectNoDistortion(recording);
    expect(loudnessOf(recording)).toBeGreaterThan(MIN_LOUDNESS_LUFS);
    expect(loudnessOf(recording)).toBeLessThan(MAX_LOUDNESS_LUFS);
  });

  it('a looped effect has a loop of the requested length, and other effects have no loop', async () => {
    const loops = effects.map(async ([name, createEffect]) => {
      const effect = createEffect();
      const recording = await renderSound(effect);
      return { name, requestedSeconds: effect.loopSeconds, seconds: loopSecondsOf(recording) };
    });

    for (const { name, requestedSeconds, seconds } of await Promise.all(loops)) {
      // The name is passed as the message, because one test covers all effects and a failure must
      // tell which one it was.
      if (requestedSeconds === undefined) expect(seconds, name).toBeUndefined();
      else expect(seconds, name).toBeCloseTo(requestedSeconds);
    }
  });
});

it('looped music has no audible seam', async () => {
  const melody = music.melody('strings', 'c4+e+g - - - d+g+b - - -');

  const recording = await renderSound(music.piece({ tempo: 118, parts: [melody] }));

  expectNoDistortion(recording);
  expect(loopSecondsOf(recording)).toBeDefined();
  const [left] = recording;
  expect(jumpAtSeamComparedToOthers(left)).toBeLessThan(1);

  // The last notes still sound at the start of the loop.
  const firstSamples = left.subarray(0, 200).map(Math.abs);
  const silence = 0.005;
  expect(Math.max(...firstSamples)).toBeGreaterThan(silence);
});

it('the same recording gives the same file every time', async () => {
  const recording = await renderSound(sfx.tick());

  // Rendering happens once, so a difference can come only from encoding. Both calls share one Ogg
  // encoder, which must therefore carry nothing over.
  const file = await encode(recording, 'ogg');
  const fileOfNextBuild = await encode(recording, 'ogg');

  expect(fileOfNextBuild).toEqual(file);
});

it.each([
  ['a sound effect', sfx.tick()],
  ['music', music.nextLevel()],
])('the build writes %s in all requested formats', async (_, sound) => {
  const folder = await mkdtemp(join(tmpdir(), 'sounds-'));
  // Registered before the build, so the folder is removed even if a later step fails.
  onTestFinished(() => rm(folder, { recursive: true }));

  await buildSound(sound, join(folder, 'sound'), ['ogg', 'mp3', 'small.mp3']);

  const ogg = await readFile(join(folder, 'sound.ogg'));
  const mp3 = await readFile(join(folder, 'sound.mp3'));
  // This MP3 file has a lower quality.
  const smallMp3 = await readFile(join(folder, 'sound.small.mp3'));
  expect(ogg.toString('latin1', 0, 4)).toBe('OggS');
  expect(startsWithMp3Frame(mp3)).toBe(true);
  expect(startsWithMp3Frame(smallMp3)).toBe(true);
  const minContentBytes = 1500;
  expect(Math.min(ogg.length, mp3.length)).toBeGreaterThan(minContentBytes);
  expect(smallMp3.length).toBeLessThan(mp3.length);
});

/** The first 11 bits of an MP3 frame are set. */
function startsWithMp3Frame(file: Buffer): boolean {
  // The mask drops the lower 5 of 16 bits: 0xfffb becomes 0xffe0 and passes.
  return (file.readUInt16BE(0) & 0xffe0) === 0xffe0;
}
