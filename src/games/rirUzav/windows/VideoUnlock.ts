import { PopUp } from '#shell/window/PopUp';
import type { Gear } from '../gear.ts';
import { raise, unlock } from '../gear.ts';
import { fishPicture, pictureOf } from '../pictures.ts';
import type { Need } from '../requirements.ts';
import { COINS, needsOf, tellNeed } from '../requirements.ts';
import { NeedItem, UnlockWnd } from '../ui/GameRirUzav.gen.ts';

/** 0 to unlock something new, 1 to raise by a level what is there, which costs so many coins. */
type Missing<New, Owned> =
  ({ readonly type: 0 } & New) | ({ readonly type: 1; readonly coin: number } & Owned);

/** Offers a video for what somebody lacks the coins or the fish for. Nothing is taken from him. */
export abstract class VideoUnlock<New, Owned> extends PopUp<UnlockWnd, Missing<New, Owned>> {
  private m_unlockFish: readonly Need[] = [];

  constructor() {
    super(UnlockWnd);
  }

  protected abstract gearOf(what: New | Owned): Gear;

  protected override onConstruct(): void {
    const { m_closeBtn, m_unlockBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addVideoButton(m_unlockBtn, () => this.reward());
    m_list.setRenderer(NeedItem, (item, index) => {
      const need = this.m_unlockFish[index]!;
      item.text = tellNeed(need);
      item.icon = need.id === COINS ? pictureOf('coin') : fishPicture(need.id);
    });
  }

  protected override onShow(): void {
    super.onShow();
    const data = this.uiOpenData;
    if (!data) return;
    this.view.m_c1.selectedIndex = data.type;
    this.m_unlockFish = needsOf(data.type === 1 ? [COINS, data.coin] : this.gearOf(data).needs);
    this.view.m_list.count = this.m_unlockFish.length;
  }

  private reward(): void {
    const data = this.uiOpenData;
    if (!data) return;
    const gear = this.gearOf(data);
    if (data.type === 0) unlock(gear);
    else raise(gear);
    this.close();
  }
}
