/*
 * Shows the four attributes with their totals and lets the player spend points on them. A press on
 * a button goes through `onAddPoint` to the saved game, and `refresh` then reads everything back
 * from there, so the window keeps no count of its own. Buttons, gains and totals are matched by
 * position, so all the arrays need the same order.
 */
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { getZavIrovTotals } from '../attributes.ts';
import { xxPointGains } from '../constants.ts';
import { AttributeWnd } from '../ui/GameZavIrov.gen.ts';

/** Here the player spends attribute points. */
export class ZavIrovLevelUpWindow extends PopUp<AttributeWnd> {
  constructor() {
    super(AttributeWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_aSx0, m_aSx1, m_aSx2, m_aSx3 } = this.view;
    this.setCloseButton(m_closeBtn);
    const gainPerPointFields = [m_aSx0, m_aSx1, m_aSx2, m_aSx3];
    // The gains are constants, so they are written once here and not in `refresh`.
    gainPerPointFields.forEach((field, attribute) => {
      field.text = `${xxPointGains[attribute]}`;
    });
    this.m_aBtns.forEach((button, attribute) => {
      this.addButton(button, () => this.onAddPoint(attribute));
    });
    this.refresh();
  }

  /** The buttons that spend a point, in the order of `ZavIrovAttrType`. */
  private get m_aBtns() {
    const { m_aBtn0, m_aBtn1, m_aBtn2, m_aBtn3 } = this.view;
    return [m_aBtn0, m_aBtn1, m_aBtn2, m_aBtn3];
  }

  /** The texts with the current values, in the order of `ZavIrovAttrType`. */
  private get m_rSxs() {
    const { m_rSx0, m_rSx1, m_rSx2, m_rSx3 } = this.view;
    return [m_rSx0, m_rSx1, m_rSx2, m_rSx3];
  }

  private onAddPoint(attribute: number): void {
    GameData.inst.addAttribute(attribute);
    this.refresh();
  }

  private refresh(): void {
    const { xAttribute: availablePoints } = GameData.inst;
    const totals = getZavIrovTotals();
    // `onAddPoint` doesn't check the number of points itself. It relies on the buttons being
    // hidden at 0.
    for (const button of this.m_aBtns) button.visible = availablePoints > 0;
    this.m_rSxs.forEach((field, attribute) => {
      field.text = `${totals[attribute]}`;
    });
    this.view.m_pointTF.text = `${availablePoints}`;
  }
}
