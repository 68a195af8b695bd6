import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';

export const CARDS = 50;

/** A way to draw a card: what it costs, and from which cards one comes, all of them equally likely. */
interface Tier {
  readonly name: string;
  readonly price: number;
  readonly from: number;
  readonly to: number;
}

export const RARE: Tier = { name: '稀有卡', price: 500, from: 21, to: 50 };
export const TIERS: readonly Tier[] = [{ name: '普通卡', price: 100, from: 1, to: 20 }, RARE];

/** Gives the player a card of a tier and returns its id. */
export function draw({ from, to }: Tier): number {
  const id = Utils.MakeRandomInt(to + 1, from);
  GameData.inst.addCard(id);
  EventBus.Send(EventNames.MVC_GET_CARD);
  return id;
}

export const pictureOf = (id: number): string =>
  UIHelper.getItemURL('Game', `card${String(id).padStart(2, '0')}`);
