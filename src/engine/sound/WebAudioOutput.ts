import { loader } from '../files/Loader.ts';
import { loopRangeOf } from './loopRangeOf.ts';
import { silentClip } from './SilentOutput.ts';
import type { PlayingSound, SoundClip, SoundOutput } from './SoundOutput.ts';

/** Browsers allow sound after one of these events. */
const SOUND_UNLOCKING_EVENTS = ['mousedown', 'pointerup', 'touchend', 'keydown'];

/** Duration for which a stopped sound fades out. An abrupt end would click. */
const FADE_OUT_SECONDS = 0.04;

/** At the beginning of a file, quieter samples than this count as silence. */
const MIN_AUDIBLE_AMPLITUDE = 0.001;
const MAX_LEADING_SILENCE_SECONDS = 0.05;

/** Start time for an audio node. */
const START_NOW = 0;

/** Duration of the crossfade from the end of a loop to its beginning. */
const LOOP_CROSSFADE_SECONDS = 0.01;

/** Plays sounds in a web page. Silent before the first gesture of the player and while the page is hidden. */
export class WebAudioOutput implements SoundOutput {
  private context: AudioContext | null = null;
  private hasGesture = false;

  constructor() {
    const onGesture = () => {
      this.hasGesture = true;
      this.suspendOrResume();
    };
    // `capture` calls this listener before the game receives the gesture, so the game can respond with a sound.
    for (const type of SOUND_UNLOCKING_EVENTS)
      addEventListener(type, onGesture, { capture: true, passive: true });
    document.addEventListener('visibilitychange', () => this.suspendOrResume());
  }

  get isSuspended(): boolean {
    return document.hidden || !(this.hasGesture || this.context?.state === 'running');
  }

  /** Loads a sound. Passes null to the callback if the file is missing or damaged. */
  loadClip(url: string, callback: (clip: SoundClip | null, reason?: unknown) => void): void {
    const context = this.getOrCreateContext();
    if (!context) {
      callback(silentClip);
      return;
    }
    this.readAndDecode(url, context).then(
      (clip) => callback(clip),
      (reason: unknown) => {
        loader.source.skipCacheOnce?.(loader.pathOf(url));
        callback(null, reason);
      },
    );
  }

  /** Returns null if the page does not support sound. */
  private getOrCreateContext(): AudioContext | null {
    try {
      // The context is created for the first sound, because pages without sound don't need one.
      this.context ??= new AudioContext();
    } catch (reason) {
      console.warn('this page does not support sound', reason);
    }
    return this.context;
  }

  private async readAndDecode(url: string, context: AudioContext): Promise<SoundClip> {
    const bytes = loader.get<Uint8Array>(url) ?? (await readBytes(url));
    // Decode a copy of the bytes, because decoding makes the original buffer unusable.
    return new DecodedClip(context, await context.decodeAudioData(new Uint8Array(bytes).buffer));
  }

  /**
   * Suspends the sound if the page is hidden, otherwise resumes the sound. Called for every gesture, because some
   * systems don't resume the sound after a phone call.
   */
  private suspendOrResume(): void {
    const stateChange = document.hidden ? this.context?.suspend() : this.context?.resume();
    stateChange?.catch((reason: unknown) => console.warn('cannot suspend or resume the sound', reason));
  }
}

function readBytes(url: string): Promise<Uint8Array> {
  return new Promise((resolve, reject) =>
    loader.source.readBytes(loader.pathOf(url), (bytes, reason) => (bytes ? resolve(bytes) : reject(reason))),
  );
}

class DecodedClip implements SoundClip {
  private readonly loopRange: { readonly start: number; readonly end: number };
  /** Seconds to skip at the start. Some file formats add silence there, which would delay effects. */
  private readonly leadingSilenceSeconds: number;

  constructor(
    private readonly context: AudioContext,
    private readonly buffer: AudioBuffer,
  ) {
    this.loopRange = loopRangeOf(buffer.duration);
    this.leadingSilenceSeconds = leadingSilenceSecondsOf(buffer);
    if (this.loopRange.start > 0) crossfadeLoop(buffer, this.loopRange.start, this.loopRange.end);
  }

