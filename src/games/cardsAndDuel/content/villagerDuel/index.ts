/*
 * Collects the components and pictures of the duel from their modules into one list and one
 * record.
 */
import type { Art, ComponentSource } from '#kit';
import { enemyPointer, playerF, villagerEgg } from './fighter.ts';
import { skillComponents, skillPictures } from './skills/index.ts';
import { villagerPictures } from './villagers.ts';
import { gameWnd, selectWnd } from './windows.ts';

/** The components and pictures of the villager duel. */
export const villagerDuelComponents: readonly ComponentSource[] = [
  selectWnd,
  gameWnd,
  playerF,
  enemyPointer,
  villagerEgg,
  ...skillComponents,
];
/**
 * The keys begin with "villager_" or "duelSkill", so neither record overwrites entries of the
 * other.
 */
export const villagerDuelPictures: Readonly<Record<string, Art>> = { ...villagerPictures, ...skillPictures };
