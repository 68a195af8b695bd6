/*
 * Shows all skins beside a figure that previews them, and lets the player unlock a skin with a
 * video or wear one. The list itself holds the selection: `selectedSkinId` turns its index into an
 * id, and both buttons act on that id. Unlocking and wearing change the saved data first, then
 * redraw the list and the panel from it, and finally send an event.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { GameScreen } from '#shell/window/GameScreen';
import { skinAttackBonus } from '../formulas.ts';
import { skinPictureUrl } from '../pictures.ts';
import { QualityItem, SkinWnd } from '../ui/GameRirUzav.gen.ts';

/** All skins are shown with the highest quality. */
const SKIN_QUALITY_PAGE = 6;
/**
 * The tiny addend makes up for floating-point error before rounding down: 0.29 * 100 is
 * 28.999999999999996, which would otherwise show as 29 minus 1. Real fractions are still cut off,
 * so 0.125 gives 12.
 */
const shareToPercent = (share: number): number => Math.floor(share * 100 + 1e-9);

/**
 * The worn skin is tested first, so its card shows `worn` and not `owned`.
 */
function ownershipPageFor(skinId: number): 'locked' | 'owned' | 'worn' {
  if (skinId === GameData.inst.RirUzavSkinNow) return 'worn';
  return GameData.inst.hasRirUzavSkin(skinId) ? 'owned' : 'locked';
}

/** Players unlock and change skins here. All owned skins make the player stronger, not only the worn one. */
export class RirUzavSkinWindow extends GameScreen<SkinWnd> {
  /**
   * Cards and selection share the index into this array, so its order must not change while the
   * list is shown.
   */
  private readonly skins = TableMgr.inst.sys_RirUzavSkin.getArr();

  constructor() {
    super(SkinWnd, { nativeAd: NativeAdType.Other, pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list, m_skinComp } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addVideoButton(m_skinComp.m_unlockBtn, () => this.unlockSkin(this.selectedSkinId));
    this.addButton(m_skinComp.m_useBtn, () => this.wearSkin(this.selectedSkinId));
    m_list.setRenderer(QualityItem, (item, index) => {
      const skin = this.skins[index]!;
      item.m_Quality.selectedIndex = SKIN_QUALITY_PAGE;
      item.icon = skinPictureUrl(skin.ID);
      item.text = skin.Name;
      item.name = item.text;
      item.m_state.selectedPage = ownershipPageFor(skin.ID);
    });
    m_list.onClickRow = () => this.showSelectedSkin();
  }

  /** No skin in the list is selected yet. The figure wears the current one. */
  protected override onShow(): void {
    super.onShow();
    this.redrawSkinList();
    this.view.m_showInfo.selectedPage = 'hidden';
    this.view.m_list.selectedIndex = -1;
    this.view.m_look.icon = skinPictureUrl(GameData.inst.RirUzavSkinNow);
    this.showTotal();
  }

  /**
   * Without a selection the index is -1, `skins[-1]` is undefined and the result is 0.
   */
  private get selectedSkinId(): number {
    return this.skins[this.view.m_list.selectedIndex]?.ID ?? 0;
  }

  /** Shows how the player looks with the selected skin, even if it is still locked. */
  private showSelectedSkin(): void {
    const { m_showInfo, m_skinComp: panel, m_look } = this.view;
    const skin = TableMgr.inst.sys_RirUzavSkin.getData(this.selectedSkinId);
    m_showInfo.selectedPage = skin ? 'shown' : 'hidden';
    if (!skin) return;
    m_look.icon = skinPictureUrl(skin.ID);
    panel.m_unLock.selectedPage = GameData.inst.hasRirUzavSkin(skin.ID) ? 'owned' : 'locked';
    panel.m_inUse.selectedPage = skin.ID === GameData.inst.RirUzavSkinNow ? 'yes' : 'no';
    panel.m_addTF.text = `拉力加成：${shareToPercent(skin.atk)}%`;
  }

  /**
   * The number stays the same. The assignment is there to make the list draw its cards again with
   * their current state.
   */
  private redrawSkinList(): void {
    this.view.m_list.count = this.skins.length;
  }

  /** Shows the attack bonus of all skins that the player owns. */
  private showTotal(): void {
    this.view.m_bonusTF.text = `总加成：${shareToPercent(skinAttackBonus())}%`;
  }

  private unlockSkin(skinId: number): void {
    GameData.inst.addRirUzavSkin(skinId);
    this.redrawSkinList();
    this.showSelectedSkin();
    this.showTotal();
    SoundMgr.instance.playSound('RirUzav/unlock');
    EventBus.Send(EventNames.MVC_UNLOCK_SKIN);
  }

  /**
   * The total isn't refreshed, because the bonus counts all owned skins and a change of clothes
   * leaves it as it is.
   */
  private wearSkin(skinId: number): void {
    GameData.inst.RirUzavSkinNow = skinId;
    this.redrawSkinList();
    this.showSelectedSkin();
    EventBus.Send(EventNames.MVC_USE_SKIN);
  }
}
