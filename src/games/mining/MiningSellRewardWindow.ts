import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { PopUp } from '#shell/window/PopUp';
import { SellRewardWnd } from './ui/GameMining.gen.ts';

interface Sale {
  readonly coin: number;
  /** The items to sell. They are removed from the bag when the player takes the coins. */
  readonly list: readonly TypedStack[];
}

/** Pays for sold items, and twice as much after a video. */
export class MiningSellRewardWindow extends PopUp<SellRewardWnd, Sale> {
  constructor() {
    super(SellRewardWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_okBtn, m_videoBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_okBtn, () => this.finishSale(1, '恭喜获得'));
    this.addVideoButton(m_videoBtn, () => this.finishSale(2, '双倍奖励，恭喜获得'));
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_coin.text = `${this.uiOpenData?.coin ?? 0}`;
  }

  /** The player gets the coins, and the sold items leave the bag. */
  private finishSale(priceFactor: 1 | 2, message: string): void {
    const { coin, list } = this.uiOpenData ?? { coin: 0, list: [] };
    const paidCoins = priceFactor * coin;
    GameData.inst.MiningCoin += paidCoins;
    for (const { type, id, num } of list) GameData.inst.removeMiningBag(type, id, num);
    this.close();
    SoundMgr.instance.playSound('Mining/coin');
    Tips.showTips(`${message}${paidCoins}个币`);
  }
}
