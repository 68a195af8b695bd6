import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { flyReward } from '#shell/effects/flyReward';
import { PointingHand } from '#shell/effects/PointingHand';
import { HiddenPanelTrigger } from '#shell/launcher/HiddenPanelTrigger';
import { pictureUrl } from '../goods/goods.ts';
import { unloadGuns } from '../raid/weapons/Magazine.ts';
import { HomeWnd } from '../ui/DovaVev.gen.ts';
import { MaoScreen } from '../windows.ts';
import { updateHomeBadges } from './badges.ts';
import { CampGift } from './CampGift.ts';
import { Camp } from './camp/Camp.ts';
import { homeButtonClickHandlers, setUpOptionalButtons, showPosters } from './homeButtons.ts';
import { playBaseMusic } from './music.ts';
import { needsFirstWeapon, nextStep } from './nextStep.ts';

const FLYING_COIN_COUNT = 6;
const FLYING_COIN_INTERVAL_MS = 70;

/**
 * The home window: the player walks around the base and opens all other windows from here. It stays open below them.
 */
export class MaoHomeWnd extends MaoScreen<HomeWnd> {
  private gift!: CampGift;
  private camp: Camp | null = null;

  constructor() {
    super(HomeWnd);
  }

  protected override onConstruct(): void {
    const { view } = this;
    const { m_cdBtn: hiddenPanelButton, m_lbMove2: giftSwing } = view;
    for (const [button, onPress] of homeButtonClickHandlers(view, this)) this.addButton(button, onPress);
    setUpOptionalButtons(view, this);
    hiddenPanelButton.addScript(new HiddenPanelTrigger());
    this.gift = view.m_giftBtn.addScript(new CampGift(giftSwing, () => this.onGiftReceived()));
    view.m_hand.addScript(new PointingHand(() => this.pointingHandTarget(), { staysInsideTarget: true }));
    PlatMgr.AdSdk.showLoopBanner();
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_Mao_GO_HOME, this, this.onBackHome);
    EventBus.On(EventNames.MVC_MAP_CHANGED, this, this.onMapChanged);
    EventBus.On(EventNames.MVC_Mao_GAME_START, this, () => this.camp?.clearCritters());
    EventBus.On(EventNames.MVC_CASHMAO_CHANGE, this, this.refreshButtons);

    playBaseMusic();
    // The guns are still loaded if the game was closed during a raid.
    unloadGuns();
    this.onMapChanged();
    this.createCamp();
    this.refreshButtons();
    this.gift.offerLater();
  }

  protected override onHide(): void {
    super.onHide();
    this.removeCamp();
  }

  override onReturn(): void {
    playBaseMusic();
    this.refreshButtons();
  }

  private createCamp(): void {
    this.camp = this.view.m_homeMap.addScript(new Camp());
  }

  private removeCamp(): void {
    if (this.camp) this.view.m_homeMap.removeScript(this.camp);
    this.camp = null;
  }

  private onBackHome(): void {
    this.camp?.spawnCritters();
    playBaseMusic();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }

  private onMapChanged(): void {
    this.view.m_levelBtn.m_level.selectedIndex = GameData.inst.GameLevel;
  }

  private refreshButtons(): void {
    updateHomeBadges(this.view);
    showPosters(this.view);
  }

  private onGiftReceived(): void {
    this.showFlyingCoins();
    // The gift may have contained a gun, which the cat has already equipped.
    EventBus.Send(EventNames.MVC_Wear_EQ);
    this.refreshButtons();
  }

  /** Some coins fly from the gift to the label with the player's coins, one after the other. */
  private showFlyingCoins(): void {
    const { view } = this;
    for (let i = 0; i < FLYING_COIN_COUNT; i++)
      this.clock.once(i * FLYING_COIN_INTERVAL_MS, view, () =>
        flyReward(view, pictureUrl('coin'), view.m_giftBtn, view.m_coin),
      );
  }

  /** Shows the base as in a new game. */
  onSaveDeleted(): void {
    this.removeCamp();
    this.createCamp();
    this.onMapChanged();
    // Updates the coin label and the badges.
    EventBus.Send(EventNames.MVC_CASHMAO_CHANGE);
    this.gift.onSaveDeleted();
  }

  /** Points to the button for the next step. For a player without any weapon, this is the gift with a gun. */
  private pointingHandTarget(): DisplayObject | null {
    const { view } = this;
    if (this.gift.offersGun && needsFirstWeapon()) return this.visibleGiftPicture();
    switch (nextStep()) {
      case 'gun':
      case 'bullets':
        return view.m_gunShopBtn;
      case 'raid':
        return view.m_startGameBtn;
      case null:
        return null;
      // All other steps happen in the warehouse.
      default:
        return view.m_eqBtn;
    }
  }

  /** The picture of the gift, so that its text stays readable; null until the gift has appeared. */
  private visibleGiftPicture(): DisplayObject | null {
    const { m_giftBtn } = this.view;
    return m_giftBtn.visible ? m_giftBtn.m_picture : null;
  }
}
