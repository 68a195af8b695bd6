import type { Handler } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { privacyComp } from '../ui/Loading.gen.ts';
import { PopUp } from '../window/PopUp.ts';

/** Pages of `m_mode`. */
const [CONSENT_PAGE, READING_PAGE] = [0, 1];

/** Stands for the company's name in the privacy text. */
const COMPANY_PLACEHOLDER = 'XXX';

/** The privacy text. Asks for consent at the first start; later, it is only for reading. */
export class PrivacyWnd extends PopUp<privacyComp, Handler> {
  /** Called after consent. Null if the text is only for reading. */
  private mHandle: Handler | null = null;

  constructor() {
    super(privacyComp, { pausesGame: true, nativeAd: null });
  }

  protected override onConstruct(): void {
    console.log('privacy text for platform', PlatMgr.PLATFORM);
    const { view } = this;
    view.m_Btnno.onClick = () => this.decline();
    view.m_Btnyes.onClick = () => this.agree();
    // There is a page for each platform, with the platform's number as its index.
    view.m_platform.selectedIndex = PlatMgr.PLATFORM;
    view.m_ys.m_platform.selectedIndex = PlatMgr.PLATFORM;
    // The company's name is in the same configuration file as the ads.
    PlatMgr.AdSdk.whenConfigured(() => this.fillInCompany(PlatMgr.AdSdk.company));
  }

  private fillInCompany(company: string): void {
    if (!company) return;
    const privacyText = this.view.m_ys.m_content;
    // Passed as a function, because `replace` would interpret a `$` in a string.
    privacyText.text = privacyText.text.replace(COMPANY_PLACEHOLDER, () => company);
  }

  protected override onShow(): void {
    super.onShow();
    this.mHandle = this.uiOpenData;
    // A click next to the window is no answer to the question for consent.
    this.clickModelClose = !this.mHandle;
    this.view.m_mode.selectedIndex = this.mHandle ? CONSENT_PAGE : READING_PAGE;
  }

  protected override onHide(): void {
    super.onHide();
    this.uiOpenData = null;
    this.mHandle = null;
  }

  private agree(): void {
    this.mHandle?.run();
    GameData.inst.setSecret();
    this.close();
  }

  /** Closes the application if the runtime can do that. Otherwise the window stays open. */
  private decline(): void {
    PlatMgr.exitApplication();
  }
}
