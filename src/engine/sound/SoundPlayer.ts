import { STEP_MS } from '../time/Clock.ts';
import { interfaceClock } from '../time/clocks.ts';
import { SilentOutput } from './SilentOutput.ts';
import { FAILED_LOAD_COOLDOWN_MS, SoundCache } from './SoundCache.ts';
import type { PlayingSound, SoundClip, SoundOutput } from './SoundOutput.ts';
import { WebAudioOutput } from './WebAudioOutput.ts';

/** Maximum number of effects that play at the same time. Another effect stops the oldest one. */
const MAX_PLAYING_EFFECTS = 32;

/** An effect that takes longer to load is not played, because it would no longer match the picture. */
const MAX_EFFECT_DELAY_MS = 1000;

/**
 * Time after which an endless sound that could not be loaded is requested again. One step longer than the cooldown of
 * the cache, because rounding could otherwise make the request too early.
 */
const LOAD_RETRY_DELAY_MS = FAILED_LOAD_COOLDOWN_MS + STEP_MS;

interface Sound {
  readonly url: string;
  /** 0 for endless sounds. */
  readonly loops: number;
  readonly isEndless: boolean;
  /** Time of the request on `interfaceClock`. */
  readonly requestedAt: number;
  /** Null until the sound has been loaded. */
  playingSound: PlayingSound | null;
}

/**
 * Plays one piece of music and any number of effects, identified by the urls of their files.
 *
 * Browsers allow sound only after the first gesture of the player. Music and endless effects wait for it. Other effects
 * before the first gesture are skipped.
 */
export class SoundPlayer {
  /** Maximum number of sounds that the device can play at the same time, including the music. */
  maxPlayingSounds = Number.POSITIVE_INFINITY;
  private cache: SoundCache;
  private readonly effects = new Set<Sound>();
  private currentTrack: Sound | null = null;
  /** The url of the music that is in the cache. Stopped music stays in the cache. */
  private cachedTrackUrl = '';
  private isMuted = false;
  private currentMusicVolume = 1;
  private currentEffectVolume = 1;

  constructor(private output: SoundOutput) {
    this.cache = new SoundCache(output);
  }

  /** Replaces the output, for runtimes that play sounds in another way. */
  useOutput(output: SoundOutput): void {
    this.stopMusic();
    this.stopAllEffects();
    this.output = output;
    this.cache = new SoundCache(output);
  }

  /** The url of the current music, even if it can't be heard; null if there is none. */
  get music(): string | null {
    return this.currentTrack?.url ?? null;
  }

  /** The urls of the playing effects, the oldest first. */
  get playingEffects(): readonly string[] {
    return [...this.effects].map((effect) => effect.url);
  }

  /** Replaces the current music. 0 loops means endless. */
  playMusic(url: string, loops = 0): void {
    this.stopMusic();
    // Decoded music takes many megabytes, so only one piece is kept.
    if (url !== this.cachedTrackUrl) this.cache.remove(this.cachedTrackUrl);
    this.cachedTrackUrl = url;
    this.currentTrack = this.createSound(url, loops);
    if (this.effects.size > this.maxPlayingEffects) this.stopOldestEffect();
    this.startWhenReady(this.currentTrack);
  }

  stopMusic(): void {
    this.currentTrack?.playingSound?.stop();
    this.currentTrack = null;
  }

  /** Plays an effect. Requests for the same effect in one step count once, and an endless effect can't play twice. */
  playSound(url: string, loops = 1): void {
    const effect = this.createSound(url, loops);
    if (!this.canBeHeard(effect) || this.isDuplicateEffect(effect)) return;
    if (this.effects.size >= this.maxPlayingEffects) this.stopOldestEffect();
    // If there was no short effect to stop, there is no room for another one.
    if (this.effects.size >= this.maxPlayingEffects) return;
    this.effects.add(effect);
    this.startWhenReady(effect);
  }

  /** Maximum number of effects that can play beside the music. */
  private get maxPlayingEffects(): number {
    const musicCount = this.currentTrack ? 1 : 0;
    return Math.min(MAX_PLAYING_EFFECTS, this.maxPlayingSounds - musicCount);
  }

  /** Whether an effect can be heard, now or later. Short ones will be over when the sound is back. */
  private canBeHeard({ isEndless }: Sound): boolean {
    const isSilent = this.isMuted || this.output.isSuspended;
    return isEndless || !isSilent;
  }

