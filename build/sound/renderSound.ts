import type { music, SoundSource, sfx } from '#kit';
import { LOOP_DURATION_UNIT_SECONDS, LOOP_OVERLAP_SECONDS } from '../../src/engine/sound/loopRangeOf.ts';
import { removeRumble } from './filters.ts';
import { setLoudness } from './loudness.ts';
import { performMusic } from './performMusic.ts';
import type { Recording } from './Recording.ts';
import { secondsToSamples } from './Recording.ts';
import { synthesize } from './synthesize.ts';

/** Loudness in LUFS. Music is quieter than effects. */
const EFFECT_LOUDNESS_LUFS = -16;
const MUSIC_LOUDNESS_LUFS = -21;

/** Lower frequencies are removed. They are inaudible, but move the loudspeaker. */
const EFFECT_BASS_CUT_HZ = 140;
const MUSIC_BASS_CUT_HZ = 30;

/** The end of a sound is cut off where it is quieter than this. */
const SILENCE_LEVEL = 0.0015;

/** Generates a sound with the right loudness, and with the length that `loopRangeOf` expects. */
export function renderSound(sound: SoundSource): Promise<Recording> {
  return sound.kind === 'effect' ? renderSoundEffect(sound) : renderMusic(sound);
}

async function renderSoundEffect(sound: sfx.EffectSource): Promise<Recording> {
  const samples = synthesize(sound);
  removeRumble(samples, EFFECT_BASS_CUT_HZ);
  return adjustLoudnessAndLength([samples], EFFECT_LOUDNESS_LUFS + sound.gain, sound.loopSeconds);
}

async function renderMusic(sound: music.MusicSource): Promise<Recording> {
  const naturalSeconds = (sound.beats * 60) / sound.tempo;
  const loopSeconds = Math.round(naturalSeconds / LOOP_DURATION_UNIT_SECONDS) * LOOP_DURATION_UNIT_SECONDS;
  const recording = await performMusic(sound, sound.loop ? loopSeconds : naturalSeconds);
  for (const samples of recording) removeRumble(samples, MUSIC_BASS_CUT_HZ);
  return adjustLoudnessAndLength(
    recording,
    MUSIC_LOUDNESS_LUFS + sound.gain,
    sound.loop ? loopSeconds : undefined,
  );
}

function adjustLoudnessAndLength(
  recording: Recording,
  loudness: number,
  loopSeconds: number | undefined,
): Recording {
  const isLoop = loopSeconds !== undefined;
  const fullRecording = isLoop ? wrapIntoLoop(recording, loopSeconds) : recording;
  setLoudness(fullRecording, loudness);
  return isLoop ? addLoopOverlap(fullRecording) : extendToDurationUnit(removeSilentEnd(fullRecording));
}

/** Cuts a recording to the length of its loop. Notes that continue after the end are added to the start. */
function wrapIntoLoop(recording: Recording, seconds: number): Recording {
  const length = secondsToSamples(seconds);
  return mapChannels(recording, (samples) => {
    const loop = new Float32Array(length);
    for (let i = 0; i < samples.length; i++) loop[i % length]! += samples[i]!;
    return loop;
  });
}

/**
 * Appends the beginning of the loop. So the player can jump back before the end, where some file formats add silence.
 */
function addLoopOverlap(recording: Recording): Recording {
  const overlapSamples = secondsToSamples(LOOP_OVERLAP_SECONDS);
  return mapChannels(recording, (loop) => {
    const longer = new Float32Array(loop.length + overlapSamples);
    longer.set(loop);
    longer.set(loop.subarray(0, overlapSamples), loop.length);
    return longer;
  });
}

function removeSilentEnd(recording: Recording): Recording {
  const isAudible = (value: number) => Math.abs(value) > SILENCE_LEVEL;
  const lastAudibleIndices = recording.map((samples) => samples.findLastIndex(isAudible));
  const audibleCount = Math.max(...lastAudibleIndices) + 1;
  return mapChannels(recording, (samples) => samples.slice(0, audibleCount));
}

/** Adds silence until the length is a multiple of `LOOP_DURATION_UNIT_SECONDS`. */
function extendToDurationUnit(recording: Recording): Recording {
  const unitSamples = secondsToSamples(LOOP_DURATION_UNIT_SECONDS);
  return mapChannels(recording, (samples) => {
    const unitCount = Math.ceil(samples.length / unitSamples);
    const extended = new Float32Array(unitCount * unitSamples);
    extended.set(samples);
    return extended;
  });
}

function mapChannels([left, right]: Recording, change: (samples: Float32Array) => Float32Array): Recording {
  return right ? [change(left), change(right)] : [change(left)];
}
