import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RivivuZivoEq, RivivuZivoGoods } from '#core/rows/rivivuZivo';
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';

/** Somebody who plays: what the save data has of him, and how the events of a run speak of him. */
export interface Role {
  readonly index: number;
  readonly level: number;
  readonly skin: number;
  readonly weapon: number;
  readonly bag: readonly TypedStack[];
  take(goods: RivivuZivoGoods): void;
  wield(weapon: RivivuZivoEq): void;
  /** The price of being carried home. */
  loseAll(): void;
  winDiamonds(count: number): void;
  /** Sends an event about him. */
  tell(event: string, ...payload: readonly unknown[]): void;
  /** Hits everybody near him. */
  strike(attack: number): void;
  /** Whether an event that names a role means him. */
  isMeant(role?: number): boolean;
}

/** Plays alone: no event needs to name him. */
export const onlyRole: Role = {
  index: 0,
  get level() {
    return GameData.inst.RivivuZivoRoleLevel;
  },
  get skin() {
    return GameData.inst.RivivuZivoRoleSkin;
  },
  get weapon() {
    return GameData.inst.RivivuZivoWeapon;
  },
  get bag() {
    return GameData.inst.getRivivuZivoBag();
  },
  take: ({ ID, Type }) => GameData.inst.addRivivuZivoBag(ID, 1, Type),
  wield(weapon) {
    GameData.inst.RivivuZivoWeapon = weapon.ID;
    EventBus.Send(EventNames.MVC_RivivuZivo_WEAPON, weapon);
  },
  loseAll() {
    GameData.inst.RivivuZivoWeapon = 0;
    GameData.inst.clearRivivuZivoBag();
  },
  winDiamonds(count) {
    GameData.inst.RivivuZivoDiamond += count;
  },
  tell: (event, ...payload) => EventBus.Send(event, payload),
  strike: (attack) => EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, attack),
  isMeant: () => true,
};

/** One of two at the same screen. */
export class RoleOfTwo implements Role {
  constructor(readonly index: 0 | 1) {}

  get level(): number {
    return GameData.inst.getRivivuZivoRoleLevelDb(this.index);
  }
  get skin(): number {
    return GameData.inst.getRivivuZivoRoleSkinDb(this.index);
  }
  get weapon(): number {
    return GameData.inst.getRivivuZivoWeaponDb(this.index);
  }
  get bag(): readonly TypedStack[] {
    return GameData.inst.getRivivuZivoBagDb(this.index);
  }

  take({ ID, Type }: RivivuZivoGoods): void {
    GameData.inst.addRivivuZivoBagDb(this.index, ID, 1, Type);
  }

  wield({ ID }: RivivuZivoEq): void {
    GameData.inst.setRivivuZivoWeaponDb(this.index, ID);
    this.tell(EventNames.MVC_RivivuZivo_WEAPON);
  }

  loseAll(): void {
    GameData.inst.setRivivuZivoWeaponDb(this.index, 0);
    GameData.inst.clearRivivuZivoBagDb(this.index);
  }

  winDiamonds(count: number): void {
    GameData.inst.RivivuZivoDiamondDb += count;
  }

  tell(event: string, ...payload: readonly unknown[]): void {
    EventBus.Send(event, [...payload, this.index]);
  }

  strike(attack: number): void {
    EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, [this.index, attack]);
  }

  isMeant(role?: number): boolean {
    return role === this.index;
  }
}
