import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { UIHelper } from '#shell/UIHelper';
import { PopUp } from '#shell/window/PopUp';
import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import { CatchItem, CatchListWnd } from '../ui/GameDivaZave.gen.ts';
import type { Catch } from './Dive.ts';
import { totalTreasureCoins, treasureCoinsOf } from './treasureCoins.ts';

interface OpenData {
  /** The lowest position of the hook, px of the scene. */
  readonly depth: number;
  readonly depthMetres: number;
  readonly fish: readonly Catch[];
  readonly mapId: number;
}

/** Extra coins for a video, as a multiple of the treasures' coins. */
const VIDEO_BONUS_FACTOR = 9;

/** Shows the catch of a dive. Treasures are paid at once; fish are stored to be cut. */
export class DivaZaveCatchListWindow extends PopUp<CatchListWnd, OpenData> {
  private treasureCoins = 0;

  constructor() {
    super(CatchListWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_okBtn);
    this.view.m_okBtn.addScript(new ButtonKey('J'));
    this.addVideoButton(this.view.m_videoBtn, () => this.payVideoBonus());
    this.view.m_list.setRenderer(CatchItem, (item, i) =>
      this.renderListItem(item, this.uiOpenData!.fish[i]!),
    );
  }

  protected override onShow(): void {
    super.onShow();
    const { depth, depthMetres, fish, mapId } = this.uiOpenData!;
    // The coins are not added in the list's renderer, because rows can be drawn more than once.
    this.treasureCoins = totalTreasureCoins(fish);
    const hasTreasures = this.treasureCoins > 0;
    if (hasTreasures) GameData.inst.addCoinDivaZave(mapId, this.treasureCoins);
    this.view.m_c1.selectedPage = hasTreasures ? 'coins' : 'fish';
    this.view.m_list.count = fish.length;
    this.view.m_depthTF.text = String(Math.floor(depth));
    this.view.m_metresTF.text = `${depthMetres}米`;
    SoundMgr.instance.playSound('DivaZave/bigCatch');
  }

  private payVideoBonus(): void {
    GameData.inst.addCoinDivaZave(this.uiOpenData!.mapId, this.treasureCoins * VIDEO_BONUS_FACTOR);
    this.close();
  }

  /** Shows how many of a kind were caught. Only treasures also show their value, in coins for each. */
  private renderListItem(item: CatchItem, [fishId, count]: Catch): void {
    const { Img, xx: grade, value } = DivaZaveFishList[fishId]!;
    item.m_icon.icon = UIHelper.getItemURL(this.packageName, Img);
    item.m_numTF.text = `×${count}`;
    item.m_xx.selectedIndex = grade;
    item.m_ground.m_xx.selectedIndex = grade;
    item.m_coin.selectedPage = treasureCoinsOf(fishId) > 0 ? 'treasure' : 'fish';
    item.m_coinTF.text = `×${value}`;
  }
}
