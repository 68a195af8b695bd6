import type { Rectangle } from '#engine';
import { GameData } from '#savedata/GameData';
import type { Lead } from '#shell/effects/WayGuide';
import { WayGuide } from '#shell/effects/WayGuide';
import { xxAimRange } from '../constants.ts';
import { isBagFull, propOf, XianPropType } from '../items/items.ts';
import { Pointer } from '../Pointer.ts';
import type { GameUIXX } from '../ui/GameZavIrov.gen.ts';
import type { TreasureBox } from './Boxes.ts';
import { checkBox } from './Boxes.ts';
import type { Field } from './Field.ts';

/** Whoever has less of his life than this had better look after himself. */
const WEAK = 0.35;

/** Says what to do next in a battle, and where. */
export class BattleGuide extends WayGuide {
  constructor(
    private readonly ui: GameUIXX,
    private readonly field: Field,
    private readonly boxes: readonly TreasureBox[],
    private readonly home: Rectangle,
  ) {
    super(ui.m_hint, ui.m_pointer);
    Pointer.beside(field.player, () => this.goals[0] ?? null, home);
  }

  protected override lead(): Lead {
    const { m_hpBar, m_bagBtn, m_handBtn, m_skill1 } = this.ui;
    const goal = this.home;
    if (m_hpBar.value < m_hpBar.max * WEAK) {
      return hasHealing()
        ? { words: '快撑不住了，打开背包吃丹药', goal, press: m_bagBtn }
        : { words: '快撑不住了，跟着箭头回家', goal };
    }
    if (isBagFull()) return { words: '背包满了，带着宝物回家', goal };
    // A veteran knows his buttons.
    const isNew = GameData.inst.xPlayerLevel === 1;
    if (this.isFoeNear) {
      if (isNew) return { words: '按住大按钮，打倒妖兽', press: m_skill1 };
      // The battle goes on beneath an open box.
      if (this.isAtBox) return { words: '先打倒妖兽，再开宝箱' };
    }
    const box = this.nearestBox;
    if (!box) return { words: '宝箱都空了，回家吧', goal };
    if (this.isAtBox) return { words: '打开宝箱', press: isNew ? m_handBtn : null };
    return { words: isNew ? '捡起绿光涨修为，跟着箭头找宝箱' : '跟着箭头找宝箱', goal: box };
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
  GameData.inst.xBagItems().some((item) => {
    const row = propOf(item);
    return row?.Type === XianPropType.Potion && row.HpUp !== undefined;
  });
