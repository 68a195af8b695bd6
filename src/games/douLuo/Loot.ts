import type { DLguai } from '#core/rows/douLuo';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { Rectangle } from '#engine';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import { flyReward } from '#shell/effects/flyReward';
import { overlap } from '#shell/map/boxes';
import { pictureOf } from './goods.ts';
import type { GameWnd } from './ui/GameDouLuo.gen.ts';
import { CoinComp, HunComp } from './ui/GameDouLuo.gen.ts';

/** What fallen monsters leave on the ground: coins for whoever walks over them, and souls to pick up. */
export class Loot {
  private m_Huns: HunComp[] = [];
  private m_Coins: CoinComp[] = [];

  constructor(private readonly view: GameWnd) {}

  drop({ ID, Coin }: DLguai, x: number, y: number): void {
    const { m_game } = this.view;
    const coin = m_game.addChild(CoinComp.createInstance()).moveTo(x, y);
    coin.text = `${Coin * (GameData.inst.dbCoinTime > 0 ? 2 : 1)}`;
    this.m_Coins.push(coin);
    const soul = TableMgr.inst.sys_DLhun.getData(ID);
    if (!soul) return;
    const hun = m_game.addChild(HunComp.createInstance()).moveTo(x, y);
    hun.icon = pictureOf(soul.Icon);
    hun.data = soul.ID;
    this.m_Huns.push(hun);
  }

  takeCoins({ left, right, top, bottom }: Rectangle): void {
    const isReached = ({ x, y }: CoinComp) => x >= left && x <= right && y >= top && y <= bottom;
    const reached = this.m_Coins.filter(isReached);
    if (reached.length === 0) return;
    this.m_Coins = this.m_Coins.filter((coin) => !reached.includes(coin));
    SoundMgr.instance.playSound('DouLuo/jinbi');
    for (const coin of reached) {
      GameData.inst.DlCoin += Number(coin.text);
      flyReward(this.view, pictureOf('coin'), coin, this.view.m_gameUI.m_coin);
      coin.dispose();
    }
  }

  soulAt(body: Rectangle): HunComp | undefined {
    return this.m_Huns.find((hun) => overlap(hun.boundsInParent(), body));
  }

  takeSoul(body: Rectangle): void {
    const hun = this.soulAt(body);
    if (!hun) return;
    this.m_Huns.splice(this.m_Huns.indexOf(hun), 1);
    SoundMgr.instance.playSound('DouLuo/shiqu');
    flyReward(this.view, hun.icon, hun, this.view.m_gameUI.m_bagBtn);
    GameData.inst.addDlBag(Number(hun.data), DlGoodsType.HH, 1);
    hun.dispose();
  }
}
