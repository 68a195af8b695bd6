import type { Row } from './Row.ts';

/** What all goods have in common. */
export interface MaoGoods extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** The grade; up to 5 it is ordinary. */
  readonly Quality: number;
  readonly Price: number;
  readonly Weight: number;
  readonly info: string;
}

export interface MaoGun extends MaoGoods {
  /** 0 to 5; 8 is a melee weapon. */
  readonly GunType: number;
  readonly Atk: number;
  /** Seconds. */
  readonly ShootInterval: number;
  readonly ReloadTime: number;
  readonly ShootNum: number;
  readonly Magazine: number;
  /** Pixels. */
  readonly Range: number;
  readonly AimRange: number;
  /** The id of its bullets. */
  readonly Bullet: number;
  /** The skeleton of a melee weapon. */
  readonly SkName?: string;
  /** 1 where an accessory of that type fits. */
  readonly PJ0: number;
  readonly PJ1: number;
  readonly PJ2: number;
  readonly PJ3: number;
  readonly PJ4: number;
}

export interface MaoBullet extends MaoGoods {
  readonly BulletType: number;
  readonly Hurts: number;
}

export interface Clothing extends MaoGoods {
  readonly Img: string;
  readonly Hp?: number;
  readonly Defense?: number;
}

export type Helmet = Clothing;

export interface Backpack extends MaoGoods {
  readonly Img: string;
  /** Weight that it adds to what can be carried. */
  readonly Capacity: number;
}

/** Its bonuses are fractions. */
export interface Accessory extends MaoGoods {
  readonly AccessoryType: number;
  readonly AtkR?: number;
  readonly ShootS?: number;
  readonly ShootD?: number;
  readonly ReloadR?: number;
  readonly MagazineR?: number;
}

/** Heals either points or a fraction of the maximum. */
export interface Drug extends MaoGoods {
  readonly Hp?: number;
  readonly HpR?: number;
}

/** The table ends with two rows that have no columns. */
export interface MaoBoss extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly SkName: string;
  /** The gun that it may drop, and the chance. */
  readonly RewardsID: number;
  readonly Pro: number;
}
