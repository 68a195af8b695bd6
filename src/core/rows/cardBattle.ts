import type { Row } from './Row.ts';

/** An enemy of the card battle. */
export interface FogEnemy extends Row {
  /** The map on which it appears. */
  readonly Map: number;
  /** 1 for a boss. */
  readonly Boss: number;
  /** Level of the enemy. The player receives 10 coins per level. */
  readonly lv: number;
  readonly Hp: number;
  /** Damage per attack. */
  readonly Atk: number;
  /** Width and height in pixels, before they are multiplied by `Scale`. */
  readonly W: number;
  readonly H: number;
  readonly Scale: number;
  /** Name of the figure. */
  readonly sk: string;
  /** Distance at which the enemy notices the hero, in units of 360 px. */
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
  /** Start of the names of the fighter's pictures. */
  readonly icon: string;
  readonly Hp: number;
  /** Width and height in pixels. */
  readonly W: number;
  readonly H: number;
  /** Name of the figure. */
  readonly sk: string;
  /** Size of the figure: 1 is its original size. */
  readonly Scale: number;
  /**
   * The skills, as values separated by "-": picture, number on the button (0 for none), 1 if the player aims it,
   * cooldown in seconds, id.
   */
  readonly skill1?: string;
  readonly skill2?: string;
  readonly skill3?: string;
  readonly skill4?: string;
}

/** The projectile of a skill in the villager duel. */
export interface RoleVillagerSkill extends Row {
  /** Animation of the fighter who uses the skill. */
  readonly Action: string;
  /** Pixels per step; 0 if the skill has no projectile. */
  readonly Speed: number;
  /** Damage. */
  readonly Atk: number;
  /** Maximum distance of the projectile in pixels. */
  readonly Range: number;
  /** Figure that appears when the skill is used. */
  readonly skName?: string;
}
