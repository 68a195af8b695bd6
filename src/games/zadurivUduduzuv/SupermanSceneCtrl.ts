import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ChaseEffects } from './ChaseEffects.ts';
import { CityStrip } from './CityStrip.ts';
import { HeroDrag } from './HeroDrag.ts';
import { Obstacles } from './Obstacles.ts';
import { QuadCollision } from './QuadCollision.ts';
import { SuperhumanAct, SuperhumanScript } from './SuperhumanScript.ts';
import { SupermanEnemyScript } from './SupermanEnemyScript.ts';
import { SupermanEvents } from './SupermanEvents.ts';
import { ChaseOutcome, SupermanResultWnd } from './SupermanResultWnd.ts';
import type { gameComp, scene } from './ui/ZadurivUduduzuv.gen.ts';
import { buildingMap, cityMap, phantomMap, skyMap } from './ui/ZadurivUduduzuv.gen.ts';

// Horizontal positions and distances, in tenths of the scene's width.
const HERO_X_TENTHS = 1;
const ENEMY_START_X_TENTHS = 7;
const ENEMY_ESCAPE_X_TENTHS = 10;
const MAX_PUSH_TENTHS = 6;
/** After a ram, the enemy first jumps ahead by `RAM_JUMP_PX`, then is pushed ahead by this distance. */
const RAM_PUSH_TENTHS = 5;
const OBSTACLE_PUSH_TENTHS = 1;

// How the enemy moves relative to the hero.
const PUSH_PX_PER_STEP = 5;
const CATCH_UP_PX_PER_STEP = 0.8;
const ESCAPE_PX_PER_STEP = 0.5;
/** The enemy immediately jumps ahead by this distance after a ram. */
const RAM_JUMP_PX = 150;

/** The enemy survives this number of rams. The next one defeats them. */
const ENEMY_FULL_LIFE = 2;
/** `chaseFrames` at the start of a chase. While it is lower, the enemy gets away. Otherwise, the hero catches up. */
const MIN_CATCH_UP_FRAMES = 1200;
/** Each hit by an obstacle reduces `chaseFrames` by this number, so the enemy gets away for as many steps. */
const FRAMES_LOST_PER_HIT = 100;
/** Speed of the nearest row of houses. */
const CITY_SPEED_PX_PER_SECOND = 1200;

/** The rules of the chase: the player avoids obstacles and must ram the enemy three times before they escape. */
export class SupermanSceneCtrl {
  /** Whether the chase is running. */
  isSupermanMove = true;
  readonly superhumanScript: SuperhumanScript;
  readonly enemyScript: SupermanEnemyScript;
  /** A tenth of the scene's width, in pixels. */
  private SceneWidth = 0;
  /** Increases by 1 in each step, and decreases when an obstacle hits the hero. See `MIN_CATCH_UP_FRAMES`. */
  private chaseFrames = 0;
  private _enemyLife = 0;
  private _quickenSpeed = 0;
  private readonly cityStrips: readonly CityStrip[];
  private readonly obstacles: Obstacles;
  private readonly effects: ChaseEffects;

  constructor(private readonly view: gameComp) {
    const { m_Scene } = view;
    this.superhumanScript = m_Scene.m_superhuman1.addScript(new SuperhumanScript());
    this.enemyScript = m_Scene.m_superhuman2.addScript(new SupermanEnemyScript());
    this.effects = m_Scene.addScript(new ChaseEffects());
    m_Scene.addScript(new HeroDrag(view.m_hint));
    this.obstacles = new Obstacles(m_Scene);
    this.cityStrips = createCityStrips(m_Scene);
    EventBus.On(SupermanEvents.MVC_REVIVE, this, this.onRevive);
    EventBus.On(SupermanEvents.MVC_RETRY, this, this.onRetry);
    this.startChase();
  }

  dispose(): void {
    EventBus.offAllCaller(this);
  }

  /** Number of rams that the enemy can still survive. The life bar shows it. */
  get enemyLife(): number {
    return this._enemyLife;
  }
  set enemyLife(life: number) {
    this._enemyLife = life;
    this.view.m_superBar1.value = life;
    this.view.m_superBar1.m_thirds.selectedIndex = life + 1;
  }

  /** Not a speed, but the remaining distance in pixels by which the enemy is pushed ahead after a hit. */
  get quickenSpeed(): number {
    return this._quickenSpeed;
  }
  set quickenSpeed(distance: number) {
    this._quickenSpeed = Math.min(distance, this.tenthsToPx(MAX_PUSH_TENTHS));
  }

  // ---- The chase, step by step

  /** Called in every step, also while no chase is running. */
  onUpDate(ms: number): void {
    this.chaseFrames++;
    if (this.isSupermanMove) this.continueChase(ms);
    else this.addMissingHouses();
  }

  /** When the enemy is defeated or an obstacle hits the hero, the rest of the step is left out. */
  private continueChase(ms: number): void {
    this.moveChase(ms);
    const isEnemyDefeated = this.isTouchingEnemy && this.ramEnemy();
    if (isEnemyDefeated) return;
    const hasHitObstacle = this.moveObstaclesUntilHit(ms);
    if (!hasHitObstacle) this.addMissingHouses();
  }

  private addMissingHouses(): void {
    for (const strip of this.cityStrips) strip.fillScreenWidth();
  }

  /** Moves everything but the obstacles by one step. */
  private moveChase(ms: number): void {
    this.superhumanScript.onUpDate(ms);
    this.moveEnemy();
    if (this.hasEnemyEscaped) this.endChase(ChaseOutcome.EnemyEscaped);
    this.obstacles.createObstacleWhenDue(ms);
    for (const strip of this.cityStrips) strip.scroll((CITY_SPEED_PX_PER_SECOND * ms) / 1000);
  }

