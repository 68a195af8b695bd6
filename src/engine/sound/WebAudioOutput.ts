import { loader } from '../files/Loader.ts';
import { loopRangeOf } from './loopRangeOf.ts';
import { silence } from './SilentOutput.ts';
import type { PlayingSound, SoundClip, SoundOutput } from './SoundOutput.ts';

/** What browsers take for a wish to hear something. */
const GESTURES = ['mousedown', 'pointerup', 'touchend', 'keydown'];

/** A sound that is cut off fades this long, so that it does not click. */
const FADE_SECONDS = 0.04;

/** What is softer counts as silence at the beginning of a file, but for so many seconds at most. */
const AUDIBLE = 0.001;
const MOST_LEAD = 0.05;

/** How long the end of a loop takes to become its beginning. */
const JOIN_SECONDS = 0.01;

/** The sound of a web page: silent before the first gesture and while the page is hidden. */
export class WebAudioOutput implements SoundOutput {
  private context: AudioContext | null = null;
  private touched = false;

  constructor() {
    const touch = () => {
      this.touched = true;
      this.wake();
    };
    // Before the game hears of the gesture: the sound that it starts is to be heard already.
    for (const type of GESTURES) addEventListener(type, touch, { capture: true, passive: true });
    document.addEventListener('visibilitychange', () => this.wake());
  }

  get isSuspended(): boolean {
    return document.hidden || !(this.touched || this.context?.state === 'running');
  }

  read(url: string, answer: (clip: SoundClip | null, reason?: unknown) => void): void {
    try {
      // Made when the first sound is wanted: a page without sound needs none.
      this.context ??= new AudioContext();
    } catch (reason) {
      console.warn('this page refuses sound', reason);
      answer(silence);
      return;
    }
    this.decode(url, this.context).then(
      (clip) => answer(clip),
      (reason: unknown) => answer(null, reason),
    );
  }

  private async decode(url: string, context: AudioContext): Promise<SoundClip> {
    const bytes = loader.get<Uint8Array>(url) ?? (await readBytes(url));
    // A copy: decoding takes the bytes away.
    return new DecodedClip(context, await context.decodeAudioData(new Uint8Array(bytes).buffer));
  }

  /** Also after a phone call, which some systems end without giving the sound back. */
  private wake(): void {
    const change = document.hidden ? this.context?.suspend() : this.context?.resume();
    change?.catch((reason: unknown) => console.warn('sound stays silent', reason));
  }
}

function readBytes(url: string): Promise<Uint8Array> {
  return new Promise((resolve, reject) =>
    loader.source.bytes(loader.pathOf(url), (bytes, reason) => (bytes ? resolve(bytes) : reject(reason))),
  );
}

class DecodedClip implements SoundClip {
  private readonly loop: { readonly start: number; readonly end: number };
  /** Seconds of silence before it begins: some file types add them, and a click must not come late. */
  private readonly lead: number;

  constructor(
    private readonly context: AudioContext,
    private readonly buffer: AudioBuffer,
  ) {
    this.loop = loopRangeOf(buffer.duration);
    this.lead = leadOf(buffer);
    if (this.loop.start > 0) joinEnds(buffer, this.loop.start, this.loop.end);
  }

  play(loops: number, volume: number, ended: () => void): PlayingSound {
    const { context, buffer, lead } = this;
    const gain = new GainNode(context, { gain: volume });
    const { start, end } = this.loop;
    const source = new AudioBufferSourceNode(context, {
      buffer,
      loop: loops !== 1,
      loopStart: start,
      loopEnd: end,
    });
    source.connect(gain).connect(context.destination);
    source.onended = () => {
      gain.disconnect();
      ended();
    };
    source.start(0, lead);
    if (loops > 1) source.stop(context.currentTime + loops * (end - start) - lead);
    return {
      get volume() {
        return gain.gain.value;
      },
      set volume(value) {
        gain.gain.value = value;
      },
      stop() {
        source.onended = () => gain.disconnect();
        gain.gain.setTargetAtTime(0, context.currentTime, FADE_SECONDS / 4);
        source.stop(context.currentTime + FADE_SECONDS);
      },
    };
  }
}

function leadOf(buffer: AudioBuffer): number {
  const first = buffer.getChannelData(0).findIndex((value) => Math.abs(value) > AUDIBLE);
  return Math.min(Math.max(first, 0) / buffer.sampleRate, MOST_LEAD);
}

/** The two places of the jump sound alike, but packing has changed each a little: the end turns into the start. */
function joinEnds(buffer: AudioBuffer, start: number, end: number): void {
  const count = Math.round(JOIN_SECONDS * buffer.sampleRate);
  const from = Math.round(start * buffer.sampleRate) - count;
  const to = Math.round(end * buffer.sampleRate) - count;
  for (let channel = 0; channel < buffer.numberOfChannels; channel++) {
    const samples = buffer.getChannelData(channel);
    for (let i = 0; i < count; i++) {
      samples[to + i]! += ((samples[from + i]! - samples[to + i]!) * (i + 1)) / count;
    }
  }
}
