import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DLguai } from '#core/rows/douLuo';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { Rectangle } from '#engine';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import { Boost } from '#shell/controls/Boost';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { strikeWhileHeld } from '#shell/controls/strikeWhileHeld';
import { BelowTips } from '#shell/effects/BelowTips';
import { overlap } from '#shell/map/boxes';
import { follow } from '#shell/map/follow';
import { WayFinder } from '#shell/map/WayFinder';
import { WayPointer } from '#shell/map/WayPointer';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Group } from '#toolkit';
import { RISE_S } from './advice.ts';
import { DouLuoMonsterScript } from './DouLuoMonsterScript.ts';
import { DouLuoPlayerScript } from './DouLuoPlayerScript.ts';
import { Guide } from './Guide.ts';
import type { Prop } from './goods.ts';
import { bestWeapon, countOfProp, pictureOf, propsInBag, showProp, slotOf } from './goods.ts';
import { Loot } from './Loot.ts';
import type { DoubleBtn } from './ui/GameDouLuo.gen.ts';
import { ArenaMap, BagBtn1, GameWnd, MonsterComp, PlayerComp, WayArrow } from './ui/GameDouLuo.gen.ts';
import { DlBagWnd } from './windows/DlBagWnd.ts';
import { DouLuoPauseWindow } from './windows/DouLuoPauseWindow.ts';
import { DouLuoWeaponShopWindow } from './windows/DouLuoWeaponShopWindow.ts';

const PLACES = 9;
const MOST_MONSTERS = 5;
const BOOST_SECONDS = 1800;
/** Over all else in the world. */
const IN_FRONT = 100;

/** An arena with nine places where monsters rise, and a shop. What falls from them makes the player stronger. */
export class DouLuoGameWnd extends GameScreen<GameWnd> {
  private m_map: ArenaMap | null = null;
  private m_playerComp: PlayerComp | null = null;
  private m_playerRect = new Rectangle();
  private m_shopRect = new Rectangle();
  private m_monsterNum: number[] = [];
  private loot!: Loot;
  /** What the attack button uses. */
  private held: Prop | null = null;
  private guide!: Guide;

  constructor() {
    super(GameWnd, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    const ui = this.view.m_gameUI;
    ui.m_ctrl.addScript(new SteeringJoystick());
    // Who keeps it down strikes on, but drinks only once.
    strikeWhileHeld(ui.m_atkBtn, 'J', (isPress) => {
      if (isPress || this.held?.type !== DlGoodsType.YS) EventBus.Send(EventNames.MVC_DL_ATK_TOUCH);
    });
    this.addButton(ui.m_pauseBtn, () => WindowMgr.Instance.openWindow(DouLuoPauseWindow));
    this.addButton(ui.m_bagBtn, () => WindowMgr.Instance.openWindow(DlBagWnd));
    this.addButton(ui.m_handBtn, () => this.useHand());
    boost(ui.m_atkDbBtn, 'dbAtkTime');
    boost(ui.m_coinDbBtn, 'dbCoinTime');
    ui.m_bagBtn.addScript(new ButtonKey('B'));
    ui.m_handBtn.addScript(new ButtonKey('E'));
    ui.m_bagList.setRenderer(BagBtn1, (slot, i) => showProp(slot, i, this.held));
    ui.m_bagList.onClickRow = (_slot, i) => this.onSelectProp(propsInBag()[i] ?? null);
    this.guide = ui.m_hint.addScript(new Guide(ui, () => this.scene()));
    ui.m_hint.addScript(new BelowTips());
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_BAG_CHANGED, this, this.onBagChanged);
    EventBus.On(EventNames.MVC_SELECT_PROP, this, this.onSelectProp);
    EventBus.On(EventNames.MVC_MONSTOR_DIE, this, this.onMonsterDie);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    SoundMgr.instance.playMusic('DouLuo/bgm');
    this.initGame();
  }

  protected override onHide(): void {
    super.onHide();
    this.clock.clearAll(this);
    this.m_playerComp = null;
    this.m_map = null;
    this.view.m_game.disposeChildren();
  }

  protected override update(): void {
    const { m_playerComp, view } = this;
    if (!m_playerComp) return;
    follow(view.m_game, m_playerComp);
    this.m_playerRect = m_playerComp.boundsInParent();
    const { m_handBtn } = view.m_gameUI;
    m_handBtn.visible = this.isInShop || this.hasSoulHere;
    m_handBtn.text = this.isInShop ? '进店' : '捡魂';
    this.loot.takeCoins(this.m_playerRect);
  }

  // ---- The scene

