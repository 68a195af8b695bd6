import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { PointerEvent } from '#engine';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { GoodsType } from '../../goods/GoodsType.ts';
import { showGoodsItem } from '../../goods/goods.ts';
import type { DrugBtn } from '../../ui/DovaVev.gen.ts';
import { GameGoodsItem } from '../../ui/DovaVev.gen.ts';

/** More rows would not fit on the screen; further drugs start a new column. */
const MAX_DRUG_ROWS = 3;

/** The button for drugs, and the list that it opens above itself. */
export class DrugMenu extends Script<DrugBtn> {
  override awake(): void {
    const { owner } = this;
    owner.onClick = () => this.toggleList();
    owner.m_showList.selectedPage = 'closed';
  }

  override update(): void {
    this.owner.text = `${GameData.inst.getPackageDrugs().reduce((sum, { num }) => sum + num, 0)}`;
  }

  private toggleList(): void {
    const { m_showList } = this.owner;
    if (m_showList.selectedPage === 'open') m_showList.selectedPage = 'closed';
    else if (GameData.inst.getPackageDrugs().length) this.showDrug();
    else Tips.showTips('背包里没有药品');
  }

  /** Opens the list with the drugs in the package. If there are none left, the list closes. */
  private showDrug(): void {
    const { m_showList, m_listComp } = this.owner;
    m_listComp.disposeChildren();
    const items = GameData.inst.getPackageDrugs().map((drug) => this.createDrugItem(drug));
    m_showList.selectedPage = items.length ? 'open' : 'closed';
    for (const [i, item] of items.entries()) {
      const column = Math.floor(i / MAX_DRUG_ROWS);
      const row = i % MAX_DRUG_ROWS;
      m_listComp.addChild(item.moveTo(-column * item.width, row * item.height));
    }
    const [firstItem] = items;
    if (firstItem) m_listComp.height = Math.min(items.length, MAX_DRUG_ROWS) * firstItem.height;
  }

  private createDrugItem({ id, num }: Stack): GameGoodsItem {
    const item = GameGoodsItem.createInstance();
    showGoodsItem(item, TableMgr.inst.sys_Drug.getData(id));
    item.m_num.text = `${num}`;
    item.onClick = (event) => this.useDrug(id, event);
    return item;
  }

  /** Checks the package first, because the last piece may have been used already. */
  private useDrug(id: number, event: PointerEvent): void {
    event.stop();
    const drug = TableMgr.inst.sys_Drug.getData(id);
    if (!drug || !GameData.inst.getPackage(GoodsType.Drug, id)) return;
    EventBus.Send(EventNames.MVC_USE_Drug, [drug]);
    GameData.inst.delPackage(GoodsType.Drug, id, 1);
    this.showDrug();
  }
}
