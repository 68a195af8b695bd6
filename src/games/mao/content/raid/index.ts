import type { ComponentSource } from '#kit';
import { raidArrow } from './hud/raidArrow.ts';
import { attackSigns } from './hud/shootGameUI.ts';
import { houses } from './maps/houses.ts';
import { raidMaps } from './maps/index.ts';
import { bossPictures } from './people/bosses.ts';
import { boss, enemyE } from './people/enemyE.ts';
import { mechaGun } from './people/mechaGun.ts';
import { playerE } from './people/playerE.ts';
import { shootGameWnd } from './shootGameWnd.ts';
import { spares } from './spares.ts';
import { goods } from './things/crate.ts';
import { effectComp } from './things/effectComp.ts';
import { foam } from './things/foam.ts';
import { giftBox, lbBtn } from './things/gifts.ts';
import { plane } from './things/plane.ts';
import { bulletJJ, bulletShoot } from './things/shots.ts';
import { bossItem, bossSelectWnd } from './windows/bossSelectWnd.ts';
import { relifeWnd, resultShootWnd, shootPauseWnd } from './windows/endings.ts';
import { gameBagWnd } from './windows/gameBagWnd.ts';

/** Raid maps, fighters, shots and the screens of a raid. */
export const raidComponents: ComponentSource[] = [
  ...raidMaps,
  ...Object.values(houses),
  playerE,
  enemyE,
  boss,
  bulletShoot,
  bulletJJ,
  goods,
  giftBox,
  lbBtn,
  plane,
  effectComp,
  foam,
  raidArrow,
  shootGameWnd,
  shootPauseWnd,
  relifeWnd,
  resultShootWnd,
  gameBagWnd,
  bossItem,
  bossSelectWnd,
  ...spares,
];
export const raidPictures = { ...bossPictures, ...attackSigns, jijiaGun: mechaGun };
