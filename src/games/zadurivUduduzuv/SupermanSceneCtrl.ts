import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ChaseShow } from './ChaseShow.ts';
import { CityStrip } from './CityStrip.ts';
import { HeroDrag } from './HeroDrag.ts';
import { Obstacles } from './Obstacles.ts';
import type { Quad } from './QuadCollision.ts';
import { QuadCollision } from './QuadCollision.ts';
import { SuperhumanAct, SuperhumanScript } from './SuperhumanScript.ts';
import { SupermanEnemyScript } from './SupermanEnemyScript.ts';
import { SupermanEvents } from './SupermanEvents.ts';
import { SupermanResultWnd } from './SupermanResultWnd.ts';
import type { gameComp } from './ui/ZadurivUduduzuv.gen.ts';
import { buildingMap, cityMap, phantomMap, skyMap } from './ui/ZadurivUduduzuv.gen.ts';

// Distances along the way, in tenths of the scene's width.
const HERO_AT = 1;
const ENEMY_STARTS_AT = 7;
const ESCAPED_AT = 10;
const FARTHEST_PUSH = 6;
const PUSH_OF_RAM = 5;
const PUSH_OF_OBSTACLE = 1;

// Pixels a step: how the enemy moves against the hero.
const PUSHED_BY = 5;
const CAUGHT_UP_BY = 0.8;
const DRAWN_AWAY_BY = 0.5;
/** It is thrown ahead so many pixels at once when it is rammed. */
const RAMMED_BY = 150;

/** Rams that it can take before the last one. */
const ENEMY_LIFE = 2;
/** From so many steps on the hero catches up; each obstacle that hits him sets the count back. */
const STRONG_FROM = 1200;
const SET_BACK_BY = 100;
/** Of the nearest houses, in pixels a second. */
const SPEED = 1200;

/** The rules of the chase: dodge, catch up, ram the enemy three times before it gets away. */
export class SupermanSceneCtrl {
  isSupermanMove = true;
  readonly superhumanScript: SuperhumanScript;
  readonly enemyScript: SupermanEnemyScript;
  private SceneWidth = 0;
  private chaseFrames = 0;
  private _enemyLife = 0;
  private _quickenSpeed = 0;
  private readonly strips: readonly CityStrip[];
  private readonly obstacles: Obstacles;
  private readonly show: ChaseShow;

  constructor(private readonly view: gameComp) {
    EventBus.On(SupermanEvents.MVC_REVIVE, this, this.onRevive);
    EventBus.On(SupermanEvents.MVC_RETRY, this, this.onRetry);
    const { m_Scene } = view;
    this.superhumanScript = m_Scene.m_superhuman1.addScript(new SuperhumanScript());
    this.enemyScript = m_Scene.m_superhuman2.addScript(new SupermanEnemyScript());
    this.show = m_Scene.addScript(new ChaseShow());
    m_Scene.addScript(new HeroDrag(view.m_hint));
    this.obstacles = new Obstacles(m_Scene);
    this.strips = [
      new CityStrip(m_Scene.m_skyScene, skyMap.createInstance, 1 / 4),
      new CityStrip(m_Scene.m_phantomMap, phantomMap.createInstance, 1 / 3),
      new CityStrip(m_Scene.m_mapScene, cityMap.createInstance, 1),
      new CityStrip(m_Scene.m_buildingMap, buildingMap.createInstance, 1 / 2),
    ];
    this.begin();
  }

  dispose(): void {
    EventBus.offAllCaller(this);
  }

  /** The rams that the enemy still takes, as the bar shows them. */
  get enemyLife(): number {
    return this._enemyLife;
  }
  set enemyLife(life: number) {
    this._enemyLife = life;
    this.view.m_superBar1.value = life;
    this.view.m_superBar1.m_thirds.selectedIndex = life + 1;
  }

