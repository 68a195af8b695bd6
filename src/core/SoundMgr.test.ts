/*
 * Checks what reaches the shared `soundPlayer` and `uiSettings` when the player's settings change.
 * Both tests use the one `SoundMgr` instance, so the setup before each turns everything on and
 * lets `init` unmute the player, but it neither stops the music nor forgets the latest one.
 */
import { beforeEach, expect, test } from 'vitest';
import { soundPlayer } from '#engine';
import { uiSettings } from '#toolkit';
import { SoundMgr } from './SoundMgr.ts';

const sound = SoundMgr.instance;
/** Number of loops that repeats a sound until it is stopped. */
const ENDLESS = 0;

beforeEach(() => {
  SoundMgr.useSettings({ music: true, sound: true });
  sound.init('sounds/', 'mp3');
});

test('sound effects can be turned off, and on again, while music plays', () => {
  sound.playMusic('home');

  SoundMgr.useSettings({ music: true, sound: false });
  sound.init('sounds/', 'mp3');
  sound.playSound('hit', ENDLESS);
  expect(soundPlayer.music).toBe('sounds/home.mp3');
  expect(soundPlayer.muted).toBe(false);
  expect(soundPlayer.playingEffects).toEqual([]);
  expect(uiSettings.playsClickSounds).toBe(false);

  SoundMgr.useSettings({ music: true, sound: true });
  sound.unmuteAll();
  sound.playSound('hit', ENDLESS);
  expect(soundPlayer.playingEffects).toEqual(['sounds/hit.mp3']);
  expect(uiSettings.playsClickSounds).toBe(true);

  sound.stopSound('hit');
  expect(soundPlayer.playingEffects).toEqual([]);
});

test('after music was turned off and on, the earlier music resumes, not the one requested meanwhile', () => {
  sound.playMusic('home');

  SoundMgr.useSettings({ music: false, sound: true });
  sound.stopMusic();
  // With music off, `playMusic` returns before it stores the name. So 'home' is still the latest
  // music when `resumeMusic` asks for it without a name.
  sound.playMusic('game');
  expect(soundPlayer.music).toBeNull();

  SoundMgr.useSettings({ music: true, sound: true });
  sound.resumeMusic();
  expect(soundPlayer.music).toBe('sounds/home.mp3');
});
