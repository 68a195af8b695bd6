import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { GunType } from '../../goods/guns.ts';
import { isArm } from '../../goods/supplies.ts';
import type { ShootGameUI } from '../../ui/DovaVev.gen.ts';
import { fits, losesAccessories } from '../loot/take.ts';
import type { Raid } from '../Raid.ts';

/** A boss that is nearer strikes soon. */
const BOSS_PX = 420;

/** The last kill ends the raid: with so few enemies left, crates come first. */
const FEW = 2;
/** With less room in the package hardly anything fits. */
const ROOM = 5;

/** With less of its life the cat had better take a drug. */
const HURT = 0.4;

const HINTS = {
  heal: '血不多了，点绷带治疗',
  take: '点一下，装进背包',
  close: '没有能拿的了，关上箱子吧',
  heavy: '剩下的太重拿不动，关上箱子吧',
  flee: '首领逼近，边跑边打',
  open: '点小手，打开箱子',
  gun: '没有武器，跟着黄箭头找箱子',
  packed: '武器还在背包里，打开背包装备',
  bullets: '没子弹了，跟着黄箭头找箱子',
  change: '没子弹了，点一下另一件武器',
  rounds: '正在换弹，点一下枪就装好',
  fire: '敌人在射程内，按住开火',
  strike: '面朝敌人贴近，连点攻击键',
  home: '手里没武器可用，点暂停回家补给',
  search: '跟着红箭头找敌人',
  loot: '快打完了！先跟着黄箭头开箱子',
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
    if (lacks === 'gun' && GameData.inst.Package.goods.some(isArm)) return 'packed';
    if (this.isBossNear) return 'flee';
    const near = raid.crates.m_nearGoods;
    const fights = raid.hero.aim.m_aimEnemy !== null && (!lacks || lacks === 'rounds');
    if (owner.m_GoodsComp.visible && !(fights && this.isHurt)) {
      if (near?.goods.some(fits)) return 'take';
      return near?.goods.length ? 'heavy' : 'close';
    }
    if (fights && !this.sparesLast)
      return lacks ?? (raid.hero.comp.m_sk.selectedPage === 'melee' ? 'strike' : 'fire');
    if (near && !near.wasOpened) return 'open';
    const isHelpless = lacks === 'gun' || lacks === 'bullets';
    if (isHelpless && !raid.crates.nearestUnopened) return hasBladeToDraw() ? 'packed' : 'home';
    return this.leavesCrates ? 'loot' : (lacks ?? 'search');
  }

  /** Whether something would stay behind that could still be carried. */
  private get leavesCrates(): boolean {
    const { m_enemyList, crates } = this.raid;
    const { weightHas, weightMax } = GameData.inst.Package;
    return m_enemyList.length <= FEW && weightMax - weightHas > ROOM && crates.nearestUnopened !== null;
  }

  /** A last soldier can wait, unless he has hurt the cat. A boss does not. */
  private get sparesLast(): boolean {
    const [last, ...others] = this.raid.m_enemyList;
    return this.leavesCrates && others.length === 0 && !last?.BossData && !this.isHurt;
  }

  private get isHurt(): boolean {
    const { value, max } = this.owner.m_hpBar;
    return value < max * HURT;
  }

  private get canHeal(): boolean {
    return this.isHurt && GameData.inst.getPackageDrugs().length > 0;
  }

  private get isBossNear(): boolean {
    const { x, y } = this.raid.hero.comp;
    return this.raid.m_enemyList.some(
      ({ BossData, X, Y }) => BossData !== null && Utils.GetDistance(X, Y, x, y) < BOSS_PX,
    );
  }
}

/** Whether a blade in the package can take over from the guns without a loss. */
function hasBladeToDraw(): boolean {
  const { goods } = GameData.inst.Package;
  const isBlade = (id: number) => TableMgr.inst.sys_MaoGun.getData(id)?.GunType === GunType.Melee;
  return !losesAccessories() && goods.some((each) => isArm(each) && isBlade(each.id));
}
