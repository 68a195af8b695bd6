import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ZaRUDMonster, ZaRUDRole } from '#core/rows/zaRUD';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { stage, within } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { strikeWhileHeld } from '#shell/controls/strikeWhileHeld';
import { TouchJoystick } from '#shell/controls/TouchJoystick';
import { BelowTips } from '#shell/effects/BelowTips';
import { showDamage } from '#shell/effects/damageNumber';
import { flyReward } from '#shell/effects/flyReward';
import { playClip } from '#shell/effects/playClip';
import { middleOf, overlap } from '#shell/map/boxes';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Guide } from './Guide.ts';
import { eggPrice, pictureOf } from './pets.ts';
import { Shrine } from './Shrine.ts';
import { Coin, EventPoint, GameWnd, Map as LandMap, Monster, Role } from './ui/GameZaRUD.gen.ts';
import { KnockEggWnd } from './windows/KnockEggWnd.ts';
import { PetBagWnd } from './windows/PetBagWnd.ts';
import { ZaRudPauseWnd } from './windows/ZaRudPauseWnd.ts';
import { piecesOf, ZaRudCoinFly } from './ZaRudCoinFly.ts';
import { ZaRudEventTag } from './ZaRudEventTag.ts';
import { ZaRudMonsterScript } from './ZaRudMonsterScript.ts';
import { ZaRudPlayerScript } from './ZaRudPlayerScript.ts';

/** What the names of the map's children begin with. */
const MONSTER = 'monster';
const EVENT = 'event';

/** A land where monsters stand and wait, and eggs lie in their nest. */
export class ZaRudGameWnd extends GameScreen<GameWnd> {
  private m_eventComps: EventPoint[] = [];
  private m_eventKnockEgg: EventPoint | null = null;
  private m_roleComp: Role | null = null;
  private monsters: ZaRudMonsterScript[] = [];
  /** Where the role stands now. */
  private eventHere: EventPoint | null = null;
  private guide!: Guide;

  constructor() {
    super(GameWnd);
  }

  protected override onConstruct(): void {
    const ui = this.view.m_gameUI;
    ui.m_joystick.addScript(new TouchJoystick());
    strikeWhileHeld(ui.m_atkBtn, 'J', () => EventBus.Send(EventNames.MVC_ZARUD_TOUCH_ATTACK));
    this.addButton(ui.m_handBtn, () => this.useHand());
    this.addButton(ui.m_pauseBtn, () => WindowMgr.Instance.openWindow(ZaRudPauseWnd));
    this.addButton(ui.m_petBagBtn, () => WindowMgr.Instance.openWindow(PetBagWnd));
    ui.m_handBtn.addScript(new ButtonKey('E'));
    ui.m_petBagBtn.addScript(new ButtonKey('B'));
    this.guide = ui.m_hint.addScript(new Guide(ui, () => this.scene()));
    ui.m_hint.addScript(new BelowTips());
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('ZaRUD/bgm');
    EventBus.On(EventNames.MVC_ZARUD_MONSTER_DEAD, this, this.onMonsterDead);
    EventBus.On(EventNames.MVC_ZARUD_EXP_CHANGE, this, this.expChange);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    EventBus.On(EventNames.MVC_ZARUD_EGG_KNOCKED, this, this.refreshEggPrice);
    EventBus.On(EventNames.MVC_ZARUD_SUB_HP, this, this.showSubHp);
    this.initGame();
  }

  protected override onHide(): void {
    super.onHide();
    this.m_roleComp = null;
    this.view.m_game.disposeChildren();
  }

  protected override update(): void {
    const { m_roleComp, view } = this;
    if (!m_roleComp) return;
    this.updateEvents(m_roleComp);
    const { m_game } = view;
    m_game.moveTo(
      within(stage.width / 2 - m_roleComp.x, stage.width - m_game.width, 0),
      within(stage.height / 2 - m_roleComp.y, stage.height - m_game.height, 0),
    );
  }

  // ---- The scene

  private initGame(): void {
    const { m_game } = this.view;
    const map = m_game.addChild(LandMap.createInstance());
    m_game.setSize(map.width, map.height);
    this.initMap(map);
    this.initRole(map);
    this.refreshEggPrice();
  }

