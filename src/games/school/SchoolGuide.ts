import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { hasBestEquipment, nextHomeStep } from './nextHomeStep.ts';
import type { SchoolRun } from './scene/SchoolRun.ts';
import type { SchoolScene } from './scene/SchoolScene.ts';
import type { GameUI } from './ui/GameSchool.gen.ts';

/** Shows what to do next and points to the button or door for it. */
export class SchoolGuide extends Guide {
  constructor(
    private readonly ui: GameUI,
    private readonly scene: () => SchoolScene | null,
  ) {
    super(ui.m_goal, ui.m_pointer);
  }

  protected override nextHint(): GuideHint | null {
    const scene = this.scene();
    if (!scene) return null;
    const { run, room } = scene;
    if (!run) return this.hintAtHome(scene);
    return run.hasDiaryTask ? this.diaryHint(run, room) : this.anomalyHint(run, room);
  }

  /** The player first improves their equipment, then starts the next run. */
  private hintAtHome({ handAction, map }: SchoolScene): GuideHint {
    const { m_shopBtn, m_bagBtn, m_handBtn } = this.ui;
    const step = nextHomeStep();
    switch (step?.action) {
      case 'buy':
        return [`去商店买${step.goods.Name}`, m_shopBtn];
      case 'equip':
        return [`打开背包，换上${step.goods.Name}`, m_bagBtn];
      case 'sell':
        return ['打开背包，卖掉捡来的东西', m_bagBtn];
    }
    const text = hasBestEquipment() ? '最好的装备都齐了！再去教学楼巡一晚' : '推开教学楼的门，开始今晚的任务';
    return [text, handAction === 'start' ? m_handBtn : map?.getChild('door_start')];
  }

  private diaryHint(run: SchoolRun, room: string | null): GuideHint {
    const { m_backBtn, m_gunBtn } = this.ui;
    const hasGun = m_gunBtn.visible;
    if (!run.missingDiaryPageCount) return ['日记找齐了，去交任务', m_backBtn];
    if (!run.canFindMoreDiaryPages(hasGun)) return ['能搜的都搜过了，去交任务', m_backBtn];
    return [room ? roomSearchText(run, room, hasGun) : `进房间找日记，还差${run.missingDiaryPageCount}页`];
  }

  /** The player visits all rooms, marks their anomalies, and then hands in the task. In the hallway, `room` is null. */
  private anomalyHint(run: SchoolRun, room: string | null): GuideHint {
    const { m_backBtn: handInButton, m_taskBtn: roomListButton } = this.ui;
    const { unvisitedRoomCount } = run;
    const isInUnmarkedRoom = room && !run.TaskData[room]?.length;
    if (isInUnmarkedRoom) {
      const nextStep = unvisitedRoomCount ? '去下一间' : '交任务';
      return [`有怪事就记到清单上，没有就${nextStep}`];
    }
    if (unvisitedRoomCount) {
      const nextStep = room ? '记好了，去下一间' : '进房间看看';
      return [`${nextStep}，还有${unvisitedRoomCount}间没去`];
    }
    if (run.hasMarkedAnomalies) return ['都看过了，交任务吧', handInButton];
    // The player marks anomalies in the list of rooms.
    return ['记下看到的怪事；没有，就交任务', roomListButton];
  }
}

/** What to do in a room that may have diary pages. Monsters come first. */
function roomSearchText(run: SchoolRun, room: string, hasGun: boolean): string {
  const hasMonsters = run.Monster[room]?.length;
  if (hasMonsters) return hasGun ? '有怪影！转过去，按住开枪' : '有怪影！没有枪，快出去';
  return run.isRoomFinished(room)
    ? '这间搜过了，去下一间'
    : `搜发光的柜子：日记还差${run.missingDiaryPageCount}页`;
}
