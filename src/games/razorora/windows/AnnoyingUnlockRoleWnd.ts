/*
 * Sells the role that is given as open data. The coin button goes through buyRole, which must
 * succeed in spending the price, and the video button goes straight to unlockRole; both ways end
 * there. While the window is shown, coin events refresh the display that tells whether the price
 * is affordable.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { showAffordability } from '#shell/controls/showAffordability';
import { UIHelper } from '#shell/UIHelper';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { showSkillIcons } from '../showSkillIcons.ts';
import { UnlockRoleWnd } from '../ui/GameAnnoying.gen.ts';
import { AnnoyingCoinRewardWnd } from './AnnoyingCoinRewardWnd.ts';

/** Sells a role for coins or for a video. */
export class AnnoyingUnlockRoleWnd extends PopUp<UnlockRoleWnd, AnnoRole> {
  constructor() {
    super(UnlockRoleWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_coinBtn, m_videoBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_coinBtn, () => this.buyRole());
    this.addVideoButton(m_videoBtn, () => this.unlockRole());
  }

  protected override onShow(): void {
    super.onShow();
    const role = this.uiOpenData;
    if (!role) return;
    const { m_icon, m_coinBtn, m_name, m_skills } = this.view;
    m_coinBtn.text = `${role.Price}`;
    m_icon.icon = UIHelper.getItemURL('GameAnnoying', role.Icon);
    m_name.text = role.Name;
    showSkillIcons(m_skills, role);
    // The event reports later changes only, so the direct call below is needed to show the state
    // on opening.
    EventBus.On(EventNames.MVC_CASHCM_CHANGE, this, this.onCoinChange);
    this.onCoinChange();
  }

  /** The player has got or spent coins. Shows whether they can afford the role now. */
  private onCoinChange(): void {
    // Without a role the price counts as 0.
    const price = this.uiOpenData?.Price ?? 0;
    showAffordability(this.view.m_purse, price, GameData.inst.cmCoin);
  }

  private buyRole(): void {
    const role = this.uiOpenData;
    if (!role) return;
    // The role is unlocked only if spend reports success, so a purse that is too small never leads
    // to unlockRole.
    const hasPaid = spend(GameData.inst, 'cmCoin', role.Price);
    if (hasPaid) this.unlockRole();
    else {
      Tips.showTips('金币不足！');
      // The unlock window isn't dismissed here, so the player can try again after earning coins.
      WindowMgr.Instance.openWindow(AnnoyingCoinRewardWnd);
    }
  }

  /** The player has paid for the role or watched a video. */
  private unlockRole(): void {
    if (!this.uiOpenData) return;
    GameData.inst.unLockCmRole(this.uiOpenData.ID);
    SoundMgr.instance.playSound('Razorora/buy');
    const roles = TableMgr.inst.sys_AnnoRole.getArr();
    // This check has to follow the unlocking, so that the new role counts as owned and the last
    // purchase triggers the tip.
    const ownsAllRoles = roles.every(({ ID }) => GameData.inst.hasCmRole(ID));
    if (ownsAllRoles) Tips.showTips('高手全到齐了，尽情开战！');
    this.dismiss(EventNames.MVC_UNLOCK_ROLE);
  }
}