  /** Whether the same effect has been requested in this step, or is already playing endlessly. */
  private isDuplicateEffect({ url, isEndless, requestedAt }: Sound): boolean {
    for (const other of this.effects) {
      if (other.url !== url) continue;
      const isSameStep = other.requestedAt === requestedAt;
      const areBothEndless = isEndless && other.isEndless;
      if (isSameStep || areBothEndless) return true;
    }
    return false;
  }

  stopSound(url: string): void {
    for (const effect of this.effects) if (effect.url === url) this.stopEffect(effect);
  }

  /** Stops all effects, but not the music. */
  stopAllEffects(): void {
    for (const effect of this.effects) this.stopEffect(effect);
  }

  /** Removes all sounds from the cache that are not playing. They are loaded again when they are needed. */
  releaseUnused(): void {
    this.cache.removeAllExcept([...this.playingEffects, this.music ?? '']);
  }

  /** Loads an effect before it is needed. */
  preload(url: string, done: (isReady: boolean) => void = () => {}): void {
    this.cache.getClip(url, (clip) => done(clip !== null));
  }

  /** Mutes everything. Music and endless effects continue silently. */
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

  /** Volume of the effects, from 0 to 1. */
  get effectVolume(): number {
    return this.currentEffectVolume;
  }
  set effectVolume(volume: number) {
    this.currentEffectVolume = volume;
    this.applyVolumes();
  }

  /** Loads a sound and plays it, unless it is no longer wanted by then. */
  private startWhenReady(sound: Sound): void {
    this.cache.getClip(sound.url, (clip) => {
      if (!this.shouldStillStart(sound)) this.removeSound(sound);
      else if (clip) this.play(sound, clip);
      else this.handleLoadFailure(sound);
    });
  }

  private play(sound: Sound, clip: SoundClip): void {
    sound.playingSound = clip.play(sound.loops, this.volumeOf(sound), () => this.removeSound(sound));
  }

  /** Loads an endless sound again after a while, because nothing else would start it again. */
  private handleLoadFailure(sound: Sound): void {
    if (sound.isEndless) interfaceClock.once(LOAD_RETRY_DELAY_MS, sound, () => this.retryLoading(sound));
    else this.removeSound(sound);
  }

  private retryLoading(sound: Sound): void {
    if (this.shouldStillStart(sound)) this.startWhenReady(sound);
  }

  /** Whether a sound that has just been loaded should start: it has not been stopped, and is not too late. */
  private shouldStillStart(sound: Sound): boolean {
    const isMusic = sound === this.currentTrack;
    return isMusic || (this.effects.has(sound) && !isTooLateToStart(sound));
  }

  /** Removes a sound that has ended or will not start. */
  private removeSound(sound: Sound): void {
    this.effects.delete(sound);
    // Other music may have started in the meantime.
    if (this.currentTrack === sound) this.currentTrack = null;
  }

  private createSound(url: string, loops: number): Sound {
    return { url, loops, isEndless: loops === 0, requestedAt: interfaceClock.now, playingSound: null };
  }

  private volumeOf(sound: Sound): number {
    if (this.isMuted) return 0;
    return sound === this.currentTrack ? this.currentMusicVolume : this.currentEffectVolume;
  }

  private applyVolumes(): void {
    for (const sound of [...this.effects, this.currentTrack]) {
      if (sound?.playingSound) sound.playingSound.volume = this.volumeOf(sound);
    }
  }

  private stopEffect(effect: Sound): void {
    this.effects.delete(effect);
    effect.playingSound?.stop();
  }

  /** Stops the oldest effect that is not endless. Nothing would start endless effects again. */
  private stopOldestEffect(): void {
    const oldest = [...this.effects].find((effect) => !effect.isEndless);
    if (oldest) this.stopEffect(oldest);
  }
}

/** Whether an effect has taken so long to load that it should not start any more. */
function isTooLateToStart({ isEndless, requestedAt }: Sound): boolean {
  return !isEndless && interfaceClock.now - requestedAt > MAX_EFFECT_DELAY_MS;
}

/** The sound player that the whole package uses. */
export const soundPlayer = new SoundPlayer(
  globalThis.AudioContext ? new WebAudioOutput() : new SilentOutput(),
);
