import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import type { MaoBoss } from '#core/rows/dav';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { Script, stage, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Component } from '#toolkit';
import { isWeapon } from '../goods/ammunition.ts';
import { MaoConst } from '../goods/MaoConst.ts';
import type { ShootGameUI } from '../ui/DovaVev.gen.ts';
import { Boss, EffectComp, Plane } from '../ui/DovaVev.gen.ts';
import { clampToMap } from './actors/clampToMap.ts';
import type { Hero } from './actors/createHero.ts';
import { createHero } from './actors/createHero.ts';
import { MaoBossScript } from './actors/MaoBossScript.ts';
import { MaoDropAnimation } from './actors/MaoDropAnimation.ts';
import { MaoEnemyScript } from './actors/MaoEnemyScript.ts';
import { SoldierView } from './actors/SoldierView.ts';
import { FIGHTER_SCALE } from './actors/Target.ts';
import { bossOf, recordBossDefeat } from './bosses.ts';
import type { Crate } from './loot/Crates.ts';
import { Crates, ENEMY_CRATE_LOOK } from './loot/Crates.ts';
import { Gifts } from './loot/Gifts.ts';
import { canCarry, pickUp } from './loot/pickUp.ts';
import type { RaidRequest } from './RaidRequest.ts';
import { Roofs } from './Roofs.ts';
import { Shots } from './shots/Shots.ts';
import { WaterFoam } from './WaterFoam.ts';
import { MaoRelifeWindow } from './windows/MaoRelifeWindow.ts';
import { MaoResultWindow } from './windows/MaoResultWindow.ts';

const PARACHUTE_FALL = { distancePx: 300, durationMs: 2000 } as const;
/** No soldiers appear close to the edges or in the top left corner, where the cat lands. */
const SOLDIER_SPAWN = { edgeMarginPx: 50, emptyCornerPx: 800 } as const;
/** Distance of the boss from the upper and lower edge of the map. */
const BOSS_EDGE_MARGIN_PX = 200;

type Enemy = MaoEnemyScript | MaoBossScript;

/** Runs a raid: creates the map, the cat and the enemies, handles deaths and decides how the raid ends. */
export class Raid extends Script<Component> {
  /** All living enemies. The cat's weapons share this array, so it is changed, but never replaced. */
  readonly m_enemyList: Enemy[] = [];
  /** The cat and its weapons. */
  hero!: Hero;
  crates!: Crates;
  /** Whether the result is shown. A raid ends only once, even if a later shot kills the cat. */
  private isOver = false;

  constructor(
    private readonly request: RaidRequest,
    private readonly hud: ShootGameUI,
    /** Called when the cat has landed. */
    private readonly onLanded: () => void,
  ) {
    super();
  }

