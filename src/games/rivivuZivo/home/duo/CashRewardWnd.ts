import { duoPlayer } from '../../SavedPlayer.ts';
import { RewardWnd } from '../RewardWnd.ts';

/** Both players share their money, so the reward can go to either of them. */
export class CashRewardWnd extends RewardWnd {
  constructor() {
    super(duoPlayer(0));
  }
}
