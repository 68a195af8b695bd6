import type { Row } from './Row.ts';

/** An enemy of the card battle. */
export interface FogEnemy extends Row {
  /** The map on which it appears. */
  readonly Map: number;
  /** 1 for a boss. */
  readonly Boss: number;
  readonly lv: number;
  readonly Hp: number;
  /** Damage of one blow. */
  readonly Atk: number;
  /** Its body in px, before it is scaled. */
  readonly W: number;
  readonly H: number;
  readonly Scale: number;
  /** The skeleton. */
  readonly sk: string;
  /** How far it sees, in units of 360 px. */
  readonly alert: number;
  /** Pixels a second. */
  readonly Speed: number;
  /** 1 for one that strikes every 750 ms, not every second. */
  readonly FastAtk: number;
  /** What the hero learns from beating it. */
  readonly Exp: number;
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
  /** The skeleton, and how large it is drawn. */
  readonly sk: string;
  readonly Scale: number;
  /** "picture-count-aimed-seconds to cool down-id" */
  readonly skill1?: string;
  readonly skill2?: string;
  readonly skill3?: string;
  readonly skill4?: string;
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
