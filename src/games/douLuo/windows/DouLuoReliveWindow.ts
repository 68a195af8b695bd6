import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { DlResultWnd } from '../ui/GameDouLuo.gen.ts';

export enum RevivalPlace {
  Village = 0,
  SameSpot = 1,
}

/** Opens when the player dies. They are revived in the village, or at the same spot after watching a video. */
export class DouLuoReliveWindow extends PopUp<DlResultWnd> {
  constructor() {
    super(DlResultWnd, { pausesGame: 'atOnce', endsRound: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_noBtn, () => this.revive(RevivalPlace.Village));
    this.addVideoButton(this.view.m_videoBtn, () => this.revive(RevivalPlace.SameSpot));
  }

  private revive(place: RevivalPlace): void {
    this.dismiss(EventNames.MVC_DL_RELIFE, [place]);
  }
}
