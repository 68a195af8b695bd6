import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { PopUp } from '#shell/window/PopUp';
import { isOpen } from './mines.ts';
import { LevelWnd } from './ui/GameMining.gen.ts';

/** The lift: up to the surface of a mine, to dig in it anew. */
export class MiningLevelWindow extends PopUp<LevelWnd> {
  constructor() {
    super(LevelWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    const { m_lvBtn1, m_lvBtn2, m_lvBtn3, m_closeBtn } = this.view;
    for (const [i, door] of [m_lvBtn1, m_lvBtn2, m_lvBtn3].entries()) {
      door.m_c1.selectedPage = isOpen(i + 1) ? 'open' : 'locked';
      this.addButton(door, () => this.ride(i + 1));
    }
    this.setCloseButton(m_closeBtn);
  }

  private ride(mapId: number): void {
    this.close();
    if (!isOpen(mapId)) {
      Tips.showTips('还没有通行证，去商店看看');
      return;
    }
    SoundMgr.instance.playSound('Mining/lift');
    EventBus.Send(EventNames.MVC_ORE_SELECT_MAP, [mapId]);
  }
}
