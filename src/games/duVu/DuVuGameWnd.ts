import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { holdOneOf } from '#shell/controls/holdOneOf';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { strikeWhileHeld } from '#shell/controls/strikeWhileHeld';
import { BelowTips } from '#shell/effects/BelowTips';
import { Tremor } from '#shell/effects/Tremor';
import { setUpPlatformButtons } from '#shell/launch/platformButtons';
import type { Box } from '#shell/map/boxes';
import { overlap } from '#shell/map/boxes';
import { follow } from '#shell/map/follow';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { DuVuEvents } from './DuVuEvents.ts';
import { FightGuide } from './FightGuide.ts';
import { Arena } from './fight/Arena.ts';
import { DuVuBossScript } from './fight/DuVuBossScript.ts';
import { DuVuEnemyScript } from './fight/DuVuEnemyScript.ts';
import { DuVuPlayerScript } from './fight/DuVuPlayerScript.ts';
import type { MapName } from './maps.ts';
import { createMap, partsOf } from './maps.ts';
import { DuVuBoss, DuVuEnemy, DuVuPlayer, HomeWnd } from './ui/GameDuVu.gen.ts';
import { DuVuAttributeWnd } from './windows/DuVuAttributeWnd.ts';
import { DuVuExitWnd } from './windows/DuVuExitWnd.ts';
import { DuVuMapSelectWnd } from './windows/DuVuMapSelectWnd.ts';
import { DuVuResultWnd } from './windows/DuVuResultWnd.ts';
import { ReLifeWnd } from './windows/ReLifeWnd.ts';

/** Who has paid for his life is left alone for so long. */
const SAFE_MS = 3000;
/** So long one sees what the last blow has done. */
const LAST_BLOW_MS = 900;
const STANCES = 3;

/** Home, the mountain and the arena: one of them at a time, and the fighter goes from one to the next. */
export class DuVuGameWnd extends GameScreen<HomeWnd> {
  private m_walls: readonly Box[] = [];
  private m_sxRects: readonly Box[] = [];
  private m_gqRects: readonly Box[] = [];
  private m_duvuComp: DuVuPlayer | null = null;
  private m_duvuScript: DuVuPlayerScript | null = null;
  /** Each run ends once. */
  private isOver = false;
  private readonly tremor = new Tremor();
  private arena!: Arena;

