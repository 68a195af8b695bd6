import { EventNames } from '#core/EventNames';
import type { Row } from '#core/rows/Row';
import type { FishRod, FishRole } from '#core/rows/vaviVivo';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { rodPictureUrl, rolePictureUrl } from './pictures.ts';

interface PricedRow extends Row {
  readonly Name: string;
  readonly Coin: number;
}

/** What differs between rods and anglers in the shop. They are sold and selected in the same way. */
export interface ShopCategory<ItemRow extends PricedRow = PricedRow> {
  readonly itemRows: () => readonly ItemRow[];
  readonly pictureUrlOf: (itemRow: ItemRow) => string;
  /** Describes what the item does for the player. */
  readonly descriptionOf: (itemRow: ItemRow) => string;
  readonly isOwned: (id: number) => boolean;
  readonly addToOwned: (id: number) => void;
  readonly selectedId: () => number;
  readonly selectItem: (id: number) => void;
  /** Event that is sent when the player gets an item. */
  readonly purchaseEvent: string;
}

export const rods: ShopCategory<FishRod> = {
  itemRows: () => TableMgr.inst.sys_FishRod.getArr(),
  pictureUrlOf: ({ ID }) => rodPictureUrl(ID),
  descriptionOf: ({ Power }) => `力量 +${Math.round(Power * 100)}%`,
  isOwned: (id) => GameData.inst.hasRod(id),
  addToOwned: (id) => GameData.inst.addRod(id),
  selectedId: () => GameData.inst.nowRod,
  selectItem: (id) => {
    GameData.inst.nowRod = id;
  },
  purchaseEvent: EventNames.MVC_GET_ROD,
};

export const roles: ShopCategory<FishRole> = {
  itemRows: () => TableMgr.inst.sys_FishRole.getArr(),
  pictureUrlOf: rolePictureUrl,
  descriptionOf: ({ Power }) => `力量 +${Power}`,
  isOwned: (id) => GameData.inst.hasRole(id),
  addToOwned: (id) => GameData.inst.addRole(id),
  selectedId: () => GameData.inst.nowRole,
  selectItem: (id) => {
    GameData.inst.nowRole = id;
  },
  purchaseEvent: EventNames.MVC_GET_ROLE,
};

/** How the player can get an item. The values are the pages of its card and its window. */
export enum SaleState {
  Owned = 0,
  ForCoins = 1,
  ForVideo = 2,
}

export function saleStateOf({ isOwned }: Pick<ShopCategory, 'isOwned'>, { ID, Coin }: PricedRow): SaleState {
  if (isOwned(ID)) return SaleState.Owned;
  return Coin > 0 ? SaleState.ForCoins : SaleState.ForVideo;
}
