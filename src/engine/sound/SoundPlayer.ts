import { STEP_MS } from '../time/Clock.ts';
import { interfaceClock } from '../time/clocks.ts';
import { SilentOutput } from './SilentOutput.ts';
import { RETRY_COOLDOWN_MS, SoundCache } from './SoundCache.ts';
import type { PlayingSound, SoundOutput } from './SoundOutput.ts';
import { WebAudioOutput } from './WebAudioOutput.ts';

/** More effects at once are only noise: the oldest one gives way. */
const MAX_EFFECTS = 32;

/** An effect that took longer to read no longer belongs to what is seen. */
const MAX_START_DELAY_MS = 1000;

/** A step after the cache reads it again, however the clock rounds. */
const RETRY_DELAY_MS = RETRY_COOLDOWN_MS + STEP_MS;

interface Sound {
  readonly url: string;
  readonly loops: number;
  /** When it was asked for, on the interface clock. */
  readonly requestedAt: number;
  /** There as soon as the sound has been read. */
  playingSound: PlayingSound | null;
}

/**
 * One piece of music and any number of effects, by the urls of their files.
 *
 * What browsers hold back until the first gesture begins with it: the music and endless effects. Other
 * effects that nobody could hear when they were asked for are left out.
 */
export class SoundPlayer {
  private cache: SoundCache;
  private readonly effects = new Set<Sound>();
  private track: Sound | null = null;
  /** The music that is in the cache, also after it was stopped. */
  private cachedTrackUrl = '';
  private isMuted = false;
  private currentMusicVolume = 1;
  private currentSoundVolume = 1;

  constructor(private output: SoundOutput) {
    this.cache = new SoundCache(output);
  }

  /** For a runtime that makes its noise in another way. */
  useOutput(output: SoundOutput): void {
    this.stopMusic();
    this.stopAllSounds();
    this.output = output;
    this.cache = new SoundCache(output);
  }

  /** The url of the music, also while it is muted or held back; null if there is none. */
  get music(): string | null {
    return this.track?.url ?? null;
  }

  /** The urls of the effects that are playing, the oldest first. */
  get playing(): readonly string[] {
    return [...this.effects].map((effect) => effect.url);
  }

  /** Plays from the beginning, in place of the music before; 0 loops without end. */
  playMusic(url: string, loops = 0): void {
    this.stopMusic();
    // A piece takes many megabytes once it is read: only one is kept.
    if (url !== this.cachedTrackUrl) this.cache.remove(this.cachedTrackUrl);
    this.cachedTrackUrl = url;
    const track = this.newSound(url, loops);
    this.track = track;
    const isWanted = () => this.track === track;
    this.startWhenReady(track, isWanted, () => {
      if (isWanted()) this.track = null;
    });
  }

  stopMusic(): void {
    this.track?.playingSound?.stop();
    this.track = null;
  }

  /** However often it is asked for in one step, it plays once; what goes on without end does so once, too. */
  playSound(url: string, loops = 1): void {
    const endsByItself = loops > 0;
    if (endsByItself && (this.isMuted || this.output.isSuspended)) return;
    const effect = this.newSound(url, loops);
    for (const other of this.effects) {
      if (
        other.url === url &&
        (other.requestedAt === effect.requestedAt || (!endsByItself && other.loops === 0))
      )
        return;
    }
    if (this.effects.size >= MAX_EFFECTS) this.stopOldestEffect();
    this.effects.add(effect);
    const isLate = () => endsByItself && interfaceClock.now - effect.requestedAt > MAX_START_DELAY_MS;
    const isWanted = () => this.effects.has(effect) && !isLate();
    this.startWhenReady(effect, isWanted, () => this.effects.delete(effect));
  }

  stopSound(url: string): void {
    for (const effect of this.effects) if (effect.url === url) this.stopEffect(effect);
  }

  /** The music goes on. */
  stopAllSounds(): void {
    for (const effect of this.effects) this.stopEffect(effect);
  }

  /** Lets go of every sound that is not playing; it is read again when it is wanted. */
  releaseUnused(): void {
    this.cache.removeAllExcept([...this.playing, this.music ?? '']);
  }

  /** Reads an effect before it is needed. */
  preload(url: string, done: (isReady: boolean) => void = () => {}): void {
    this.cache.getClip(url, (clip) => done(clip !== null));
  }

  /** Silences everything; the music and endless effects go on unheard. */
  get muted(): boolean {
    return this.isMuted;
  }
  set muted(muted: boolean) {
    this.isMuted = muted;
    this.applyVolumes();
  }

  /** From 0 to 1. */
  get musicVolume(): number {
    return this.currentMusicVolume;
  }
  set musicVolume(volume: number) {
    this.currentMusicVolume = volume;
    this.applyVolumes();
  }

  /** Of the effects, from 0 to 1. */
  get soundVolume(): number {
    return this.currentSoundVolume;
  }
  set soundVolume(volume: number) {
    this.currentSoundVolume = volume;
    this.applyVolumes();
  }

  /** Plays a sound as soon as it has been read. What goes on without end keeps trying. */
  private startWhenReady(sound: Sound, isWanted: () => boolean, onEnd: () => void): void {
    if (!isWanted()) return;
    this.cache.getClip(sound.url, (clip) => {
      if (!isWanted()) onEnd();
      else if (clip) sound.playingSound = clip.play(sound.loops, this.volumeOf(sound), onEnd);
      else if (sound.loops > 0) onEnd();
      else interfaceClock.once(RETRY_DELAY_MS, sound, () => this.startWhenReady(sound, isWanted, onEnd));
    });
  }

  private newSound(url: string, loops: number): Sound {
    return { url, loops, requestedAt: interfaceClock.now, playingSound: null };
  }

  private volumeOf(sound: Sound): number {
    if (this.isMuted) return 0;
    return sound === this.track ? this.currentMusicVolume : this.currentSoundVolume;
  }

  private applyVolumes(): void {
    for (const sound of [...this.effects, this.track]) {
      if (sound?.playingSound) sound.playingSound.volume = this.volumeOf(sound);
    }
  }

  private stopEffect(effect: Sound): void {
    this.effects.delete(effect);
    effect.playingSound?.stop();
  }

  private stopOldestEffect(): void {
    for (const effect of this.effects) {
      if (effect.loops === 0) continue;
      this.stopEffect(effect);
      return;
    }
  }
}

/** The sound of this run. */
export const soundPlayer = new SoundPlayer(
  'AudioContext' in globalThis ? new WebAudioOutput() : new SilentOutput(),
);
