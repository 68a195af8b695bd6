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
    const card = this.uiOpenData?.card ?? 1;
    const { m_cardIcon, m_atkTF, m_news, m_worth, m_anim } = this.view;
    m_cardIcon.icon = cardIconUrl(card);
    m_atkTF.setVar('atk', card);
    m_news.selectedPage = titlePageOf(card);
    m_worth.selectedPage = card > GameData.inst.handCardId ? 'stronger' : 'weaker';
    m_anim.play();
    SoundMgr.instance.playSound('Game/card');
    gameClock.once(DISPLAY_DURATION_MS, this, this.close);
  }
}

function titlePageOf(card: number): 'first' | 'last' | 'another' {
  const { inst } = GameData;
  if (inst.getCard(card)?.num !== 1) return 'another';
  return inst.cards.length === CARD_COUNT ? 'last' : 'first';
}
