import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { flyReward } from '#shell/effects/flyReward';
import { PointingHand } from '#shell/effects/PointingHand';
import { HiddenPanelTrigger } from '#shell/launcher/HiddenPanelTrigger';
import { pictureOf } from '../goods/goods.ts';
import { unloadGuns } from '../raid/weapons/Magazine.ts';
import { HomeWnd } from '../ui/DovaVev.gen.ts';
import { MaoScreen } from '../windows.ts';
import { CampGift } from './CampGift.ts';
import { Camp } from './camp/Camp.ts';
import { homeButtons, showButtonsOfPlatform, showPosters } from './homeButtons.ts';
import { playBaseMusic } from './music.ts';
import { showNews } from './news.ts';
import { needsGun, nextStep } from './nextStep.ts';

const FLYING_COINS = 6;
const COIN_EVERY_MS = 70;

/** The cat's base: every raid begins here, and here its loot comes home. It stays open beneath all that it leads to. */
export class MaoHomeWnd extends MaoScreen<HomeWnd> {
  private gift!: CampGift;
  private camp: Camp | null = null;

  constructor() {
    super(HomeWnd);
  }

  protected override onConstruct(): void {
    const { view } = this;
    for (const [button, act] of homeButtons(view, this)) this.addButton(button, act);
    showButtonsOfPlatform(view, this);
    view.m_cdBtn.addScript(new HiddenPanelTrigger());
    this.gift = view.m_giftBtn.addScript(new CampGift(view.m_lbMove2, () => this.onGiven()));
    view.m_hand.addScript(new PointingHand(() => this.nextForNewcomer(), { staysInsideTarget: true }));
    PlatMgr.AdSdk.showLoopBanner();
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_Mao_GO_HOME, this, this.onBackHome);
    EventBus.On(EventNames.MVC_MAP_CHANGED, this, this.onMapChanged);
    EventBus.On(EventNames.MVC_Mao_GAME_START, this, () => this.camp?.clearCritters());
    EventBus.On(EventNames.MVC_CASHMAO_CHANGE, this, this.showNews);
    playBaseMusic();
    unloadGuns();
    this.onMapChanged();
    this.enterCamp();
    this.showNews();
    this.gift.offer();
  }

  protected override onHide(): void {
    super.onHide();
    this.leaveCamp();
  }

  override onReturn(): void {
    playBaseMusic();
    this.showNews();
  }

  private enterCamp(): void {
    this.camp = this.view.m_homeMap.addScript(new Camp());
  }

  private leaveCamp(): void {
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

  private showNews(): void {
    showNews(this.view);
    showPosters(this.view);
  }

  /** The cat takes the gun at once, wherever it is to be seen. */
  private onGiven(): void {
    const { view } = this;
    for (let i = 0; i < FLYING_COINS; i++)
      this.clock.once(i * COIN_EVERY_MS, view, () =>
        flyReward(view, pictureOf('coin'), view.m_giftBtn, view.m_coin),
      );
    EventBus.Send(EventNames.MVC_Wear_EQ);
    this.showNews();
  }

  /** All data were cleared: nobody has been here yet. */
  startAnew(): void {
    this.leaveCamp();
    this.enterCamp();
    this.onMapChanged();
    // The purse listens to it, and so do the badges.
    EventBus.Send(EventNames.MVC_CASHMAO_CHANGE);
    this.gift.beginAnew();
  }

  private nextForNewcomer(): DisplayObject | null {
    const { view, gift } = this;
    // What the gift is can still be read beside the hand.
    if (gift.hasGun && needsGun()) return view.m_giftBtn.visible ? view.m_giftBtn.m_picture : null;
    switch (nextStep()) {
      case 'gun':
      case 'bullets':
        return view.m_gunShopBtn;
      case 'raid':
        return view.m_startGameBtn;
      case null:
        return null;
      default:
        return view.m_eqBtn;
    }
  }
}
