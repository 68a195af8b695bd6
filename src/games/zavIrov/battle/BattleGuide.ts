import type { DisplayObject, Rectangle } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { middleOf } from '#shell/map/boxes';
import { findNearest } from '#shell/map/findNearest';
import { DestinationArrow } from '../DestinationArrow.ts';
import { isStandingIn } from '../isStandingIn.ts';
import { isBagFull, itemRowOf, visibleBagItems, XianPropType } from '../items/items.ts';
import { skillAtCurrentLevel } from '../skills.ts';
import type { GameUIXX } from '../ui/GameZavIrov.gen.ts';
import type { Battlefield } from './Battlefield.ts';
import { nearestEnemyInRange } from './Battlefield.ts';
import type { TreasureBox } from './treasureBoxes.ts';
import { checkBox } from './treasureBoxes.ts';

/** Below this share of full health, the guide suggests a potion or the way home. */
const LOW_HP_SHARE = 0.35;

/** Shows the player what to do next in a battle, and where. */
export class BattleGuide extends Guide {
  constructor(
    private readonly hud: GameUIXX,
    private readonly battlefield: Battlefield,
    private readonly boxes: readonly TreasureBox[],
    private readonly homeArea: Rectangle,
  ) {
    super(hud.m_hint, hud.m_pointer);
    DestinationArrow.addTo(battlefield.player, () => this.destinations[0] ?? null, homeArea);
  }

  protected override nextHint(): GuideHint {
    const { m_hpBar } = this.hud;
    const isHpLow = m_hpBar.value < m_hpBar.max * LOW_HP_SHARE;
    if (isHpLow) return this.lowHpHint();
    if (isBagFull()) return ['背包满了，带着宝物回家', this.homeArea];
    return this.enemyHint() ?? this.boxHint();
  }

  private lowHpHint(): GuideHint {
    const warning = GameData.inst.BagItemNum ? '倒下会丢光背包' : '快撑不住了';
    if (hasHealingPotion()) return [`${warning}，打开它吃丹药`, this.hud.m_bagBtn];
    if (isStandingIn(this.battlefield.player, this.homeArea))
      return [`${warning}，点“回家”`, this.hud.m_handBtn];
    return [`${warning}，跟着箭头回家`, this.homeArea];
  }

  /** Returns null if the player can ignore the enemies for now. */
  private enemyHint(): GuideHint | null {
    const isEnemyNear = nearestEnemyInRange(this.battlefield) !== null;
    if (!isEnemyNear) return null;
    if (isBeginner()) return ['按住这个按钮，打倒妖兽', this.firstSkillButton];
    // The battle continues while a box is open, so the player should defeat nearby enemies first.
    return this.isAtBoxWithItems ? ['先打倒妖兽，再开宝箱'] : null;
  }

  /** Leads the player from box to box, and home when all boxes are empty. */
  private boxHint(): GuideHint {
    const box = this.nearestBoxWithItems;
    const isEveryEnemyDead = this.battlefield.enemiesLeft === 0;
    if (!box)
      return [isEveryEnemyDead ? '妖兽打光，宝箱清空，凯旋回家！' : '宝箱都空了，回家吧', this.homeArea];
    if (this.isAtBoxWithItems) return ['打开宝箱', isBeginner() ? this.hud.m_handBtn : null];
    if (isEveryEnemyDead) return ['妖兽全打倒了！跟着箭头找宝箱', box];
    return [isBeginner() ? '捡起绿光涨修为，跟着箭头找宝箱' : '跟着箭头找宝箱', box];
  }

  /** The button of the first skill whose book is equipped. */
  private get firstSkillButton(): DisplayObject {
    const { m_skill1, m_skill2, m_skill3, m_skill7: defaultButton } = this.hud;
    const bookSkillButtons = [m_skill1, m_skill2, m_skill3];
    return bookSkillButtons.find((_button, i) => skillAtCurrentLevel(i + 1)) ?? defaultButton;
  }

  private get isAtBoxWithItems(): boolean {
    const box = checkBox(this.boxes, this.battlefield.player);
    return box !== null && box.items.length > 0;
  }

  private get nearestBoxWithItems(): Rectangle | null {
    const boxesWithItems = this.boxes.filter(({ items }) => items.length > 0);
    const boxAreas = boxesWithItems.map(({ view }) => view.boundsInParent());
    return findNearest(boxAreas, middleOf, this.battlefield.player);
  }
}

/** Experienced players know the buttons. */
const isBeginner = (): boolean => GameData.inst.xPlayerLevel === 1;

const hasHealingPotion = (): boolean =>
  visibleBagItems().some((item) => {
    const row = itemRowOf(item);
    return row?.Type === XianPropType.Potion && row.HpUp !== undefined;
  });