  /** Plays the sound `loops` times, or endlessly if 0. */
  play(loops: number, volume: number, onEnd: () => void): PlayingSound {
    const source = this.createSource();
    const gainNode = new GainNode(this.context, { gain: volume });
    source.connect(gainNode).connect(this.context.destination);
    const playingSound = new PlayingClip(source, gainNode, onEnd);
    this.start(source, loops);
    return playingSound;
  }

  private createSource(): AudioBufferSourceNode {
    const { start, end } = this.loopRange;
    return new AudioBufferSourceNode(this.context, { buffer: this.buffer, loopStart: start, loopEnd: end });
  }

  /** Starts a sound that plays `loops` times, or endlessly if 0. */
  private start(source: AudioBufferSourceNode, loops: number): void {
    source.loop = loops !== 1;
    source.start(START_NOW, this.leadingSilenceSeconds);
    if (loops > 1) source.stop(this.endTimeOfLoops(loops));
  }

  /** Returns the time at which a sound that starts now has played this number of loops. */
  private endTimeOfLoops(loops: number): number {
    const { start, end } = this.loopRange;
    const endOfFullLoops = this.context.currentTime + loops * (end - start);
    // The first loop is shorter, because it starts after the silence.
    return endOfFullLoops - this.leadingSilenceSeconds;
  }
}

class PlayingClip implements PlayingSound {
  constructor(
    private readonly source: AudioBufferSourceNode,
    private readonly gainNode: GainNode,
    onEnd: () => void,
  ) {
    source.onended = () => {
      gainNode.disconnect();
      onEnd();
    };
  }

  get volume(): number {
    return this.gainNode.gain.value;
  }

  set volume(volume: number) {
    this.gainNode.gain.value = volume;
  }

  /** Fades the sound out. */
  stop(): void {
    const { source, gainNode } = this;
    // From now on, the end of the sound does not call `onEnd`.
    source.onended = () => gainNode.disconnect();
    const { currentTime } = gainNode.context;
    // The volume falls exponentially. After 4 of these time constants, 2 % are left.
    const timeConstant = FADE_OUT_SECONDS / 4;
    gainNode.gain.setTargetAtTime(0, currentTime, timeConstant);
    source.stop(currentTime + FADE_OUT_SECONDS);
  }
}

function leadingSilenceSecondsOf(buffer: AudioBuffer): number {
  const firstAudibleSample = buffer
    .getChannelData(0)
    .findIndex((value) => Math.abs(value) > MIN_AUDIBLE_AMPLITUDE);
  // The index is -1 if the whole sound is silent.
  return Math.min(Math.max(firstAudibleSample, 0) / buffer.sampleRate, MAX_LEADING_SILENCE_SECONDS);
}

/** Makes the jump from the end of a loop to its start inaudible. The end fades into the sound before the start. */
function crossfadeLoop(buffer: AudioBuffer, loopStart: number, loopEnd: number): void {
  for (let channel = 0; channel < buffer.numberOfChannels; channel++) {
    const samples = buffer.getChannelData(channel);
    const soundBeforeStart = samplesBefore(loopStart, samples, buffer.sampleRate);
    const endOfLoop = samplesBefore(loopEnd, samples, buffer.sampleRate);
    fadeSamples(endOfLoop, { into: soundBeforeStart });
  }
}

/** Returns the last samples before a time. They are not a copy: changing them changes the sound. */
function samplesBefore(seconds: number, samples: Float32Array, sampleRate: number): Float32Array {
  const end = Math.round(seconds * sampleRate);
  const count = Math.round(LOOP_CROSSFADE_SECONDS * sampleRate);
  return samples.subarray(end - count, end);
}

/** Changes samples gradually, until the last one is the same as in the target. */
function fadeSamples(samples: Float32Array, { into: target }: { readonly into: Float32Array }): void {
  for (let i = 0; i < samples.length; i++) {
    const difference = target[i]! - samples[i]!;
    samples[i]! += (difference * (i + 1)) / samples.length;
  }
}