  private initMap(map: LandMap): void {
    this.m_eventComps = [];
    this.monsters = [];
    for (const child of map.children) {
      const [kind, what = ''] = child.name.split('_');
      if (kind === MONSTER) this.addMonster(child, Number(what));
      else if (kind === EVENT && child instanceof EventPoint) this.addEvent(child, what);
    }
  }

  private addMonster({ x, y }: DisplayObject, id: number): void {
    const row = TableMgr.inst.sys_ZaRUDMonster.getData(id);
    if (!row) return;
    const monster = this.view.m_game.addChild(Monster.createInstance()).moveTo(x, y);
    this.monsters.push(monster.addScript(new ZaRudMonsterScript(row)));
  }

  private addEvent(point: EventPoint, tag: string): void {
    const { m_atkDbBtn, m_hpDbBtn } = this.view.m_gameUI;
    this.m_eventComps.push(point);
    if (tag === ZaRudEventTag.KnockEgg) this.m_eventKnockEgg = point;
    if (tag === ZaRudEventTag.Atk) point.addScript(new Shrine(tag, m_atkDbBtn));
    if (tag === ZaRudEventTag.Hp) point.addScript(new Shrine(tag, m_hpDbBtn));
  }

  private initRole(map: LandMap): void {
    const role = this.view.m_game.addChild(Role.createInstance());
    role.addScript(new ZaRudPlayerScript(map));
    this.m_roleComp = role;
    this.guide.accompany(role, map);
  }

  private refreshEggPrice(): void {
    if (this.m_eventKnockEgg) this.m_eventKnockEgg.text = eggPrice() > 0 ? `${eggPrice()}` : '免费';
  }

  // ---- Places where something can be done

  private updateEvents(role: Role): void {
    const { m_handBtn } = this.view.m_gameUI;
    const here = this.m_eventComps.findLast((point) => overlap(point, role)) ?? null;
    const isAtNest = here === this.m_eventKnockEgg;
    this.eventHere = here;
    m_handBtn.visible = here !== null;
    m_handBtn.text = isAtNest ? '敲蛋' : '翻倍';
    m_handBtn.m_video.visible = !isAtNest && here?.m_c1.selectedIndex === 0;
  }

  private useHand(): void {
    if (this.eventHere === this.m_eventKnockEgg) WindowMgr.Instance.openWindow(KnockEggWnd);
    else this.eventHere?.getScript(Shrine)?.use();
  }

  // ---- What becomes of blows

  private onMonsterDead({ Coin: gold }: ZaRUDMonster, monster: Monster): void {
    const { m_roleComp, view } = this;
    if (!m_roleComp) return;
    const { x, y } = middleOf(monster);
    playClip(view.m_game, 'GameZaRUD', 'puff', x, y);
    for (const worth of piecesOf(gold)) {
      const coin = view.m_game.addChild(Coin.createInstance()).moveTo(x, y);
      coin.addScript(new ZaRudCoinFly(m_roleComp, worth, (taken) => this.showTaken(taken)));
    }
  }

  private showTaken(coin: Coin): void {
    flyReward(this.view, pictureOf('coin'), coin, this.view.m_gameUI.m_coin.m_coin);
  }

  private showSubHp(_x: number, _y: number, value: number, victim: DisplayObject): void {
    showDamage(this.view.m_game, victim, Math.round(value), victim === this.m_roleComp ? 'lost' : 'dealt');
  }

  private expChange({ Lv, UpExp = 0 }: ZaRUDRole, exp: number): void {
    const { m_levelBar } = this.view.m_gameUI;
    const isLast = UpExp <= 0;
    m_levelBar.m_LvTF.text = isLast ? '满级' : `等级 ${Lv}`;
    if (!isLast) m_levelBar.max = UpExp;
    m_levelBar.value = isLast ? m_levelBar.max : exp;
    m_levelBar.m_title.visible = !isLast;
  }

  // ---- For the guide

  private scene() {
    const { m_roleComp: role, m_eventKnockEgg: nest, monsters, eventHere } = this;
    if (!role || !nest) return null;
    return { role, nest, monsters, isAtNest: eventHere === nest, coins: this.view.m_game.childrenOf(Coin) };
  }
}
