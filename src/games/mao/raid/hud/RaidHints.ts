import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import type { ShootGameUI } from '../../ui/DovaVev.gen.ts';
import type { Raid } from '../Raid.ts';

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

/** Says what to do next, and how many enemies are left. */
export class RaidHints extends Script<ShootGameUI> {
  constructor(private readonly raid: Raid) {
    super();
  }

  override update(): void {
    this.owner.m_aliveNum.text = `${this.raid.m_enemyList.length}`;
    this.owner.m_hint.text = HINTS[this.next];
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
}