  constructor() {
    super(HomeWnd, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_gameUI: ui, m_startBtn } = this.view;
    m_startBtn.visible = false;
    ui.m_ctrl.addScript(new SteeringJoystick());
    strikeWhileHeld(ui.m_atkBtn, 'J', () => EventBus.Send(EventNames.MVC_ATK_NORMAL));
    holdOneOf([[ui.m_gunAtkBtn, 'K']], (held, before) => {
      if (held !== before) EventBus.Send(EventNames.MVC_ATK_SKILL, [held !== null]);
    });
    this.addButton(ui.m_backBtn, () => WindowMgr.Instance.openWindow(DuVuExitWnd));
    this.addButton(ui.m_gunBtn, () => this.onClickGunBtn());
    this.addButton(ui.m_tjBtn, () => EventBus.Send(EventNames.MVC_ATK_TUIJIN));
    this.addButton(ui.m_hlBtn, () => EventBus.Send(EventNames.MVC_USE_HULU));
    this.addButton(ui.m_langBtn, () => EventBus.Send(EventNames.MVC_USE_SKILL, [1]));
    this.addButton(ui.m_dsBtn, () => EventBus.Send(EventNames.MVC_USE_SKILL, [2]));
    this.addButton(ui.m_handBtn, () => {
      if (ui.m_handBtn.data === 'gq') WindowMgr.Instance.openWindow(DuVuMapSelectWnd);
      else WindowMgr.Instance.openWindow(DuVuAttributeWnd);
    });
    const keys: readonly (readonly [DisplayObject, string])[] = [
      [ui.m_gunBtn, 'Q'],
      [ui.m_tjBtn, 'L'],
      [ui.m_hlBtn, 'H'],
      [ui.m_langBtn, 'U'],
      [ui.m_dsBtn, 'I'],
      [ui.m_handBtn, 'E'],
    ];
    for (const [button, key] of keys) button.addScript(new ButtonKey(key));
    this.arena = new Arena(ui.m_timeTF, (x, y) => this.initEnemy(x, y, true));
    ui.m_hint.addScript(new FightGuide(this.view));
    ui.m_hint.addScript(new BelowTips());
    PlatMgr.AdSdk.showLoopBanner();
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_CHANGE_MAP, this, this.changeMap);
    EventBus.On(EventNames.MVC_UP_LEVEL, this, this.onUpLevel);
    EventBus.On(EventNames.MVC_RELIFE_WND, this, this.onRelifeWnd);
    EventBus.On(EventNames.MVC_MALORELIFE, this, this.onRelife);
    EventBus.On(EventNames.MVC_SHOW_RESULT, this, this.onShowResult);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    EventBus.On(DuVuEvents.MVC_DUVU_TREMBLE, this, (force: number) => this.tremor.begin(force));
    SoundMgr.instance.playMusic('DuVu/bgm');
    this.changeMap('HomeMap');
  }

  protected override onHide(): void {
    super.onHide();
    this.arena.close();
    gameClock.clear(this, this.showResult);
    const { m_gameMap, m_gameE, m_gameR } = this.view.m_game;
    for (const layer of [m_gameMap, m_gameE, m_gameR]) layer.disposeChildren();
    this.m_duvuComp = null;
    this.m_duvuScript = null;
  }

  protected override update(): void {
    const { m_game } = this.view;
    if (!this.m_duvuComp) return;
    follow(m_game, this.m_duvuComp);
    this.tremor.shake(m_game);
    this.checkTrigger(this.m_duvuComp);
  }

  // ---- Maps

  private changeMap(name: MapName): void {
    this.arena.close();
    gameClock.clear(this, this.showResult);
    this.isOver = false;
    this.initMap(name);
    const { m_gameUI, m_ysBtn, m_tableBtn, m_moreBtn } = this.view;
    const isHome = name === 'HomeMap';
    const isArena = name === 'GameWsMap';
    m_gameUI.m_backBtn.visible = isHome;
    m_gameUI.m_mode.selectedIndex = isArena ? 1 : 0;
    if (isHome) setUpPlatformButtons(this.view);
    else for (const button of [m_ysBtn, m_tableBtn, m_moreBtn]) button.visible = false;
    if (isArena) this.arena.open();
  }

  private initMap(name: MapName): void {
    const { m_game } = this.view;
    GameData.inst.gameCoin = 0;
    m_game.m_gameMap.disposeChildren();
    m_game.m_gameE.disposeChildren();
    const map = m_game.m_gameMap.addChild(createMap(name));
    m_game.setSize(map.width, map.height);
    const { walls, training, ways, player, enemies, bosses } = partsOf(map);
    this.m_walls = walls;
    this.m_sxRects = training;
    this.m_gqRects = ways;
    const fighter = this.initPlayer();
    if (player) fighter.moveTo(player.x, player.y);
    for (const { x, y } of enemies) this.initEnemy(x, y, false);
    for (const { x, y } of bosses) this.initBoss(x, y);
  }

  /** One fighter goes from map to map, and learns of the walls of each. */
  private initPlayer(): DuVuPlayer {
    const { m_gameUI, m_game } = this.view;
    this.m_duvuComp ??= m_game.m_gameR.addChild(DuVuPlayer.createInstance());
    this.m_duvuScript ??= this.m_duvuComp.addScript(new DuVuPlayerScript(m_gameUI));
    this.m_duvuScript.m_walls = this.m_walls;
    return this.m_duvuComp;
  }

  private initEnemy(x: number, y: number, isWs: boolean): void {
    const enemy = this.view.m_game.m_gameE.addChild(DuVuEnemy.createInstance().moveTo(x, y));
    enemy.addScript(new DuVuEnemyScript(this.m_walls, this.initPlayer(), isWs));
  }

  private initBoss(x: number, y: number): void {
    const boss = this.view.m_game.m_gameE.addChild(DuVuBoss.createInstance().moveTo(x, y));
    boss.addScript(new DuVuBossScript(this.m_walls, this.initPlayer()));
  }

  /** What the fighter stands on; a way out counts more than a place to train. */
  private checkTrigger(fighter: DuVuPlayer): void {
    const { m_handBtn } = this.view.m_gameUI;
    const body = fighter.boundsInParent();
    const isOn = (areas: readonly Box[]) => areas.some((area) => overlap(area, body));
    m_handBtn.data = isOn(this.m_gqRects) ? 'gq' : isOn(this.m_sxRects) ? 'sx' : null;
    m_handBtn.visible = m_handBtn.data !== null;
    m_handBtn.text = m_handBtn.data === 'gq' ? '出发' : '练功';
  }

  // ---- What happens

  private onClickGunBtn(): void {
    const { m_gunBtn, m_gunAtkBtn } = this.view.m_gameUI;
    const stance = (m_gunBtn.m_gun.selectedIndex + 1) % STANCES;
    m_gunBtn.m_gun.selectedIndex = stance;
    m_gunAtkBtn.m_gun.selectedIndex = stance;
    EventBus.Send(EventNames.MVC_CHANGE_SKILL, [stance]);
  }

  private onUpLevel(): void {
    SoundMgr.instance.playSound('DuVu/shengji');
    WindowMgr.Instance.openWindow(DuVuAttributeWnd);
  }

  private onRelifeWnd(): void {
    if (!this.isOver) WindowMgr.Instance.openWindow(ReLifeWnd);
  }

  private onRelife(): void {
    this.m_duvuScript?.protect(SAFE_MS);
    EventBus.Send(EventNames.MVC_USE_SKILL_SUCCESS, [SAFE_MS]);
  }

  /** Who falls with the last blow has won all the same: nobody asks him for his life any more. */
  private onShowResult(): void {
    if (this.isOver) return;
    this.isOver = true;
    WindowMgr.Instance.getOpenWindow(ReLifeWnd)?.close();
    const stands = this.view.m_gameUI.m_SXComp.m_barH.value > 0;
    SoundMgr.instance.playSound(stands ? 'DuVu/win' : 'DuVu/lose');
    gameClock.once(stands ? LAST_BLOW_MS : 0, this, this.showResult);
  }

  private showResult(): void {
    WindowMgr.Instance.openWindow(DuVuResultWnd);
  }
}
