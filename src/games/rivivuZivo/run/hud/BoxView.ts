import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { input, Script } from '#engine';
import { showKey } from '#shell/controls/keyCaps';
import { keyCodeOf } from '#shell/controls/keys';
import { watchVideo } from '#shell/watchVideo';
import { RivivuZivoBoxType, RivivuZivoItemType } from '../../kinds.ts';
import { BoxGoods } from '../../ui/GameRivivuZivo.gen.ts';
import { showWare } from '../../wares.ts';
import type { LootBox } from '../LootBox.ts';
import type { Role } from '../Role.ts';
import type { Run } from '../Run.ts';
import type { Hud } from './Hud.ts';

/** So long a box keeps its secret. */
const SUSPENSE_MS = 1000;
/** By the best thing in a box. */
const SOUNDS: Readonly<Record<number, string>> = { 4: 'good', 5: 'great', 6: 'color', 7: 'treasure' };

/** The hand button beside a box, and what lies in the open one. */
export class BoxView extends Script<Hud> {
  /** The box that the role stands at. */
  private near: LootBox | null = null;
  private open: LootBox | null = null;
  /** Things spring up when a box opens, not when one of them is taken. */
  private m_showBoxT = false;
  /** Where the panel lies as long as that covers nobody. */
  private usualY = 0;

  constructor(
    private readonly role: Role,
    private readonly run: Run,
    /** On the map that this screen shows. */
    private readonly player: DisplayObject,
    private readonly key: string,
  ) {
    super();
  }

  override awake(): void {
    const { m_handBtn, m_boxComp } = this.owner;
    this.usualY = m_boxComp.y;
    m_handBtn.visible = false;
    m_handBtn.onClick = () => this.onHand();
    m_boxComp.m_list.setRenderer(BoxGoods, (item, i) => this.onGoodsItemRender(item, i));
    m_boxComp.m_list.onClickRow = (_item, i) => this.onBoxListClick(i);
    for (const part of [m_handBtn, m_boxComp]) showKey(part, this.key);
    EventBus.On(EventNames.MVC_RivivuZivo_BOX, this, this.onRivivuZivoBox);
  }

  /** The same key opens a box and takes one thing after the other. */
  override keyDown(code: number): void {
    if (code !== keyCodeOf(this.key) || this.clock?.paused) return;
    const { m_boxComp, m_handBtn } = this.owner;
    if (!input.canPress(this.open ? m_boxComp : m_handBtn)) return;
    if (this.open) this.onBoxListClick(0);
    else this.onHand();
  }

  private onRivivuZivoBox(box: LootBox | null = null, role?: number): void {
    if (!this.role.matches(role)) return;
    // Where two share a screen, a box stays open until it is closed.
    if (this.open && !this.role.isSinglePlayer) return;
    if (this.open && box !== this.open) this.close();
    // What the other player is looking into is his.
    const isFree = box !== null && box.type !== RivivuZivoBoxType.Open;
    this.near = isFree ? box : null;
    const { m_handBtn } = this.owner;
    m_handBtn.visible = isFree;
    m_handBtn.m_video.visible = isFree && box.isLocked;
  }

  private onHand(): void {
    const box = this.near;
    if (!box) return;
    if (!box.isLocked) this.showBoxWnd(box);
    else
      watchVideo(this, () => {
        box.isLocked = false;
        this.showBoxWnd(box);
      });
  }

  /** Not if somebody else was faster. */
  private showBoxWnd(box: LootBox): void {
    if (box.type !== RivivuZivoBoxType.Goods) return;
    this.close();
    this.open = box;
    box.type = RivivuZivoBoxType.Open;
    this.placePanel();
    this.owner.m_handBtn.visible = false;
    this.owner.m_showBox.selectedPage = 'open';
    this.m_showBoxT = true;
    this.owner.m_boxComp.m_list.count = box.goods.length;
    SoundMgr.instance.playSound('RivivuZivo/open');
    this.clock?.once(SUSPENSE_MS, this, this.tellQuality, [box]);
  }

  /** Over the player's head, or at his feet where the map ends above him. */
  private placePanel(): void {
    const { owner, player, usualY } = this;
    const { y } = player.middleIn(owner);
    const isOverHead = usualY + owner.m_boxComp.height <= y - player.height / 2;
    owner.m_boxComp.y = isOverHead ? usualY : y + player.height / 2;
  }

  private tellQuality({ goods }: LootBox): void {
    const sound = SOUNDS[Math.max(1, ...goods.map(({ Quality }) => Quality))];
    SoundMgr.instance.stopAllSound();
    if (sound) SoundMgr.instance.playSound(`RivivuZivo/${sound}`);
  }

  private onGoodsItemRender(item: BoxGoods, index: number): void {
    const goods = this.open?.goods[index];
    if (!goods) return;
    showWare(item.m_item, goods);
    item.m_title.text = goods.Name;
    item.m_use.selectedPage = goods.Type === RivivuZivoItemType.Sell ? 'sale' : 'skin';
    item.m_price.text = String(goods.Price);
    if (this.m_showBoxT) item.m_item.m_t0.play();
  }

  private onBoxListClick(index: number): void {
    const { open } = this;
    const [goods] = open?.goods.splice(index, 1) ?? [];
    if (!open || !goods) return;
    this.m_showBoxT = false;
    SoundMgr.instance.playSound('RivivuZivo/get');
    this.role.take(goods);
    this.owner.m_boxComp.m_list.count = open.goods.length;
    if (open.goods.length === 0) this.empty(open);
  }

  private empty(box: LootBox): void {
    this.close();
    box.type = RivivuZivoBoxType.Looted;
    box.comp.getTransition('t0')?.play();
    EventBus.Send(EventNames.MVC_RivivuZivo_REMOVE_BOX, [this.run.boxes.indexOf(box)]);
  }

  /** It can be opened again as long as something is left. */
  close(): void {
    if (this.open) this.open.type = RivivuZivoBoxType.Goods;
    this.open = null;
    this.owner.m_showBox.selectedPage = 'closed';
  }
}
