import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { PopUp } from '#shell/window/PopUp';
import { isMineOpen } from './mines.ts';
import { LevelWnd } from './ui/GameMining.gen.ts';

/** The lift. It takes the player to the surface of a newly created mine. */
export class MiningLevelWindow extends PopUp<LevelWnd> {
  constructor() {
    super(LevelWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    const { m_lvBtn1, m_lvBtn2, m_lvBtn3, m_closeBtn } = this.view;
    for (const [i, mineButton] of [m_lvBtn1, m_lvBtn2, m_lvBtn3].entries()) {
      const mapId = i + 1;
      mineButton.m_c1.selectedPage = isMineOpen(mapId) ? 'open' : 'locked';
      this.addButton(mineButton, () => this.enterMine(mapId));
    }
    this.setCloseButton(m_closeBtn);
  }

  /** Without a pass, the player stays in the current mine. */
  private enterMine(mapId: number): void {
    this.close();
    if (!isMineOpen(mapId)) {
      Tips.showTips('还没有通行证，去商店看看');
      return;
    }
    SoundMgr.instance.playSound('Mining/lift');
    EventBus.Send(EventNames.MVC_ORE_SELECT_MAP, [mapId]);
  }
}
