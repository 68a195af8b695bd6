import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { RelifeWnd } from '../../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../../windows.ts';

/** Asks the player after the cat's death: watch a video to revive it, or lose the raid. */
export class MaoRelifeWindow extends MaoPopUp<RelifeWnd> {
  constructor() {
    super(RelifeWnd, { pausesGame: true });
  }

  protected override onConstruct(): void {
    this.view.m_scene.m_place.m_map.selectedIndex = GameData.inst.GameLevel;
    this.addVideoButton(this.view.m_relifeBtn, () => this.dismiss(EventNames.MVC_GAME_FELIFE, [true]));
    this.addButton(this.view.m_cancelBtn, () => this.dismiss(EventNames.MVC_GAME_FELIFE, [false]));
  }
}
