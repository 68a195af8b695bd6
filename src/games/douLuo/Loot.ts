/*
 * Turns the death of a monster into items on the ground, and those into coins and bag souls once
 * they are picked up. The dropped components carry their own data, the coin in its text and the
 * soul in its data field, so there is no separate record to keep in step. An item leaves its list
 * before it is disposed, so it can't be collected twice.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import type { DLguai, DLhun } from '#core/rows/douLuo';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { Rectangle } from '#engine';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { flyReward } from '#shell/effects/flyReward';
import { overlap } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import { GoodsType, pictureUrl } from './goods.ts';
import type { GameWnd } from './ui/GameDouLuo.gen.ts';
import { CoinComp, HunComp } from './ui/GameDouLuo.gen.ts';

/** Coins and souls of dead monsters. Coins are picked up by walking over them, souls with a button. */
export class Loot extends Script<Component> {
  private readonly souls: HunComp[] = [];
  private coins: CoinComp[] = [];

  constructor(private readonly view: GameWnd) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_MONSTOR_DIE, this, this.dropLoot);
  }

  private dropLoot(_regionIndex: number, { ID, Coin }: DLguai, x: number, y: number): void {
    // The boost counts at the moment of the drop: a coin worth 5 becomes 10 and stays 10 after the
    // boost has ended.
    const boostFactor = GameData.inst.dbCoinTime > 0 ? 2 : 1;
    this.dropCoin(Coin * boostFactor, x, y);
    // Soul rows are looked up by the monster's ID. A monster without such a row drops only its
    // coin.
    const soulRow = TableMgr.inst.sys_DLhun.getData(ID);
    if (soulRow) this.dropSoul(soulRow, x, y);
  }

  private dropCoin(value: number, x: number, y: number): void {
    const coin = this.owner.addChild(CoinComp.createInstance()).moveTo(x, y);
    // Must stay a plain number, because pickUpCoins converts this text back into the value.
    coin.text = `${value}`;
    this.coins.push(coin);
  }

  private dropSoul(soulRow: DLhun, x: number, y: number): void {
    const soul = this.owner.addChild(HunComp.createInstance()).moveTo(x, y);
    soul.icon = pictureUrl(soulRow.Icon);
    soul.data = soulRow.ID;
    this.souls.push(soul);
  }

  /** The number on a coin is its value. */
  pickUpCoins({ left, right, top, bottom }: Rectangle): void {
    // Tests the coin's position point, edges included, whereas souls are tested by their whole
    // bounds.
    const isTouched = ({ x, y }: CoinComp) => x >= left && x <= right && y >= top && y <= bottom;
    const touchedCoins = this.coins.filter(isTouched);
    if (touchedCoins.length === 0) return;
    this.coins = this.coins.filter((coin) => !touchedCoins.includes(coin));
    SoundMgr.instance.playSound('DouLuo/jinbi');
    for (const coin of touchedCoins) {
      const coinValue = Number(coin.text);
      GameData.inst.DlCoin += coinValue;
      flyReward(this.view, pictureUrl('coin'), coin, this.view.m_gameUI.m_coin);
      coin.dispose();
    }
  }

  /**
   * If several souls overlap the player, the first in the list is returned, so pickUpSoul takes
   * one per call.
   */
  soulAt(playerBounds: Rectangle): HunComp | undefined {
    return this.souls.find((soul) => overlap(soul.boundsInParent(), playerBounds));
  }

  /** The soul goes into the bag. It makes the player stronger only when they use it. */
  pickUpSoul(playerBounds: Rectangle): void {
    const soul = this.soulAt(playerBounds);
    if (!soul) return;
    remove(this.souls, soul);
    SoundMgr.instance.playSound('DouLuo/shiqu');
    flyReward(this.view, soul.icon, soul, this.view.m_gameUI.m_bagBtn);
    GameData.inst.addDlBag(Number(soul.data), GoodsType.Soul, 1);
    soul.dispose();
  }
}
