import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RivivuZivoEq, RivivuZivoGoods } from '#core/rows/rivivuZivo';
import { Role as BaseRole } from '#shell/Role';
import type { SavedPlayer } from '../SavedPlayer.ts';

/** One of the players of a run, with their saved data as `own`. */
export class Role extends BaseRole<SavedPlayer> {
  constructor(index: number, own: SavedPlayer) {
    super(index, own.playerCount === 1, own);
  }

  /** The page that `roleIndex` controllers show for this player: 0 for a single player, otherwise 1 or 2. */
  get roleIndexPage(): number {
    return this.isSinglePlayer ? 0 : this.index + 1;
  }

  hitNearbyEnemies(attackPower: number): void {
    EventBus.Send(
      EventNames.MVC_RivivuZivo_PLAYER_ATTACK,
      this.isSinglePlayer ? attackPower : [this.index, attackPower],
    );
  }

  pickUpGoods({ ID, Type }: RivivuZivoGoods): void {
    this.own.addToBag({ id: ID, num: 1, type: Type });
  }

  equipWeapon(weapon: RivivuZivoEq): void {
    this.own.heldWeaponId = weapon.ID;
    EventBus.Send(EventNames.MVC_RivivuZivo_WEAPON, this.isSinglePlayer ? weapon : [this.index]);
  }

  /** The penalty for giving up. */
  loseWeaponAndBag(): void {
    this.own.heldWeaponId = 0;
    this.own.emptyBag();
  }
}
