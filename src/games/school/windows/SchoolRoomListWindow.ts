import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { PopUp } from '#shell/window/PopUp';
import { MAX_ANOMALIES_PER_ROOM } from '../constants.ts';
import type { SchoolGameMode } from '../kinds.ts';
import type { DiaryPageCount, SchoolRun } from '../scene/SchoolRun.ts';
import { RoomListWnd, TitleBtn, YcBtn } from '../ui/GameSchool.gen.ts';

interface RoomListData extends DiaryPageCount {
  /** Whether the player wants to hand in the task. */
  readonly over: boolean;
  readonly data: Pick<SchoolRun, 'Abnormal' | 'TaskData' | 'Room'>;
  readonly mode: SchoolGameMode;
  /** The room in which the player is. */
  readonly room?: string | null;
}

/** Where the hand points on a row, as a share of its width. There it doesn't cover the name above. */
const FINGERTIP_X_SHARE = 0.9;

const roomNames: Readonly<Record<string, string>> = {
  Cs0: '女厕所',
  Cs: '男厕所',
  Js: '教室',
  Yl: '医务室',
  Cc: '储藏室',
};

/** Only the names of classrooms have a number. */
function roomNameOf(room: string): string {
  const [kind, number] = [room.slice(0, 2), room.slice(2)];
  const isClassroom = kind === 'Js';
  return roomNames[room] ?? `${roomNames[kind] ?? ''}${isClassroom ? number : ''}`;
}

/** Shows the task. The player marks the anomalies of each room here, or sees how many diary pages are missing. */
export class SchoolRoomListWindow extends PopUp<RoomListWnd, RoomListData> {
  private m_rooms: readonly string[] = [];
  private m_roomKeyNow = '';
  /** The buttons with which the player marks anomalies ("yc"). There is one for each kind. */
  private m_ycBtns: readonly YcBtn[] = [];
  /** Whether the hand points to the room in which the player is. It stops when they choose a room. */
  private pointsToCurrentRoom = false;

  constructor() {
    super(RoomListWnd, { isFullWindow: true, pausesGame: 'atOnce' });
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.setCloseButton(view.m_closeBtn);
    this.setCloseButton(view.m_goOnBtn);
    this.addButton(view.m_submitBtn, () => this.dismiss(EventNames.MVC_SUBMIT_TASK));
    view.m_btnList.setRenderer(TitleBtn, (item, index) => this.renderRoomItem(item, index));
    view.m_btnList.onClickRow = (_item, index) => this.onListItemClick(index);
    view.m_pointer.addScript(
      new PointingHand(() => this.currentRoomRow(), { fingertipXShare: FINGERTIP_X_SHARE }),
    );
    this.setUpAnomalyButtons();
  }

  private setUpAnomalyButtons(): void {
    this.m_ycBtns = this.view.childrenOf(YcBtn);
    for (const [anomaly, button] of this.m_ycBtns.entries())
      this.addButton(button, () => this.onYcBtnClick(button, anomaly));
  }

  protected override onShow(): void {
    super.onShow();
    if (!this.uiOpenData) return;
    this.showTask(this.uiOpenData);
    this.m_rooms = Object.keys(this.uiOpenData.data.Abnormal);
    this.view.m_btnList.count = this.m_rooms.length;
    this.pointsToCurrentRoom = !this.uiOpenData.over;
    this.selectRoom(0);
  }

  private showTask({ over, mode, goodsNum: foundPages, maxNum: requiredPages }: RoomListData): void {
    const { m_mode, m_tj, m_findTF, m_missTF } = this.view;
    m_mode.selectedIndex = mode;
    m_tj.selectedPage = over ? 'handIn' : 'view';
    m_findTF.text = `${foundPages}`;
    m_missTF.text = `${requiredPages - foundPages}`;
  }

  /** At first, the first room is selected. If the player is in another one, the hand points to it. */
  private currentRoomRow(): DisplayObject | null {
    const currentIndex = this.m_rooms.indexOf(this.uiOpenData?.room ?? '');
    return currentIndex > 0 && this.pointsToCurrentRoom ? this.view.m_btnList.rowAt(currentIndex) : null;
  }

  private marksIn(room: string): number[] {
    return this.uiOpenData?.data.TaskData[room] ?? [];
  }

  private renderRoomItem(item: TitleBtn, index: number): void {
    const room = this.m_rooms[index] ?? '';
    item.text = roomNameOf(room);
    item.m_here.visible = room === this.uiOpenData?.room;
    item.m_c1.selectedPage = this.roomStateOf(room);
  }

  private roomStateOf(room: string): 'marked' | 'seen' | 'new' {
    const { TaskData, Room: visitedRooms } = this.uiOpenData?.data ?? {};
    if (TaskData?.[room]?.length) return 'marked';
    // The current room counts as new, because the player may not have looked around yet.
    const isCurrentRoom = room === this.uiOpenData?.room;
    return visitedRooms?.[room] && !isCurrentRoom ? 'seen' : 'new';
  }

  private onListItemClick(index: number): void {
    this.pointsToCurrentRoom = false;
    this.selectRoom(index);
  }

  private selectRoom(index: number): void {
    this.m_roomKeyNow = this.m_rooms[index] ?? '';
    this.view.m_btnList.selectedIndex = index;
    this.showMarks(this.m_roomKeyNow);
  }

  /** The player can change the marks of a room only after a visit. */
  private showMarks(room: string): void {
    const isVisited = this.uiOpenData?.data.Room[room] !== undefined;
    const name = roomNameOf(room);
    this.view.m_askTF.text = isVisited ? `${name}里哪里不对劲？最多两处` : `还没去过${name}，先进去看看`;
    for (const [anomaly, button] of this.m_ycBtns.entries()) {
      button.selected = this.marksIn(room).includes(anomaly);
      button.enabled = isVisited;
    }
  }

  /** Marks an anomaly or removes the mark. The button has already changed its state when this is called. */
  private onYcBtnClick(button: YcBtn, anomaly: number): void {
    const marks = this.marksIn(this.m_roomKeyNow);
    if (!button.selected) remove(marks, anomaly);
    else if (marks.length < MAX_ANOMALIES_PER_ROOM) marks.push(anomaly);
    else {
      button.selected = false;
      Tips.showTips('一个房间最多两处怪事');
    }
    // Setting the count also updates the rows, which show whether a room has marks.
    this.view.m_btnList.count = this.m_rooms.length;
  }
}
