import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { gameClock } from '#engine';
import { GameData } from '#savedata/GameData';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { playClip } from '#shell/effects/playClip';
import { StayBelowTips } from '#shell/effects/StayBelowTips';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { START, xxMapEnemyTotals } from '../constants.ts';
import { BaoXXWnd } from '../items/BaoXXWnd.ts';
import { ZavIrovBagWindow } from '../items/ZavIrovBagWindow.ts';
import { LEFT_BEHIND } from '../layers.ts';
import { standsIn } from '../standsIn.ts';
import type { Enemy1 } from '../ui/GameZavIrov.gen.ts';
import { AbyssLand, BambooLand, DesertLand, GameXXWnd, Map0, PlayerXX } from '../ui/GameZavIrov.gen.ts';
import { ZavIrovPlayerScript } from '../ZavIrovPlayerScript.ts';
import { BattleGuide } from './BattleGuide.ts';
import type { TreasureBox } from './Boxes.ts';
import { checkBox, fillBoxes, showContents } from './Boxes.ts';
import { Casts } from './Casts.ts';
import { Drops } from './Drops.ts';
import type { Field } from './Field.ts';
import { Hits } from './Hits.ts';
import { SkillButtons } from './SkillButtons.ts';
import { Waves } from './Waves.ts';
import { getMapEnemies, MapEnemyType } from './ZavIrovEnemyScript.ts';

/** What the maps lie on, by the numbers of the battles. */
const lands = [BambooLand, DesertLand, AbyssLand] as const;

/** So long a warning is read. */
const WARNING_MS = 3000;

/** A battle: kill, gather, open boxes, and get home with the bag. */
export class ZavIrovGameWindow extends GameScreen<GameXXWnd, { readonly level: number }> {
  private m_map!: Map0;
  private boxes: TreasureBox[] = [];
  private boxHere: TreasureBox | null = null;
  private enemiesLeft = 0;
  private field!: Field;
  private hits!: Hits;
  private drops!: Drops;
  private warnedAt = Number.NEGATIVE_INFINITY;

  constructor() {
    super(GameXXWnd, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_ctrl, m_hint, m_handBtn, m_bagBtn } = this.view.m_gameUI;
    m_ctrl.addScript(new SteeringJoystick());
    m_hint.addScript(new StayBelowTips());
    this.addButton(m_handBtn, () => this.onHand());
    this.addButton(m_bagBtn, () => WindowMgr.Instance.openWindow(ZavIrovBagWindow, { isGame: true }));
    m_handBtn.addScript(new ButtonKey('E'));
    m_bagBtn.addScript(new ButtonKey('B'));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('ZavIrov/gameBgm');
    EventBus.On(EventNames.MVC_XX_ENEMY_DEAD, this, this.onEnemyDead);
    EventBus.On(EventNames.MVC_BAG_CHANGED, this, () => showContents(this.boxes));
    EventBus.On(EventNames.MVC_ENEMY_ATK, this, this.warn);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    this.startGame(this.uiOpenData?.level ?? 0);
  }

  protected override update(): void {
    const { m_game, m_gameUI } = this.view;
    const { player } = this.field;
    scrollMapTo(m_game, player, MAP_MARGINS);
    this.hits.checkSkillHit();
    this.drops.checkPickExp();
    this.boxHere = checkBox(this.boxes, player);
    m_gameUI.m_handBtn.visible = this.boxHere !== null || this.isAtHome;
    m_gameUI.m_handBtn.text = this.isAtHome ? '回家' : '开箱';
  }

  // ---- The start

  private startGame(level: number): void {
    const { m_game, m_gameUI } = this.view;
    const [bamboo] = lands;
    m_game.addChild((lands[level] ?? bamboo).createInstance());
    this.m_map = m_game.addChild(Map0.createInstance());
    m_game.setSize(this.m_map.width, this.m_map.height);
    this.boxes = fillBoxes(this.m_map);

    const player = m_game.addChild(PlayerXX.createInstance().moveTo(START.x, START.y));
    player.addScript(new ZavIrovPlayerScript(m_game, m_gameUI));
    this.field = { layer: m_game, player, enemys: [], skills: [] };
    this.drops = new Drops(this.field);
    this.hits = m_game.addScript(new Hits(this.field));
    m_game.addScript(new Casts(this.field));
    m_gameUI.addScript(new SkillButtons());
    const home = this.m_map.m_home.boundsInParent();
    m_gameUI.m_hint.addScript(new BattleGuide(m_gameUI, this.field, this.boxes, home));

    const total = xxMapEnemyTotals[level] ?? xxMapEnemyTotals[0];
    const foes = getMapEnemies(level, MapEnemyType.Ordinary, GameData.inst.xPlayerLevel);
    m_game.addScript(new Waves(this.field, foes, total));
    this.showLeft(total);
  }

  private showLeft(count: number): void {
    this.enemiesLeft = count;
    this.view.m_gameUI.m_enemyNum.text = `${count}`;
  }

  // ---- What happens

  private onEnemyDead(enemy: Enemy1, exp: number, x: number, y: number): void {
    const { enemys } = this.field;
    if (!remove(enemys, enemy)) return;
    const seen = enemy.middleIn(this.view.m_game);
    enemy.dispose();
    if (!enemy.offScreen)
      playClip(this.view.m_game, 'GameZavIrov', 'puff', seen.x, seen.y).zIndex = LEFT_BEHIND;
    this.drops.add(exp, x, y);
    this.showLeft(this.enemiesLeft - 1);
  }

  /** The battle goes on beneath bag and box: whoever reads there hears of it in time. */
  private warn(): void {
    if (WindowMgr.Instance.stack.at(-1) === this || gameClock.now < this.warnedAt + WARNING_MS) return;
    this.warnedAt = gameClock.now;
    Tips.showTips('妖兽在打你，快关上窗口！');
  }

  private get isAtHome(): boolean {
    return standsIn(this.field.player, this.m_map.m_home);
  }

  private onHand(): void {
    if (this.isAtHome) EventBus.Send(EventNames.MVC_GO_HOME);
    else if (this.boxHere) {
      SoundMgr.instance.playSound('ZavIrov/box');
      WindowMgr.Instance.openWindow(BaoXXWnd, this.boxHere.items);
    }
  }
}
