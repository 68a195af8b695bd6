/*
 * Shows the boss table as a list and opens the start window for a boss raid when a row is pressed.
 * A row and its table entry share the same index, so drawing and pressing both look the boss up by
 * position. The row count is set on show and again on return.
 */
import type { MaoBoss } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { Handler } from '#engine';
import { VideoBoxGate } from '#shell/launch/VideoBoxGate';
import { pictureUrl } from '../goods/goods.ts';
import { isBossDefeated } from '../raid/bosses.ts';
import { BossItem, BossSelectWnd } from '../ui/DovaVev.gen.ts';
import { MaoScreen } from '../windows.ts';
import { openStartWindow } from './MaoStartWindow.ts';

/** The list of bosses. The table contains empty rows for future ones. */
export class MaoBossSelectWindow extends MaoScreen<BossSelectWnd> {
  constructor() {
    super(BossSelectWnd);
  }

  protected override onConstruct(): void {
    const bosses = TableMgr.inst.sys_MaoBoss.getArr();
    const { m_closeBtn, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    m_list.setRenderer(BossItem, (item, i) => showBoss(item, bosses[i]));
    m_list.onClickRow = (_item, i) => this.onBossClick(bosses[i]?.ID);
  }

  protected override onShow(): void {
    super.onShow();
    this.showBosses();
  }

  /** The player may have defeated a boss in the meantime. */
  override onReturn(): void {
    this.showBosses();
  }

  private showBosses(): void {
    this.view.m_list.count = TableMgr.inst.sys_MaoBoss.getArr().length;
  }

  private onBossClick(level: number | undefined): void {
    // The ID becomes the level of the raid request, so a row without one can't start a raid.
    if (level === undefined) return;
    // The start window opens inside the handler, so the gate controls when that happens.
    VideoBoxGate.Instance.showWnd(Handler.create(this, () => openStartWindow({ Boss: true, level })));
  }
}

function showBoss(item: BossItem, boss: Partial<MaoBoss> = {}): void {
  item.m_state.selectedPage = bossStatePage(boss);
  item.icon = boss.Icon ? pictureUrl(boss.Icon) : '';
  item.text = boss.Name ?? '敬请期待';
}

function bossStatePage(boss: Partial<MaoBoss>): 'here' | 'beaten' | 'coming' {
  // The name is checked first, so a nameless row shows as coming without a lookup of its defeat.
  if (!boss.Name) return 'coming';
  return isBossDefeated(boss) ? 'beaten' : 'here';
}
