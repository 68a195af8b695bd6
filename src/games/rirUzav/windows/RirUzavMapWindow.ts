import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameScreen } from '#shell/window/GameScreen';
import { SERPENT_ISLE } from '../kinds.ts';
import { nextStep } from '../nextStep.ts';
import { pictureOf } from '../pictures.ts';
import { CarWnd, MapItem } from '../ui/GameRirUzav.gen.ts';

/** Where the car can go. */
export class RirUzavMapWindow extends GameScreen<CarWnd> {
  private readonly maps = TableMgr.inst.sys_RirUzavMap.getArr().filter(({ ID }) => ID !== SERPENT_ISLE);
  private step = nextStep();

  constructor() {
    super(CarWnd, { nativeAd: NativeAdType.Other, holdsGame: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(MapItem, (item, index) => {
      const { step } = this;
      const { ID, Name } = this.maps[index]!;
      item.icon = pictureOf(`dt${ID}`);
      item.text = Name;
      item.name = item.text;
      item.data = ID;
      item.m_advised.selectedPage = step.act === 'fish' && step.map.ID === ID ? 'yes' : 'no';
    });
    m_list.onClickRow = ({ data }) => {
      EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [data]);
      this.close();
    };
  }

  protected override onShow(): void {
    super.onShow();
    this.step = nextStep();
    this.view.m_list.count = this.maps.length;
  }
}
