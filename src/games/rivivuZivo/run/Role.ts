import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RivivuZivoEq, RivivuZivoGoods } from '#core/rows/rivivuZivo';
import { Role as OneWhoPlays } from '#shell/Role';
import type { Belongings } from '../Belongings.ts';
import { ofOne, ofTwo } from '../Belongings.ts';

export class Role extends OneWhoPlays<Belongings> {
  constructor(index: number, isAlone: boolean) {
    super(index, isAlone, isAlone ? ofOne : ofTwo(index));
  }

  /** Its page of all that shows whose it is. */
  get page(): number {
    return this.isSinglePlayer ? 0 : this.index + 1;
  }

  /** Hits everybody near him. */
  strike(attack: number): void {
    EventBus.Send(
      EventNames.MVC_RivivuZivo_PLAYER_ATTACK,
      this.isSinglePlayer ? attack : [this.index, attack],
    );
  }

  take({ ID, Type }: RivivuZivoGoods): void {
    this.own.add({ id: ID, num: 1, type: Type });
  }

  wield(weapon: RivivuZivoEq): void {
    this.own.weapon = weapon.ID;
    EventBus.Send(EventNames.MVC_RivivuZivo_WEAPON, this.isSinglePlayer ? weapon : [this.index]);
  }

  /** The price of being carried home. */
  loseAll(): void {
    this.own.weapon = 0;
    this.own.emptyBag();
  }
}
