import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import type { ShootGameUI } from '../../ui/DovaVev.gen.ts';
import { RaidArrow } from '../../ui/DovaVev.gen.ts';
import { nearest } from '../nearest.ts';
import type { Raid } from '../Raid.ts';

/** So far from the cat's middle its arrows go around it: none covers the other. */
const AROUND_PX = { enemy: 165, crate: 110 } as const;
const BODY_PX = 50;
/** What is nearer is in sight. */
const NEAR_PX = 330;

/** A boss that is nearer strikes soon. */
const BOSS_PX = 420;

/** With less of its life the cat had better take a drug. */
const HURT = 0.4;

const HINTS = {
  heal: '血不多了，点绷带吃药',
  take: '点一下，装进背包',
  close: '箱子空了，关上它继续战斗',
  flee: '首领逼近，边跑边打',
  open: '点小手，打开箱子',
  gun: '没有武器，跟着黄箭头找箱子',
  bullets: '没子弹了，跟着黄箭头找箱子',
  change: '没子弹了，点一下另一件武器',
  rounds: '正在换弹，先躲一躲',
  fire: '敌人在射程内，按住开火',
  strike: '贴近敌人，连点攻击键',
  search: '跟着红箭头找敌人',
} as const;

/** Says what to do next, how many enemies are left, and where the nearest one and the nearest crate are. */
export class RaidGuide extends Script<ShootGameUI> {
  private readonly toEnemy = RaidArrow.createInstance();
  private readonly toCrate = RaidArrow.createInstance();

  constructor(private readonly raid: Raid) {
    super();
  }

  override awake(): void {
    this.toCrate.m_to.selectedPage = 'crate';
    this.raid.owner.addChild(this.toEnemy, this.toCrate);
  }

  override update(): void {
    const { raid, owner } = this;
    const { m_enemyList, crates } = raid;
    owner.m_aliveNum.text = `${m_enemyList.length}`;
    owner.m_hint.text = HINTS[this.next];
    const enemy = nearest(m_enemyList, ({ owner }) => owner, raid.hero.comp);
    this.point(this.toEnemy, enemy?.owner ?? null, AROUND_PX.enemy);
    this.point(this.toCrate, crates.nearestFull()?.view ?? null, AROUND_PX.crate);
  }

  private get next(): keyof typeof HINTS {
    const { raid, owner } = this;
    const { lacks } = raid.hero.guns;
    if (this.canHeal) return 'heal';
    if (this.isBossNear) return 'flee';
    const hasFound = raid.crates.m_nearGoods?.goods.length;
    if (owner.m_GoodsComp.visible) return hasFound ? 'take' : 'close';
    if (raid.hero.aim.m_aimEnemy && (!lacks || lacks === 'rounds'))
      return lacks ?? (raid.hero.comp.m_sk.selectedPage === 'melee' ? 'strike' : 'fire');
    return hasFound ? 'open' : (lacks ?? 'search');
  }

  private get canHeal(): boolean {
    const { value, max } = this.owner.m_hpBar;
    return value < max * HURT && GameData.inst.getPackageDrugs().length > 0;
  }

  private get isBossNear(): boolean {
    const { x, y } = this.raid.hero.comp;
    return this.raid.m_enemyList.some(
      ({ BossData, X, Y }) => BossData !== null && Utils.GetDistance(X, Y, x, y) < BOSS_PX,
    );
  }

  private point(arrow: RaidArrow, goal: PointData | null, around: number): void {
    const { x, y, visible } = this.raid.hero.comp;
    arrow.visible = visible && goal !== null && Utils.GetDistance(goal.x, goal.y, x, y) > NEAR_PX;
    if (!goal || !arrow.visible) return;
    const angle = Utils.GetAngle(goal.x, goal.y, x, y);
    arrow.rotation = angle;
    arrow.moveTo(x + Math.cos(angle) * around, y - BODY_PX + Math.sin(angle) * around);
  }
}
