import type { Row } from './Row.ts';

/** Columns of all goods. */
export interface MaoGoods extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Quality grade. Up to 5, the goods are ordinary. */
  readonly Quality: number;
  readonly Price: number;
  readonly Weight: number;
  readonly info: string;
}

export interface MaoGun extends MaoGoods {
  /** 0 to 5 for guns, 8 for melee weapons. */
  readonly GunType: number;
  readonly Atk: number;
  /** In seconds. */
  readonly ShootInterval: number;
  readonly ReloadTime: number;
  readonly ShootNum: number;
  readonly Magazine: number;
  /** In pixels. */
  readonly Range: number;
  readonly AimRange: number;
  /** Id of the bullets for this gun. */
  readonly Bullet: number;
  /** Skeleton of a melee weapon. */
  readonly SkName?: string;
  /** 1 if the gun accepts accessories of type 0; `PJ1` to `PJ4` do the same for the other types. */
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
  /** Additional weight that the player can carry. */
  readonly Capacity: number;
}

/** An accessory for guns. All bonuses are fractions. */
export interface Accessory extends MaoGoods {
  readonly AccessoryType: number;
  readonly AtkR?: number;
  readonly ShootS?: number;
  readonly ShootD?: number;
  readonly ReloadR?: number;
  readonly MagazineR?: number;
}

/** A medicine that restores either `Hp` hit points or the fraction `HpR` of the maximum. */
export interface Drug extends MaoGoods {
  readonly Hp?: number;
  readonly HpR?: number;
}

/** The last two rows of this table have no values. */
export interface MaoBoss extends Row {
  readonly Name: string;
  readonly Icon: string;
  readonly SkName: string;
  /** Id of the gun that the boss may drop. `Pro` is the probability. */
  readonly RewardsID: number;
  readonly Pro: number;
}
