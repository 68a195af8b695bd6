import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { input, Script } from '#engine';
import { showKey } from '#shell/controls/keyCaps';
import { keyCodeOf } from '#shell/controls/keys';
import { watchVideo } from '#shell/watchVideo';
import { showItem } from '../../items.ts';
import { RivivuZivoBoxType, RivivuZivoItemType } from '../../kinds.ts';
import { BoxGoods } from '../../ui/GameRivivuZivo.gen.ts';
import type { LootBox } from '../LootBox.ts';
import type { Role } from '../Role.ts';
import type { Run } from '../Run.ts';
import type { Hud } from './Hud.ts';

/** So long a box keeps its secret. */
const QUALITY_SOUND_DELAY_MS = 1000;
/** By the best thing in a box. */
const SOUNDS_BY_QUALITY: Readonly<Record<number, string>> = {
  4: 'good',
  5: 'great',
  6: 'color',
  7: 'treasure',
};

/** The hand button beside a box, and what lies in the open one. */
export class BoxView extends Script<Hud> {
  /** The box that the role stands at. */
  private nearbyBox: LootBox | null = null;
  private openBox: LootBox | null = null;
  /** Things spring up when a box opens, not when one of them is taken. */
  private m_showBoxT = false;
  /** Where the panel lies as long as that covers nobody. */
  private defaultPanelY = 0;

  constructor(
    private readonly role: Role,
    private readonly run: Run,
    /** On the map that this screen shows. */
    private readonly player: DisplayObject,
    private readonly actionKey: string,
  ) {
    super();
  }

  override awake(): void {
    const { m_handBtn, m_boxComp } = this.owner;
    this.defaultPanelY = m_boxComp.y;
    m_handBtn.visible = false;
    m_handBtn.onClick = () => this.openNearbyBox();
    m_boxComp.m_list.setRenderer(BoxGoods, (item, i) => this.onGoodsItemRender(item, i));
    m_boxComp.m_list.onClickRow = (_item, i) => this.onBoxListClick(i);
    for (const part of [m_handBtn, m_boxComp]) showKey(part, this.actionKey);
    EventBus.On(EventNames.MVC_RivivuZivo_BOX, this, this.onRivivuZivoBox);
  }

  /** The same key opens a box and takes one thing after the other. */
  override keyDown(code: number): void {
    if (code !== keyCodeOf(this.actionKey) || this.clock?.paused) return;
    const { m_boxComp, m_handBtn } = this.owner;
    if (!input.canPress(this.openBox ? m_boxComp : m_handBtn)) return;
    if (this.openBox) this.onBoxListClick(0);
    else this.openNearbyBox();
  }

  private onRivivuZivoBox(box: LootBox | null = null, role?: number): void {
    if (!this.role.matches(role)) return;
    // Where two share a screen, a box stays open until it is closed.
    if (this.openBox && !this.role.isSinglePlayer) return;
    if (this.openBox && box !== this.openBox) this.close();
    // What the other player is looking into is his.
    const isFree = box !== null && box.type !== RivivuZivoBoxType.Open;
    this.nearbyBox = isFree ? box : null;
    const { m_handBtn } = this.owner;
    m_handBtn.visible = isFree;
    m_handBtn.m_video.visible = isFree && box.isLocked;
  }

  private openNearbyBox(): void {
    const box = this.nearbyBox;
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
    this.openBox = box;
    box.type = RivivuZivoBoxType.Open;
    this.positionPanel();
    this.owner.m_handBtn.visible = false;
    this.owner.m_showBox.selectedPage = 'open';
    this.m_showBoxT = true;
    this.owner.m_boxComp.m_list.count = box.goods.length;
    SoundMgr.instance.playSound('RivivuZivo/open');
    this.clock?.once(QUALITY_SOUND_DELAY_MS, this, this.playQualitySound, [box]);
  }

  /** Over the player's head, or at his feet where the map ends above him. */
  private positionPanel(): void {
    const { owner, player, defaultPanelY } = this;
    const { y } = player.middleIn(owner);
    const fitsAbovePlayer = defaultPanelY + owner.m_boxComp.height <= y - player.height / 2;
    owner.m_boxComp.y = fitsAbovePlayer ? defaultPanelY : y + player.height / 2;
  }

  private playQualitySound({ goods }: LootBox): void {
    const sound = SOUNDS_BY_QUALITY[Math.max(1, ...goods.map(({ Quality }) => Quality))];
    SoundMgr.instance.stopAllSound();
    if (sound) SoundMgr.instance.playSound(`RivivuZivo/${sound}`);
  }

  private onGoodsItemRender(item: BoxGoods, index: number): void {
    const goods = this.openBox?.goods[index];
    if (!goods) return;
    showItem(item.m_item, goods);
    item.m_title.text = goods.Name;
    item.m_use.selectedPage = goods.Type === RivivuZivoItemType.Sell ? 'sale' : 'skin';
    item.m_price.text = String(goods.Price);
    if (this.m_showBoxT) item.m_item.m_t0.play();
  }

  private onBoxListClick(index: number): void {
    const { openBox } = this;
    const [goods] = openBox?.goods.splice(index, 1) ?? [];
    if (!openBox || !goods) return;
    this.m_showBoxT = false;
    SoundMgr.instance.playSound('RivivuZivo/get');
    this.role.pickUp(goods);
    this.owner.m_boxComp.m_list.count = openBox.goods.length;
    if (openBox.goods.length === 0) this.markLooted(openBox);
  }

  private markLooted(box: LootBox): void {
    this.close();
    box.type = RivivuZivoBoxType.Looted;
    box.comp.getTransition('t0')?.play();
    EventBus.Send(EventNames.MVC_RivivuZivo_REMOVE_BOX, [this.run.boxes.indexOf(box)]);
  }

  /** It can be opened again as long as something is left. */
  close(): void {
    if (this.openBox) this.openBox.type = RivivuZivoBoxType.Goods;
    this.openBox = null;
    this.owner.m_showBox.selectedPage = 'closed';
  }
}
