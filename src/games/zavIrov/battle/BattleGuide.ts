import type { DisplayObject, Rectangle } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { xxAimRange } from '../constants.ts';
import { isBagFull, propOf, seenInBag, XianPropType } from '../items/items.ts';
import { Pointer } from '../Pointer.ts';
import { knownSkill } from '../skills.ts';
import type { GameUIXX } from '../ui/GameZavIrov.gen.ts';
import type { TreasureBox } from './Boxes.ts';
import { checkBox } from './Boxes.ts';
import type { Field } from './Field.ts';

/** Whoever has less of his life than this had better look after himself. */
const WEAK = 0.35;

/** Says what to do next in a battle, and where. */
export class BattleGuide extends Guide {
  constructor(
    private readonly ui: GameUIXX,
    private readonly field: Field,
    private readonly boxes: readonly TreasureBox[],
    private readonly home: Rectangle,
  ) {
    super(ui.m_hint, ui.m_pointer);
    Pointer.beside(field.player, () => this.destinations[0] ?? null, home);
  }

  protected override nextHint(): GuideHint {
    const { m_hpBar, m_bagBtn, m_handBtn, m_enemyNum } = this.ui;
    const { home } = this;
    if (m_hpBar.value < m_hpBar.max * WEAK) {
      const warning = GameData.inst.BagItemNum ? '倒下会丢光背包' : '快撑不住了';
      return hasHealing() ? [`${warning}，打开它吃丹药`, m_bagBtn] : [`${warning}，跟着箭头回家`, home];
    }
    if (isBagFull()) return ['背包满了，带着宝物回家', home];
    // A veteran knows his buttons.
    const isNew = GameData.inst.xPlayerLevel === 1;
    if (this.isFoeNear) {
      if (isNew) return ['按住这个按钮，打倒妖兽', this.firstSkill];
      // The battle goes on beneath an open box.
      if (this.isAtBox) return ['先打倒妖兽，再开宝箱'];
    }
    const box = this.nearestBox;
    const isWon = m_enemyNum.text === '0';
    if (!box) return [isWon ? '妖兽打光，宝箱清空，凯旋回家！' : '宝箱都空了，回家吧', home];
    if (this.isAtBox) return ['打开宝箱', isNew ? m_handBtn : null];
    if (isWon) return ['妖兽全打倒了！跟着箭头找宝箱', box];
    return [isNew ? '捡起绿光涨修为，跟着箭头找宝箱' : '跟着箭头找宝箱', box];
  }

  /** The large button, unless its book was put away. */
  private get firstSkill(): DisplayObject {
    const { m_skill1, m_skill2, m_skill3, m_skill7 } = this.ui;
    return [m_skill1, m_skill2, m_skill3].find((_button, i) => knownSkill(i + 1)) ?? m_skill7;
  }

  private get isFoeNear(): boolean {
    const { enemys, player } = this.field;
    return enemys.some(({ x, y }) => Math.hypot(x - player.x, y - player.y) < xxAimRange);
  }

  private get isAtBox(): boolean {
    const box = checkBox(this.boxes, this.field.player);
    return box !== null && box.items.length > 0;
  }

  private get nearestBox(): Rectangle | null {
    const { player } = this.field;
    const distance = ({ x, y, width, height }: Rectangle) =>
      Math.hypot(x + width / 2 - player.x, y + height / 2 - player.y);
    const full = this.boxes.filter(({ items }) => items.length > 0).map(({ view }) => view.boundsInParent());
    return full.sort((a, b) => distance(a) - distance(b))[0] ?? null;
  }
}

const hasHealing = (): boolean =>
  seenInBag().some((item) => {
    const row = propOf(item);
    return row?.Type === XianPropType.Potion && row.HpUp !== undefined;
  });
