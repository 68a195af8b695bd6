/*
 * Fills its texts from the item row that the opener passes in, and closes before either button
 * acts on that row. Throwing away goes through the saved bag and then an event, on which the bag
 * window counts its items again.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldWp } from '#core/rows/darevoriReziv';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { effectLinesOf, equip, isMaterial, pictureUrl } from '../goods.ts';
import { ItemInfoWnd } from '../ui/GameDarevoriReziv.gen.ts';

/** Describes an item from the bag. The player can equip it, or throw away all items of its kind. */
export class UwItemInfoWnd extends PopUp<ItemInfoWnd, UiWorldWp> {
  constructor() {
    super(ItemInfoWnd, { pausesGame: true, nativeAd: null });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_dqBtn, m_eqBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_dqBtn, () => this.closeAndApply(({ ID }) => discardAll(ID)));
    this.addButton(m_eqBtn, () => this.closeAndApply(equip));
  }

  protected override onShow(): void {
    super.onShow();
    const row = this.uiOpenData;
    if (!row) return;
    const { m_icon, m_name, m_info, m_materialUse, m_eqBtn, m_dqBtn } = this.view;
    m_icon.icon = pictureUrl(row.Res);
    m_name.text = row.Name;
    m_info.text = effectLinesOf(row).join('\n');
    m_dqBtn.text = `丢掉×${GameData.inst.bagHasNum(row.ID)}`;
    // Materials can't be worn, so the note on their use appears in place of the equip button.
    m_eqBtn.visible = !isMaterial(row);
    m_materialUse.visible = isMaterial(row);
  }

  private closeAndApply(action: (row: UiWorldWp) => void): void {
    // The row is read before the window closes, so the action doesn't depend on the window's data
    // afterwards. Without a row, the window just closes.
    const row = this.uiOpenData;
    this.dismiss();
    if (row) action(row);
  }
}

function discardAll(id: number): void {
  GameData.inst.delUIWordBag(id);
  EventBus.Send(EventNames.MVC_UIWORD_BAG_CHANGE);
}
