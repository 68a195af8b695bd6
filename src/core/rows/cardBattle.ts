import type { Row } from './Row.ts';

/** An enemy of the card battle. */
export interface FogEnemy extends Row {
  /** Number of the map on which the enemy appears, from 0. */
  readonly Map: number;
  /** 1: a boss, 0: an ordinary enemy. */
  readonly Boss: number;
  /** Level of the enemy. The player receives 10 coins per level. */
  readonly lv: number;
  readonly Hp: number;
  /** Damage per attack. */
  readonly Atk: number;
  /** Width in pixels, before it is multiplied by `Scale`. */
  readonly W: number;
  /** Height in pixels, before it is multiplied by `Scale`. */
  readonly H: number;
  /** Size of the figure: 1 is its original size. */
  readonly Scale: number;
  /** Name of the figure. */
  readonly sk: string;
  /** Distance at which the enemy notices the hero, in units of 360 px. */
  readonly alert: number;
  /** Walking speed in pixels per second. */
  readonly Speed: number;
  /** 1: the enemy attacks every 750 ms, 0: every second. */
  readonly FastAtk: number;
  /** Experience for defeating the enemy. */
  readonly Exp: number;
}

/** A level of the hero in the card battle. */
export interface RoleLevelCard {
  /** Number of the level, from 1. */
  readonly Level: number;
  readonly Hp: number;
  /** Experience needed for the next level. */
  readonly Exp: number;
}

/**
 * A skill as text, with values separated by "-": picture, number on the button (0: none), 1 if the player aims the
 * skill, cooldown in seconds, id.
 */
type VillagerSkillText = string;

/** A fighter of the villager duel. */
export interface RoleVillager extends Row {
  readonly name: string;
  /** Start of the names of the fighter's pictures. */
  readonly icon: string;
  readonly Hp: number;
  /** Width of the fighter in pixels. */
  readonly W: number;
  /** Height of the fighter in pixels. */
  readonly H: number;
  /** Name of the figure. */
  readonly sk: string;
  /** Size of the figure: 1 is its original size. */
  readonly Scale: number;
  /** Skill on the first button. */
  readonly skill1?: VillagerSkillText;
  /** Skill on the second button. */
  readonly skill2?: VillagerSkillText;
  /** Skill on the third button. */
  readonly skill3?: VillagerSkillText;
  /** Skill on the fourth button. */
  readonly skill4?: VillagerSkillText;
}

/** A skill in the villager duel, with its projectile if it has one. */
export interface RoleVillagerSkill extends Row {
  /** Animation of the fighter who uses the skill. */
  readonly Action: string;
  /** Speed of the projectile in pixels per step. 0: the skill has no projectile. */
  readonly Speed: number;
  /** Damage per hit. */
  readonly Atk: number;
  /** Maximum distance of the projectile in pixels. */
  readonly Range: number;
  /** Name of the figure that appears when the skill is used. */
  readonly skName?: string;
}
