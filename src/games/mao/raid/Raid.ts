import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { Point } from '#engine';
import { Script, stage, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { showOnce } from '#shell/effects/showOnce';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Component } from '#toolkit';
import { bossOf } from '../base/bosses.ts';
import { MaoConst } from '../goods/MaoConst.ts';
import type { ShootGameUI } from '../ui/DovaVev.gen.ts';
import { Boss, BulletJJ, BulletShoot, EffectComp, Plane } from '../ui/DovaVev.gen.ts';
import { HeroView } from './actors/HeroView.ts';
import { MaoBossScript } from './actors/MaoBossScript.ts';
import { MaoDropAnimation } from './actors/MaoDropAnimation.ts';
import { MaoEnemyScript } from './actors/MaoEnemyScript.ts';
import { MaoPlayerScript } from './actors/MaoPlayerScript.ts';
import { SoldierView } from './actors/SoldierView.ts';
import type { Target } from './actors/Target.ts';
import { Crates } from './loot/Crates.ts';
import { Gifts } from './loot/Gifts.ts';
import type { RaidRequest } from './RaidRequest.ts';
import { Roofs } from './Roofs.ts';
import { MaoAimScript } from './shots/MaoAimScript.ts';
import { MaoGunShotScript } from './shots/MaoGunShotScript.ts';
import { Aim } from './weapons/Aim.ts';
import { Blade } from './weapons/Blade.ts';
import { Guns } from './weapons/Guns.ts';
import type { Hand } from './weapons/Magazine.ts';
import { Magazine } from './weapons/Magazine.ts';
import { Mecha, SHELL } from './weapons/Mecha.ts';
import { MaoRelifeWindow } from './windows/MaoRelifeWindow.ts';
import { MaoResultWindow } from './windows/MaoResultWindow.ts';

/** Where the cat waits for its plane, hidden; the screen shows that corner. */
const START = { x: 100, y: 200 } as const;
const PLANE_FROM = { x: 1280, y: 360 } as const;
const FALL = { px: 300, ms: 2000 } as const;
/** How large fighters are drawn. */
const SIZE = 0.68;
/** From the edges of the map, and around the place where the cat comes down. */
const SOLDIERS = { margin: 50, away: 800 } as const;
/** From the upper and the lower edge. */
const BOSS_MARGIN = 200;

/** Shots at the cat are red. */
const HOSTILE = 0xff5a48;

type Enemy = MaoEnemyScript | MaoBossScript;

/** What goes on in a raid: who is there, who shoots, who falls, and how it ends. It belongs to the map's layer. */
export class Raid extends Script<Component> {
  /** Those who still stand. The list is shared: it is changed, never replaced. */
  readonly m_enemyList: Enemy[] = [];
  m_playerComp!: HeroView;
  m_playerSc!: MaoPlayerScript;
  aim!: Aim;
  guns!: Guns;
  crates!: Crates;
  /** A raid has one end, whatever is still in flight. */
  private isOver = false;

