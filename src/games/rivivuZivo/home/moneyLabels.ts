import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import { valueLabel } from '#shell/controls/showValue';
import { CashLabel, DiamondLabel } from '../ui/GameRivivuZivo.gen.ts';
import { moneyOwnerInCurrentMode, offerMoneyForVideo } from './money.ts';
import { Currency } from './RewardWnd.ts';

// Labels with the money of the current mode. Tapping a label offers more money for watching a video.

export const RivivuZivoCashLabel = valueLabel(
  CashLabel,
  EventNames.MVC_RivivuZivo_MONEY,
  () => Utils.FormatCash(moneyOwnerInCurrentMode().cash),
  () => offerMoneyForVideo(moneyOwnerInCurrentMode(), Currency.Cash),
);

export const RivivuZivoDiamondLabel = valueLabel(
  DiamondLabel,
  EventNames.MVC_RivivuZivo_MONEY,
  () => Utils.FormatCash(moneyOwnerInCurrentMode().diamonds),
  () => offerMoneyForVideo(moneyOwnerInCurrentMode(), Currency.Diamonds),
);
