import { TableMgr } from '#core/TableMgr';
import { PopUp } from '#shell/window/PopUp';
import { showPet } from '../pets.ts';
import { GlItem, OddsWnd } from '../ui/GameZaRUD.gen.ts';

/** Lists all pets and the probability of each one. */
export class ZaRudOddsWnd extends PopUp<OddsWnd> {
  constructor() {
    super(OddsWnd);
  }

  protected override onConstruct(): void {
    const { m_list, m_closeBtn, m_panel } = this.view;
    const pets = TableMgr.inst.sys_ZaRUDPet.getArr();
    this.setCloseButton(m_closeBtn);
    // The list must be in front of its background.
    m_panel.zIndex = -1;
    m_list.setRenderer(GlItem, (item, i) => {
      showPet(item.m_petItem, pets[i]);
      item.m_rateTF.text = `${pets[i]?.Rate}%`;
    });
    m_list.count = pets.length;
  }
}
