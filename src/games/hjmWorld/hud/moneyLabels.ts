import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { uiSettings } from '#toolkit';
import { Role } from '../Role.ts';
import { CoinLabel, DbCoinLabel } from '../ui/GameHjmWorld.gen.ts';
import { offerVideoReward, VideoReward } from '../windows/VideoWnd.ts';

// Coins or, on the second page, diamonds. A tap leads to more.

export class HjmWorldCurrencyLabel extends CoinLabel {
  protected override onConstruct(): void {
    super.onConstruct();
    connectToMoney(this, new Role(0, true));
  }
}

/** Two players share a purse. */
export class HjmWorldDbCurrencyLabel extends DbCoinLabel {
  protected override onConstruct(): void {
    super.onConstruct();
    connectToMoney(this, new Role(0, false));
  }
}

function connectToMoney(label: CoinLabel | DbCoinLabel, role: Role): void {
  const showAmount = () => {
    label.text = `${label.m_c1.selectedIndex === VideoReward.Coins ? role.own.coins : role.own.diamonds}`;
  };
  EventBus.On(EventNames.MVC_Hjmw_COIN_CHANGE, label, showAmount);
  // A screen tells its labels what they show when they are made already.
  label.m_c1.onChange(label, showAmount);
  showAmount();
  // On a phone a finger is larger than the "+".
  label.minTouchSize = uiSettings.minTouchSize;
  label.onClick = () => offerVideoReward(label.m_c1.selectedIndex, role);
}
