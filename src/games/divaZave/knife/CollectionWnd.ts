import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { DivaZaveBoxCoins } from '../data/DivaZaveBoxCoins.ts';
import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import { DivaZaveMapFishLists } from '../data/DivaZaveMapFishLists.ts';
import type { BoxBtn } from '../ui/GameDivaZave.gen.ts';
import { CollectionItem, CollectionWnd as View } from '../ui/GameDivaZave.gen.ts';
import { boxStatesOf, collectionProgressOf, isCollectionComplete } from './collection.ts';
import { DivaZaveBoxRewardWindow } from './DivaZaveBoxRewardWindow.ts';

/**
 * Shows which fish and treasures the player has caught in a sea. There is a box of coins for each fifth of the
 * collection.
 */
export class CollectionWnd extends PopUp<View, { readonly mapId: number }> {
  private m_mapId = 0;
  /** The boxes of coins, from the first fifth of the collection to the last. */
  private m_boxs: readonly BoxBtn[] = [];

  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.setCloseButton(view.m_btnClose);
    view.m_list.setRenderer(CollectionItem, (item, index) => this.renderListItem(index, item));
    this.m_boxs = [view.m_boxBtn0, view.m_boxBtn1, view.m_boxBtn2, view.m_boxBtn3, view.m_boxBtn4];
    for (const [boxIndex, box] of this.m_boxs.entries())
      box.onClick = () => this.onClickBoxBtn(boxIndex, box);
  }

  protected override onShow(): void {
    super.onShow();
    this.m_mapId = this.uiOpenData!.mapId;
    this.showProgress();
    this.showBoxes();
    SoundMgr.instance.playSound('DivaZave/openWnd');
  }

  private showProgress(): void {
    const { view } = this;
    const { caught, total } = collectionProgressOf(this.m_mapId);
    view.m_list.count = total;
    view.m_list.scrollTo(0);
    view.m_numTF.text = String(caught);
    view.m_allTF.text = `/${total}`;
    view.m_collectBar.max = total;
    view.m_collectBar.value = caught;
  }

  private showBoxes(): void {
    const boxStates = boxStatesOf(this.m_mapId);
    for (const [boxIndex, box] of this.m_boxs.entries()) {
      box.m_c1.selectedPage = boxStates[boxIndex]!;
      if (box.m_c1.selectedPage === 'ready') box.m_calls.play({ times: -1 });
    }
  }

  private renderListItem(index: number, item: CollectionItem): void {
    const fishId = DivaZaveMapFishLists[this.m_mapId]![index]!;
    const { Img, Name } = DivaZaveFishList[fishId]!;
    item.icon = UIHelper.getItemURL(this.packageName, Img);
    item.text = Name;
    item.m_c1.selectedPage = GameData.inst.hasFishCollection(this.m_mapId, fishId) ? 'caught' : 'unknown';
  }

  /** Opens the box if it is ready. */
  private onClickBoxBtn(boxIndex: number, box: BoxBtn): void {
    const { m_mapId: mapId } = this;
    if (box.m_c1.selectedPage !== 'ready') return;
    box.m_c1.selectedPage = 'opened';
    // Replaces the endless animation by a single run, so that the box stops moving.
    box.m_calls.play();
    GameData.inst.addOpenBox(mapId, boxIndex);
    WindowMgr.Instance.openWindow(DivaZaveBoxRewardWindow, { mapId, Coin: DivaZaveBoxCoins[boxIndex]!.Coin });
    const hasOpenedAllBoxes = boxStatesOf(mapId).every((state) => state === 'opened');
    if (hasOpenedAllBoxes) Tips.showTips(completionText());
  }
}

/** Congratulates the player on a complete sea, and suggests where to go next. */
function completionText(): string {
  const areAllSeasComplete = DivaZaveMapFishLists.every((_, mapId) => isCollectionComplete(mapId));
  return areAllSeasComplete
    ? '五片海全部集齐！左边还有别的钓场等着你！'
    : '这片海集齐了！去海图看看别的海吧！';
}
