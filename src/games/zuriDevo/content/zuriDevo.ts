/*
 * Packs the game's windows, levels and smaller pieces into one UI package, together with a splash
 * animation whose frames are drawn by the kit.
 */
import { pack, splashFrames } from '#kit';
import { level1 } from './levels/level1.ts';
import { level2 } from './levels/level2.ts';
import { level3 } from './levels/level3.ts';
import { door, player, ropeLine } from './pieces.ts';
import { GameWnd, keyCounter } from './screen.ts';
import { PauseWnd, ResultWnd } from './windows.ts';

export default pack({
  name: 'zuriDevo',
  binderPrefix: 'ZuriDevo',
  id: 'i0z8tivz',
  folder: 'subpack2/fgui',
  components: [GameWnd, PauseWnd, ResultWnd, door, level1, player, ropeLine, level2, level3, keyCounter],
  clips: { splash: { frames: splashFrames(160), interval: 60 } },
});
