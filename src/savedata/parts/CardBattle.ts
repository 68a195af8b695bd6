import { EventNames } from '#core/EventNames';
import { records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import type { Stack } from '../stacks.ts';
import { addById, findStack } from '../stacks.ts';

class CardBattleFields {
  /** Level of the player in the villager duel. Determines how the villagers look. */
  fogRoleLevel = 1;
  /** Experience in the villager duel. Nothing uses it at present. */
  fogRoleExp = 0;
  /** The cards that the player owns, sorted by id. */
  cards = records<Stack>({ id: 1, num: 1 });
  /** Coins of the card battle. */
  cardCoin = 0;
  /** The card that the player fights with. */
  handCardId = 1;
  /** Level of the hero in the card battle. */
  cardRoleLevel = 1;
  /** Experience of the hero in the card battle. */
  cardRoleExp = 0;
}

/** The card battle and the villager duel. Names with "fogRole" belong to the duel. */
export class CardBattle extends createPartClass(CardBattleFields, {
  /** Level of the player in the villager duel. Determines how the villagers look. */
  fogRoleLevel: { field: 'fogRoleLevel' },
  /** Experience in the villager duel. Nothing uses it at present. */
  fogRoleExp: { field: 'fogRoleExp' },
  /** Coins of the card battle. */
  cardCoin: { field: 'cardCoin', eventBeforeSave: EventNames.MVC_CASH_CHANGE },
  /** Id of the card that the player fights with. */
  handCardId: { field: 'handCardId' },
  /** Level of the hero in the card battle. */
  cardRoleLevel: { field: 'cardRoleLevel' },
  /** Experience of the hero in the card battle. */
  cardRoleExp: { field: 'cardRoleExp' },
}) {
  /** Stage of the current battle. Not used at present. */
  gameLevel = 0;
  /** Amount from which a reward is calculated. Not used at present. */
  cashAll = 0;
  /** Id of the map of the current card battle. */
  mapId = 0;

  /** The cards that the player owns, sorted by id. */
  get cards(): readonly Stack[] {
    return this.gameData.cards;
  }

  /** Returns a card and how many of it the player owns, or null if the player has none. */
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