  /** After a hit, the enemy is pushed ahead. Besides, the enemy slowly gets away, or the hero slowly catches up. */
  private moveEnemy(): void {
    const { m_superhuman2: enemy } = this.view.m_Scene;
    this.continuePush();
    const heroX = this.tenthsToPx(HERO_X_TENTHS);
    if (this.isEnemyGettingAway) enemy.x += ESCAPE_PX_PER_STEP;
    else enemy.x = Math.max(enemy.x - CATCH_UP_PX_PER_STEP, heroX);
  }

  /** `quickenSpeed` is the distance by which the enemy still has to be pushed ahead. */
  private continuePush(): void {
    if (this.quickenSpeed <= 0) return;
    this.quickenSpeed -= PUSH_PX_PER_STEP;
    this.view.m_Scene.m_superhuman2.x += PUSH_PX_PER_STEP;
  }

  /** Converts tenths of the scene's width to pixels. */
  private tenthsToPx(tenths: number): number {
    return tenths * this.SceneWidth;
  }

  private get isEnemyGettingAway(): boolean {
    return this.chaseFrames < MIN_CATCH_UP_FRAMES;
  }

  private get hasEnemyEscaped(): boolean {
    return this.view.m_Scene.m_superhuman2.x >= this.tenthsToPx(ENEMY_ESCAPE_X_TENTHS);
  }

  private get isTouchingEnemy(): boolean {
    const { m_superhuman1: hero, m_superhuman2: enemy } = this.view.m_Scene;
    return QuadCollision.ifbox(QuadCollision.getQuadPoints(hero), QuadCollision.getQuadPoints(enemy));
  }

  /** Returns whether this ram has defeated the enemy, who survives one ram for each point of life. */
  private ramEnemy(): boolean {
    this.effects.showRam(this.view.m_Scene.m_superhuman2);
    this.enemyLife--;
    const isDefeated = this.enemyLife < 0;
    if (isDefeated) this.winChase();
    else this.knockEnemyAhead();
    return isDefeated;
  }

  private winChase(): void {
    this.superhumanScript.setPlay(SuperhumanAct.shengli);
    this.enemyScript.setPlay();
    this.endChase(ChaseOutcome.EnemyDefeated);
  }

  private knockEnemyAhead(): void {
    this.enemyScript.playTumblingOnce();
    this.view.m_Scene.m_superhuman2.x += RAM_JUMP_PX;
    this.quickenSpeed += this.tenthsToPx(RAM_PUSH_TENTHS);
  }

  /** Returns whether an obstacle has hit the hero. */
  private moveObstaclesUntilHit(ms: number): boolean {
    const { m_superhuman1: hero } = this.view.m_Scene;
    const hasHitHero = this.obstacles.moveUntilHit(ms, QuadCollision.getQuadPoints(hero));
    if (hasHitHero) {
      this.effects.showObstacleHit(hero);
      this.fallBehindEnemy();
    }
    return hasHitHero;
  }

  /** The enemy gets away for a while. If they are getting away already, they are also pushed ahead. */
  private fallBehindEnemy(): void {
    if (this.isEnemyGettingAway) this.quickenSpeed += this.tenthsToPx(OBSTACLE_PUSH_TENTHS);
    this.chaseFrames -= FRAMES_LOST_PER_HIT;
  }

  private endChase(outcome: ChaseOutcome): void {
    this.isSupermanMove = false;
    this.view.m_Scene.m_mark.visible = false;
    SoundMgr.instance.playSound(outcome === ChaseOutcome.EnemyDefeated ? 'Superman/win' : 'Superman/lose');
    const wasRammed = this.enemyLife < ENEMY_FULL_LIFE;
    WindowMgr.Instance.openWindow(SupermanResultWnd, { result: outcome, wasRammed });
  }

  // ---- Starting and continuing a chase

  private onRetry(): void {
    this.startChase();
    this.superhumanScript.setPlay(SuperhumanAct.shanbi);
    this.enemyScript.resetPlay();
  }

  /** Starts or continues the chase. Doesn't restore the enemy's life. */
  private onRevive(): void {
    this.obstacles.removeAll();
    this.placeEnemyInFront();
    this.isSupermanMove = true;
    this.view.m_Scene.m_mark.visible = true;
  }

  /** No push is left from earlier hits, and the hero catches up from the first step on. */
  private placeEnemyInFront(): void {
    this.view.m_Scene.m_superhuman2.x = this.tenthsToPx(ENEMY_START_X_TENTHS);
    this.quickenSpeed = 0;
    this.chaseFrames = MIN_CATCH_UP_FRAMES;
  }

  private startChase(): void {
    const { m_Scene } = this.view;
    this.SceneWidth = m_Scene.width / 10;
    m_Scene.m_superhuman1.x = this.tenthsToPx(HERO_X_TENTHS);
    this.enemyLife = ENEMY_FULL_LIFE;
    this.onRevive();
  }
}

/** Distant rows of houses scroll more slowly. */
const createCityStrips = (view: scene): readonly CityStrip[] => [
  new CityStrip(view.m_skyScene, skyMap.createInstance, 1 / 4),
  new CityStrip(view.m_phantomMap, phantomMap.createInstance, 1 / 3),
  new CityStrip(view.m_mapScene, cityMap.createInstance, 1),
  new CityStrip(view.m_buildingMap, buildingMap.createInstance, 1 / 2),
];
