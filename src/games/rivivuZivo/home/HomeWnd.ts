import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { canShowMoreGames } from '#platform/gates';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import { Figure } from '#shell/Figure';
import { launch } from '#shell/launch/launch';
import { setUpPlatformButtons } from '#shell/launch/platformButtons';
import { HiddenPanelTrigger } from '#shell/launcher/HiddenPanelTrigger';
import type { BaseWindow, ViewClass } from '#shell/window/BaseWindow';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Belongings } from '../Belongings.ts';
import type { DegreeButton, DuoHome, OneHome, PlaceButton, StandingRole } from '../ui/GameRivivuZivo.gen.ts';
import { pictureOf, pictureOfSkin } from '../wares.ts';
import { ownedWeapons } from '../weapons.ts';
import { degreeOf, topLevel } from './degrees.ts';
import { canBuyBetterWeapon, canHaveNewSkin, canRise, countToSell } from './news.ts';
import type { RoleData } from './ownerOf.ts';
import { RivivuZivoPauseWnd } from './RivivuZivoPauseWnd.ts';

const MUSIC = 'RivivuZivo/home';
const WELCOME_MS = 1000;

type Door = 'run' | 'shop' | 'sale' | 'warehouse' | 'degree' | 'skins';
/** What a home leads to. */
export type Doors = Readonly<Record<Door, new () => BaseWindow>>;

/** Where players come back to from every run. It stays open beneath all that it leads to. */
export abstract class HomeWnd<View extends OneHome | DuoHome> extends GameScreen<View> {
  /** What a newcomer is shown to press. */
  private next: DisplayObject | null = null;

  constructor(
    view: ViewClass<View>,
    private readonly mode: 1 | 2,
  ) {
    super(view);
  }

  /** Who is at home, or the one of two who is chosen. */
  protected abstract get owner(): Belongings;
  protected abstract readonly doors: Doors;
  /** For whom they are opened, where there are two. */
  protected get whose(): RoleData | null {
    return null;
  }
  protected abstract get levelButton(): DegreeButton;
  protected abstract get hiddenButton(): DisplayObject;
  protected abstract showRoles(): void;

  protected override onConstruct(): void {
    const { view } = this;
    setUpPlatformButtons(view);
    view.m_gamesBtn.visible = canShowMoreGames();
    // Two go together, whoever of them is chosen.
    this.addButton(view.m_startBtn, () => WindowMgr.Instance.openWindow(this.doors.run));
    this.addButton(view.m_shopBtn, () => this.enter('shop'));
    this.addButton(view.m_bagBtn, () => this.enter('sale'));
    this.addButton(view.m_ckBtn, () => this.enter('warehouse'));
    this.addButton(view.m_skinBtn, () => this.enter('skins'));
    this.addButton(this.levelButton, () => this.openDegree());
    this.addButton(view.m_gamesBtn, () => launch('openGameList'));
    this.addButton(view.m_pauseBtn, () => WindowMgr.Instance.openWindow(RivivuZivoPauseWnd));
    this.hiddenButton.addScript(new HiddenPanelTrigger());
    view.m_hand.addScript(new PointingHand(() => this.next));
    PlatMgr.AdSdk.showLoopBanner();
  }

  protected override onShow(): void {
    super.onShow();
    GameData.inst.rivivuZivoModel = this.mode;
    EventBus.Send(EventNames.MVC_RivivuZivo_MONEY);
    SoundMgr.instance.playMusic(MUSIC);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    EventBus.On(EventNames.MVC_RivivuZivo_HOME, this, this.onBattleHome);
    EventBus.On(EventNames.MVC_RivivuZivo_PLAYER_LEVEL_UP, this, this.onPlayerLevelUp);
    for (const event of [EventNames.MVC_RivivuZivo_MONEY, EventNames.MVC_RivivuZivo_BAG])
      EventBus.On(event, this, this.showNews);
    this.showAll();
    for (const [i, place] of this.yard.entries()) place.addChild(new Figure(`RivivuZivo/${i + 1}`));
  }

  protected override onHide(): void {
    super.onHide();
    for (const place of this.yard) place.disposeChildren();
    this.clock.clearAll(this);
  }

  override onReturn(): void {
    // The game list brings its own.
    SoundMgr.instance.ensureMusic(MUSIC);
    this.showAll();
  }

  private get yard(): readonly DisplayObject[] {
    const { m_p1, m_p2, m_p3, m_p4, m_p5 } = this.view;
    return [m_p1, m_p2, m_p3, m_p4, m_p5];
  }

  private onBattleHome(success: boolean): void {
    if (success) this.clock.once(WELCOME_MS, this, () => Tips.showTips('平安到家！'));
    SoundMgr.instance.playMusic(MUSIC);
  }

  // ---- What is to be seen

  protected showAll(): void {
    this.onPlayerLevelUp();
    this.showRoles();
  }

  private onPlayerLevelUp(): void {
    this.levelButton.text = `当前学位：${degreeOf(this.owner.level)}`;
    this.showNews();
  }

  /** In the corners of the buttons: what can be done there now. */
  protected showNews(): void {
    const { view, owner } = this;
    const toSell = countToSell(owner);
    tell(view.m_bagBtn, toSell > 0, String(toSell));
    tell(view.m_shopBtn, canBuyBetterWeapon(owner));
    tell(view.m_skinBtn, canHaveNewSkin(owner));
    tell(this.levelButton, canRise(owner));
    this.next = this.nextForNewcomer(owner);
  }

  protected showRole(role: StandingRole, { skin, weapon }: Belongings): void {
    role.icon = pictureOfSkin(skin);
    role.m_weapon.icon = pictureOf(TableMgr.inst.sys_RivivuZivoEq.getData(weapon)?.Icon);
  }

  /** Whoever has no weapon yet is led from the sale to the shop, and on into the school. */
  protected nextForNewcomer(owner: Belongings): DisplayObject | null {
    const { view } = this;
    if (ownedWeapons(owner).length) return null;
    if (canBuyBetterWeapon(owner)) return view.m_shopBtn;
    return countToSell(owner) ? view.m_bagBtn : view.m_startBtn;
  }

  // ---- What is pressed

  private openDegree(): void {
    if (this.owner.level < topLevel()) this.enter('degree');
    else Tips.showTips('已满级！');
  }

  private enter(door: Door): void {
    WindowMgr.Instance.openWindow(this.doors[door], this.whose);
  }
}

/** In the corner of a button: that something can be done there. */
export function tell({ m_news }: PlaceButton | DegreeButton, isNew: boolean, what = '!'): void {
  m_news.visible = isNew;
  m_news.text = what;
}
