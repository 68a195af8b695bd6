import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { Utils } from '#core/Utils';
import { gameClock, Script, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { watchVideo } from '#shell/watchVideo';
import type { Component } from '#toolkit';
import { GiftBox, lbBtn } from '../../ui/DovaVev.gen.ts';
import type { MaoPlayerScript } from '../actors/MaoPlayerScript.ts';
import { MapGift } from '../actors/MaoPlayerScript.ts';
import { layDown } from './Crates.ts';
import { losesAccessories } from './take.ts';

const BOXES_OF_EACH = 3;
const MARGIN_PX = 100;
const TOUCH_PX = 80;
/** So far away the cat has to go before the supply is offered again. */
const AWAY_PX = 150;
const SUPPLY = { afterMs: 1000, x: 600, from: -500, to: 650, fallMs: 1000 } as const;

/** What lies on the map for those who watch a video: boxes with health or a gun, and a supply of bullets. */
export class Gifts extends Script<Component> {
  private readonly m_giftList: GiftBox[] = [];
  private m_gift: lbBtn | null = null;
  /** The supply was offered, and the cat still stands beside it. */
  private m_inGift = false;

  constructor(private readonly player: MaoPlayerScript) {
    super();
  }

  override awake(): void {
    for (const type of [MapGift.Health, MapGift.Gun])
      for (let i = 0; i < BOXES_OF_EACH; i++) this.createGiftBox(type);
    // The mecha's bullets never end.
    if (!GameData.inst.wearJJ) gameClock.once(SUPPLY.afterMs, this, this.showGift);
  }

  private createGiftBox(type: number): void {
    const { width, height } = this.owner;
    const along = (length: number) => Utils.MakeRandomInt(length - MARGIN_PX * 2) + MARGIN_PX;
    const box = GiftBox.createInstance().moveTo(along(width), along(height));
    box.m_type.selectedIndex = type;
    layDown(this.owner, box);
    this.m_giftList.push(box);
  }

  private showGift(): void {
    const gift = lbBtn.createInstance().moveTo(SUPPLY.x, SUPPLY.from);
    gift.m_type.selectedPage = 'bullets';
    this.owner.addChild(gift);
    this.m_gift = gift;
    Tween.to(gift, { y: SUPPLY.to }, SUPPLY.fallMs, { ease: 'linear' });
  }

  override update(): void {
    if (!this.player.hasLanded) return;
    const warns = losesAccessories() ? 'yes' : 'no';
    for (const { m_warns } of this.m_giftList) m_warns.selectedPage = warns;
    const box = this.m_giftList.find((box) => this.farFrom(box) < TOUCH_PX);
    if (box) this.take(box);
    if (this.m_gift) this.checkSupply(this.m_gift);
  }

  private farFrom({ x, y }: Component): number {
    return Utils.GetDistance(x, y, this.player.X, this.player.Y);
  }

  /** It is gone, also if nobody watches. */
  private take(box: GiftBox): void {
    const type = box.m_type.selectedIndex;
    remove(this.m_giftList, box);
    box.dispose();
    watchVideo(this, () => EventBus.Send(EventNames.MVC_GAME_MAP_GIFT, [type]));
  }

  private checkSupply(gift: lbBtn): void {
    const distance = this.farFrom(gift);
    if (this.m_inGift) this.m_inGift = distance <= AWAY_PX;
    else if (distance < TOUCH_PX) {
      this.m_inGift = true;
      watchVideo(this, () => this.takeSupply(gift));
    }
  }

  private takeSupply(gift: lbBtn): void {
    gift.dispose();
    this.m_gift = null;
    EventBus.Send(EventNames.MVC_GAME_ZY_GIFT);
    CenterTips.showTips('补给已到手，子弹无限！');
  }
}
