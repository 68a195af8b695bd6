import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { PopUp } from '#shell/window/PopUp';
import type { Belongings } from '../Belongings.ts';
import { HP_PER_ROLE_LEVEL } from '../constants.ts';
import { LevelUpWnd } from '../ui/GameRivivuZivo.gen.ts';
import { pictureOfSkin } from '../wares.ts';
import { degreeOf, priceOfRise, topLevel } from './degrees.ts';
import { canPay, pay } from './money.ts';
import type { RoleData } from './ownerOf.ts';
import { ownerOf } from './ownerOf.ts';

/** From one degree to the next, for cash. Nobody opens it at the top. */
abstract class UpgradeWnd extends PopUp<LevelUpWnd, RoleData> {
  constructor() {
    super(LevelUpWnd);
  }

  private get owner(): Belongings {
    return ownerOf(this.uiOpenData);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addButton(this.view.m_upBtn, () => this.rise());
  }

  protected override onShow(): void {
    super.onShow();
    this.showInfo();
    EventBus.On(EventNames.MVC_RivivuZivo_MONEY, this, this.showInfo);
  }

  private showInfo(): void {
    const { view, owner } = this;
    const { level } = owner;
    const price = priceOfRise(level);
    for (const role of [view.m_pupil, view.m_graduate]) role.icon = pictureOfSkin(owner.skin);
    view.m_nowTF.text = degreeOf(level);
    view.m_nextTF.text = degreeOf(level + 1);
    view.m_hpTF.text = String(HP_PER_ROLE_LEVEL * (level + 1));
    view.m_coinTF.text = String(price.Price);
    view.m_can.selectedPage = canPay(owner, price) ? 'yes' : 'no';
  }

  private rise(): void {
    const { owner } = this;
    if (!pay(owner, priceOfRise(owner.level))) return;
    owner.level++;
    SoundMgr.instance.playSound('RivivuZivo/color');
    const isTop = owner.level >= topLevel();
    Tips.showTips(isTop ? `恭喜成为${degreeOf(owner.level)}，这是最高学位！` : '升级成功！');
    if (isTop) this.close();
    else this.showInfo();
    EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_LEVEL_UP);
  }
}

// Each mode has a window of its own.
export class RivivuZivoLevelUpWnd extends UpgradeWnd {}
export class RivivuZivoDuoUpgradeWnd extends UpgradeWnd {}
