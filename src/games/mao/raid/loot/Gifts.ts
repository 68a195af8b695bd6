import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { Utils } from '#core/Utils';
import { gameClock, Script, Tween } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import type { Component } from '#toolkit';
import { isMechaWorn } from '../../goods/worn.ts';
import { GiftBox, lbBtn } from '../../ui/DovaVev.gen.ts';
import type { MaoPlayerScript } from '../actors/MaoPlayerScript.ts';
import { MapGift } from '../actors/MaoPlayerScript.ts';
import { placeOnMap } from './Crates.ts';
import { wouldNewGunDestroyAccessories } from './pickUp.ts';

const GIFT_BOXES_PER_TYPE = 3;
const EDGE_MARGIN_PX = 100;
const GIFT_TOUCH_RANGE_PX = 80;
/** After the player has declined the supply, it is offered again when the cat has moved this far away. */
const SUPPLY_OFFER_RESET_DISTANCE_PX = 150;
const BULLET_SUPPLY_DROP = { delayMs: 1000, x: 600, startY: -500, endY: 650, fallMs: 1000 } as const;

/** Gifts on the map that the player gets for a video: boxes with health or a gun, and a supply of endless bullets. */
export class Gifts extends Script<Component> {
  private readonly m_giftList: GiftBox[] = [];
  /** The supply of endless bullets on the map. */
  private m_gift: lbBtn | null = null;
  /** Whether the supply was offered and the cat hasn't moved away since. */
  private m_inGift = false;

  constructor(private readonly player: MaoPlayerScript) {
    super();
  }

  override awake(): void {
    for (const type of [MapGift.Health, MapGift.Gun])
      for (let i = 0; i < GIFT_BOXES_PER_TYPE; i++) this.createGiftBox(type);
    // The mecha doesn't need the supply: it never runs out of bullets.
    if (!isMechaWorn()) gameClock.once(BULLET_SUPPLY_DROP.delayMs, this, this.showGift);
  }

  private createGiftBox(type: number): void {
    const { width, height } = this.owner;
    const randomWithin = (length: number) =>
      Utils.MakeRandomInt(length - EDGE_MARGIN_PX * 2) + EDGE_MARGIN_PX;
    const box = GiftBox.createInstance().moveTo(randomWithin(width), randomWithin(height));
    box.m_type.selectedIndex = type;
    placeOnMap(this.owner, box);
    this.m_giftList.push(box);
  }

  /** Drops the supply of endless bullets onto the map. */
  private showGift(): void {
    const supply = lbBtn.createInstance().moveTo(BULLET_SUPPLY_DROP.x, BULLET_SUPPLY_DROP.startY);
    supply.m_type.selectedPage = 'bullets';
    this.owner.addChild(supply);
    this.m_gift = supply;
    Tween.to(supply, { y: BULLET_SUPPLY_DROP.endY }, BULLET_SUPPLY_DROP.fallMs, { ease: 'linear' });
  }

  override update(): void {
    if (!this.player.hasLanded) return;
    this.showAccessoryLossWarnings();
    const touchedBox = this.m_giftList.find((box) => this.distanceTo(box) < GIFT_TOUCH_RANGE_PX);
    if (touchedBox) this.openBox(touchedBox);
    if (this.m_gift) this.offerSupplyWhenTouched(this.m_gift);
  }

  /** Warns the player if the gun from a box would replace one with accessories. */
  private showAccessoryLossWarnings(): void {
    const warningPage = wouldNewGunDestroyAccessories() ? 'yes' : 'no';
    for (const { m_warns } of this.m_giftList) m_warns.selectedPage = warningPage;
  }

  private distanceTo({ x, y }: Component): number {
    return Utils.GetDistance(x, y, this.player.X, this.player.Y);
  }

  /** Removes the box, even if the player doesn't watch the video. */
  private openBox(box: GiftBox): void {
    const type = box.m_type.selectedIndex;
    remove(this.m_giftList, box);
    box.dispose();
    watchVideo(this, () => EventBus.Send(EventNames.MVC_GAME_MAP_GIFT, [type]));
  }

  /** Offers the supply for a video. If the player declines, the cat has to move away before the next offer. */
  private offerSupplyWhenTouched(supply: lbBtn): void {
    const distance = this.distanceTo(supply);
    const hasMovedAway = distance > SUPPLY_OFFER_RESET_DISTANCE_PX;
    const isTouching = distance < GIFT_TOUCH_RANGE_PX;
    if (hasMovedAway) this.m_inGift = false;
    else if (isTouching && !this.m_inGift) {
      this.m_inGift = true;
      watchVideo(this, () => this.pickUpSupply(supply));
    }
  }

  private pickUpSupply(supply: lbBtn): void {
    supply.dispose();
    this.m_gift = null;
    EventBus.Send(EventNames.MVC_GAME_ZY_GIFT);
    CenterTips.showTips('补给已到手，子弹无限！');
  }
}
