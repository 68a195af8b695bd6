/*
 * Gathers the raid content into one flat list of components and one object of pictures. The maps
 * are already a list, while the houses are a record by look, so only their values are taken. A new
 * component of this folder has to be added to the list by hand.
 */
import type { ComponentSource } from '#kit';
import { raidArrow } from './hud/raidArrow.ts';
import { attackIcons } from './hud/shootGameUI.ts';
import { houses } from './maps/houses.ts';
import { raidMaps } from './maps/index.ts';
import { lootCrate } from './objects/crate.ts';
import { deathEffect } from './objects/deathEffect.ts';
import { foam } from './objects/foam.ts';
import { giftBox, supplyGift } from './objects/gifts.ts';
import { plane } from './objects/plane.ts';
import { bulletBeam, shellBeam } from './objects/shots.ts';
import { bossPictures } from './people/bosses.ts';
import { boss, enemyE } from './people/enemyE.ts';
import { mechaGun } from './people/mechaGun.ts';
import { playerE } from './people/playerE.ts';
import { unusedRaidComponents } from './placeholders.ts';
import { shootGameWnd } from './shootGameWnd.ts';
import { bossItem, bossSelectWnd } from './windows/bossSelectWnd.ts';
import { relifeWnd, resultShootWnd, shootPauseWnd } from './windows/endings.ts';
import { gameBagWnd } from './windows/gameBagWnd.ts';

/** The maps, fighters, shots and windows of raids. */
export const raidComponents: ComponentSource[] = [
  ...raidMaps,
  ...Object.values(houses),
  playerE,
  enemyE,
  boss,
  bulletBeam,
  shellBeam,
  lootCrate,
  giftBox,
  supplyGift,
  plane,
  deathEffect,
  foam,
  raidArrow,
  shootGameWnd,
  shootPauseWnd,
  relifeWnd,
  resultShootWnd,
  gameBagWnd,
  bossItem,
  bossSelectWnd,
  ...unusedRaidComponents,
];
/**
 * Pictures are looked up by key, and later entries win: a boss picture called `shootSign`,
 * `strikeSign` or `jijiaGun` would be replaced here without an error.
 */
export const raidPictures = { ...bossPictures, ...attackIcons, jijiaGun: mechaGun };
