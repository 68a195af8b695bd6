/*
 * A button press becomes a map change here: both map buttons lead to one method, which closes the
 * window and then sends the chosen map's name as an event. The window itself loads nothing.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameScreen } from '#shell/window/GameScreen';
import type { MapName } from '../maps.ts';
import { ARENA_MAP } from '../maps.ts';
import { MapSelectWnd } from '../ui/GameDuVu.gen.ts';

/** Choice between the mountain and the arena. */
export class DuVuMapSelectWnd extends GameScreen<MapSelectWnd> {
  constructor() {
    super(MapSelectWnd, { nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_btnLevel0, m_btnWx, m_closeBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_btnLevel0, () => this.openMap('GameMap'));
    this.addButton(m_btnWx, () => this.openMap(ARENA_MAP));
  }

  private openMap(map: MapName): void {
    // The close call comes before the event, so handlers of the map change start after it.
    this.close();
    EventBus.Send(EventNames.MVC_CHANGE_MAP, [map]);
  }
}
