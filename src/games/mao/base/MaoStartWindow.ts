import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { bossOf } from '../raid/bosses.ts';
import { MaoBattleWindow } from '../raid/MaoBattleWindow.ts';
import type { RaidRequest } from '../raid/RaidRequest.ts';
import { MapWnd } from '../ui/DovaVev.gen.ts';
import { MaoScreen } from '../windows.ts';
import { playBaseMusic } from './music.ts';
import { showReadiness } from './readiness.ts';

/** Where to? The choice is kept for all raids; the start leads into the one that was asked for. */
export class MaoStartWindow extends MaoScreen<MapWnd, RaidRequest> {
  constructor() {
    super(MapWnd);
  }

  protected override onConstruct(): void {
    const { m_backBtn, m_startBtn, m_level } = this.view;
    this.setCloseButton(m_backBtn);
    this.addButton(m_startBtn, () => this.start());
    m_level.onChange(this, this.onLevelChanged);
  }

  protected override onShow(): void {
    super.onShow();
    // A video box may have stood before it.
    playBaseMusic();
    this.view.m_level.selectedIndex = GameData.inst.GameLevel;
    this.view.m_kind.text = kindOf(this.uiOpenData);
    showReadiness(this.view, this.uiOpenData?.Boss ?? false);
  }

  private onLevelChanged(): void {
    GameData.inst.GameLevel = this.view.m_level.selectedIndex;
    EventBus.Send(EventNames.MVC_MAP_CHANGED);
  }

  private start(): void {
    this.close();
    EventBus.Send(EventNames.MVC_Mao_GAME_START);
    WindowMgr.Instance.openWindow(MaoBattleWindow, this.uiOpenData);
  }
}

/** Asks where a raid shall go. Its kind is ordinary if nothing else is said. */
export function chooseMap(kind: Partial<RaidRequest> = {}): void {
  const request = { map: GameData.inst.GameLevel, Boss: false, yx: false, ...kind };
  WindowMgr.Instance.openWindow(MaoStartWindow, request);
}

function kindOf(request: RaidRequest | null): string {
  if (request?.Boss) return `悬赏首领：${bossOf(request.level).Name}`;
  return request?.yx ? '夜袭：只看得见身边的一小片' : '消灭敌兵，搜刮物资，满载而归';
}
