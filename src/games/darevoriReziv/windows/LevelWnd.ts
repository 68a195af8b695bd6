import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldLevelWnd } from '#core/rows/darevoriReziv';
import { TableMgr } from '#core/TableMgr';
import { PointingHand } from '#shell/effects/PointingHand';
import { GameScreen } from '#shell/window/GameScreen';
import { numbersOf, pictureNamed, pictureOf } from '../goods.ts';
import { levelToFight } from '../nextStep.ts';
import { LevelItem, LevelWnd as LevelView } from '../ui/GameDarevoriReziv.gen.ts';

/** All levels, open at any time, with what can be won there. */
export class LevelWnd extends GameScreen<LevelView> {
  constructor() {
    super(LevelView);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_list, m_hand } = this.view;
    const levels = TableMgr.inst.sys_UiWorldLevelWnd.getArr();
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(LevelItem, (row, index) => {
      const level = levels[index];
      if (level) this.onItemRender(row, level);
    });
    m_list.count = levels.length;
    m_hand.addScript(new PointingHand(() => m_list.rowAt(placeOfAdvised())));
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_list.scrollTo(placeOfAdvised());
  }

  private onItemRender(row: LevelItem, level: UiWorldLevelWnd): void {
    row.m_icon.icon = pictureNamed(`guanqia${level.ID}`);
    row.name = level.Name;
    row.text = level.Name;
    row.m_r0.icon = pictureNamed('coin');
    row.m_r0.text = '金锭';
    [row.m_r1, row.m_r2, row.m_r3].forEach((slot, i) => {
      const cell = level.Show[i];
      slot.visible = cell !== undefined;
      const [id = 0, count = 0] = cell ? numbersOf(cell) : [];
      slot.icon = pictureOf(id);
      slot.text = ` ${count}`;
    });
    row.onClick = () => this.onLevelListClick(level);
  }

  private onLevelListClick(level: UiWorldLevelWnd): void {
    EventBus.Send(EventNames.MVC_UIWORD_ENTER_LEVEL, [level]);
    this.close();
  }
}

function placeOfAdvised(): number {
  const advised = levelToFight();
  return advised ? TableMgr.inst.sys_UiWorldLevelWnd.getArr().indexOf(advised) : 0;
}
