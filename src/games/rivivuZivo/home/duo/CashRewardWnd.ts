import { duoPlayer } from '../../SavedPlayer.ts';
import { RewardWnd } from '../RewardWnd.ts';

/** Both have one purse: it does not matter who watches. */
export class CashRewardWnd extends RewardWnd {
  constructor() {
    super(duoPlayer(0));
  }
}
