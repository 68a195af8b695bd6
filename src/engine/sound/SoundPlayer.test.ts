/*
 * Runs a `SoundPlayer` against a fake output that records each request and holds every load until
 * the test finishes it, so a test can stop, replace or delay a sound between its request and its
 * start. Player and output are new for each test, while the clock is shared, so the checks rest on
 * elapsed time, which `runStep` and `runFor` add. Assertions compare what the player believes is
 * playing with what the output was really told to play. The last two tests leave the fake out: one
 * uses `SilentOutput`, the other checks `loopRangeOf` alone.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { runFor, runStep } from '../time/steps.ts';
import { LOOP_OVERLAP_SECONDS, loopRangeOf } from './loopRangeOf.ts';
import { SilentOutput } from './SilentOutput.ts';
import type { SoundClip, SoundOutput } from './SoundOutput.ts';
import { SoundPlayer } from './SoundPlayer.ts';

/** Finishes loading a sound when the test says so, and lists the playing ones as "url volume". */
class TestOutput implements SoundOutput {
  /**
   * Writable here, unlike in the interface. The player reads it at each `playSound`, so a test can
   * switch it at any point.
   */
  isSuspended = false;
  /**
   * A set keeps the order of insertion, so the expected lists follow the order in which sounds
   * started, not the order of the requests.
   */
  readonly playingSounds = new Set<{ url: string; volume: number; onEnd: () => void }>();
  readonly requestedUrls: string[] = [];
  /**
   * Holds one callback per url. A repeated request replaces the callback of the failed one, so
   * `finishLoading` answers the latest request.
   */
  private readonly callbacks = new Map<string, (clip: SoundClip | null) => void>();

  loadClip(url: string, callback: (clip: SoundClip | null) => void): void {
    this.requestedUrls.push(url);
    this.callbacks.set(url, callback);
  }

  finishLoading(url: string, isPlayable = true): void {
    // The number of loops is ignored: a sound stays in the list until the player stops it.
    const clip: SoundClip = { play: (_loops, volume, onEnd) => this.play(url, volume, onEnd) };
    // Throws if the url was never requested, so a test can only finish loads that the player has
    // asked for.
    const callback = this.callbacks.get(url)!;
    callback(isPlayable ? clip : null);
  }

  get playingWithVolume(): string[] {
    return [...this.playingSounds].map(({ url, volume }) => `${url} ${volume}`);
  }

  private play(url: string, volume: number, onEnd: () => void) {
    // The player sets `volume` on this same object, so later volume changes show up in
    // `playingWithVolume`. Stopping removes this object only, even if another sound has the same
    // url.
    const playingSound = { url, volume, onEnd, stop: () => this.playingSounds.delete(playingSound) };
    this.playingSounds.add(playingSound);
    return playingSound;
  }
}

/** Number of loops of an endless sound. */
const ENDLESS = 0;

let output: TestOutput;
let player: SoundPlayer;

beforeEach(() => {
  output = new TestOutput();
  player = new SoundPlayer(output);
});
afterEach(() => vi.restoreAllMocks());

describe('effects', () => {
  it('an effect that is requested several times in one step plays once', () => {
    // The first call adds the effect. The other four have the same request time and are dropped as
    // duplicates, so one load starts one sound.
    for (let i = 0; i < 5; i++) player.playSound('hit');
    output.finishLoading('hit');
    expect(output.playingWithVolume).toEqual(['hit 1']);

    // The next step has another request time, so the same url may play again beside the first. Its
    // clip comes from the cache and starts without a second request.
    runStep();
    player.playSound('hit');
    expect(output.playingWithVolume).toEqual(['hit 1', 'hit 1']);
    expect(output.requestedUrls).toEqual(['hit']);
  });

  it('an effect does not start if it was stopped while loading', () => {
    player.playSound('saw', ENDLESS);

    // Nothing is playing yet, so stopping only takes the effect out of the player's set. The load
    // callback then no longer finds it there and does not start it.
    player.stopSound('saw');
    output.finishLoading('saw');

    expect(output.playingWithVolume).toEqual([]);
  });

  it('an effect that loads too late does not start, unless it is endless', () => {
    player.playSound('jump');
    player.playSound('sea', ENDLESS);

    // Longer than the 1000 ms that a short effect may be late. The age of endless effects is not
    // checked.
    const tooLateMs = 3000;
    runFor(tooLateMs);
    output.finishLoading('jump');
    output.finishLoading('sea');

    expect(output.playingWithVolume).toEqual(['sea 1']);
    expect(player.playingEffects).toEqual(['sea']);
  });

  it('while sound is suspended, short effects are skipped, but music and endless effects start', () => {
    output.isSuspended = true;

    player.playSound('click');
    player.playSound('sea', ENDLESS);
    player.playMusic('bgm');
    // `click` has no callback to finish, because the player rejects it before it asks the cache.
    for (const url of ['sea', 'bgm']) output.finishLoading(url);

    // They can be heard as soon as the sound resumes.
    expect(output.playingWithVolume).toEqual(['sea 1', 'bgm 1']);
    expect(output.requestedUrls).not.toContain('click');
  });

  it('an effect that failed to load is requested again only after a few seconds', () => {
    vi.spyOn(console, 'error').mockReturnValue();
    player.playSound('hit');
    output.finishLoading('hit', false);

    runFor(1000);
    player.playSound('hit');
    expect(output.requestedUrls).toEqual(['hit']);

    // 6 s have now passed since the failure. The attempt after 1 s was dropped, not queued, so a
    // new `playSound` is needed and exactly one sound starts in the end.
    runFor(5000);
    player.playSound('hit');
    expect(output.requestedUrls).toEqual(['hit', 'hit']);
    output.finishLoading('hit');
    expect(output.playingWithVolume).toEqual(['hit 1']);
  });

  it('music and endless effects that failed to load start a few seconds later by themselves', () => {
    vi.spyOn(console, 'error').mockReturnValue();
    player.playSound('sea', ENDLESS);
    player.playMusic('bgm');
    output.finishLoading('sea', false);
    output.finishLoading('bgm', false);

    runFor(1000);
    expect(output.requestedUrls, 'requests before the retry').toEqual(['sea', 'bgm']);

    // The retry comes from a timer, without another play call. Both sounds stay registered while
    // they wait, and this gives four requests: two failed ones and two retries.
    runFor(5000);
    output.finishLoading('sea');
    output.finishLoading('bgm');

    expect(output.playingWithVolume).toEqual(['sea 1', 'bgm 1']);
    expect(output.requestedUrls).toHaveLength(4);
  });

  it('only 32 effects play at the same time, and new ones replace old ones that are not endless', () => {
    player.playSound('sea', ENDLESS);

    // Effects count from their request, so no load has to finish. `sea` and shot0 to shot30 fill
    // the 32 places, then shot31 to shot39 push out shot0 to shot8.
    for (let i = 0; i < 40; i++) player.playSound(`shot${i}`);

    expect(player.playingEffects).toHaveLength(32);
    expect(player.playingEffects).toContain('sea');
    expect(player.playingEffects).toContain('shot39');
  });

  it('if the device plays few sounds at a time, the oldest short effect makes room for music and new effects', () => {
    player.maxPlayingSounds = 3;
    player.playSound('sea', ENDLESS);
    for (const url of ['shot1', 'shot2']) player.playSound(url);

    // The music takes one of the 3 places, which leaves 2 for effects. `sea` is the oldest but
    // endless, so `shot1` has to go.
    player.playMusic('bgm');
    expect(player.playingEffects).toEqual(['sea', 'shot2']);

    player.playSound('shot3');
    expect(player.playingEffects).toEqual(['sea', 'shot3']);
    expect(player.music).toBe('bgm');
  });

  it('stopping all effects does not stop the music', () => {
    player.playMusic('bgm');
    player.playSound('sea', ENDLESS);
    player.playSound('shot');

    player.stopAllEffects();

    expect(player.playingEffects).toEqual([]);
    expect(player.music).toBe('bgm');
  });
});

