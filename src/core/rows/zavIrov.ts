import type { Row } from './Row.ts';

/** A level of the player. */
export interface XianLevel extends Row {
  readonly Name: string;
  readonly Hp: number;
  /** Attack of the player at this level. */
  readonly Atk: number;
  /** Defence of the player at this level. */
  readonly Def: number;
  readonly Mana: number;
  /** Total experience at which the next level begins. 0: there is no next level. */
  readonly Exp: number;
  /** Attribute points that the player receives for reaching the next level. */
  readonly Points: number;
}

/** A skill at one of its levels. */
export interface XianSkill extends Row {
  /** Number of the skill's button. */
  readonly Skill: number;
  /** Quality grade of the equipped skill book, from 0. Skills without a book always use the row with 0. */
  readonly Level: number;
  /** Cooldown in seconds, in steps of 0.5. */
  readonly CD: number;
  /** Mana that each use costs. */
  readonly Mana: number;
  /** Damage per hit as a multiple of the player's attack. */
  readonly Atk: number;
  /** 1: the skill object disappears after its first kill, 0: it stays. */
  readonly EndOnKill: number;
}

export interface MapEnemy extends Row {
  readonly Name: string;
  /** Number of the map where the enemy appears, from 0. */
  readonly Map: number;
  /** 0: an enemy that comes in waves, 1: a boss. */
  readonly Type: number;
  /** Minimum level of the player for this enemy to appear. */
  readonly MinLevel: number;
  readonly Hp: number;
  /** Damage per attack, before the player's defence reduces it. */
  readonly Atk: number;
  /** Experience for defeating the enemy. */
  readonly Exp: number;
  /** Name of the picture. */
  readonly resId: string;
}

/** An item: equipment, a skill book, a potion or goods to sell. */
export interface XianProp extends Row {
  readonly Name: string;
  /** Quality grade from 0. */
  readonly Quality: number;
  /**
   * Slot for the item. 1 to 6: equipment, 7 to 9: skill books, 10: potions, 11: goods to sell. Same as `ZavIrovPlace`.
   */
  readonly place: number;
  /** 1: equipment, 2: potion, 3: skill book, 4: ring, 6: goods to sell. */
  readonly Type: number;
  /** Name of the picture. */
  readonly resId: string;
  readonly Price: number;
  /** For rings: number of additional slots in the bag. */
  readonly BagNum?: number;
  /**
   * For equipment: maximum of the random hit points that it adds. For potions: fraction of all hit points that they
   * restore.
   */
  readonly HpUp?: number;
  /** For equipment: minimum of the random hit points that it adds. */
  readonly HpDown?: number;
  /** For equipment: maximum of the random attack that it adds. */
  readonly AtkUp?: number;
  /** For equipment: minimum of the random attack that it adds. */
  readonly AtkDown?: number;
  /** For equipment: maximum of the random defence that it adds. */
  readonly DefUp?: number;
  /** For equipment: minimum of the random defence that it adds. */
  readonly DefDown?: number;
  /** For equipment: maximum of the random mana that it adds. For potions: fraction of all mana that they restore. */
  readonly ManaUp?: number;
  /** For equipment: minimum of the random mana that it adds. */
  readonly ManaDown?: number;
}
