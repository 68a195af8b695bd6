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
    this.m_ycBtns = view.childrenOf(YcBtn);
    for (const [kind, button] of this.m_ycBtns.entries())
      this.addButton(button, () => this.onYcBtnClick(button, kind));
    view.m_pointer.addScript(
      new PointingHand(() => this.currentRoomRow(), { fingertipXShare: FINGERTIP_X_SHARE }),
    );
  }

  protected override onShow(): void {
    super.onShow();
    if (!this.uiOpenData) return;
    const { view } = this;
    const { over: canHandIn, data, mode, goodsNum: foundPages, maxNum: requiredPages } = this.uiOpenData;
    view.m_mode.selectedIndex = mode;
    view.m_tj.selectedPage = canHandIn ? 'handIn' : 'view';
    view.m_findTF.text = `${foundPages}`;
    view.m_missTF.text = `${requiredPages - foundPages}`;
    this.m_rooms = Object.keys(data.Abnormal);
    view.m_btnList.count = this.m_rooms.length;
    this.pointsToCurrentRoom = !canHandIn;
    this.selectRoom(0);
  }

  /** At first, the first room is selected. If the player is in another one, the hand points to it. */
  private currentRoomRow(): DisplayObject | null {
    const currentIndex = this.m_rooms.indexOf(this.uiOpenData?.room ?? '');
    return currentIndex > 0 && this.pointsToCurrentRoom ? this.view.m_btnList.rowAt(currentIndex) : null;
  }

  private get marksOfSelectedRoom(): number[] {
    return this.uiOpenData?.data.TaskData[this.m_roomKeyNow] ?? [];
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

  /** Shows the marks of a room. The player can change them only after a visit. */
  private selectRoom(index: number): void {
    const room = this.m_rooms[index] ?? '';
    this.view.m_btnList.selectedIndex = index;
    this.m_roomKeyNow = room;
    const isVisited = this.uiOpenData?.data.Room[room] !== undefined;
    const roomName = roomNameOf(room);
    this.view.m_askTF.text = isVisited
      ? `${roomName}里哪里不对劲？最多两处`
      : `还没去过${roomName}，先进去看看`;
    this.m_ycBtns.forEach((button, kind) => {
      button.selected = this.marksOfSelectedRoom.includes(kind);
      button.enabled = isVisited;
    });
  }

  /** Marks an anomaly or removes the mark. The button has already changed its state when this is called. */
  private onYcBtnClick(button: YcBtn, kind: number): void {
    const { marksOfSelectedRoom: marks } = this;
    if (!button.selected) remove(marks, kind);
    else if (marks.length < MAX_ANOMALIES_PER_ROOM) marks.push(kind);
    else {
      button.selected = false;
      Tips.showTips('一个房间最多两处怪事');
    }
    // Setting the count also updates the rows, which show whether a room has marks.
    this.view.m_btnList.count = this.m_rooms.length;
  }
}
