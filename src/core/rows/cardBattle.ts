import type { Row } from './Row.ts';

/** An enemy of the card battle. */
export interface FogEnemy extends Row {
  /** The map on which it appears. */
  readonly Map: number;
  /** 1 for a boss. */
  readonly Boss: number;
  readonly lv: number;
  readonly Hp: number;
  /** Damage per attack. */
  readonly Atk: number;
  /** Size of the enemy in pixels before scaling. */
  readonly W: number;
  readonly H: number;
  readonly Scale: number;
  /** Name of the skeleton. */
  readonly sk: string;
  /** Detection range in units of 360 px. */
  readonly alert: number;
  /** Pixels per second. */
  readonly Speed: number;
  /** 1 for an attack every 750 ms, otherwise one every second. */
  readonly FastAtk: number;
  /** Experience for defeating the enemy. */
  readonly Exp: number;
}

/** A level of the hero in the card battle. */
export interface RoleLevelCard {
  readonly Level: number;
  readonly Hp: number;
  /** Experience needed for the next level. */
  readonly Exp: number;
}

/** A fighter of the villager duel. */
export interface RoleVillager extends Row {
  readonly name: string;
  readonly icon: string;
  readonly Hp: number;
  readonly W: number;
  readonly H: number;
  /** Name of the skeleton. `Scale` is its size. */
  readonly sk: string;
  readonly Scale: number;
  /** Values separated by "-": picture, count, whether it is aimed, cooldown in seconds, id. */
  readonly skill1?: string;
  readonly skill2?: string;
  readonly skill3?: string;
  readonly skill4?: string;
}

/** The projectile of a skill in the villager duel. */
export interface RoleVillagerSkill extends Row {
  /** Animation of the player who uses the skill. */
  readonly Action: string;
  /** Pixels per step. */
  readonly Speed: number;
  readonly Atk: number;
  /** Maximum distance in pixels. */
  readonly Range: number;
  readonly skName?: string;
}
