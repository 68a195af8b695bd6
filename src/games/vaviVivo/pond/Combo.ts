/*
 * Lets the player start a learnt method by entering its symbols before a countdown ends. `open`
 * resets the input and starts the clock. Button presses collect symbols, and the use button or the
 * clock has them judged. Every outcome goes through `end`, which stops the clock, returns to the
 * fight and reports success or failure.
 */
import type { FishMethod } from '#core/rows/vaviVivo';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import { learntMethods } from '../methods.ts';
import { methodPicture } from '../pictures.ts';
import { showOrder } from '../showOrder.ts';
import type { GameUiComp } from '../ui/VaviVivo.gen.ts';
import { SkillItem } from '../ui/VaviVivo.gen.ts';
import { FightState } from './states.ts';

const SECONDS = 10;
const LONGEST_ORDER = 6;

/** The panel in which a learnt method is started by its order of symbols, while all in the water waits. */
export class Combo extends Script<GameUiComp> {
  private entered: number[] = [];
  private seconds = 0;

  constructor(private readonly start: (method: FishMethod) => void) {
    super();
  }

  override awake(): void {
    const { m_skList, m_useBtn } = this.owner.m_skillPanel;
    for (const [symbol, button] of this.buttons.entries()) button.onClick = () => this.enter(symbol);
    m_useBtn.onClick = () => this.judge();
    // `open` sets the row count from the same list, so the index has a method.
    m_skList.setRenderer(SkillItem, (row, i) => {
      const method = learntMethods()[i]!;
      row.icon = methodPicture(method);
      showOrder(row, method.order);
    });
  }

  /** By their symbols. */
  private get buttons(): readonly DisplayObject[] {
    const { m_btn0, m_btn1, m_btn2, m_btn3, m_btn4, m_btn5 } = this.owner.m_skillPanel.m_btnGroup;
    return [m_btn0, m_btn1, m_btn2, m_btn3, m_btn4, m_btn5];
  }

  /** The next press on the way to the first method. */
  get next(): DisplayObject {
    // Only the number of entered symbols counts, not whether they are right. With the order
    // complete or no method learnt, the symbol is undefined, index -1 finds nothing, and the use
    // button is returned.
    const symbol = learntMethods()[0]?.order[this.entered.length];
    return this.buttons[symbol ?? -1] ?? this.owner.m_skillPanel.m_useBtn;
  }

  /** Opened again, it begins anew. Without a fish on the hook there is nothing to do. */
  open(): void {
    const { m_type, m_skillPanel } = this.owner;
    if (m_type.selectedIndex === FightState.None) return;
    m_type.selectedIndex = FightState.Combo;
    this.entered = [];
    showOrder(m_skillPanel.m_zl, this.entered);
    m_skillPanel.m_skList.count = learntMethods().length;
    this.seconds = SECONDS;
    m_skillPanel.m_timeTF.text = `${this.seconds}`;
    gameClock.loop(1000, this, this.countDown);
  }

  stop(): void {
    gameClock.clear(this, this.countDown);
  }

  private countDown(): void {
    this.seconds--;
    // Zero is still displayed for a second, so judgement comes on the eleventh tick.
    if (this.seconds < 0) this.judge();
    else this.owner.m_skillPanel.m_timeTF.text = `${this.seconds}`;
  }

  private enter(symbol: number): void {
    this.entered.push(symbol);
    // Six symbols are allowed and still wait for the use button. A seventh fails at once.
    if (this.entered.length > LONGEST_ORDER) this.end(null);
    else showOrder(this.owner.m_skillPanel.m_zl, this.entered);
  }

  private judge(): void {
    const { entered } = this;
    // Without the length check, entering 1, 2, 3 would match the order 1, 2, because `every` looks
    // only at the symbols of the method.
    const isEntered = ({ order }: FishMethod) =>
      order.length === entered.length && order.every((symbol, i) => symbol === entered[i]);
    this.end(learntMethods().find(isEntered) ?? null);
  }

  private end(method: FishMethod | null): void {
    const { m_type, m_methodIcon, m_sfcg, m_sfsb } = this.owner;
    // Whatever ends the input, the clock must stop, or it would judge again during the fight.
    this.stop();
    m_type.selectedIndex = FightState.Fight;
    SoundMgr.instance.playSound(method ? 'VaviVivo/combo' : 'VaviVivo/failed');
    if (method) {
      m_methodIcon.icon = methodPicture(method);
      this.start(method);
    }
    (method ? m_sfcg : m_sfsb).play();
  }
}
