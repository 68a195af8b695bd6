/*
 * Lets the player open eggs and draws a random pet from each. The free, paid and video buttons all
 * lead to knockEgg, which saves the pet, plays the animation and then has showPet open the window
 * with the result. The price isn't stored but follows from the number of opened eggs, so it is
 * refreshed after each egg as well as on the coin change event.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ZaRUDPet } from '#core/rows/zaRUD';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { showAffordability } from '#shell/controls/showAffordability';
import { PointingHand } from '#shell/effects/PointingHand';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { canHatchBetterPet, eggPrice, petFromEgg } from '../pets.ts';
import { KnockEggWnd as View } from '../ui/GameZaRUD.gen.ts';
import { ZaRudCoinWnd } from './ZaRudCoinWnd.ts';
import { ZaRudOddsWnd } from './ZaRudOddsWnd.ts';
import { ZaRudPetGotWnd } from './ZaRudPetGotWnd.ts';

/** Here the player opens eggs. The first one is free. For the others, the player pays coins or watches a video. */
export class KnockEggWnd extends GameScreen<View> {
  /**
   * Upper limit for the random number given to petFromEgg, which subtracts one weight after
   * another until nothing is left.
   */
  private readonly m_totalWeight = TableMgr.inst.sys_ZaRUDPet
    .getArr()
    .reduce((sum, { Weight }) => sum + Weight, 0);

  constructor() {
    super(View, { closeDispose: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_coinBtn, m_videoBtn, m_freeBtn, m_oddsBtn, m_hand } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_freeBtn, () => this.knockEgg());
    this.addButton(m_coinBtn, () => this.buyEgg());
    this.addVideoButton(m_videoBtn, () => this.knockEgg());
    this.addButton(m_oddsBtn, () => WindowMgr.Instance.openWindow(ZaRudOddsWnd));
    m_hand.addScript(new PointingHand(() => this.buttonToPress()));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_ZARUD_COIN_CHANGE, this, this.showPrice);
    this.showPrice();
  }

  private showPrice(): void {
    const { m_c1, m_coinBtn } = this.view;
    const price = eggPrice();
    m_c1.selectedPage = price > 0 ? 'paid' : 'free';
    m_coinBtn.text = `${price}`;
    showAffordability(m_coinBtn.m_c1, price, GameData.inst.zaRUDGold);
  }

  /**
   * Returns null, so there is no target, if the coins don't cover the price or no egg could make
   * the player stronger. A free egg costs 0, so it qualifies even without coins.
   */
  private buttonToPress(): DisplayObject | null {
    const { m_freeBtn, m_coinBtn } = this.view;
    if (GameData.inst.zaRUDGold < eggPrice() || !canHatchBetterPet()) return null;
    return eggPrice() > 0 ? m_coinBtn : m_freeBtn;
  }

  /**
   * Payment has to come before knockEgg, which raises the egg count and with it the price. After
   * two eggs the player pays 200; in the other order it would be 300.
   */
  private buyEgg(): void {
    if (spend(GameData.inst, 'zaRUDGold', eggPrice())) this.knockEgg();
    else WindowMgr.Instance.openWindow(ZaRudCoinWnd);
  }

  /** The pet is saved at once. The animation only shows it, and blocks all buttons until it has ended. */
  private knockEgg(): void {
    const pet = petFromEgg(Utils.MakeRandomInt(this.m_totalWeight));
    GameData.inst.zaRUDEggNum++;
    GameData.inst.addZaRUDPetId(pet.ID);
    EventBus.Send(EventNames.MVC_ZARUD_EGG_KNOCKED);
    SoundMgr.instance.playSound('ZaRUD/break');
    this.view.touchable = false;
    this.view.m_t0.play({ done: () => this.showPet(pet) });
  }

  private showPet(pet: ZaRUDPet): void {
    this.view.touchable = true;
    // Needed even after a paid egg: the coins are spent before the egg count rises, so a refresh
    // during payment would still show the old price.
    this.showPrice();
    SoundMgr.instance.playSound('ZaRUD/pet');
    WindowMgr.Instance.openWindow(ZaRudPetGotWnd, pet);
  }
}
