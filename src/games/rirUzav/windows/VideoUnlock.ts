import { EventBus } from '#core/EventBus';
import { Tips } from '#core/Tips';
import { PopUp } from '#shell/window/PopUp';
import type { Need } from '../requirements.ts';
import { needsOf, tellNeed } from '../requirements.ts';
import { NeedItem, UnlockWnd } from '../ui/GameRirUzav.gen.ts';

/** 0 to unlock something new, 1 to raise by a level what is there, which costs so many coins. */
type Missing<New, Owned> =
  ({ readonly type: 0 } & New) | ({ readonly type: 1; readonly coin: number } & Owned);
/** Which event tells of a change, and whose record has changed. */
export type Change = readonly [event: string, id: number];

/** Offers a video for what somebody lacks the coins or the fish for. Nothing is taken from him. */
export abstract class VideoUnlock<New, Owned> extends PopUp<UnlockWnd, Missing<New, Owned>> {
  private m_unlockFish: readonly Need[] = [];

  constructor() {
    super(UnlockWnd);
  }

  /** What it takes to unlock this. */
  protected abstract needs(what: New): readonly number[];
  protected abstract unlock(what: New): Change;
  protected abstract raise(what: Owned): Change;

  protected override onConstruct(): void {
    const { m_closeBtn, m_unlockBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addVideoButton(m_unlockBtn, () => this.reward());
    m_list.setRenderer(NeedItem, (item, index) => {
      item.text = tellNeed(this.m_unlockFish[index]!);
    });
  }

  protected override onShow(): void {
    super.onShow();
    const data = this.uiOpenData;
    if (!data) return;
    this.view.m_c1.selectedIndex = data.type;
    this.m_unlockFish = needsOf(data.type === 1 ? [0, data.coin] : this.needs(data));
    this.view.m_list.count = this.m_unlockFish.length;
  }

  private reward(): void {
    const data = this.uiOpenData;
    if (!data) return;
    const [event, id] = data.type === 0 ? this.unlock(data) : this.raise(data);
    EventBus.Send(event, [id]);
    Tips.showTips(data.type === 0 ? '解锁成功！' : '升级成功！');
    this.close();
  }
}
