import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import type { MaoBoss } from '#core/rows/dav';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { Script, stage, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { showOnce } from '#shell/effects/showOnce';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Component } from '#toolkit';
import { MaoConst } from '../goods/MaoConst.ts';
import { isArm } from '../goods/supplies.ts';
import type { ShootGameUI } from '../ui/DovaVev.gen.ts';
import { Boss, EffectComp, Plane } from '../ui/DovaVev.gen.ts';
import type { Hero } from './actors/createHero.ts';
import { createHero } from './actors/createHero.ts';
import { onGround } from './actors/ground.ts';
import { MaoBossScript } from './actors/MaoBossScript.ts';
import { MaoDropAnimation } from './actors/MaoDropAnimation.ts';
import { MaoEnemyScript } from './actors/MaoEnemyScript.ts';
import { SoldierView } from './actors/SoldierView.ts';
import { FIGHTER_SIZE } from './actors/Target.ts';
import { bossOf, noteBeaten } from './bosses.ts';
import type { Crate } from './loot/Crates.ts';
import { Crates } from './loot/Crates.ts';
import { Gifts } from './loot/Gifts.ts';
import { fits, take } from './loot/take.ts';
import type { RaidRequest } from './RaidRequest.ts';
import { Roofs } from './Roofs.ts';
import { Shots } from './shots/Shots.ts';
import { Waters } from './Waters.ts';
import { MaoRelifeWindow } from './windows/MaoRelifeWindow.ts';
import { MaoResultWindow } from './windows/MaoResultWindow.ts';

const FALL = { px: 300, ms: 2000 } as const;
/** From the edges of the map, and around the place where the cat comes down. */
const SOLDIERS = { margin: 50, away: 800 } as const;
/** From the upper and the lower edge. */
const BOSS_MARGIN = 200;

type Enemy = MaoEnemyScript | MaoBossScript;

/** What goes on in a raid: who is there, who shoots, who falls, and how it ends. It belongs to the map's layer. */
export class Raid extends Script<Component> {
  /** Those who still stand. The list is shared: it is changed, never replaced. */
  readonly m_enemyList: Enemy[] = [];
  hero!: Hero;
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
    EventBus.On(EventNames.MVC_Player_Death, this, this.onPlayerDeath);
    EventBus.On(EventNames.MVC_GAME_FELIFE, this, this.onRelife);
    EventBus.On(EventNames.MVC_FJ_MOVE_END, this, this.onDropEnd);
    const map = this.initMap();
    this.hero = createHero(this.owner, this.hud, this.m_enemyList);
    const { player } = this.hero;
    this.owner.addScript(new Shots(player));
    this.crates = map.addScript(new Crates(player));
    const everybody = () => [player, ...this.m_enemyList];
    map.addScript(new Roofs(() => [...everybody(), ...this.crates.inReach]));
    map.addScript(new Waters(everybody));
    map.addScript(new Gifts(player));
    this.createEnemies();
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

  // ---- The drop

  /** The plane comes in over the right edge of the screen, which shows the corner of the map. */
  private startDrop(): void {
    const plane = Plane.createInstance();
    plane.moveTo(stage.width + plane.width / 2, stage.height / 2);
    this.owner.addChild(plane).addScript(new MaoDropAnimation());
  }

  private onDropEnd(x: number, y: number): void {
    const comp = this.hero.comp.moveTo(x, y);
    comp.visible = true;
    comp.m_drop.play();
    Tween.to(comp, { y: y + FALL.px }, FALL.ms, { ease: 'linear', done: () => this.land() });
  }

  private land(): void {
    this.hero.player.hasLanded = true;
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
    const comp = this.owner.addChild(SoldierView.createInstance());
    comp.position.copyFrom(onGround(this.owner, { x, y }));
    comp.scale.set(FIGHTER_SIZE);
    comp.addScript(new AvoidHeroOverlap(this.hero.comp));
    this.m_enemyList.push(comp.addScript(new MaoEnemyScript(this.hero.player)));
  }

  /** In the right half of the map. */
  private createBoss(): void {
    const { width, height } = this.owner;
    const x = Utils.MakeRandomInt(width / 2) + width / 2;
    const y = Utils.MakeRandomInt(height - BOSS_MARGIN * 2) + BOSS_MARGIN;
    const comp = this.owner.addChild(Boss.createInstance().moveTo(x, y));
    comp.scale.set(FIGHTER_SIZE);
    comp.addScript(new AvoidHeroOverlap(this.hero.comp));
    this.m_enemyList.push(comp.addScript(new MaoBossScript(this.hero.player, bossOf(this.request.level))));
  }

  private onDelEnemy(enemy: Enemy): void {
    if (!remove(this.m_enemyList, enemy)) return;
    const crate = this.crates.createGoods(enemy.X, enemy.Y, 0, enemy.BossData);
    this.showFall(enemy);
    if (enemy.BossData) this.onBossFallen(enemy.BossData);
    enemy.delComp();
    if (!this.m_enemyList.length) this.win(crate);
  }

  /** Its soldiers fight on. */
  private onBossFallen(boss: MaoBoss): void {
    noteBeaten(boss);
    CenterTips.showTips(`首领${boss.Name}被击败了！`);
  }

  private showFall({ Comp }: Enemy): void {
    const effect = EffectComp.createInstance();
    const { x, y } = Comp.middleIn(this.owner);
    showOnce(this.owner, effect, x, y, effect.m_t0);
    SoundMgr.instance.playSound('Dav/down');
  }

  // ---- The end

  private onPlayerDeath(): void {
    if (!this.isOver) WindowMgr.Instance.openWindow(MaoRelifeWindow);
  }

  private onRelife(revived: boolean): void {
    if (!revived) this.end(false);
  }

  /**
   * Nobody can walk to a crate any more: what the last one holds is the cat's but for heavy things, and so is what lies
   * in an open one. The guns that bosses have left come home, too.
   */
  private win(last: Crate): void {
    if (this.isOver) return;
    const { m_goodsList, opened } = this.crates;
    const goods = m_goodsList.flatMap((crate) => {
      if (crate === last || crate === opened) return crate.goods;
      return crate.isOfBoss ? crate.goods.filter(isArm) : [];
    });
    for (const each of goods) if (isArm(each) || fits(each)) take(each, false);
    this.end(true);
  }

  private end(win: boolean): void {
    if (this.isOver) return;
    this.isOver = true;
    const { Boss: isBoss, level } = this.request;
    WindowMgr.Instance.openWindow(MaoResultWindow, { win, isBoss, level });
  }
}
