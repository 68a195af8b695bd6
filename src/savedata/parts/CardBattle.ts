import { EventNames } from '#core/EventNames';
import { records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import type { Stack } from '../stacks.ts';
import { addById, findStack } from '../stacks.ts';

class CardBattleFields {
  /** Determines the appearance of the villagers in the duel. */
  fogRoleLevel = 1;
  fogRoleExp = 0;
  /** The cards that the player owns, sorted by id. */
  cards = records<Stack>({ id: 1, num: 1 });
  cardCoin = 0;
  /** The card that the player fights with. */
  handCardId = 1;
  cardRoleLevel = 1;
  cardRoleExp = 0;
}

/** Shared by the card battle and the villager duel. The fields of the duel start with "fogRole". */
export class CardBattle extends createPartClass(CardBattleFields, {
  fogRoleLevel: { field: 'fogRoleLevel' },
  fogRoleExp: { field: 'fogRoleExp' },
  cardCoin: { field: 'cardCoin', eventBeforeSave: EventNames.MVC_CASH_CHANGE },
  handCardId: { field: 'handCardId' },
  cardRoleLevel: { field: 'cardRoleLevel' },
  cardRoleExp: { field: 'cardRoleExp' },
}) {
  /** Stage of the current battle. */
  gameLevel = 0;
  /** Amount from which the result window calculates the reward. */
  cashAll = 0;
  /** Map of the current card battle. */
  mapId = 0;

  get cards(): readonly Stack[] {
    return this.gameData.cards;
  }

  getCard(id: number): Stack | null {
    return findStack(this.gameData.cards, id) ?? null;
  }

  /** Adds one card. */
  addCard(id: number): void {
    addById(this.gameData.cards, { id, num: 1 });
    this.gameData.cards.sort((a, b) => a.id - b.id);
    this.saveData();
  }
}
