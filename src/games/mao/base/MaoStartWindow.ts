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

/** The window in which the player chooses a map and starts the raid. The map stays selected for later raids. */
export class MaoStartWindow extends MaoScreen<MapWnd, RaidRequest> {
  constructor() {
    super(MapWnd);
  }

  protected override onConstruct(): void {
    const { m_backBtn, m_startBtn, m_level } = this.view;
    this.setCloseButton(m_backBtn);
    this.addButton(m_startBtn, () => this.startRaid());
    m_level.onChange(this, this.onLevelChanged);
  }

  protected override onShow(): void {
    super.onShow();
    // A video box with its own music may have been open before.
    playBaseMusic();
    this.view.m_level.selectedIndex = GameData.inst.GameLevel;
    this.view.m_kind.text = raidDescription(this.uiOpenData);
    showReadiness(this.view, this.uiOpenData?.Boss ?? false);
  }

  private onLevelChanged(): void {
    GameData.inst.GameLevel = this.view.m_level.selectedIndex;
    EventBus.Send(EventNames.MVC_MAP_CHANGED);
  }

  private startRaid(): void {
    this.close();
    EventBus.Send(EventNames.MVC_Mao_GAME_START);
    WindowMgr.Instance.openWindow(MaoBattleWindow, this.uiOpenData);
  }
}

/** Opens the start window for a raid. Without options, it is an ordinary raid against soldiers. */
export function openStartWindow(raidOptions: Partial<RaidRequest> = {}): void {
  const request = { map: GameData.inst.GameLevel, Boss: false, yx: false, ...raidOptions };
  WindowMgr.Instance.openWindow(MaoStartWindow, request);
}

function raidDescription(request: RaidRequest | null): string {
  if (request?.Boss) return `悬赏首领：${bossOf(request.level).Name}`;
  return request?.yx ? '夜袭：只看得见身边的一小片' : '消灭敌兵，搜刮物资，满载而归';
}
