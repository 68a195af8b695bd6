import type { Component } from '#toolkit';
import type { Enemy1, PlayerXX } from '../ui/GameZavIrov.gen.ts';
import type { ZavIrovSkillScript } from './ZavIrovSkillScript.ts';

/** Who and what is on the map of a battle. The lists are shared: they are changed, never replaced. */
export interface Battlefield {
  readonly layer: Component;
  readonly player: PlayerXX;
  /** Those who live, in the order in which they came. */
  readonly enemys: Enemy1[];
  readonly skills: ZavIrovSkillScript[];
}
