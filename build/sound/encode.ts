import { createMp3Encoder, createOggEncoder } from 'wasm-media-encoders';
import type { Recording } from './Recording.ts';
import { SAMPLE_RATE, secondsToSamples } from './Recording.ts';

const encoders = { mp3: createMp3Encoder(), ogg: createOggEncoder() };
type Encoder = Awaited<(typeof encoders)[keyof typeof encoders]>;

/** Half the sample rate and one channel are enough for the loudspeaker of a phone. */
const SMALL_SAMPLE_RATE = 24_000;
const SMALL_EFFECT_KBPS = 40;
/** For music and jingles, which make up most of the sound files. */
const SMALL_MUSIC_KBPS = 32;
const MIN_MUSIC_SECONDS = 4;

/** Encoders by the extension of their files. */
const encodeFunctions = { mp3: encodeMp3, ogg: encodeOgg, 'small.mp3': encodeSmallMp3 };

export type SoundFormat = keyof typeof encodeFunctions;

/** Returns the contents of a sound file. */
export function encode(recording: Recording, format: SoundFormat): Promise<Uint8Array> {
  return encodeFunctions[format](recording);
}

async function encodeMp3(recording: Recording): Promise<Uint8Array> {
  const encoder = await encoders.mp3;
  encoder.configure({
    sampleRate: SAMPLE_RATE,
    outputSampleRate: SAMPLE_RATE,
    channels: recording.length,
    // One channel needs a lower bitrate than two.
    bitrate: recording.length === 1 ? 64 : 96,
  });
  return encodeChannels(encoder, recording);
}

async function encodeSmallMp3([left, right]: Recording): Promise<Uint8Array> {
  const encoder = await encoders.mp3;
  const isMusic = left.length > secondsToSamples(MIN_MUSIC_SECONDS);
  encoder.configure({
    sampleRate: SAMPLE_RATE,
    outputSampleRate: SMALL_SAMPLE_RATE,
    channels: 1,
    bitrate: isMusic ? SMALL_MUSIC_KBPS : SMALL_EFFECT_KBPS,
  });
  const mono = right ? left.map((value, i) => (value + right[i]!) / 2) : left;
  return encodeChannels(encoder, [mono]);
}

async function encodeOgg(recording: Recording): Promise<Uint8Array> {
  const encoder = await encoders.ogg;
  encoder.configure({
    sampleRate: SAMPLE_RATE,
    channels: recording.length,
    vbrQuality: 1,
    // The default is a random number, but a sound should give the same file in every build.
    oggSerialNo: 1,
  });
  return encodeChannels(encoder, recording);
}

/** Returns the whole file of an encoder that has been configured. */
function encodeChannels(encoder: Encoder, channels: Recording): Uint8Array {
  // The encoder reuses its buffer, so the beginning is copied before the encoder writes the end.
  const start = encoder.encode(channels).slice();
  const end = encoder.finalize();
  return Buffer.concat([start, end]);
}
