import { EventBus } from '#core/EventBus';
import { Utils } from '#core/Utils';
import { NativeBridge } from '#platform/NativeBridge';
import type { OnOutcome, Outcome } from '#platform/outcome';
import { PlatformType } from '#platform/PlatformType';
import { PlatMgr } from '#platform/PlatMgr';
import { Loading } from '../ui/Loading.gen.ts';
import { BaseWindow } from '../window/BaseWindow.ts';
import { askToClearAll } from '../window/ClearAllWnd.ts';
import { showPlatformInfo } from './showPlatformInfo.ts';
import { showPrivacy } from './showPrivacy.ts';

/** Pages of `m_type`. */
const START_PAGE = 1;
const LOGIN_FAILED_PAGE = 2;
const UNDER_AGE_PAGE = 1;

/** Replies of a login or network check. */
const OK = 0;
const UNDER_AGE = 1;

/** The start button, and what the platform wants to know before anybody plays. */
export class LoadingScreenWnd extends BaseWindow<Loading, { readonly cb: () => void }> {
  /** The player has pressed start and waits for the platform's service. */
  private awaitsService = false;
  /** Hears of the login that was asked for last. */
  private onLogin: OnOutcome | null = null;

  constructor() {
    super(Loading, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    const { m_ysBtn, m_startBtn, m_zxBtn, m_hwLogin, m_type } = this.view;
    m_ysBtn.visible = PlatMgr.PLATFORM !== PlatformType.VivoRpk;
    EventBus.On(NativeBridge.OhosLoginSuccess, this, this.goOn);
    EventBus.On(EventBus.HWSDKinitsuccess, this, this.onSdkInit);
    EventBus.On(EventBus.HWSDKinitfail, this, this.onSdkInitFail);
    m_startBtn.onClick = () => this.onStartClick();
    m_zxBtn.onClick = () => askToClearAll(this);
    m_hwLogin.m_loginBtn.onClick = () => this.startHwLogin();
    m_hwLogin.m_outBtn.onClick = () => NativeBridge.finishapp();
    m_ysBtn.onClick = showPrivacy;
    m_type.selectedIndex = START_PAGE;
    showPlatformInfo(this.view);
  }

  private goOn(): void {
    this.awaitsService = false;
    this.uiOpenData?.cb();
  }

  private onStartClick(): void {
    switch (PlatMgr.PLATFORM) {
      case PlatformType.HwRpk:
        PlatMgr.getNetworkType(this, this.onNetwork);
        break;
      case PlatformType.Ohos:
        NativeBridge.ohosLogin();
        break;
      case PlatformType.HwApk:
      case PlatformType.HonorApk:
        this.awaitsService = true;
        PlatMgr.AdSdk.whenConfigured(() => NativeBridge.initSDK(PlatMgr.AdSdk.AppId));
        break;
      default:
        this.goOn();
    }
  }

  private onNetwork({ code }: Outcome): void {
    if (code === OK) PlatMgr.login(this, this.onPlatformLogin);
    else this.view.m_netTip.play();
  }

  private onPlatformLogin({ code }: Outcome): void {
    if (code === OK || (code === UNDER_AGE && Utils.canPlay())) this.goOn();
    else if (code === UNDER_AGE) this.view.m_underAge.selectedIndex = UNDER_AGE_PAGE;
    this.view.m_startBtn.visible = true;
  }

  private onSdkInit(): void {
    if (this.awaitsService) this.startHwLogin();
    this.awaitsService = false;
  }

  private startHwLogin(): void {
    const answered: OnOutcome = ({ code }) => {
      if (code === OK) {
        console.log('华为登录成功');
        this.goOn();
        return;
      }
      if (this.onLogin !== answered) return;
      this.view.m_startBtn.visible = true;
      this.view.m_type.selectedIndex = LOGIN_FAILED_PAGE;
      console.log('login failed', code);
    };
    this.onLogin = answered;
    NativeBridge.hwLogin(this, answered);
  }

  private onSdkInitFail(): void {
    console.log('the platform could not be started');
    this.view.m_startBtn.visible = true;
  }
}