describe('music', () => {
  it('new music replaces the old one, also in the cache', () => {
    player.playMusic('menu');
    player.playMusic('battle');
    // `menu` finishes after it was replaced. It is no longer the current track, so it must neither
    // start nor clear `battle`.
    output.finishLoading('menu');
    output.finishLoading('battle');
    expect(output.playingWithVolume).toEqual(['battle 1']);

    player.playMusic('battle');
    expect(output.requestedUrls).toEqual(['menu', 'battle']);
    // `battle` had pushed `menu` out of the cache, so this needs a new request.
    player.playMusic('menu');
    expect(output.requestedUrls).toEqual(['menu', 'battle', 'menu']);
  });

  it('music and effects have separate volumes, and muting silences both', () => {
    player.musicVolume = 0.5;
    player.playMusic('bgm');
    player.playSound('sea', ENDLESS);
    output.finishLoading('bgm');
    output.finishLoading('sea');
    expect(output.playingWithVolume).toEqual(['bgm 0.5', 'sea 1']);

    // Muting sets the playing sounds to 0 but keeps both stored volumes, so the music returns to
    // 0.5 afterwards. `click` is skipped, not played at 0.
    player.muted = true;
    player.playSound('click');
    expect(output.playingWithVolume).toEqual(['bgm 0', 'sea 0']);

    player.muted = false;
    player.effectVolume = 0.2;
    expect(output.playingWithVolume).toEqual(['bgm 0.5', 'sea 0.2']);
  });
});

it('without audio output, effects still end after some time, unless they are endless', () => {
  const silentPlayer = new SoundPlayer(new SilentOutput());
  silentPlayer.playSound('hit');
  const loops = 3;
  silentPlayer.playSound('roll', loops);
  silentPlayer.playSound('sea', ENDLESS);

  runFor(1500);
  expect(silentPlayer.playingEffects).toEqual(['roll', 'sea']);
  runFor(5000);
  expect(silentPlayer.playingEffects).toEqual(['sea']);
});

it.each([0, 0.026, 0.08])(
  'loops are recognised by the duration of their file (silence added by the file format: %d s)',
  (silence) => {
    // The duration of every sound is a multiple of 0.25 s. The file of a loop is longer by an overlap.
    const soundSeconds = 30.25;
    // With 0.026 s of silence, the remainder beyond 0.25 s units is 0.146 for the loop and 0.026
    // for the other file. The limit between them is 0.1.
    const loopFileSeconds = soundSeconds + LOOP_OVERLAP_SECONDS + silence;
    const otherFileSeconds = soundSeconds + silence;

    const loopRange = loopRangeOf(loopFileSeconds);
    expect(loopRange.end - loopRange.start).toBeCloseTo(soundSeconds);
    // `WebAudioOutput` skips up to this much at the start of a sound, so a loop has to jump back
    // to a later position, here 0.06 s.
    const longestSilenceAtStart = 0.05;
    expect(loopRange.start).toBeGreaterThan(longestSilenceAtStart);

    const wholeFile = { start: 0, end: otherFileSeconds };
    expect(loopRangeOf(otherFileSeconds)).toEqual(wholeFile);
  },
);
