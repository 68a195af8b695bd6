import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { MaoGunRecord } from '#savedata/parts/DavGoods';
import { MaoAccType } from '#savedata/parts/DavGoods';
import { carriedBulletsFor } from '../../goods/ammunition.ts';
import { GoodsType } from '../../goods/GoodsType.ts';
import { pictureUrl } from '../../goods/goods.ts';
import { isMelee } from '../../goods/guns.ts';
import { isMechaWorn } from '../../goods/worn.ts';
import type { GunSlot } from '../../ui/DovaVev.gen.ts';

/** Bullets that the player gets with every gun in a raid. */
export const BULLETS_WITH_GUN = { id: 1, num: 20 } as const;

/** The cat's first or second gun, as sent with `MVC_GUN_CHANGE`. */
export type GunHand = 1 | 2;

export function gunInHand(hand: GunHand): MaoGunRecord | null {
  const { Gun_1, Gun_2 } = GameData.inst.WearEq;
  return (hand === 1 ? Gun_1 : Gun_2) ?? null;
}

/** The bullets in one of the cat's guns, and the button that shows them. Loaded bullets are not in the raid package. */
export class Magazine {
  /** The gun that holds the bullets. The player may have replaced it in the meantime. */
  private loadedGun: MaoGunRecord | null = null;

  constructor(
    private readonly hand: GunHand,
    private readonly button: GunSlot,
  ) {}

  get gun(): MaoGunRecord | null {
    return gunInHand(this.hand);
  }

  /** Number of loaded bullets. */
  get loadedBullets(): number {
    return this.loadedGun?.rounds ?? 0;
  }

  /** Number of matching bullets in the package; 0 for melee weapons. */
  get carriedBullets(): number {
    const { gun } = this;
    return gun && !isMelee(gun.GunData) ? carriedBulletsFor(gun.GunData) : 0;
  }

  /** Whether the weapon can be used without reloading. */
  get canAttack(): boolean {
    const { gun, loadedBullets } = this;
    return loadedBullets > 0 || (gun !== null && isMelee(gun.GunData));
  }

  /** Saves at once, so that the bullet doesn't come back if the player closes the game. */
  useBullet(): void {
    if (this.loadedGun) this.loadedGun.rounds = this.loadedBullets - 1;
    GameData.inst.saveData();
    this.button.text = `${this.loadedBullets}`;
  }

  /** Puts the loaded bullets back, then loads as many as possible. */
  refill(): void {
    this.returnBullets();
    const { gun, carriedBullets } = this;
    if (!gun || !carriedBullets) return;
    this.loadedGun = gun;
    gun.rounds = Math.min(carriedBullets, magazineCapacityOf(gun));
    GameData.inst.delPackage(GoodsType.Bullet, gun.GunData.Bullet, gun.rounds);
  }

  returnBullets(): void {
    if (this.loadedGun) unloadGun(this.loadedGun);
    this.loadedGun = null;
  }

  /** Shows the gun, its loaded bullets, and the matching ones in the package. */
  showOnButton(hasEndlessBullets: boolean): void {
    const { button, gun } = this;
    const usesBullets = gun !== null && !isMelee(gun.GunData);
    button.icon = pictureUrl(gun?.GunData.Icon);
    button.m_empty.visible = gun === null;
    button.text = usesBullets ? `${this.loadedBullets}` : '';
    button.m_reserveNum.text = usesBullets ? `/${this.carriedBullets}` : '';
    if (isMechaWorn()) button.m_bullets.selectedPage = 'unused';
    else button.m_bullets.selectedPage = usesBullets && hasEndlessBullets ? 'endless' : 'counted';
  }
}

/** Puts the bullets of a gun back into the package. */
function unloadGun(gun: MaoGunRecord): void {
  const { rounds, GunData } = gun;
  if (!rounds) return;
  gun.rounds = 0;
  GameData.inst.addMaoGoodsToPackage(GoodsType.Bullet, GunData.Bullet, rounds);
}

/** Call this outside of raids: guns are still loaded if the game was closed during a raid. */
export function unloadGuns(): void {
  for (const gun of [gunInHand(1), gunInHand(2)]) if (gun) unloadGun(gun);
}

/** Number of bullets that fit into a gun, including the bonus of its magazine accessory. */
function magazineCapacityOf({ GunData, Accessorys }: MaoGunRecord): number {
  const { MagazineR = 0 } = TableMgr.inst.sys_Accessory.getData(Accessorys[MaoAccType.Acc_dx] ?? 0) ?? {};
  return Math.floor(GunData.Magazine * (1 + MagazineR));
}
