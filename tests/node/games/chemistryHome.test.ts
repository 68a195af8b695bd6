/*
 * Opens the chemistry lab from the home window of another game, then leaves it through the lab's
 * pause window, and checks the front window and the music after each of the two moves.
 */
import { expect, test } from 'vitest';
import { SoundMgr } from '#core/SoundMgr';
import { runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import lab from '../../../src/games/chemistry/content/chemistry.ts';
import dav from '../../../src/games/mao/content/dovaVev.ts';
import '../../../src/games/chemistry/launch.ts';
import '../../../src/games/mao/launch.ts';

/**
 * Gives undefined when no full window is open, so the comparison fails with a readable message
 * instead of a TypeError.
 */
const frontWindow = () => WindowMgr.Instance.topFullWindow?.constructor.name;

test("the chemistry lab's home button returns the player to the game that opened the lab", () => {
  startGame('Mao', dav, lab);
  runFor(500);

  click('MaoHomeWnd/hxsyBtn');
  runFor(4000);
  expect(frontWindow()).toBe('ChemistryGameWnd');
  expect(SoundMgr.instance.isPlaying('Chemistry/bgm')).toBe(true);

  click('ChemistryGameWnd/gameUI/pauseBtn');
  click('ChemistryPauseWindow/homeBtn');
  runFor(500);
  expect(frontWindow()).toBe('MaoHomeWnd');
  expect(SoundMgr.instance.isPlaying('Dav/home')).toBe(true);
});
