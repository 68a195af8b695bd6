import type { Row } from './Row.ts';

/** Columns of all goods in the game with the cat raids. Names call it both "Dav" and "Mao". */
export interface MaoGoods extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Quality grade from 0. Guns and clothes above grade 5 are not for sale. */
  readonly Quality: number;
  readonly Price: number;
  /** Weight of one piece in the backpack. */
  readonly Weight: number;
  /** Description for the player. */
  readonly info: string;
}

export interface MaoGun extends MaoGoods {
  /** 0: assault rifle, 1: submachine gun, 2: sniper rifle, 3: machine gun, 4: shotgun, 5: pistol, 8: melee weapon. */
  readonly GunType: number;
  /** Damage per bullet or blow. */
  readonly Atk: number;
  /** Seconds between two shots. */
  readonly ShootInterval: number;
  /** Time for reloading, in seconds. */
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
  /** For melee weapons: name of the figure. */
  readonly SkName?: string;
  /** 1: the gun can have a sight. */
  readonly PJ0: number;
  /** 1: the gun can have a muzzle attachment. */
  readonly PJ1: number;
  /** 1: the gun can have a larger magazine. */
  readonly PJ2: number;
  /** 1: the gun can have a grip. */
  readonly PJ3: number;
  /** 1: the gun can have a stock. */
  readonly PJ4: number;
}

export interface MaoBullet extends MaoGoods {
  /** Not used. */
  readonly BulletType: number;
  /** Not used. */
  readonly Hurts: number;
}

/** Clothes or a helmet. */
export interface Clothing extends MaoGoods {
  /** Picture of the piece on the player's figure. `Icon` is the one in lists. */
  readonly Img: string;
  /** Hit points added to the maximum. */
  readonly Hp?: number;
  /** Fraction of the damage that the piece absorbs. */
  readonly Defense?: number;
}

export type Helmet = Clothing;

/** A backpack from the shop. */
export interface Backpack extends MaoGoods {
  /** Picture of the backpack on the player's figure. */
  readonly Img: string;
  /** Additional weight that the player can carry. */
  readonly Capacity: number;
}

/** An accessory for guns. */
export interface Accessory extends MaoGoods {
  /** 0: sight, 1: muzzle attachment, 2: magazine, 3: grip, 4: stock. */
  readonly AccessoryType: number;
  /** Additional damage as a fraction: 0.1 means 10 % more. */
  readonly AtkR?: number;
  /** Shortens the time between two shots by this fraction. */
  readonly ShootS?: number;
  /** Not used. */
  readonly ShootD?: number;
  /** Shortens the reload time by this fraction. */
  readonly ReloadR?: number;
  /** Additional bullets in the magazine as a fraction: 0.1 means 10 % more. */
  readonly MagazineR?: number;
}

/** A medicine. It has either `Hp` or `HpR`. */
export interface Drug extends MaoGoods {
  /** Number of hit points that the medicine restores. */
  readonly Hp?: number;
  /** Fraction of all hit points that the medicine restores. */
  readonly HpR?: number;
}

/** A boss. The last two rows of this table have no values. */
export interface MaoBoss extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Name of the figure. */
  readonly SkName: string;
  /** Id of the gun that the boss may drop. */
  readonly RewardsID: number;
  /** Probability that the boss drops the gun `RewardsID`, from 0 to 1. */
  readonly Pro: number;
}
