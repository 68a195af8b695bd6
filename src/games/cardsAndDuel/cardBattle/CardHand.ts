/*
 * Keeps a list in step with the cards in the save. Row indexes are indexes into
 * `GameData.inst.cards`, both for drawing and for clicks. The selection is derived from the saved
 * `handCardId` and is looked up again after each change.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import type { List } from '#toolkit';
import { CardItem } from '../ui/Game.gen.ts';
import { cardIconUrl } from './cards.ts';

/** Shows the player's cards. A click equips one. */
export class CardHand extends Script<List> {
  override awake(): void {
    this.owner.setRenderer(CardItem, (item, index) => this.renderCard(item, index));
    this.owner.onClickRow = (_item, index) => this.equipCard(index);
    // The renderer is already set here, because `onGetCard` sets the row count and so needs it.
    EventBus.On(EventNames.MVC_GET_CARD, this, this.onGetCard);
    this.onGetCard();
  }

  /** The player has got a card. */
  private onGetCard(): void {
    const cardCount = GameData.inst.cards.length;
    this.owner.count = cardCount;
    this.selectEquippedCard();
    const strongestCardIndex = cardCount - 1;
    this.owner.scrollTo(strongestCardIndex);
  }

  private renderCard(item: CardItem, index: number): void {
    const { id, num } = GameData.inst.cards[index]!;
    item.icon = cardIconUrl(id);
    item.m_cardNumTF.text = String(num);
    item.m_has.selectedPage = 'owned';
  }

  private equipCard(index: number): void {
    // Saved before the event is sent, so that its listeners find the new card in the save.
    GameData.inst.handCardId = GameData.inst.cards[index]!.id;
    this.selectEquippedCard();
    EventBus.Send(EventNames.MVC_EQ_CARD);
  }

  private selectEquippedCard(): void {
    const { cards, handCardId } = GameData.inst;
    // The index is -1 if the equipped card isn't among the player's cards.
    this.owner.selectedIndex = cards.findIndex(({ id }) => id === handCardId);
  }
}
