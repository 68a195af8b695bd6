/*
 * Looks at the battle at a fixed interval and turns what it sees into one piece of advice: words
 * for the hint, a goal for the arrow beside the player and a button for the pointing hand. The
 * advice is worked out afresh at each look from the bars, the bag, the enemies and the boxes, so
 * nothing has to be reset when the situation changes. The hand reads the button through a callback
 * and thus follows the latest look.
 */
import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import type { Box } from '#shell/map/boxes';
import { middleOf } from '#shell/map/boxes';
import { xxAimRange } from '../constants.ts';
import { isBagFull, propOf, XianPropType } from '../items/items.ts';
import type { Goal } from '../Pointer.ts';
import { Pointer } from '../Pointer.ts';
import type { GameUIXX } from '../ui/GameZavIrov.gen.ts';
import type { TreasureBox } from './Boxes.ts';
import { checkBox } from './Boxes.ts';
import type { Field } from './Field.ts';

const LOOK_MS = 250;
/** Whoever has less of his life than this had better look after himself. */
const WEAK = 0.35;

interface Advice {
  readonly words: string;
  readonly goal?: Goal;
  readonly button?: DisplayObject | undefined;
}

/** Says what to do next in a battle, and where. */
export class Guide extends Script<GameUIXX> {
  private readonly pointer: Pointer;
  private button: DisplayObject | null = null;

  constructor(
    private readonly field: Field,
    private readonly boxes: readonly TreasureBox[],
    private readonly home: Box,
  ) {
    super();
    this.pointer = Pointer.beside(field.player);
  }

  override awake(): void {
    this.owner.m_pointer.addScript(new PointingHand(() => this.button));
    gameClock.loop(LOOK_MS, this, this.look);
    // The loop first fires after an interval, so this fills the hint right away.
    this.look();
  }

  private look(): void {
    // The defaults clear the arrow and the hand when the advice leaves them out, also where the
    // button is explicitly undefined.
    const { words, goal = null, button = null } = this.advise();
    this.owner.m_hint.text = words;
    this.pointer.lead(goal);
    this.button = button;
  }

  /**
   * The order of the checks is the priority: low health, full bag, enemies, then boxes.
   */
  private advise(): Advice {
    const { m_hpBar, m_bagBtn, m_handBtn, m_skill1 } = this.owner;
    const goal: Goal = { ...middleOf(this.home), isHome: true };
    // With a maximum of 200, this holds below 70 hit points, but not at exactly 70.
    if (m_hpBar.value < m_hpBar.max * WEAK) {
      return hasHealing()
        ? { words: '快撑不住了，打开背包吃丹药', goal, button: m_bagBtn }
        : { words: '快撑不住了，跟着箭头回家', goal };
    }
    if (isBagFull()) return { words: '背包满了，带着宝物回家', goal };
    // A veteran knows his buttons.
    const isNew = GameData.inst.xPlayerLevel === 1;
    // An experienced player who isn't at a box with items falls through to the box advice, even
    // with an enemy near.
    if (this.isFoeNear) {
      if (isNew) return { words: '按住大按钮，打倒妖兽', button: m_skill1 };
      // The battle goes on beneath an open box.
      if (this.isAtBox) return { words: '先打倒妖兽，再开宝箱' };
    }
    const box = this.nearestBox;
    if (!box) return { words: '宝箱都空了，回家吧', goal };
    if (this.isAtBox) return { words: '打开宝箱', button: isNew ? m_handBtn : undefined };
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

  private get nearestBox(): Goal | null {
    const { x, y } = this.field.player;
    const distance = (box: Goal) => Math.hypot(box.x - x, box.y - y);
    const full = this.boxes.filter(({ items }) => items.length > 0).map(({ view }) => middleOf(view));
    return full.sort((a, b) => distance(a) - distance(b))[0] ?? null;
  }
}

const hasHealing = (): boolean =>
  GameData.inst.xBagItems().some((item) => {
    const row = propOf(item);
    // A potion that restores mana alone doesn't count.
    return row?.Type === XianPropType.Potion && row.HpUp !== undefined;
  });
