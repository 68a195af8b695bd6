import { singlePlayer } from '../../SavedPlayer.ts';
import { RewardWnd } from '../RewardWnd.ts';

/** Offers cash or diamonds in the single-player mode. */
export class AddDiamondWnd extends RewardWnd {
  constructor() {
    super(singlePlayer);
  }
}
