/*
 * Runs the timed input of a combo during a fight. `open` switches the fight state to Combo, which
 * makes `Fishing` stop moving the fish, and starts a countdown. The symbol buttons fill
 * `enteredSymbols`, which is compared with the learnt methods when the use button is pressed or
 * time runs out. All ways out lead through `finishInput`, which resumes the fight and then either
 * hands the method to the callback or shows the failure.
 */
import type { FishMethod } from '#core/rows/vaviVivo';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import { learntFishingMethods } from '../methods.ts';
import { methodPictureUrl } from '../pictures.ts';
import { showComboSymbols } from '../showComboSymbols.ts';
import type { GameUiComp } from '../ui/VaviVivo.gen.ts';
import { SkillItem } from '../ui/VaviVivo.gen.ts';
import { FightState } from './states.ts';

const COMBO_INPUT_TIME_S = 10;
const MAX_COMBO_SYMBOLS = 6;

/** The panel for combos. Players start a fishing method by entering its symbols. The fish waits meanwhile. */
export class ComboPanel extends Script<GameUiComp> {
  private enteredSymbols: number[] = [];
  private secondsLeft = 0;

  /**
   * `Fishing` passes a callback that hands the method to its method buttons, so this panel deals
   * no damage itself.
   */
  constructor(private readonly startFishingMethod: (method: FishMethod) => void) {
    super();
  }

  override awake(): void {
    const { m_skList: methodList, m_useBtn } = this.owner.m_skillPanel;
    // The position in the array is the symbol's number, so reordering `symbolButtons` would change
    // what each button enters.
    for (const [symbol, button] of this.symbolButtons.entries())
      button.onClick = () => this.addSymbol(symbol);
    m_useBtn.onClick = () => this.useEnteredSymbols();
    // The player copies the symbols from this list.
    methodList.setRenderer(SkillItem, (row, i) => {
      const method = learntFishingMethods()[i]!;
      row.icon = methodPictureUrl(method);
      showComboSymbols(row, method.order);
    });
  }

  /** In the order of the symbols' numbers. */
  private get symbolButtons(): readonly DisplayObject[] {
    const { m_btn0, m_btn1, m_btn2, m_btn3, m_btn4, m_btn5 } = this.owner.m_skillPanel.m_btnGroup;
    return [m_btn0, m_btn1, m_btn2, m_btn3, m_btn4, m_btn5];
  }

  /** The next button to press for the combo of the first method. */
  get nextComboButton(): DisplayObject {
    const nextSymbol = learntFishingMethods()[0]?.order[this.enteredSymbols.length];
    // Past the end of the combo there is no next symbol, so the getter falls back to the use
    // button. For the order 2, 0 it gives button 2, button 0, then the use button.
    const symbolButton = nextSymbol === undefined ? undefined : this.symbolButtons[nextSymbol];
    return symbolButton ?? this.owner.m_skillPanel.m_useBtn;
  }

  /** Opens the panel without entered symbols. This works only while a fish is hooked. */
  open(): void {
    const { m_type: fightState, m_skillPanel } = this.owner;
    if (fightState.selectedIndex === FightState.None) return;
    fightState.selectedIndex = FightState.Combo;
    this.enteredSymbols = [];
    this.showEnteredSymbols();
    m_skillPanel.m_skList.count = learntFishingMethods().length;
    this.secondsLeft = COMBO_INPUT_TIME_S;
    m_skillPanel.m_timeTF.text = `${this.secondsLeft}`;
    gameClock.loop(1000, this, this.countDown);
  }

  /**
   * `Fishing` also calls this when the fight ends. Otherwise a late tick could reach `finishInput`
   * and set the state back to Fight with no fish on the hook.
   */
  stopCountdown(): void {
    // The clock finds the loop by the same object and method that `open` registered, so both must
    // match.
    gameClock.clear(this, this.countDown);
  }

  private countDown(): void {
    this.secondsLeft--;
    // Running out of time is no failure in itself: symbols that already form a combo still count.
    if (this.secondsLeft < 0) this.useEnteredSymbols();
    else this.owner.m_skillPanel.m_timeTF.text = `${this.secondsLeft}`;
  }

  private addSymbol(symbol: number): void {
    this.enteredSymbols.push(symbol);
    // The limit is checked after adding, so the seventh symbol ends the input as wrong.
    if (this.enteredSymbols.length > MAX_COMBO_SYMBOLS) this.finishInput(null);
    else this.showEnteredSymbols();
  }

  private showEnteredSymbols(): void {
    showComboSymbols(this.owner.m_skillPanel.m_zl, this.enteredSymbols);
  }

  private useEnteredSymbols(): void {
    const { enteredSymbols } = this;
    const isComboOf = ({ order }: FishMethod) =>
      order.length === enteredSymbols.length && order.every((symbol, i) => symbol === enteredSymbols[i]);
    // If two methods had the same order, the first in the list would win.
    this.finishInput(learntFishingMethods().find(isComboOf) ?? null);
  }

  /** Closes the panel. `method` is the one whose symbols were entered, or null if they were wrong. */
  private finishInput(method: FishMethod | null): void {
    this.stopCountdown();
    // This comes before the callback, so that a state set while the method starts is not
    // overwritten. A wrong combo also leads to Fight, not back to Full.
    this.owner.m_type.selectedIndex = FightState.Fight;
    if (method) this.startEnteredMethod(method);
    else this.showFailure();
  }

  private startEnteredMethod(method: FishMethod): void {
    const { m_methodIcon, m_sfcg: successAnimation } = this.owner;
    SoundMgr.instance.playSound('VaviVivo/combo');
    m_methodIcon.icon = methodPictureUrl(method);
    this.startFishingMethod(method);
    successAnimation.play();
  }

  private showFailure(): void {
    const { m_sfsb: failureAnimation } = this.owner;
    SoundMgr.instance.playSound('VaviVivo/failed');
    failureAnimation.play();
  }
}
