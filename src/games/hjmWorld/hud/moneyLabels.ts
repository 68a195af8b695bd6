import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { uiSettings } from '#toolkit';
import { Role } from '../Role.ts';
import { CoinLabel, DbCoinLabel } from '../ui/GameHjmWorld.gen.ts';
import { offerVideoReward, VideoReward } from '../windows/VideoWnd.ts';

// Labels that show coins or, on their second page, diamonds. A click offers more for a video.

export class HjmWorldCurrencyLabel extends CoinLabel {
  protected override onConstruct(): void {
    super.onConstruct();
    initMoneyLabel(this, new Role(0, true));
  }
}

/** Shows the money that two players share. */
export class HjmWorldDbCurrencyLabel extends DbCoinLabel {
  protected override onConstruct(): void {
    super.onConstruct();
    initMoneyLabel(this, new Role(0, false));
  }
}

function initMoneyLabel(label: CoinLabel | DbCoinLabel, role: Role): void {
  const showAmount = () => {
    label.text = `${isForCoins(label) ? role.own.coins : role.own.diamonds}`;
  };
  EventBus.On(EventNames.MVC_Hjmw_COIN_CHANGE, label, showAmount);
  // The screen selects the currency after the label has been created.
  label.m_c1.onChange(label, showAmount);
  showAmount();
  offerMoneyOnClick(label, role);
}

function offerMoneyOnClick(label: CoinLabel | DbCoinLabel, role: Role): void {
  // The label is smaller than a finger.
  label.minTouchSize = uiSettings.minTouchSize;
  label.onClick = () => offerVideoReward(isForCoins(label) ? VideoReward.Coins : VideoReward.Diamonds, role);
}

const isForCoins = ({ m_c1: currency }: CoinLabel | DbCoinLabel) => currency.selectedPage === 'coin';
