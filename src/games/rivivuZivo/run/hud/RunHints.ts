import type { Rectangle } from '#engine';
import { Script } from '#engine';
import { findNearest } from '#shell/map/findNearest';
import { MELEE_HIT_RANGE } from '../../constants.ts';
import { isWeaponType } from '../../items.ts';
import { RivivuZivoBoxType } from '../../kinds.ts';
import { hasBetterWeaponInBag } from '../../weapons.ts';
import type { LootBox } from '../LootBox.ts';
import type { Role } from '../Role.ts';
import type { Run } from '../Run.ts';
import type { Hud } from './Hud.ts';

/** The texts of the hints. The keys say what the player should do next. */
const hintTexts = {
  fight: '守卫来了！按右下角的攻击键',
  takeWeapon: '点右边的武器，拿在手上',
  findBox: '跟着箭头找箱子',
  openBox: '点小手，打开箱子',
  takeGoods: '点宝物，装进背包',
  findAnotherBox: '再找个箱子，或去撤离点',
  goToExit: '带着宝物去撤离点',
  stayAtExit: '站着别动，马上就能撤离',
  followPartner: '同伴在撤离，一起回家',
} as const;
type Action = keyof typeof hintTexts;

/** With this share of full hit points or less, the hints send the player to the exit. */
const LOW_HP_SHARE = 0.5;

/** Shows what to do next, and where: first loot a box, then take the goods to the exit. */
export class RunHints extends Script<Hud> {
  private readonly goodsCountAtStart: number;

  constructor(
    private readonly role: Role,
    private readonly run: Run,
  ) {
    super();
    this.goodsCountAtStart = this.carriedGoodsCount;
  }

  override update(): void {
    this.owner.m_hint.text = hintTexts[this.nextAction];
  }

  /** The run ends for both players when one of them has left. */
  private get isPartnerLeaving(): boolean {
    const { players, map } = this.run;
    return players.some(({ x, y }, i) => i !== this.role.index && map.exitArea.contains(x, y));
  }

  private get nextAction(): Action {
    return this.urgentAction ?? this.actionWithoutWalking ?? this.nextDestination;
  }

  /** Leaving the school has priority, then fighting. */
  private get urgentAction(): Action | null {
    if (this.owner.m_home.selectedPage === 'inside') return 'stayAtExit';
    if (this.isPartnerLeaving) return 'followPartner';
    if (!this.isEnemyInRange) return null;
    return hasBetterWeaponInBag(this.role.own) ? 'takeWeapon' : 'fight';
  }

  /** What the player can do at the current position: loot a box or take a better weapon. */
  private get actionWithoutWalking(): Action | null {
    const { m_showBox, m_handBtn } = this.owner;
    if (m_showBox.selectedPage === 'open') return 'takeGoods';
    const canOpenBox = m_handBtn.visible && !m_handBtn.m_video.visible;
    if (canOpenBox) return 'openBox';
    return hasBetterWeaponInBag(this.role.own) ? 'takeWeapon' : null;
  }

  /** The first box is always worth the risk. After that, a weak player should leave. */
  private get nextDestination(): Action {
    if (!this.boxesWithoutVideo.length) return 'goToExit';
    const hasFoundGoods = this.carriedGoodsCount > this.goodsCountAtStart;
    if (!hasFoundGoods) return 'findBox';
    return this.isReadyForAnotherBox ? 'findAnotherBox' : 'goToExit';
  }

  /** Whether an attack would hit an enemy now. */
  private get isEnemyInRange(): boolean {
    const { enemies, players } = this.run;
    return findNearest(enemies, (enemy) => enemy, players[this.role.index]!, MELEE_HIT_RANGE) !== null;
  }

  /** Number of goods in the bag, without weapons. */
  private get carriedGoodsCount(): number {
    return this.role.own.bag.reduce((sum, { num, type }) => sum + (isWeaponType(type) ? 0 : num), 0);
  }

  /** Whether the player has a weapon and enough hit points to loot another box. */
  private get isReadyForAnotherBox(): boolean {
    const { value, max } = this.owner.m_hpBar;
    return this.role.own.heldWeaponId !== 0 && value > max * LOW_HP_SHARE;
  }

  /** Closed boxes that can be opened without a video. */
  private get boxesWithoutVideo(): readonly LootBox[] {
    return this.run.boxes.filter(({ isLocked, state }) => !isLocked && state === RivivuZivoBoxType.Goods);
  }

  /** Boxes that the arrow should point to, or none if the player should do something else. */
  get boxTargets(): readonly Rectangle[] {
    return ['takeWeapon', 'findBox', 'findAnotherBox'].includes(this.nextAction)
      ? this.boxesWithoutVideo.map(({ rect: openingArea }) => openingArea)
      : [];
  }

  /** The exit if the arrow should point to it, otherwise nothing. */
  get exitTargets(): readonly Rectangle[] {
    return ['findAnotherBox', 'goToExit', 'followPartner'].includes(this.nextAction)
      ? [this.run.map.exitArea]
      : [];
  }
}
