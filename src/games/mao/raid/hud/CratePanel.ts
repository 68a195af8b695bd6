import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import { getMaoGoodsRow } from '#savedata/parts/DavGoods';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { showGoodsItem } from '../../goods/goods.ts';
import { showComparison } from '../../goods/stats.ts';
import type { ShootGameUI } from '../../ui/DovaVev.gen.ts';
import { GameGoodsItem } from '../../ui/DovaVev.gen.ts';
import type { Crate, Crates } from '../loot/Crates.ts';
import { canCarry, pickUp } from '../loot/pickUp.ts';

const TOO_HEAVY_ENTRY_ALPHA = 0.5;

/** The button that opens the crate next to the cat, and the list of what is in it. */
export class CratePanel extends Script<ShootGameUI> {
  private openedCrate: Crate | null = null;
  private openedAtMs = 0;

  constructor(private readonly crates: Crates) {
    super();
  }

  /** While the panel is open, key K picks up the items one by one. At first, the panel is closed. */
  override awake(): void {
    const { m_openBtn, m_GoodsComp: panel } = this.owner;
    m_openBtn.onClick = () => this.openGoods();
    panel.m_closeBtn.onClick = () => this.close();
    panel.m_list.setRenderer(GameGoodsItem, (item, i) => this.renderGoodsListItem(item, i));
    panel.m_list.onClickRow = (_item, i) => this.onGoodsClick(i);
    panel.addScript(new ButtonKey('K', () => this.pickUpNext()));
    this.close();
  }

  override update(): void {
    this.owner.m_openBtn.visible = !this.openedCrate && this.crates.m_nearGoods !== null;
  }

  /** Opens the crate next to the cat, and shows what is in it. */
  private openGoods(): void {
    const crate = this.crates.m_nearGoods;
    if (!crate || this.openedCrate) return;
    SoundMgr.instance.playSound('Dav/open');
    this.openedCrate = crate;
    this.openedAtMs = gameClock.now;
    this.crates.isPanelOpen = true;
    crate.wasOpened = true;
    crate.view.m_c3.selectedPage = 'open';
    this.owner.m_GoodsComp.visible = true;
    this.showList();
  }

  private close(): void {
    // An empty crate stays open, so that the player recognises it.
    if (this.openedCrate?.goods.length) this.openedCrate.view.m_c3.selectedPage = 'closed';
    this.openedCrate = null;
    this.crates.isPanelOpen = false;
    this.owner.m_GoodsComp.visible = false;
  }

  private showList(): void {
    const { m_list, m_empty } = this.owner.m_GoodsComp;
    const count = this.openedCrate?.goods.length ?? 0;
    m_list.count = count;
    m_empty.visible = !count;
  }

  /** Shows an entry of the crate. It is pale if the cat can't carry it. */
  private renderGoodsListItem(item: GameGoodsItem, index: number): void {
    const entry = this.openedCrate?.goods[index];
    if (!entry) return;
    const row = getMaoGoodsRow(entry.type, entry.id);
    // The colour shows the finish, which is in brackets.
    const nameWithoutFinish = row?.Name.split('[')[0];
    showGoodsItem(item, row, nameWithoutFinish);
    showComparison(item, entry.type, entry.id);
    item.alpha = canCarry(entry) ? 1 : TOO_HEAVY_ENTRY_ALPHA;
    item.m_num.text = `${entry.num}`;
  }

  /** Picks up an entry of the crate. If it is too heavy, it stays. */
  private onGoodsClick(index: number): void {
    const entry = this.openedCrate?.goods[index];
    if (!entry || !pickUp(entry)) return;
    this.openedCrate?.goods.splice(index, 1);
    this.showList();
    EventBus.Send(EventNames.MVC_Mao_PICK_GOODS, [entry.type, entry.id, entry.num]);
  }

  /** Key K picks up the next entry that is light enough. If there is none, it closes the crate. */
  private pickUpNext(): void {
    // The same press of the key may have opened the crate.
    const wasJustOpened = this.openedAtMs === gameClock.now;
    if (!this.openedCrate || wasJustOpened) return;
    const nextIndex = this.openedCrate.goods.findIndex(canCarry);
    if (nextIndex < 0) this.close();
    else this.onGoodsClick(nextIndex);
  }
}
