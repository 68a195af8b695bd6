import type { Art, ComponentSource } from '#kit';
import { directionArrow, icon } from '#kit';
import { boxes, specialBox } from './boxes.ts';
import { corpse, flyingBullet } from './effects.ts';
import { failWnd, gameWnd, gameWndDb, relifeWnd, rewardWnd } from './hud/windows.ts';
import { maps } from './maps/index.ts';
import { enemy } from './people/enemy.ts';
import { npc } from './people/npc.ts';
import { player } from './people/player.ts';

/** Maps, characters, boxes and windows of a run. */
export const runComponents: ComponentSource[] = [
  ...maps,
  ...Object.values(boxes),
  specialBox,
  enemy,
  player,
  npc,
  flyingBullet,
  corpse,
  directionArrow('WayArrow'),
  gameWnd,
  gameWndDb,
  relifeWnd,
  failWnd,
  rewardWnd,
];
/** "wq_0" is shown on the attack button if the player has no weapon. */
export const runPictures: Readonly<Record<string, Art>> = { wq_0: icon('noto:oncoming-fist', 96) };
