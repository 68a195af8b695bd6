import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import { getMaoGoodsRow } from '#savedata/parts/DavGoods';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { showGoods } from '../../goods/goods.ts';
import { showThan } from '../../goods/traits.ts';
import type { ShootGameUI } from '../../ui/DovaVev.gen.ts';
import { GameGoodsItem } from '../../ui/DovaVev.gen.ts';
import type { Crate, Crates } from '../loot/Crates.ts';
import { fits, take } from '../loot/take.ts';

const TOO_HEAVY_ALPHA = 0.5;

/** The hand button beside a crate, and what lies in the open one. */
export class CratePanel extends Script<ShootGameUI> {
  private open: Crate | null = null;
  private openedAt = 0;

  constructor(private readonly crates: Crates) {
    super();
  }

  override awake(): void {
    const { m_openBtn, m_GoodsComp } = this.owner;
    m_openBtn.onClick = () => this.openGoods();
    m_GoodsComp.m_closeBtn.onClick = () => this.close();
    m_GoodsComp.m_list.setRenderer(GameGoodsItem, (item, i) => this.renderGoodsListItem(item, i));
    m_GoodsComp.m_list.onClickRow = (_item, i) => this.onGoodsClick(i);
    m_GoodsComp.addScript(new ButtonKey('K', () => this.takeNext()));
    this.close();
  }

  override update(): void {
    this.owner.m_openBtn.visible = !this.open && this.crates.m_nearGoods !== null;
  }

  private openGoods(): void {
    const crate = this.crates.m_nearGoods;
    if (!crate || this.open) return;
    SoundMgr.instance.playSound('Dav/open');
    this.open = crate;
    this.openedAt = gameClock.now;
    this.crates.isOpen = true;
    crate.wasOpened = true;
    crate.view.m_c3.selectedPage = 'open';
    this.owner.m_GoodsComp.visible = true;
    this.showList();
  }

  private close(): void {
    if (this.open) this.open.view.m_c3.selectedPage = this.open.goods.length ? 'closed' : 'open';
    this.open = null;
    this.crates.isOpen = false;
    this.owner.m_GoodsComp.visible = false;
  }

  private showList(): void {
    const { m_list, m_empty } = this.owner.m_GoodsComp;
    const count = this.open?.goods.length ?? 0;
    m_list.count = count;
    m_empty.visible = !count;
  }

  private renderGoodsListItem(item: GameGoodsItem, index: number): void {
    const entry = this.open?.goods[index];
    if (!entry) return;
    const row = getMaoGoodsRow(entry.type, entry.id);
    // The finish of a gun is seen by its colour.
    showGoods(item, row, row?.Name.split('[')[0]);
    showThan(item, entry.type, entry.id);
    item.alpha = fits(entry) ? 1 : TOO_HEAVY_ALPHA;
    item.m_num.text = `${entry.num}`;
  }

  /** What is too heavy stays. */
  private onGoodsClick(index: number): void {
    const entry = this.open?.goods[index];
    if (!entry || !take(entry)) return;
    this.open?.goods.splice(index, 1);
    this.showList();
    EventBus.Send(EventNames.MVC_Mao_PICK_GOODS, [entry.type, entry.id, entry.num]);
  }

  /** The key that opens a crate takes one thing after the other that is light enough, and closes it then. */
  private takeNext(): void {
    if (!this.open || this.openedAt === gameClock.now) return;
    const next = this.open.goods.findIndex(fits);
    if (next < 0) this.close();
    else this.onGoodsClick(next);
  }
}
