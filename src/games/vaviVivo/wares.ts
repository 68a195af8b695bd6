import { EventNames } from '#core/EventNames';
import type { Row } from '#core/rows/Row';
import type { FishRod, FishRole } from '#core/rows/vaviVivo';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { rodPicture, rolePicture } from './pictures.ts';

interface Priced extends Row {
  readonly Name: string;
  readonly Coin: number;
}

/** Rods and anglers are sold and chosen in the same way: this is what differs. */
export interface Wares<Ware extends Priced = Priced> {
  readonly all: () => readonly Ware[];
  readonly picture: (ware: Ware) => string;
  /** What it does for the player. */
  readonly about: (ware: Ware) => string;
  readonly has: (id: number) => boolean;
  readonly add: (id: number) => void;
  readonly inUse: () => number;
  readonly use: (id: number) => void;
  /** Tells that the player has got one. */
  readonly gotEvent: string;
}

export const rods: Wares<FishRod> = {
  all: () => TableMgr.inst.sys_FishRod.getArr(),
  picture: ({ ID }) => rodPicture(ID),
  about: ({ Power }) => `力量 +${Math.round(Power * 100)}%`,
  has: (id) => GameData.inst.hasRod(id),
  add: (id) => GameData.inst.addRod(id),
  inUse: () => GameData.inst.nowRod,
  use: (id) => {
    GameData.inst.nowRod = id;
  },
  gotEvent: EventNames.MVC_GET_ROD,
};

export const roles: Wares<FishRole> = {
  all: () => TableMgr.inst.sys_FishRole.getArr(),
  picture: rolePicture,
  about: ({ Power }) => `力量 +${Power}`,
  has: (id) => GameData.inst.hasRole(id),
  add: (id) => GameData.inst.addRole(id),
  inUse: () => GameData.inst.nowRole,
  use: (id) => {
    GameData.inst.nowRole = id;
  },
  gotEvent: EventNames.MVC_GET_ROLE,
};

/** How the player can get a ware: the pages of its card and of its window. */
export enum Sale {
  Owned = 0,
  ForCoins = 1,
  ByVideo = 2,
}

export function saleOf({ has }: Pick<Wares, 'has'>, { ID, Coin }: Priced): Sale {
  if (has(ID)) return Sale.Owned;
  return Coin > 0 ? Sale.ForCoins : Sale.ByVideo;
}
