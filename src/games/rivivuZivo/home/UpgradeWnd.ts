import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { PopUp } from '#shell/window/PopUp';
import { HP_PER_ROLE_LEVEL } from '../constants.ts';
import { skinPictureUrl } from '../items.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { LevelUpWnd } from '../ui/GameRivivuZivo.gen.ts';
import { degreeNameOf, levelUpPrice, maxRoleLevel } from './degrees.ts';
import { canPayWithMoney, payOrOfferVideo } from './money.ts';
import type { RoleData } from './playerOf.ts';
import { playerOf } from './playerOf.ts';

/** Raises the player to the next academic degree for cash. The home screen doesn't open it at the highest degree. */
abstract class UpgradeWnd extends PopUp<LevelUpWnd, RoleData> {
  constructor() {
    super(LevelUpWnd);
  }

  private get player(): SavedPlayer {
    return playerOf(this.uiOpenData);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addButton(this.view.m_upBtn, () => this.levelUp());
  }

  protected override onShow(): void {
    super.onShow();
    this.showInfo();
    EventBus.On(EventNames.MVC_RivivuZivo_MONEY, this, this.showInfo);
  }

  /** Compares the current degree with the next one, and shows the price. */
  private showInfo(): void {
    const { view, player } = this;
    const { level } = player;
    const price = levelUpPrice(level);
    for (const role of [view.m_pupil, view.m_graduate]) role.icon = skinPictureUrl(player.wornSkinId);
    view.m_nowTF.text = degreeNameOf(level);
    view.m_nextTF.text = degreeNameOf(level + 1);
    view.m_hpTF.text = String(HP_PER_ROLE_LEVEL * (level + 1));
    view.m_coinTF.text = String(price.Price);
    view.m_can.selectedPage = canPayWithMoney(player, price) ? 'yes' : 'no';
  }

  /** The window stays open until the player has the highest degree. */
  private levelUp(): void {
    const { player } = this;
    if (!payOrOfferVideo(player, levelUpPrice(player.level))) return;
    player.level++;
    SoundMgr.instance.playSound('RivivuZivo/color');
    if (player.level >= maxRoleLevel()) {
      Tips.showTips(`恭喜成为${degreeNameOf(player.level)}，这是最高学位！`);
      this.close();
    } else {
      Tips.showTips('升级成功！');
      this.showInfo();
    }
    EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_LEVEL_UP);
  }
}

// Each mode has its own window class.
export class RivivuZivoLevelUpWnd extends UpgradeWnd {}
export class RivivuZivoDuoUpgradeWnd extends UpgradeWnd {}
