import type { Row } from './Row.ts';

/** Columns of all goods in the game with the cat raids. Names call it both "Dav" and "Mao". */
export interface MaoGoods extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Quality grade from 0. Guns and clothes above grade 5 are not for sale. */
  readonly Quality: number;
  readonly Price: number;
  readonly Weight: number;
  readonly info: string;
}

export interface MaoGun extends MaoGoods {
  /** 0 assault rifle, 1 submachine gun, 2 sniper rifle, 3 machine gun, 4 shotgun, 5 pistol, 8 melee weapon. */
  readonly GunType: number;
  /** Damage per bullet or blow. */
  readonly Atk: number;
  /** Seconds between two shots. */
  readonly ShootInterval: number;
  /** In seconds. */
  readonly ReloadTime: number;
  /** Number of bullets per shot. */
  readonly ShootNum: number;
  /** Number of bullets in a full magazine. */
  readonly Magazine: number;
  /** Not used. `AimRange` is the range of the gun. */
  readonly Range: number;
  /** Maximum distance in pixels at which the gun aims at an enemy. */
  readonly AimRange: number;
  /** Id of the bullets for this gun. */
  readonly Bullet: number;
  /** Figure of a melee weapon. */
  readonly SkName?: string;
  /** 1 if the gun can have a sight. */
  readonly PJ0: number;
  /** 1 if the gun can have a muzzle attachment. */
  readonly PJ1: number;
  /** 1 if the gun can have a larger magazine. */
  readonly PJ2: number;
  /** 1 if the gun can have a grip. */
  readonly PJ3: number;
  /** 1 if the gun can have a stock. */
  readonly PJ4: number;
}

export interface MaoBullet extends MaoGoods {
  /** Not used. */
  readonly BulletType: number;
  /** Not used. */
  readonly Hurts: number;
}

export interface Clothing extends MaoGoods {
  /** Picture of the piece on the player's figure. `Icon` is the one in lists. */
  readonly Img: string;
  /** Hit points added to the maximum. */
  readonly Hp?: number;
  /** Fraction of the damage that the piece absorbs. */
  readonly Defense?: number;
}

export type Helmet = Clothing;

export interface Backpack extends MaoGoods {
  /** Picture of the backpack on the player's figure. */
  readonly Img: string;
  /** Additional weight that the player can carry. */
  readonly Capacity: number;
}

/** An accessory for guns. All bonuses are fractions. */
export interface Accessory extends MaoGoods {
  /** 0 sight, 1 muzzle attachment, 2 magazine, 3 grip, 4 stock. */
  readonly AccessoryType: number;
  /** Additional damage. */
  readonly AtkR?: number;
  /** Shortens the time between two shots. */
  readonly ShootS?: number;
  /** Not used. */
  readonly ShootD?: number;
  /** Shortens the reload time. */
  readonly ReloadR?: number;
  /** Additional bullets in the magazine. */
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
  /** Name of the figure. */
  readonly SkName: string;
  /** Id of the gun that the boss may drop. */
  readonly RewardsID: number;
  /** Probability of that drop, from 0 to 1. */
  readonly Pro: number;
}