  /** Fills the map. The cat is hidden until it jumps from the plane. */
  override awake(): void {
    EventBus.On(EventNames.MVC_Del_Enemy, this, this.onDelEnemy);
    EventBus.On(EventNames.MVC_Player_Death, this, this.onPlayerDeath);
    EventBus.On(EventNames.MVC_GAME_FELIFE, this, this.onRelife);
    EventBus.On(EventNames.MVC_FJ_MOVE_END, this, this.onDropEnd);

    const map = this.initMap();
    this.hero = createHero(this.owner, this.hud, this.m_enemyList);
    this.addMapScripts(map);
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

  private addMapScripts(map: Component): void {
    const { player } = this.hero;
    // The scripts for roofs and water call these two functions in every step.
    const allFighters = () => [player, ...this.m_enemyList];
    const fightersAndNearCrate = () => [...allFighters(), ...this.crates.nearCratePositions];
    this.owner.addScript(new Shots(player));
    this.crates = map.addScript(new Crates(player));
    map.addScript(new Roofs(fightersAndNearCrate));
    map.addScript(new WaterFoam(allFighters));
    map.addScript(new Gifts(player));
  }

  // ---- Landing

  /** The plane enters at the right edge of the screen, which shows the top left corner of the map. */
  private startDrop(): void {
    const plane = Plane.createInstance();
    plane.moveTo(stage.width + plane.width / 2, stage.height / 2);
    this.owner.addChild(plane).addScript(new MaoDropAnimation());
  }

  /** Called when the cat jumps from the plane at this position. */
  private onDropEnd(x: number, y: number): void {
    const cat = this.hero.comp.moveTo(x, y);
    cat.visible = true;
    cat.m_drop.play();
    Tween.to(cat, { y: y + PARACHUTE_FALL.distancePx }, PARACHUTE_FALL.durationMs, {
      ease: 'linear',
      done: () => this.finishLanding(),
    });
  }

  private finishLanding(): void {
    this.hero.player.hasLanded = true;
    this.onLanded();
  }

  // ---- Enemies

  private createEnemies(): void {
    const { width, height } = this.owner;
    const { edgeMarginPx, emptyCornerPx } = SOLDIER_SPAWN;
    while (this.m_enemyList.length < MaoConst.EnemyNum) {
      const x = Utils.MakeRandomInt(width - edgeMarginPx * 2) + edgeMarginPx;
      const y = Utils.MakeRandomInt(height - edgeMarginPx * 2) + edgeMarginPx;
      const isInEmptyCorner = x < emptyCornerPx && y < emptyCornerPx;
      if (!isInEmptyCorner) this.createEnemy(x, y);
    }
  }

  private createEnemy(x: number, y: number): void {
    const soldier = this.owner.addChild(SoldierView.createInstance());
    soldier.position.copyFrom(clampToMap(this.owner, { x, y }));
    soldier.scale.set(FIGHTER_SCALE);
    soldier.addScript(new AvoidHeroOverlap(this.hero.comp));
    this.m_enemyList.push(soldier.addScript(new MaoEnemyScript(this.hero.player)));
  }

  /** Puts the boss into the right half of the map. */
  private createBoss(): void {
    const { width, height } = this.owner;
    const x = Utils.MakeRandomInt(width / 2) + width / 2;
    const y = Utils.MakeRandomInt(height - BOSS_EDGE_MARGIN_PX * 2) + BOSS_EDGE_MARGIN_PX;
    const boss = this.owner.addChild(Boss.createInstance().moveTo(x, y));
    boss.scale.set(FIGHTER_SCALE);
    boss.addScript(new AvoidHeroOverlap(this.hero.comp));
    this.m_enemyList.push(boss.addScript(new MaoBossScript(this.hero.player, bossOf(this.request.level))));
  }

  /** Called when an enemy has lost all hit points. It leaves a crate. The raid is won when no enemy is left. */
  private onDelEnemy(enemy: Enemy): void {
    if (!remove(this.m_enemyList, enemy)) return;
    const droppedCrate = this.crates.createGoods(enemy.X, enemy.Y, ENEMY_CRATE_LOOK, enemy.BossData);
    this.showDeathEffect(enemy);
    if (enemy.BossData) this.onBossDefeated(enemy.BossData);
    enemy.delComp();
    if (!this.m_enemyList.length) this.winRaid(droppedCrate);
  }

  /** The raid continues until the soldiers are dead, too. */
  private onBossDefeated(boss: MaoBoss): void {
    recordBossDefeat(boss);
    CenterTips.showTips(`首领${boss.Name}被击败了！`);
  }

  private showDeathEffect({ Comp }: Enemy): void {
    const effect = EffectComp.createInstance();
    const { x, y } = Comp.middleIn(this.owner);
    playEffectOnce(this.owner, effect, x, y, effect.m_t0);
    SoundMgr.instance.playSound('Dav/down');
  }

  // ---- End of the raid

  private onPlayerDeath(): void {
    if (!this.isOver) WindowMgr.Instance.openWindow(MaoRelifeWindow);
  }

  private onRelife(revived: boolean): void {
    if (!revived) this.endRaid(false);
  }

  /**
   * The cat can't reach crates any more, so it gets some of their goods now: guns always, other goods only if the
   * package has enough free weight.
   */
  private winRaid(lastCrate: Crate): void {
    if (this.isOver) return;
    for (const entry of this.goodsToCollectAfterVictory(lastCrate))
      if (isWeapon(entry) || canCarry(entry)) pickUp(entry, false);
    this.endRaid(true);
  }

  /** All goods in the last and the open crate, and all guns that bosses have dropped. */
  private goodsToCollectAfterVictory(lastCrate: Crate): readonly TypedStack[] {
    const { m_goodsList, openedCrate } = this.crates;
    return m_goodsList.flatMap((crate) => {
      if (crate === lastCrate || crate === openedCrate) return crate.goods;
      return crate.isFromBoss ? crate.goods.filter(isWeapon) : [];
    });
  }

  private endRaid(win: boolean): void {
    if (this.isOver) return;
    this.isOver = true;
    const { Boss: isBoss, level } = this.request;
    WindowMgr.Instance.openWindow(MaoResultWindow, { win, isBoss, level });
  }
}
