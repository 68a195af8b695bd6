import type { SoundSource } from '#kit';
import { LOOP_GRID_SECONDS, LOOP_OVERLAP_SECONDS } from '../../src/engine/sound/loopRangeOf.ts';
import { removeRumble } from './filters.ts';
import { level } from './level.ts';
import { performMusic } from './performMusic.ts';
import type { Recording } from './Recording.ts';
import { secondsToSamples } from './Recording.ts';
import { synthesize } from './synthesize.ts';

/** Loudness in LUFS: the music stays behind what happens. */
const EFFECT_LOUDNESS = -16;
const MUSIC_LOUDNESS = -21;

/** What lies lower moves a loudspeaker without being heard; the small ones of phones begin higher still. */
const LOWEST_EFFECT = 140;
const LOWEST_MUSIC = 30;

/** What is softer than this at the end of a sound is not kept. */
const SILENCE = 0.0015;

/** Plays a sound and makes it ready for its files: levelled, and as long as `loopRangeOf` wants it. */
export async function record(sound: SoundSource): Promise<Recording> {
  if (sound.kind === 'effect') {
    const samples = synthesize(sound);
    removeRumble(samples, LOWEST_EFFECT);
    const whole: Recording = sound.round ? round([samples], sound.round) : [samples];
    level(whole, EFFECT_LOUDNESS + sound.gain);
    return sound.round ? overlapped(whole) : trimmed(whole);
  }
  const natural = (sound.beats * 60) / sound.tempo;
  const seconds = sound.loop ? Math.round(natural / LOOP_GRID_SECONDS) * LOOP_GRID_SECONDS : natural;
  const played = await performMusic(sound, seconds);
  for (const samples of played) removeRumble(samples, LOWEST_MUSIC);
  const whole = sound.loop ? round(played, seconds) : played;
  level(whole, MUSIC_LOUDNESS + sound.gain);
  return sound.loop ? overlapped(whole) : trimmed(whole);
}

/** One round of a sound that goes on: what rings on after its end is heard at its beginning. */
function round(recording: Recording, seconds: number): Recording {
  const length = secondsToSamples(seconds);
  return each(recording, (samples) => {
    const loop = new Float32Array(length);
    for (let i = 0; i < samples.length; i++) loop[i % length]! += samples[i]!;
    return loop;
  });
}

/** Runs on into its own beginning, where the player jumps back. */
function overlapped(recording: Recording): Recording {
  return each(recording, (samples) => {
    const longer = new Float32Array(samples.length + secondsToSamples(LOOP_OVERLAP_SECONDS));
    longer.set(samples);
    longer.set(samples.subarray(0, longer.length - samples.length), samples.length);
    return longer;
  });
}

/** Without the silence at its end, but for what fills the grid. */
function trimmed(recording: Recording): Recording {
  const end = Math.max(
    ...recording.map((samples) => samples.findLastIndex((value) => Math.abs(value) > SILENCE)),
  );
  const grid = secondsToSamples(LOOP_GRID_SECONDS);
  return each(recording, (samples) => {
    const filled = new Float32Array(Math.ceil((end + 1) / grid) * grid);
    filled.set(samples.subarray(0, end + 1));
    return filled;
  });
}

function each([left, right]: Recording, change: (samples: Float32Array) => Float32Array): Recording {
  return right ? [change(left), change(right)] : [change(left)];
}
