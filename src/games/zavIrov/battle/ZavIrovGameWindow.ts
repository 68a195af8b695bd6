/*
 * Runs one battle from setup until the player goes home. Showing the window builds the map, boxes
 * and player, then one battlefield object that the scripts for waves, skills, hits and the guide
 * share. Each step scrolls the map, checks sword hits, experience and boxes in that order, and
 * refreshes the hand button. Deaths and enemy attacks come back as events: a death lowers the
 * remaining count and drops experience, an attack may show a warning. Pressing the hand button at
 * home sends the event that closes the window.
 */
import type { PointData } from 'pixi.js';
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
import { xxMapEnemyTotals } from '../constants.ts';
import { isStandingIn } from '../isStandingIn.ts';
import { BaoXXWnd } from '../items/BaoXXWnd.ts';
import { ZavIrovBagWindow } from '../items/ZavIrovBagWindow.ts';
import type { Enemy1 } from '../ui/GameZavIrov.gen.ts';
import { AbyssLand, BambooLand, DesertLand, GameXXWnd, Map0 } from '../ui/GameZavIrov.gen.ts';
import { addPlayerTo } from '../ZavIrovPlayerScript.ts';
import { GROUND_EFFECT_Z_INDEX } from '../zIndexes.ts';
import type { Battlefield } from './Battlefield.ts';
import { BattleGuide } from './BattleGuide.ts';
import { ExperienceDrops } from './ExperienceDrops.ts';
import { SkillButtons } from './SkillButtons.ts';
import { SkillCaster } from './SkillCaster.ts';
import { SkillHits } from './SkillHits.ts';
import type { TreasureBox } from './treasureBoxes.ts';
import { checkBox, fillBoxes, updateBoxPictures } from './treasureBoxes.ts';
import { Waves } from './Waves.ts';
import { getMapEnemies, MapEnemyType } from './ZavIrovEnemyScript.ts';

/** The backgrounds below the map, by battle number. */
const backgroundClasses = [BambooLand, DesertLand, AbyssLand] as const;

/** Minimum time between two warnings. */
const MIN_WARNING_INTERVAL_MS = 3000;

/** A battle: the player fights enemies, collects experience, opens boxes and carries the items home. */
export class ZavIrovGameWindow extends GameScreen<GameXXWnd, { readonly level: number }> {
  private m_map!: Map0;
  private boxes: TreasureBox[] = [];
  /**
   * Found anew in each `update`; a press of the hand button opens whatever the latest step found.
   */
  private reachableBox: TreasureBox | null = null;
  /**
   * Set by `startGame`, so `update` and the event handlers can't run before it. Scripts keep a
   * reference to this object, so change its contents and don't replace it during a battle.
   */
  private battlefield!: Battlefield;
  private skillHits!: SkillHits;
  private drops!: ExperienceDrops;
  /**
   * Negative infinity lets the very first attack warn, whatever the clock shows.
   */
  private lastWarningTimeMs = Number.NEGATIVE_INFINITY;

  constructor() {
    super(GameXXWnd, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_ctrl, m_hint, m_handBtn, m_bagBtn } = this.view.m_gameUI;
    m_ctrl.addScript(new SteeringJoystick());
    m_hint.addScript(new StayBelowTips());
    this.addButton(m_handBtn, () => this.goHomeOrOpenBox());
    this.addButton(m_bagBtn, () => WindowMgr.Instance.openWindow(ZavIrovBagWindow, { isGame: true }));
    m_handBtn.addScript(new ButtonKey('E'));
    m_bagBtn.addScript(new ButtonKey('B'));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('ZavIrov/gameBgm');
    EventBus.On(EventNames.MVC_XX_ENEMY_DEAD, this, this.onEnemyDead);
    // The arrow function reads `this.boxes` when the event arrives, so it sees the boxes that
    // `startGame` assigns later.
    EventBus.On(EventNames.MVC_BAG_CHANGED, this, () => updateBoxPictures(this.boxes));
    EventBus.On(EventNames.MVC_ENEMY_ATK, this, this.warnIfWindowHidesBattle);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    this.startGame(this.uiOpenData?.level ?? 0);
  }

  /** Checks what has been hit or reached in this step. The same button leads home and opens boxes. */
  protected override update(): void {
    const { m_game, m_gameUI } = this.view;
    const { player } = this.battlefield;
    scrollMapTo(m_game, player, MAP_MARGINS);
    this.skillHits.checkSkillHit();
    this.drops.checkPickExp();
    this.reachableBox = checkBox(this.boxes, player);
    // Read once per step, so that the button's visibility and its label agree.
    const { isPlayerAtHome } = this;
    m_gameUI.m_handBtn.visible = isPlayerAtHome || this.reachableBox !== null;
    m_gameUI.m_handBtn.text = isPlayerAtHome ? '回家' : '开箱';
  }

  // ---- Start of the battle

