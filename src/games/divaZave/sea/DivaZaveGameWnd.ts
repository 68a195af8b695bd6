import { BaseWindow } from '#shell/window/BaseWindow';
import { GameWnd } from '../ui/GameDivaZave.gen.ts';

/** The boat: here a fishing trip begins and ends. */
export class DivaZaveGameWnd extends BaseWindow<GameWnd, { readonly mapId: number }> {
  constructor() {
    super(GameWnd);
    this.isFullWindow = true;
    this.covers = true;
    this.showEffect = false;
  }
}
