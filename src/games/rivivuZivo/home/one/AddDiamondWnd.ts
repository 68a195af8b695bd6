import { singlePlayer } from '../../SavedPlayer.ts';
import { RewardWnd } from '../RewardWnd.ts';

export class AddDiamondWnd extends RewardWnd {
  constructor() {
    super(singlePlayer);
  }
}
