import { createMp3Encoder, createOggEncoder } from 'wasm-media-encoders';
import type { Recording } from './Recording.ts';
import { SAMPLE_RATE } from './Recording.ts';

const encoders = { mp3: createMp3Encoder(), ogg: createOggEncoder() };

/** A recording as the bytes of a file; one channel takes half the room of two. */
export async function encodeMp3(recording: Recording): Promise<Uint8Array> {
  const encoder = await encoders.mp3;
  encoder.configure({
    sampleRate: SAMPLE_RATE,
    outputSampleRate: SAMPLE_RATE,
    channels: recording.length,
    bitrate: recording.length === 1 ? 64 : 96,
  });
  return joined(encoder.encode(recording).slice(), encoder.finalize());
}

export async function encodeOgg(recording: Recording): Promise<Uint8Array> {
  const encoder = await encoders.ogg;
  encoder.configure({
    sampleRate: SAMPLE_RATE,
    channels: recording.length,
    vbrQuality: 1,
    // Otherwise drawn by chance: the same sound is the same file in every build.
    oggSerialNo: 1,
  });
  return joined(encoder.encode(recording).slice(), encoder.finalize());
}

function joined(start: Uint8Array, end: Uint8Array): Uint8Array {
  const bytes = new Uint8Array(start.length + end.length);
  bytes.set(start);
  bytes.set(end, start.length);
  return bytes;
}