  private initGame(): void {
    const map = this.initMap();
    this.initPlayer(map);
    this.loot = new Loot(this.view);
    this.m_monsterNum = Array<number>(PLACES).fill(0);
    this.checkMonster();
    this.clock.loop(RISE_S * 1000, this, this.checkMonster);
    this.onSelectProp(bestWeapon());
  }

  private initMap(): ArenaMap {
    const { m_game } = this.view;
    const map = m_game.addChild(ArenaMap.createInstance());
    m_game.setSize(map.width, map.height);
    this.m_shopRect = map.m_shop.boundsInParent();
    this.m_map = map;
    return map;
  }

  private initPlayer(map: ArenaMap): void {
    const { m_game } = this.view;
    const walls = map
      .childrenOf(Group)
      .flatMap(({ members }) => members.map((wall) => wall.boundsInParent()));
    const player = m_game.addChild(PlayerComp.createInstance());
    player.position.copyFrom(map.m_start.position);
    player.zIndex = IN_FRONT;
    player.addScript(new DouLuoPlayerScript(map, walls));
    this.m_playerComp = player;
    const arrow = m_game.addChild(WayArrow.createInstance());
    arrow.zIndex = IN_FRONT - 1;
    arrow.addScript(
      new WayPointer(
        player,
        new WayFinder(
          map,
          walls.map((wall) => feetOf(wall, player)),
        ),
        () => this.guide.goals,
      ),
    );
  }

  // ---- Monsters

  private checkMonster(): void {
    this.m_monsterNum.forEach((count, place) => {
      if (count < MOST_MONSTERS && this.createMonstor(place)) this.m_monsterNum[place] = count + 1;
    });
  }

  private createMonstor(place: number): boolean {
    const rows = TableMgr.inst.sys_DLguai.getArr().filter(({ MapId }) => MapId === place);
    const row = rows[Utils.MakeRandomInt(rows.length)];
    const { m_playerComp } = this;
    if (!row || !m_playerComp) return false;
    const area = this.placeOf(place);
    const monster = this.view.m_game.addChild(MonsterComp.createInstance());
    monster.moveTo(area.x + area.width / 2, area.y + area.height / 2);
    monster.addScript(new DouLuoMonsterScript(row, place, area, m_playerComp));
    return true;
  }

  private placeOf(place: number): Rectangle {
    return this.m_map?.getChild(`map${place}`)?.boundsInParent() ?? new Rectangle();
  }

  private onMonsterDie(place: number, row: DLguai, x: number, y: number): void {
    this.m_monsterNum[place]!--;
    this.loot.drop(row, x, y);
  }

  // ---- What the hand is for

  private get isInShop(): boolean {
    return overlap(this.m_shopRect, this.m_playerRect);
  }

  private get hasSoulHere(): boolean {
    return this.loot.soulAt(this.m_playerRect) !== undefined;
  }

  private useHand(): void {
    if (this.isInShop) WindowMgr.Instance.openWindow(DouLuoWeaponShopWindow);
    else this.loot.takeSoul(this.m_playerRect);
  }

  // ---- The bag

  private onBagChanged(): void {
    if (this.held && countOfProp(this.held) <= 0) this.hold(null);
    this.view.m_gameUI.m_bagList.count = GameData.inst.DlBag.length;
  }

  private onSelectProp(prop: Prop | null): void {
    this.hold(prop);
    this.onBagChanged();
    if (prop) this.view.m_gameUI.m_bagList.scrollTo(slotOf(prop));
    EventBus.Send(EventNames.MVC_DL_SET_PROP, [prop]);
  }

  private hold(prop: Prop | null): void {
    this.held = prop;
    this.view.m_gameUI.m_atkBtn.icon = pictureOf(prop?.data.Icon ?? 'emptyHand');
  }

  // ---- For the guide

  private scene() {
    const { m_playerComp: player, m_playerRect, m_shopRect } = this;
    if (!player) return null;
    return {
      held: this.held,
      life: player.m_hpBar.share,
      isInShop: this.isInShop,
      hasSoulHere: this.hasSoulHere,
      shop: feetOf(m_shopRect, player),
      placeOf: (place: number) => this.placeOf(place),
      isAt: (place: Rectangle) => overlap(place, m_playerRect),
    };
  }
}

/** Where somebody's feet are while his body meets an area. */
const feetOf = ({ x, y, width, height }: Rectangle, body: PlayerComp): Rectangle =>
  new Rectangle(x - body.width / 2, y, width + body.width, height + body.height);

/** Doubled for half an hour by each video. */
function boost(button: DoubleBtn, time: 'dbAtkTime' | 'dbCoinTime'): void {
  button.addScript(new Boost(GameData.inst, time, BOOST_SECONDS, { addsUp: true, line: button.m_timeTF }));
}
