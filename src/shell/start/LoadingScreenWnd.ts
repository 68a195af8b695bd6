import { EventBus } from '#core/EventBus';
import { Utils } from '#core/Utils';
import { NativeBridge } from '#platform/NativeBridge';
import { PlatMgr } from '#platform/PlatMgr';
import { rulesOf } from '#platform/platformRules';
import type { RequestOutcome } from '#platform/requestOutcome';
import { Loading } from '../ui/Loading.gen.ts';
import { BaseWindow } from '../window/BaseWindow.ts';
import { askToClearAll } from '../window/ClearAllWnd.ts';
import { showPlatformInfo } from './showPlatformInfo.ts';
import { showPrivacy } from './showPrivacy.ts';

/** Pages of `m_type`. */
const START_PAGE = 1;
const LOGIN_FAILED_PAGE = 2;
const UNDER_AGE_PAGE = 1;

/** Result codes of login and network checks. */
const OK_CODE = 0;
const UNDER_AGE_CODE = 1;

/** The start button, and the checks that some platforms require before the game: network, login and age. */
export class LoadingScreenWnd extends BaseWindow<Loading, { readonly cb: () => void }> {
  /** Whether the player has pressed start and the platform's SDK is not ready yet. */
  private isWaitingForSdk = false;
  private loginAttempts = 0;

  constructor() {
    super(Loading, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    this.setUpStartPage();
    this.setUpLoginFailedPage();
    this.listenToAppShells();
    this.view.m_type.selectedIndex = START_PAGE;
    showPlatformInfo(this.view);
  }

  private setUpStartPage(): void {
    const { m_startBtn: startButton, m_ysBtn: privacyButton, m_zxBtn: clearDataButton } = this.view;
    startButton.onClick = () => this.onStartClick();
    clearDataButton.onClick = () => askToClearAll(this);
    privacyButton.onClick = showPrivacy;
    privacyButton.visible = rulesOf(PlatMgr.PLATFORM).hasPrivacyText;
  }

  private setUpLoginFailedPage(): void {
    const { m_loginBtn: retryButton, m_outBtn: exitButton } = this.view.m_hwLogin;
    retryButton.onClick = () => this.startHwLogin();
    exitButton.onClick = () => NativeBridge.finishapp();
  }

  /** Some app shells require a login before the game. */
  private listenToAppShells(): void {
    EventBus.On(NativeBridge.OhosLoginSuccess, this, this.openLauncher);
    EventBus.On(EventBus.HWSDKinitsuccess, this, this.onSdkInit);
    EventBus.On(EventBus.HWSDKinitfail, this, this.onSdkInitFail);
  }

  private openLauncher(): void {
    this.isWaitingForSdk = false;
    this.uiOpenData?.cb();
  }

  /** Opens the launcher, on some platforms only after a login. */
  private onStartClick(): void {
    switch (rulesOf(PlatMgr.PLATFORM).login) {
      case 'quick game':
        // The login needs a network. `onNetwork` continues with it.
        PlatMgr.getNetworkType(this, this.onNetwork);
        break;
      case 'HarmonyOS shell':
        // The launcher opens at the event `OhosLoginSuccess`.
        NativeBridge.ohosLogin();
        break;
      case 'Android shell':
        // `onSdkInit` continues with the login.
        this.isWaitingForSdk = true;
        PlatMgr.AdSdk.whenConfigured(() => NativeBridge.initSDK(PlatMgr.AdSdk.AppId));
        break;
      case 'none':
        this.openLauncher();
    }
  }

  private onNetwork({ code }: RequestOutcome): void {
    if (code === OK_CODE) PlatMgr.login(this, this.onPlatformLogin);
    else this.view.m_netTip.play();
  }

  private onPlatformLogin({ code }: RequestOutcome): void {
    const isUnderAge = code === UNDER_AGE_CODE;
    // Players who are under age can only play at certain times.
    const canPlay = code === OK_CODE || (isUnderAge && Utils.canPlay());
    if (canPlay) {
      this.openLauncher();
      return;
    }
    if (isUnderAge) this.view.m_underAge.selectedIndex = UNDER_AGE_PAGE;
    // The player can try again.
    this.view.m_startBtn.visible = true;
  }

  /** The SDK reports once for each press of the start button, but one login is enough. */
  private onSdkInit(): void {
    if (this.isWaitingForSdk) this.startHwLogin();
    this.isWaitingForSdk = false;
  }

  /** Successful logins always count. Failures count only if the player hasn't tried again meanwhile. */
  private startHwLogin(): void {
    this.loginAttempts++;
    const attempt = this.loginAttempts;
    NativeBridge.hwLogin(this, ({ code }) => {
      const isLatestAttempt = attempt === this.loginAttempts;
      if (code === OK_CODE) {
        console.log('华为登录成功');
        this.openLauncher();
      } else if (isLatestAttempt) this.showLoginFailure(code);
    });
  }

  private showLoginFailure(code: number): void {
    this.view.m_startBtn.visible = true;
    this.view.m_type.selectedIndex = LOGIN_FAILED_PAGE;
    console.log('login failed', code);
  }

  private onSdkInitFail(): void {
    console.log('the platform could not be started');
    this.view.m_startBtn.visible = true;
  }
}
