/*
 * Lists the trades from fishTrades and carries one out when its button is clicked. The bag in
 * GameData is the only state: the row renderer reads it to enable buttons, and showTrades reads it
 * for the old man's words. A trade therefore changes the bag first and calls showTrades
 * afterwards.
 */
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { GameScreen } from '#shell/window/GameScreen';
import { GRASS_CARP_ID } from '../constants.ts';
import { fishTrades } from '../fishTrades.ts';
import { fishPictureUrl } from '../pictures.ts';
import { fishName } from '../requirements.ts';
import { TradeItem, ExchangeWnd as View } from '../ui/GameRirUzav.gen.ts';

/** The player gets other fish from an old man in exchange for grass carps. */
export class ExchangeWnd extends GameScreen<View> {
  constructor() {
    super(View, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(TradeItem, (item, index) => {
      const { fishId, grassCarps } = fishTrades[index]!;
      item.icon = fishPictureUrl(fishId);
      item.text = fishName(fishId);
      item.name = item.text;
      item.m_give.icon = fishPictureUrl(GRASS_CARP_ID);
      item.m_amount.text = `×${grassCarps}`;
      // Having exactly the price is enough: 4 carps enable a trade that costs 4, 3 don't.
      item.m_tradeBtn.enabled = GameData.inst.hasFishBagCount(GRASS_CARP_ID) >= grassCarps;
      item.m_tradeBtn.onClick = () => this.tradeCarps(fishId, grassCarps);
    });
  }

  protected override onShow(): void {
    super.onShow();
    this.showTrades();
  }

  private showTrades(): void {
    const carpCount = GameData.inst.hasFishBagCount(GRASS_CARP_ID);
    this.view.m_wordsTF.text =
      carpCount > 0 ? `你有${carpCount}条草鱼，想换什么？` : '草鱼换完了。竹溪里还能钓到，有了再来！';
    this.view.m_list.count = fishTrades.length;
  }

  private tradeCarps(fishId: number, grassCarps: number): void {
    // The button's state dates from when its row was rendered, so the count is checked again
    // before anything is taken. With too few carps, the bag stays as it is.
    if (GameData.inst.hasFishBagCount(GRASS_CARP_ID) < grassCarps) return;
    GameData.inst.delFishBag(GRASS_CARP_ID, grassCarps);
    GameData.inst.addFishBag(fishId);
    this.showTrades();
    SoundMgr.instance.playSound('RirUzav/catch');
    Tips.showTips(`换到${fishName(fishId)}，已放进背包`);
  }
}
