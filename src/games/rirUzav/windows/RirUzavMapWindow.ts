/*
 * Lists the maps from the table and announces the ID of the clicked one as an event, then closes.
 * Travelling itself is left to the listeners of that event. The recommendation is worked out at
 * each showing and kept in a field, from which the row renderer chooses the mark of a map.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavMap } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameScreen } from '#shell/window/GameScreen';
import { SERPENT_ISLAND_ID } from '../constants.ts';
import { isMapTooHard, nextStep } from '../nextStep.ts';
import { pictureUrl } from '../pictures.ts';
import { CarWnd, MapItem } from '../ui/GameRirUzav.gen.ts';

/** Lists the maps that the player can reach by car. */
export class RirUzavMapWindow extends GameScreen<CarWnd> {
  /**
   * Rows and clicks both use an index into this filtered array, so its order must not change while
   * the list is shown.
   */
  private readonly maps = TableMgr.inst.sys_RirUzavMap.getArr().filter(({ ID }) => ID !== SERPENT_ISLAND_ID);
  private recommendedStep = nextStep();

  constructor() {
    super(CarWnd, { nativeAd: NativeAdType.Other, pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(MapItem, (item, index) => {
      const map = this.maps[index]!;
      const { ID, Name } = map;
      item.icon = pictureUrl(`dt${ID}`);
      item.text = Name;
      item.name = item.text;
      item.m_advised.selectedPage = this.recommendationPageFor(map);
    });
    m_list.onClickRow = (_item, index) => {
      EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [this.maps[index]!.ID]);
      this.close();
    };
  }

  protected override onShow(): void {
    super.onShow();
    // Must come before the count is set, because the renderer reads this field.
    this.recommendedStep = nextStep();
    this.view.m_list.count = this.maps.length;
  }

  private recommendationPageFor(map: RirUzavMap): 'yes' | 'no' | 'beyond' {
    const { recommendedStep } = this;
    // Checked first, so the recommended map gets 'yes' even if isMapTooHard is true for it.
    if (recommendedStep.kind === 'fish' && recommendedStep.map.ID === map.ID) return 'yes';
    return isMapTooHard(map) ? 'beyond' : 'no';
  }
}