  private startGame(battleNumber: number): void {
    // The order matters: the boxes are children of the map, the battlefield needs the player, and
    // the scripts and waves need the battlefield.
    const { m_game, m_gameUI } = this.view;
    this.addMap(battleNumber);
    this.boxes = fillBoxes(this.m_map);
    const player = addPlayerTo(m_game, m_gameUI);
    this.battlefield = { layer: m_game, player, enemies: [], swords: [], enemiesLeft: 0 };
    this.addBattleScripts();
    this.startWaves(battleNumber);
  }

  private addMap(battleNumber: number): void {
    const { m_game } = this.view;
    // A battle number without its own background, such as 3, gets the first one.
    const backgroundClass = backgroundClasses[battleNumber] ?? backgroundClasses[0];
    m_game.addChild(backgroundClass.createInstance());
    this.m_map = m_game.addChild(Map0.createInstance());
    // `Waves` keeps new enemies within the size of this layer, so it must match the map.
    m_game.setSize(this.m_map.width, this.m_map.height);
  }

  /** Adds everything that reacts to the player and the enemies. */
  private addBattleScripts(): void {
    const { m_game, m_gameUI } = this.view;
    const { battlefield, boxes } = this;
    // Unlike the others, this is not added as a script here; `update` drives it.
    this.drops = new ExperienceDrops(battlefield);
    this.skillHits = m_game.addScript(new SkillHits(battlefield));
    m_game.addScript(new SkillCaster(battlefield));
    m_gameUI.addScript(new SkillButtons());
    const homeArea = this.m_map.m_home.boundsInParent();
    m_gameUI.m_hint.addScript(new BattleGuide(m_gameUI, battlefield, boxes, homeArea));
  }

  private startWaves(battleNumber: number): void {
    const enemyCount = xxMapEnemyTotals[battleNumber] ?? xxMapEnemyTotals[0];
    // The level is read once, so levelling up during the battle doesn't change which kinds appear.
    const enemyRows = getMapEnemies(battleNumber, MapEnemyType.Ordinary, GameData.inst.xPlayerLevel);
    this.view.m_game.addScript(new Waves(this.battlefield, enemyRows, enemyCount));
    this.setEnemiesLeft(enemyCount);
  }

  /**
   * Keeps the number and its label equal. It counts enemies that haven't appeared yet too, so it
   * can exceed the length of `enemies`.
   */
  private setEnemiesLeft(count: number): void {
    this.battlefield.enemiesLeft = count;
    this.view.m_gameUI.m_enemyNum.text = `${count}`;
  }

  // ---- Events during the battle

  /** A dead enemy leaves experience on the ground. */
  private onEnemyDead(enemy: Enemy1, exp: number, x: number, y: number): void {
    const wasAlive = remove(this.battlefield.enemies, enemy);
    // A second event for the same enemy stops here, so it can't lower the count or drop experience
    // twice.
    if (!wasAlive) return;
    // The smoke needs the enemy's place on the layer, so it comes before `dispose`.
    if (!enemy.offScreen) this.showSmoke(enemy.middleIn(this.view.m_game));
    enemy.dispose();
    this.drops.dropExp(exp, x, y);
    this.setEnemiesLeft(this.battlefield.enemiesLeft - 1);
  }

  private showSmoke({ x, y }: PointData): void {
    const smoke = playClip(this.view.m_game, 'GameZavIrov', 'puff', x, y);
    smoke.zIndex = GROUND_EFFECT_Z_INDEX;
  }

  /** The battle continues while the bag or a box is open, so a message warns the player of attacks. */
  private warnIfWindowHidesBattle(): void {
    const isBattleVisible = WindowMgr.Instance.stack.at(-1) === this;
    // After a warning at 10000 ms, an attack at 12000 is silent and one at 13000 warns again.
    const hasJustWarned = gameClock.now < this.lastWarningTimeMs + MIN_WARNING_INTERVAL_MS;
    if (isBattleVisible || hasJustWarned) return;
    this.lastWarningTimeMs = gameClock.now;
    Tips.showTips('妖兽在打你，快关上窗口！');
  }

  private get isPlayerAtHome(): boolean {
    return isStandingIn(this.battlefield.player, this.m_map.m_home);
  }

  /**
   * Home takes precedence over a box, matching the label set in `update`. With neither in reach,
   * nothing happens.
   */
  private goHomeOrOpenBox(): void {
    if (this.isPlayerAtHome) EventBus.Send(EventNames.MVC_GO_HOME);
    else if (this.reachableBox) openBox(this.reachableBox);
  }
}

function openBox({ items }: TreasureBox): void {
  SoundMgr.instance.playSound('ZavIrov/box');
  // Passes the box's own array, not a copy, because `updateBoxPictures` judges by its length
  // whether the box is empty.
  WindowMgr.Instance.openWindow(BaoXXWnd, items);
}
