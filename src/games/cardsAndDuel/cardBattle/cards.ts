import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';

export const CARD_COUNT = 50;

/** A kind of card that the player can buy. All cards from `minCardId` to `maxCardId` are equally likely. */
interface CardTier {
  readonly name: string;
  readonly price: number;
  readonly minCardId: number;
  readonly maxCardId: number;
}

export const RARE_TIER: CardTier = { name: '稀有卡', price: 500, minCardId: 21, maxCardId: 50 };
export const CARD_TIERS: readonly CardTier[] = [
  { name: '普通卡', price: 100, minCardId: 1, maxCardId: 20 },
  RARE_TIER,
];

/** Adds a random card of this tier to the player's cards and returns its id. */
export function addRandomCard({ minCardId, maxCardId }: CardTier): number {
  const id = Utils.MakeRandomInt(maxCardId + 1, minCardId);
  GameData.inst.addCard(id);
  EventBus.Send(EventNames.MVC_GET_CARD);
  return id;
}

export const cardIconUrl = (id: number): string =>
  UIHelper.getItemURL('Game', `card${String(id).padStart(2, '0')}`);
