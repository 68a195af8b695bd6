/*
 * Lists the level table row by row, so an index in the list is also an index in the table.
 * Construction sets up the row renderer and the hand, and each showing scrolls to the recommended
 * level. A press on a row sends that level's table row over the event bus and then closes the
 * screen.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldLevelWnd } from '#core/rows/darevoriReziv';
import { TableMgr } from '#core/TableMgr';
import { PointingHand } from '#shell/effects/PointingHand';
import { GameScreen } from '#shell/window/GameScreen';
import { pictureUrl, showStackFromTable } from '../goods.ts';
import { recommendedLevel } from '../nextStep.ts';
import { LevelItem, LevelWnd as LevelView } from '../ui/GameDarevoriReziv.gen.ts';

/** Keeps the numbers away from the pictures. */
const REWARD_COUNT_PREFIX = ' ';

/** A list of all levels and their rewards. The player can enter each of them at any time. */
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
    // The target is a function, so the recommended level and its row are looked up at each call
    // and not fixed here.
    m_hand.addScript(new PointingHand(() => m_list.rowAt(recommendedLevelIndex())));
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_list.scrollTo(recommendedLevelIndex());
  }

  /** Shows a level with its rewards: always coins, and up to three other ones. */
  private onItemRender(row: LevelItem, level: UiWorldLevelWnd): void {
    const { ID, Name, Show: otherRewards } = level;
    row.m_icon.icon = pictureUrl(`guanqia${ID}`);
    row.name = Name;
    row.text = Name;
    row.m_r0.icon = pictureUrl('coin');
    row.m_r0.text = '金锭';
    // A level with only one entry in its rewards passes undefined for the second and third slots,
    // so each slot is still handled on every render.
    for (const [i, slot] of [row.m_r1, row.m_r2, row.m_r3].entries())
      showStackFromTable(slot, otherRewards[i], REWARD_COUNT_PREFIX);
    row.onClick = () => this.onLevelListClick(level);
  }

  private onLevelListClick(level: UiWorldLevelWnd): void {
    EventBus.Send(EventNames.MVC_UIWORD_ENTER_LEVEL, [level]);
    this.close();
  }
}

function recommendedLevelIndex(): number {
  const recommended = recommendedLevel();
  // The search compares by identity, so the recommended level has to be the same object as in the
  // table. Without a recommendation, index 0 selects the first level.
  return recommended ? TableMgr.inst.sys_UiWorldLevelWnd.getArr().indexOf(recommended) : 0;
}
