import { findNearest } from '#shell/map/findNearest';
import type { Component } from '#toolkit';
import { xxAimRange } from '../constants.ts';
import type { Enemy1, PlayerXX } from '../ui/GameZavIrov.gen.ts';
import type { ZavIrovSkillScript } from './ZavIrovSkillScript.ts';

/** The state of a battle, which several classes share. */
export interface Battlefield {
  readonly layer: Component;
  readonly player: PlayerXX;
  /** Living enemies, in the order in which they appeared. */
  readonly enemies: Enemy1[];
  readonly swords: ZavIrovSkillScript[];
  /** Includes enemies that have not appeared yet. */
  enemiesLeft: number;
}

/** Returns the enemy at which swords are aimed, or null. */
export const nearestEnemyInRange = ({ enemies, player }: Battlefield): Enemy1 | null =>
  findNearest(enemies, (enemy) => enemy, player, xxAimRange);