  /** How many pixels the enemy is still to be pushed ahead. */
  get quickenSpeed(): number {
    return this._quickenSpeed;
  }
  set quickenSpeed(way: number) {
    this._quickenSpeed = Math.min(way, FARTHEST_PUSH * this.SceneWidth);
  }

  // ---- The chase, step by step

  onUpDate(ms: number): void {
    this.chaseFrames++;
    if (this.isSupermanMove && !this.chase(ms)) return;
    for (const strip of this.strips) strip.extend();
  }

  /** False when a hit has ended the step. */
  private chase(ms: number): boolean {
    const { m_superhuman1: hero, m_superhuman2: enemy } = this.view.m_Scene;
    this.superhumanScript.onUpDate(ms);
    this.moveEnemy();
    if (enemy.x >= ESCAPED_AT * this.SceneWidth) this.end(1);
    this.obstacles.summon(ms);
    for (const strip of this.strips) strip.scroll((SPEED * ms) / 1000);

    const quad = QuadCollision.getQuadPoints(hero);
    if (QuadCollision.ifbox(quad, QuadCollision.getQuadPoints(enemy)) && this.ram()) return false;
    return !this.dodge(ms, quad);
  }

  private moveEnemy(): void {
    const { m_superhuman2: enemy } = this.view.m_Scene;
    if (this.quickenSpeed > 0) {
      this.quickenSpeed -= PUSHED_BY;
      enemy.x += PUSHED_BY;
    }
    if (this.chaseFrames < STRONG_FROM) enemy.x += DRAWN_AWAY_BY;
    else enemy.x = Math.max(enemy.x - CAUGHT_UP_BY, HERO_AT * this.SceneWidth);
  }

  /** Whether that was the last ram. */
  private ram(): boolean {
    const { m_superhuman2: enemy } = this.view.m_Scene;
    this.show.ram(enemy);
    this.enemyLife--;
    if (this.enemyLife < 0) {
      this.superhumanScript.setPlay(SuperhumanAct.shengli);
      this.enemyScript.setPlay();
      this.end(0);
      return true;
    }
    this.enemyScript.reel();
    enemy.x += RAMMED_BY;
    this.quickenSpeed += PUSH_OF_RAM * this.SceneWidth;
    return false;
  }

  /** Whether an obstacle has hit the hero. */
  private dodge(ms: number, hero: Quad): boolean {
    if (!this.obstacles.fly(ms, hero)) return false;
    this.show.hit(this.view.m_Scene.m_superhuman1);
    if (this.chaseFrames < STRONG_FROM) this.quickenSpeed += PUSH_OF_OBSTACLE * this.SceneWidth;
    this.chaseFrames -= SET_BACK_BY;
    return true;
  }

  /** 0 the enemy is beaten, 1 it got away. */
  private end(result: 0 | 1): void {
    this.isSupermanMove = false;
    this.view.m_Scene.m_mark.visible = false;
    SoundMgr.instance.playSound(result === 0 ? 'Superman/win' : 'Superman/lose');
    WindowMgr.Instance.openWindow(SupermanResultWnd, { result, isHurt: this.enemyLife < ENEMY_LIFE });
  }

  // ---- Once more

  private onRetry(): void {
    this.begin();
    this.superhumanScript.setPlay(SuperhumanAct.shanbi);
    this.enemyScript.resetPlay();
  }

  /** The same chase goes on under a clear sky, with the enemy as beaten as it was. */
  private onRevive(): void {
    this.obstacles.clear();
    this.view.m_Scene.m_superhuman2.x = ENEMY_STARTS_AT * this.SceneWidth;
    this.chaseFrames = STRONG_FROM;
    this.quickenSpeed = 0;
    this.isSupermanMove = true;
    this.view.m_Scene.m_mark.visible = true;
  }

  private begin(): void {
    const { m_Scene } = this.view;
    this.SceneWidth = m_Scene.width / 10;
    m_Scene.m_superhuman1.x = HERO_AT * this.SceneWidth;
    this.enemyLife = ENEMY_LIFE;
    this.onRevive();
  }
}
