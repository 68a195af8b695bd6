/*
 * Takes coins for a card of the selected tier, or offers a video if they don't suffice. Both ways
 * end in `onGetCard`, which adds the card to the save, refreshes the collection and opens the
 * window that presents the card. While the shop is shown, events keep the prices and the
 * collection up to date.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { showAffordability } from '#shell/controls/showAffordability';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { CardItem, CardShopWnd as View } from '../ui/Game.gen.ts';
import { CardGetWnd } from './CardGetWnd.ts';
import { CardVideoOfferWnd } from './CardVideoOfferWnd.ts';
import { addRandomCard, CARD_COUNT, CARD_TIERS, cardIconUrl, RARE_TIER } from './cards.ts';

/** Sells random cards and shows which ones the player has. The battle continues behind this window. */
export class CardShopWnd extends BaseWindow<View> {
  constructor() {
    super(View, { isFullWindow: true, showEffect: false, closeDispose: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_buyBtn, m_closeBtn, m_cardList } = this.view;
    this.addButton(m_buyBtn, () => this.buyCard());
    this.setCloseButton(m_closeBtn);
    m_cardList.setRenderer(CardItem, renderCard);
  }

  protected override onShow(): void {
    super.onShow();
    this.showCards();
    EventBus.On(EventNames.MVC_CASH_CHANGE, this, this.showCardTiers);
    EventBus.On(EventNames.MVC_VIDEO_CARD, this, this.onGetCard);
    this.showCardTiers();
  }

  private showCards(): void {
    const { m_cardList, m_collectedTF } = this.view;
    // There is a row for every card that exists, not just for the owned ones. The text below
    // counts different cards, since a duplicate only raises the `num` of its entry.
    m_cardList.count = CARD_COUNT;
    m_collectedTF.setVar('cards', `${GameData.inst.cards.length}/${CARD_COUNT}`);
  }

  /**
   * Also runs whenever the coins change, because a price can become affordable or too high while
   * the shop is open.
   */
  private showCardTiers(): void {
    const { m_buyCard0, m_buyCard1 } = this.view;
    [m_buyCard0, m_buyCard1].forEach((tierButton, i) => {
      const { name, price } = CARD_TIERS[i]!;
      tierButton.m_nameTF.text = name;
      tierButton.m_coinTF.text = String(price);
      showAffordability(tierButton.m_purse, price, GameData.inst.cardCoin);
    });
  }

  private buyCard(): void {
    // The selected index of `m_cardType` follows the order of CARD_TIERS, as do the two tier
    // buttons.
    const selectedTier = CARD_TIERS[this.view.m_cardType.selectedIndex]!;
    const hasPaid = spend(GameData.inst, 'cardCoin', selectedTier.price);
    if (hasPaid) this.onGetCard(selectedTier);
    else WindowMgr.Instance.openWindow(CardVideoOfferWnd);
  }

  /** The player has paid for a card, or watched a video for a rare one. */
  private onGetCard(tier = RARE_TIER): void {
    // The card must be in the save before the rest runs: `showCards` reads the collection, and
    // CardGetWnd recognises a new kind of card by its `num` of 1.
    const cardId = addRandomCard(tier);
    this.showCards();
    WindowMgr.Instance.openWindow(CardGetWnd, { card: cardId });
  }
}

function renderCard(item: CardItem, index: number): void {
  // Ids start at 1 and rows at 0, so the first row shows card 1.
  const cardId = index + 1;
  const ownedCard = GameData.inst.getCard(cardId);
  item.icon = cardIconUrl(cardId);
  item.m_has.selectedPage = ownedCard ? 'owned' : 'none';
  item.m_cardNumTF.text = String(ownedCard?.num ?? 0);
}
