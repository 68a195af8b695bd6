import type { Row } from './Row.ts';

/** An enemy of the card battle. */
export interface FogEnemy extends Row {
  /** The map on which it appears. */
  readonly Map: number;
}

/** What a level of the card battle's hero brings. */
export interface RoleLevelCard {
  readonly Level: number;
  readonly Hp: number;
  /** What it takes to leave the level. */
  readonly Exp: number;
}

/** A fighter of the villager duel. */
export interface RoleVillager extends Row {
  readonly name: string;
  readonly icon: string;
  readonly Hp: number;
  readonly W: number;
  readonly H: number;
  /** The skeleton. */
  readonly sk: string;
}

/** What a skill of the villager duel throws. */
export interface RoleVillagerSkill extends Row {
  /** The caster's animation. */
  readonly Action: string;
  /** Pixels a step. */
  readonly Speed: number;
  readonly Atk: number;
  /** Pixels it flies. */
  readonly Range: number;
  readonly skName?: string;
}
