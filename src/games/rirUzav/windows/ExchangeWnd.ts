import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { GameScreen } from '#shell/window/GameScreen';
import { GRASS_CARP } from '../kinds.ts';
import { fishPicture } from '../pictures.ts';
import { trades } from '../trades.ts';
import { TradeItem, ExchangeWnd as View } from '../ui/GameRirUzav.gen.ts';

/** An old man takes grass carps for other fish. */
export class ExchangeWnd extends GameScreen<View> {
  constructor() {
    super(View, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(TradeItem, (item, index) => {
      const { get, carps } = trades[index]!;
      item.icon = fishPicture(get);
      item.text = TableMgr.inst.sys_RirUzav.getData(get)?.Name ?? '';
      item.name = item.text;
      item.m_give.icon = fishPicture(GRASS_CARP);
      item.m_amount.text = `×${carps}`;
      item.m_tradeBtn.enabled = GameData.inst.hasFishBagCount(GRASS_CARP) >= carps;
      item.m_tradeBtn.onClick = () => this.trade(get, carps);
    });
  }

  protected override onShow(): void {
    super.onShow();
    this.showTrades();
  }

  private showTrades(): void {
    const owned = GameData.inst.hasFishBagCount(GRASS_CARP);
    this.view.m_wordsTF.text =
      owned > 0 ? `你有${owned}条草鱼，想换什么？` : '草鱼换完了。竹溪里还能钓到，有了再来！';
    this.view.m_list.count = trades.length;
  }

  private trade(get: number, carps: number): void {
    if (GameData.inst.hasFishBagCount(GRASS_CARP) < carps) return;
    GameData.inst.delFishBag(GRASS_CARP, carps);
    GameData.inst.addFishBag(get);
    this.showTrades();
    SoundMgr.instance.playSound('RirUzav/catch');
    Tips.showTips(`换到${TableMgr.inst.sys_RirUzav.getData(get)?.Name}，已放进背包`);
  }
}