  constructor(
    private readonly request: RaidRequest,
    private readonly hud: ShootGameUI,
    /** Runs when the cat has landed. */
    private readonly begin: () => void,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_Del_Enemy, this, this.onDelEnemy);
    EventBus.On(EventNames.MVC_ATK_Create_Bullet, this, this.onCreateBullet);
    EventBus.On(EventNames.MVC_Player_Death, this, this.onPlayerDeath);
    EventBus.On(EventNames.MVC_GAME_FELIFE, this, this.onRelife);
    EventBus.On(EventNames.MVC_FJ_MOVE_END, this, this.onDropEnd);
    const map = this.initMap();
    this.createPlayer();
    this.crates = map.addScript(new Crates(this.m_playerSc));
    map.addScript(new Roofs(() => [this.m_playerSc, ...this.m_enemyList]));
    this.createEnemies();
    this.owner.addScript(new Gifts(this.m_playerSc));
    this.startDrop();
    if (this.request.Boss) this.createBoss();
  }

  private initMap(): Component {
    const { GameLevel } = GameData.inst;
    const map = UIHelper.getComp('DovaVev', `mapShoot${GameLevel}`);
    if (!map) throw new Error(`There is no map ${GameLevel}`);
    this.owner.addChild(map);
    this.owner.setSize(map.width, map.height);
    return map;
  }

  // ---- The cat

  private createPlayer(): void {
    const { owner, hud, m_enemyList } = this;
    const comp = owner.addChild(HeroView.createInstance().moveTo(START.x, START.y));
    comp.scale.set(SIZE);
    const player = comp.addScript(new MaoPlayerScript(owner.width, owner.height, hud.m_hpBar));
    this.m_playerComp = comp;
    this.m_playerSc = player;
    const magazines = { 1: new Magazine(1, hud.m_gun0), 2: new Magazine(2, hud.m_gun1) } as const;
    const aim = comp.addScript(new Aim(player, m_enemyList));
    this.aim = aim;
    this.guns = comp.addScript(new Guns(player, aim, magazines));
    if (GameData.inst.wearJJ) comp.addScript(new Mecha(player, aim));
    else comp.addScript(new Blade(player, magazines));
    const first: Hand = magazines[1].gun ? 1 : 2;
    EventBus.Send(EventNames.MVC_GUN_CHANGE, [first]);
    comp.visible = false;
  }

  private startDrop(): void {
    this.owner
      .addChild(Plane.createInstance().moveTo(PLANE_FROM.x, PLANE_FROM.y))
      .addScript(new MaoDropAnimation());
  }

  private onDropEnd(x: number, y: number): void {
    const comp = this.m_playerComp.moveTo(x, y);
    comp.visible = true;
    comp.m_drop.play();
    Tween.to(comp, { y: y + FALL.px }, FALL.ms, { ease: 'linear', done: () => this.land() });
  }

  private land(): void {
    this.m_playerSc.hasLanded = true;
    this.begin();
  }

  // ---- Its enemies

  private createEnemies(): void {
    const { width, height } = this.owner;
    const { margin, away } = SOLDIERS;
    while (this.m_enemyList.length < MaoConst.EnemyNum) {
      const x = Utils.MakeRandomInt(width - margin * 2) + margin;
      const y = Utils.MakeRandomInt(height - margin * 2) + margin;
      if (x >= away || y >= away) this.createEnemy(x, y);
    }
  }

  private createEnemy(x: number, y: number): void {
    const comp = this.owner.addChild(SoldierView.createInstance().moveTo(x, y));
    comp.scale.set(SIZE);
    this.m_enemyList.push(comp.addScript(new MaoEnemyScript(this.m_playerSc)));
  }

  /** In the right half of the map. */
  private createBoss(): void {
    const { width, height } = this.owner;
    const x = Utils.MakeRandomInt(width / 2) + width / 2;
    const y = Utils.MakeRandomInt(height - BOSS_MARGIN * 2) + BOSS_MARGIN;
    const comp = this.owner.addChild(Boss.createInstance().moveTo(x, y));
    comp.scale.set(SIZE);
    this.m_enemyList.push(comp.addScript(new MaoBossScript(this.m_playerSc, bossOf(this.request.level))));
  }

  private onDelEnemy(enemy: Enemy): void {
    const at = this.m_enemyList.indexOf(enemy);
    if (at < 0) return;
    this.m_enemyList.splice(at, 1);
    this.crates.createGoods(enemy.X, enemy.Y, 0, enemy.BossData);
    this.showFall(enemy);
    enemy.delComp();
    if (!this.m_enemyList.length) this.end(true);
  }

  private showFall({ X, Y, Height }: Enemy): void {
    const effect = EffectComp.createInstance();
    showOnce(this.owner, effect, X, Y - (Height * SIZE) / 2, effect.m_t0);
    SoundMgr.instance.playSound('Dav/down');
  }

  // ---- Shots

  private onCreateBullet(
    damage: number,
    gunId: number,
    target: Target | null,
    start: Point,
    degrees = 0,
  ): void {
    SoundMgr.instance.playSound('Dav/shoot');
    const { x, y } = this.owner.toLocal(start, stage);
    if (gunId === SHELL) {
      const beam = this.owner.addChild(BulletJJ.createInstance().moveTo(x, y));
      beam.addScript(new MaoAimScript(damage, target, start, degrees));
    } else {
      const beam = this.owner.addChild(BulletShoot.createInstance().moveTo(x, y));
      if (target === this.m_playerSc) beam.tint = HOSTILE;
      beam.addScript(new MaoGunShotScript(damage, gunId, target, start, degrees));
    }
  }

  // ---- The end

  private onPlayerDeath(): void {
    if (!this.isOver) WindowMgr.Instance.openWindow(MaoRelifeWindow);
  }

  private onRelife(revived: boolean): void {
    if (!revived) this.end(false);
  }

  private end(win: boolean): void {
    if (this.isOver) return;
    this.isOver = true;
    WindowMgr.Instance.openWindow(MaoResultWindow, { win, isBoss: this.request.Boss });
  }
}
