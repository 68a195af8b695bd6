import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { showAffordability } from '#shell/controls/showAffordability';
import { flyReward } from '#shell/effects/flyReward';
import { PointingHand } from '#shell/effects/PointingHand';
import { UIHelper } from '#shell/UIHelper';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { AnnoyingGameWnd } from './AnnoyingGameWnd.ts';
import { showSkillIcons } from './showSkillIcons.ts';
import { RoleItem, RoleSelectWnd } from './ui/GameAnnoying.gen.ts';
import { AnnoyingUnlockRoleWnd } from './windows/AnnoyingUnlockRoleWnd.ts';

/** The start screen: the player chooses a role for a fight or buys new ones. */
export class AnnoyingRoleSelectWnd extends GameScreen<RoleSelectWnd> {
  private readonly roles = TableMgr.inst.sys_AnnoRole.getArr();
  private coinsBeforeFight = 0;

  constructor() {
    super(RoleSelectWnd, { nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list, m_hand } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(RoleItem, (item, i) => this.renderRoleItem(i, item));
    m_hand.addScript(new PointingHand(() => this.findButtonForBeginner()));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.ensureMusic('Razorora/bgm');
    EventBus.On(EventNames.MVC_UNLOCK_ROLE, this, this.showRoles);
    EventBus.On(EventNames.MVC_CASHCM_CHANGE, this, this.showRoles);
    this.showRoles();
  }

  /** After a fight, shows the won coins flying into the coin display. */
  override onReturn(): void {
    SoundMgr.instance.ensureMusic('Razorora/bgm');
    const { view } = this;
    const hasWonCoins = GameData.inst.cmCoin > this.coinsBeforeFight;
    this.coinsBeforeFight = GameData.inst.cmCoin;
    if (hasWonCoins) flyReward(view, UIHelper.getItemURL('GameAnnoying', 'coin'), view.m_list, view.m_coin);
  }

  private showRoles(): void {
    this.view.m_list.count = this.roles.length;
  }

  /** Shows a role with its skills, and a button to fight with it or to buy it. */
  private renderRoleItem(index: number, item: RoleItem): void {
    const role = this.roles[index];
    if (!role) return;
    item.m_icon.icon = UIHelper.getItemURL('GameAnnoying', role.Icon);
    item.m_roleName.text = role.Name;
    item.m_unlock.selectedPage = GameData.inst.hasCmRole(role.ID) ? 'owned' : 'locked';
    showAffordability(item.m_purse, role.Price, GameData.inst.cmCoin);
    item.m_unLockBtn.text = `${role.Price}`;
    showSkillIcons(item.m_skills, role);
    item.m_okBtn.onClick = () => this.onOkBtnClick(role);
    item.m_unLockBtn.onClick = () => this.onUnLockBtnClick(role);
  }

  /** The player has chosen a role for the next fight. */
  private onOkBtnClick(role: AnnoRole): void {
    this.coinsBeforeFight = GameData.inst.cmCoin;
    WindowMgr.Instance.openWindow(AnnoyingGameWnd, role);
  }

  /** The player has pressed the price of a locked role. */
  private onUnLockBtnClick(role: AnnoRole): void {
    WindowMgr.Instance.openWindow(AnnoyingUnlockRoleWnd, role);
  }

  /**
   * The hand shows players with only one role what to do: without coins, they should fight. Later, they should buy the
   * best role that they can afford.
   */
  private findButtonForBeginner(): DisplayObject | null {
    const { cmCoin: coins, unLockRoles } = GameData.inst.gameData;
    if (unLockRoles.length > 1) return null;
    const isOwned = ({ ID }: AnnoRole) => GameData.inst.hasCmRole(ID);
    if (coins === 0) return this.findBestRoleItem(isOwned)?.m_okBtn ?? null;
    return this.findBestRoleItem((role) => !isOwned(role) && role.Price <= coins)?.m_unLockBtn ?? null;
  }

  /** Returns the list item of the best role that passes the test. The best roles are at the end of the table. */
  private findBestRoleItem(isSuitable: (role: AnnoRole) => boolean): RoleItem | null {
    const item = this.view.m_list.rowAt(this.roles.findLastIndex(isSuitable));
    return item instanceof RoleItem ? item : null;
  }
}
