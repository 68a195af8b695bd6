import { beforeEach, expect, test } from 'vitest';
import { soundPlayer } from '#engine';
import { uiSettings } from '#toolkit';
import { SoundMgr } from './SoundMgr.ts';

const sound = SoundMgr.instance;

beforeEach(() => {
  SoundMgr.useSettings({ music: true, sound: true });
  sound.init('sounds/', 'mp3');
  sound.playMusic('home');
});

test('while sound effects are turned off, only music plays', () => {
  SoundMgr.useSettings({ music: true, sound: false });
  sound.init('sounds/', 'mp3');

  sound.playSound('hit', 0);

  expect(soundPlayer.playing).toEqual([]);
  expect(soundPlayer.music).toBe('sounds/home.mp3');
  expect(soundPlayer.muted).toBe(false);
  expect(uiSettings.playsClickSounds).toBe(false);
});

test('sound effects can be turned on again', () => {
  SoundMgr.useSettings({ music: true, sound: false });
  sound.init('sounds/', 'mp3');

  SoundMgr.useSettings({ music: true, sound: true });
  sound.unmuteAll();
  sound.playSound('hit', 0);

  expect(soundPlayer.playing).toEqual(['sounds/hit.mp3']);
  expect(uiSettings.playsClickSounds).toBe(true);
  sound.stopSound('hit');
  expect(soundPlayer.playing).toEqual([]);
});

test('music that was requested while music is turned off is not remembered', () => {
  SoundMgr.useSettings({ music: false, sound: true });
  sound.stopMusic();
  sound.playMusic('game');
  expect(soundPlayer.music).toBeNull();

  SoundMgr.useSettings({ music: true, sound: true });
  sound.resumeMusic();

  expect(soundPlayer.music).toBe('sounds/home.mp3');
});
