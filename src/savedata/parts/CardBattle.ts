import { EventNames } from '#core/EventNames';
import { records } from '../fillInDefaults.ts';
import { savePart } from '../SavePart.ts';
import type { Stack } from '../stacks.ts';
import { addById, findStack } from '../stacks.ts';

class CardBattleFields {
  fogRoleLevel = 1;
  fogRoleExp = 0;
  cards = records<Stack>({ id: 1, num: 1 });
  cardCoin = 0;
  handCardId = 1;
  cardRoleLevel = 1;
  cardRoleExp = 0;
}

/** The card battle and the villager duel, whose role is the fog role. */
export class CardBattle extends savePart(CardBattleFields, {
  fogRoleLevel: { field: 'fogRoleLevel' },
  fogRoleExp: { field: 'fogRoleExp' },
  cardCoin: { field: 'cardCoin', sendsFirst: EventNames.MVC_CASH_CHANGE },
  handCardId: { field: 'handCardId' },
  cardRoleLevel: { field: 'cardRoleLevel' },
  cardRoleExp: { field: 'cardRoleExp' },
}) {
  /** The stage of the running battle. */
  gameLevel = 0;
  /** What the result's reward is reckoned from. */
  cashAll = 0;
  mapId = 0;

  get cards(): readonly Stack[] {
    return this.gameData.cards;
  }

  getCard(id: number): Stack | null {
    return findStack(this.gameData.cards, id) ?? null;
  }

  addCard(id: number): void {
    addById(this.gameData.cards, { id, num: 1 });
    this.gameData.cards.sort((a, b) => a.id - b.id);
    this.saveData();
  }
}
