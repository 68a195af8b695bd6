import { ofOne } from '../../Belongings.ts';
import { RewardWnd } from '../RewardWnd.ts';

export class AddDiamondWnd extends RewardWnd {
  constructor() {
    super(ofOne);
  }
}
