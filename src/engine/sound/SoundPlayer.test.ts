import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { runFor, runStep } from '../time/steps.ts';
import { loopRangeOf } from './loopRangeOf.ts';
import { SilentOutput } from './SilentOutput.ts';
import type { SoundClip, SoundOutput } from './SoundOutput.ts';
import { SoundPlayer } from './SoundPlayer.ts';

/** Reads a sound when the test says so, and tells what it plays: "url volume". */
class TestOutput implements SoundOutput {
  isSuspended = false;
  readonly heard = new Set<{ url: string; volume: number; end: () => void }>();
  readonly reads: string[] = [];
  private readonly answers = new Map<string, (clip: SoundClip | null) => void>();

  read(url: string, answer: (clip: SoundClip | null) => void): void {
    this.reads.push(url);
    this.answers.set(url, answer);
  }

  arrive(url: string, works = true): void {
    this.answers.get(url)!(works ? { play: (_loops, volume, ended) => this.play(url, volume, ended) } : null);
  }

  get sounds(): string[] {
    return [...this.heard].map(({ url, volume }) => `${url} ${volume}`);
  }

  private play(url: string, volume: number, end: () => void) {
    const voice = { url, volume, end, stop: () => this.heard.delete(voice) };
    this.heard.add(voice);
    return voice;
  }
}

let output: TestOutput;
let player: SoundPlayer;

beforeEach(() => {
  output = new TestOutput();
  player = new SoundPlayer(output);
});
afterEach(() => vi.restoreAllMocks());

describe('effects', () => {
  it('play once however often they are asked for in a step, and are read once', () => {
    for (let i = 0; i < 5; i++) player.playSound('hit');
    output.arrive('hit');
    expect(output.sounds).toEqual(['hit 1']);
    runStep();
    player.playSound('hit');
    expect(output.sounds).toEqual(['hit 1', 'hit 1']);
    expect(output.reads).toEqual(['hit']);
  });

  it('never start when they are stopped while they are read, or come too late', () => {
    player.playSound('saw', 0);
    player.stopSound('saw');
    output.arrive('saw');
    player.playSound('jump');
    player.playSound('sea', 0);
    runFor(3000);
    output.arrive('jump');
    output.arrive('sea');
    expect(output.sounds).toEqual(['sea 1']);
    expect(player.playing).toEqual(['sea']);
  });

  it('are left out while nobody can hear them, but music and endless ones wait', () => {
    output.isSuspended = true;
    player.playSound('click');
    player.playSound('sea', 0);
    player.playMusic('bgm');
    for (const url of ['sea', 'bgm']) output.arrive(url);
    expect(output.sounds).toEqual(['sea 1', 'bgm 1']);
    expect(output.reads).not.toContain('click');
  });

  it('that fail are asked for again after a while; the music and endless ones by themselves', () => {
    vi.spyOn(console, 'error').mockReturnValue();
    const urls = ['hit', 'sea', 'bgm'];
    const ask = () => player.playSound('hit');
    ask();
    player.playSound('sea', 0);
    player.playMusic('bgm');
    for (const url of urls) output.arrive(url, false);
    runFor(1000);
    ask();
    expect(output.reads).toEqual(urls);
    runFor(5000);
    ask();
    expect(output.reads.slice(3).sort()).toEqual([...urls].sort());
    for (const url of urls) output.arrive(url);
    expect(output.sounds).toEqual(['hit 1', 'sea 1', 'bgm 1']);
  });

  it('stop without the music, and the oldest gives way when there are too many', () => {
    player.playMusic('bgm');
    player.playSound('sea', 0);
    for (let i = 0; i < 40; i++) player.playSound(`shot${i}`);
    expect(player.playing).toHaveLength(32);
    expect(player.playing).toContain('sea');
    expect(player.playing).toContain('shot39');
    player.stopAllSounds();
    expect(player.playing).toEqual([]);
    expect(player.music).toBe('bgm');
  });
});

describe('music', () => {
  it('has one channel and keeps one piece', () => {
    player.playMusic('menu');
    player.playMusic('battle');
    output.arrive('menu');
    output.arrive('battle');
    expect(output.sounds).toEqual(['battle 1']);
    player.playMusic('battle');
    expect(output.reads).toEqual(['menu', 'battle']);
    player.playMusic('menu');
    expect(output.reads).toEqual(['menu', 'battle', 'menu']);
  });

  it('follows its own volume and the mute', () => {
    player.musicVolume = 0.5;
    player.playMusic('bgm');
    player.playSound('sea', 0);
    output.arrive('bgm');
    output.arrive('sea');
    expect(output.sounds).toEqual(['bgm 0.5', 'sea 1']);
    player.muted = true;
    player.playSound('click');
    expect(output.sounds).toEqual(['bgm 0', 'sea 0']);
    player.muted = false;
    player.soundVolume = 0.2;
    expect(output.sounds).toEqual(['bgm 0.5', 'sea 0.2']);
  });
});

it('lets time end the sounds that nobody hears', () => {
  const silent = new SoundPlayer(new SilentOutput());
  silent.playSound('hit');
  silent.playSound('roll', 3);
  silent.playSound('sea', 0);
  runFor(1500);
  expect(silent.playing).toEqual(['roll', 'sea']);
  runFor(5000);
  expect(silent.playing).toEqual(['sea']);
});

it('finds the loop in a file, with and without silence gained', () => {
  for (const gained of [0, 0.026, 0.08]) {
    const { start, end } = loopRangeOf(30.25 + 0.12 + gained);
    expect(end - start).toBeCloseTo(30.25);
    expect(start).toBeGreaterThan(0.05);
    expect(loopRangeOf(1.5 + gained)).toEqual({ start: 0, end: 1.5 + gained });
  }
});
