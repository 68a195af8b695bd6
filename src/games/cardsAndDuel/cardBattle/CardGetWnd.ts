import { SoundMgr } from '#core/SoundMgr';
import { gameClock } from '#engine';
import { GameData } from '#savedata/GameData';
import { BaseWindow } from '#shell/window/BaseWindow';
import { CardGetWnd as View } from '../ui/Game.gen.ts';
import { CARD_COUNT, cardIconUrl } from './cards.ts';

const DISPLAY_DURATION_MS = 5000;

/** Shows a new card for five seconds, or until the player clicks. */
export class CardGetWnd extends BaseWindow<View, { readonly card: number }> {
  constructor() {
    super(View, { isFullWindow: true, showEffect: false, closeDispose: true });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view);
  }

  protected override onShow(): void {
    super.onShow();
    const cardId = this.uiOpenData?.card ?? 1;
    const { m_cardIcon, m_atkTF, m_news, m_worth, m_anim } = this.view;
    m_cardIcon.icon = cardIconUrl(cardId);
    // The id of a card is also the damage per hit.
    m_atkTF.setVar('atk', cardId);
    m_news.selectedPage = titlePageOf(cardId);
    m_worth.selectedPage = cardId > GameData.inst.handCardId ? 'stronger' : 'weaker';
    m_anim.play();
    SoundMgr.instance.playSound('Game/card');
    gameClock.once(DISPLAY_DURATION_MS, this, this.close);
  }
}

/** Returns "first" for a new kind of card, "last" if it completes the collection, and "another" for a duplicate. */
function titlePageOf(cardId: number): 'first' | 'last' | 'another' {
  const game = GameData.inst;
  const isNewKind = game.getCard(cardId)?.num === 1;
  if (!isNewKind) return 'another';
  return game.cards.length === CARD_COUNT ? 'last' : 'first';
}
