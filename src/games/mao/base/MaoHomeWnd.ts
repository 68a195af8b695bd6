import { BaseWindow } from '#shell/window/BaseWindow';
import { HomeWnd } from '../ui/DovaVev.gen.ts';

/** The cat's base: every raid begins here, and here its loot comes home. */
export class MaoHomeWnd extends BaseWindow<HomeWnd> {
  constructor() {
    super(HomeWnd);
    this.isFullWindow = true;
    this.covers = true;
    this.showEffect = false;
  }
}
