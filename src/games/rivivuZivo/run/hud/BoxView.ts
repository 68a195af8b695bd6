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

/** Time between the opening of a box and the sound for its best goods. */
const QUALITY_SOUND_DELAY_MS = 1000;
/** Sounds for opening a box. The keys are the quality of the best goods in the box. Lower qualities have no sound. */
const SOUNDS_BY_QUALITY: Readonly<Record<number, string>> = {
  4: 'good',
  5: 'great',
  6: 'color',
  7: 'treasure',
};

/** Controls the hand button, which opens a box, and the panel with the goods in the open box. */
export class BoxView extends Script<Hud> {
  /** The closed box next to the player. */
  private nearbyBox: LootBox | null = null;
  private openedBox: LootBox | null = null;
  /**
   * Whether the goods pop up when they are drawn. They do so when the box opens, but not when the player takes one of
   * them.
   */
  private m_showBoxT = false;
  /** Position of the panel when it doesn't cover the player. */
  private defaultPanelY = 0;

  constructor(
    private readonly role: Role,
    private readonly run: Run,
    /** The player as shown on the map of this screen or half-screen. This may be a copy. */
    private readonly player: DisplayObject,
    private readonly lootKey: string,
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
    for (const part of [m_handBtn, m_boxComp]) showKey(part, this.lootKey);
    EventBus.On(EventNames.MVC_RivivuZivo_BOX, this, this.onRivivuZivoBox);
  }

  /** One key opens the box and then takes the goods one by one. */
  override keyDown(code: number): void {
    if (code !== keyCodeOf(this.lootKey) || this.clock?.paused) return;
    const { m_boxComp, m_handBtn } = this.owner;
    if (!input.canPress(this.openedBox ? m_boxComp : m_handBtn)) return;
    if (this.openedBox) this.onBoxListClick(0);
    else this.openNearbyBox();
  }

  /** Called in every step with the box next to the player, or with null. */
  private onRivivuZivoBox(box: LootBox | null = null, roleIndex?: number): void {
    const { role, openedBox } = this;
    if (!role.matches(roleIndex)) return;
    // With two players, an open box stays open until it is closed by hand.
    if (openedBox && !role.isSinglePlayer) return;
    // A single player closes it by walking away.
    if (openedBox && openedBox !== box) this.close();
    const canBeOpened = box !== null && box.state !== RivivuZivoBoxType.Open;
    this.setNearbyBox(canBeOpened ? box : null);
  }

  private setNearbyBox(box: LootBox | null): void {
    const { m_handBtn } = this.owner;
    this.nearbyBox = box;
    m_handBtn.visible = box !== null;
    m_handBtn.m_video.visible = box?.isLocked === true;
  }

  private openNearbyBox(): void {
    const { nearbyBox } = this;
    if (!nearbyBox) return;
    if (nearbyBox.isLocked) watchVideo(this, () => this.unlockAndOpen(nearbyBox));
    else this.showBoxWnd(nearbyBox);
  }

  private unlockAndOpen(box: LootBox): void {
    box.isLocked = false;
    this.showBoxWnd(box);
  }

  /** Opens the box, unless the other player has opened it in the meantime. */
  private showBoxWnd(box: LootBox): void {
    const isClosed = box.state === RivivuZivoBoxType.Goods;
    if (!isClosed) return;
    // Another box can still be open.
    this.close();
    this.openedBox = box;
    box.state = RivivuZivoBoxType.Open;
    this.positionPanel();
    this.owner.m_handBtn.visible = false;
    this.owner.m_showBox.selectedPage = 'open';
    this.showGoods(box, { popUp: true });
    SoundMgr.instance.playSound('RivivuZivo/open');
    this.clock?.once(QUALITY_SOUND_DELAY_MS, this, this.playQualitySound, [box]);
  }

  private showGoods({ goods }: LootBox, { popUp }: { readonly popUp: boolean }): void {
    this.m_showBoxT = popUp;
    this.owner.m_boxComp.m_list.count = goods.length;
  }

  /** Places the panel above the player, or below if there is no space above. */
  private positionPanel(): void {
    const { owner, player, defaultPanelY } = this;
    const { y } = player.middleIn(owner);
    const fitsAbovePlayer = defaultPanelY + owner.m_boxComp.height <= y - player.height / 2;
    owner.m_boxComp.y = fitsAbovePlayer ? defaultPanelY : y + player.height / 2;
  }

  private playQualitySound({ goods }: LootBox): void {
    const bestQuality = Math.max(1, ...goods.map(({ Quality }) => Quality));
    const sound = SOUNDS_BY_QUALITY[bestQuality];
    SoundMgr.instance.stopAllSound();
    if (sound) SoundMgr.instance.playSound(`RivivuZivo/${sound}`);
  }

  /** Goods that the player can only sell show their price. The price of all others is hidden: they pay for a skin. */
  private onGoodsItemRender(item: BoxGoods, index: number): void {
    const goods = this.openedBox?.goods[index];
    if (!goods) return;
    showItem(item.m_item, goods);
    item.m_title.text = goods.Name;
    item.m_use.selectedPage = goods.Type === RivivuZivoItemType.Sell ? 'sale' : 'skin';
    item.m_price.text = String(goods.Price);
    const { m_showBoxT: shouldPopUp } = this;
    if (shouldPopUp) item.m_item.m_t0.play();
  }

  /** The player has pressed goods in the open box. They go into the bag. */
  private onBoxListClick(index: number): void {
    const { openedBox } = this;
    const goods = openedBox?.goods[index];
    if (!openedBox || !goods) return;
    openedBox.goods.splice(index, 1);
    SoundMgr.instance.playSound('RivivuZivo/get');
    this.role.pickUpGoods(goods);
    this.showGoods(openedBox, { popUp: false });
    if (openedBox.goods.length === 0) this.markLooted(openedBox);
  }

  private markLooted(box: LootBox): void {
    this.close();
    box.state = RivivuZivoBoxType.Looted;
    box.comp.getTransition('t0')?.play();
    EventBus.Send(EventNames.MVC_RivivuZivo_REMOVE_BOX, [this.run.boxes.indexOf(box)]);
  }

  /** A box that still contains goods can be opened again. */
  close(): void {
    if (this.openedBox) this.openedBox.state = RivivuZivoBoxType.Goods;
    this.openedBox = null;
    this.owner.m_showBox.selectedPage = 'closed';
  }
}
