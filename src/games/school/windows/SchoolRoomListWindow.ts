import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { PopUp } from '#shell/window/PopUp';
import { MOST_ABNORMALS } from '../constants.ts';
import type { SchoolGameMode } from '../kinds.ts';
import type { GoodsCount, SchoolRun } from '../scene/SchoolRun.ts';
import { RoomListWnd, TitleBtn, YcBtn } from '../ui/GameSchool.gen.ts';

interface Opening extends GoodsCount {
  /** Whether the player wants to hand the task in. */
  readonly over: boolean;
  readonly data: Pick<SchoolRun, 'Abnormal' | 'TaskData' | 'Room'>;
  readonly mode: SchoolGameMode;
  /** Where the player is. */
  readonly room?: string | null;
}

/** Where along a row the hand covers no name above it. */
const BESIDE_THE_NAME = 0.9;

const names: Readonly<Record<string, string>> = {
  Cs0: '女厕所',
  Cs: '男厕所',
  Js: '教室',
  Yl: '医务室',
  Cc: '储藏室',
};

function nameOf(room: string): string {
  const [kind, number] = [room.slice(0, 2), room.slice(2)];
  return names[room] ?? `${names[kind] ?? ''}${kind === 'Js' ? number : ''}`;
}

/** The task: what is odd in which room, or how much of the diary is still missing. */
export class SchoolRoomListWindow extends PopUp<RoomListWnd, Opening> {
  private m_rooms: readonly string[] = [];
  private m_roomKeyNow = '';
  private m_ycBtns: readonly YcBtn[] = [];
  /** The player has chosen a room by himself since the window has opened. */
  private hasChosen = false;

  constructor() {
    super(RoomListWnd, { isFullWindow: true, pausesGame: 'atOnce' });
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.setCloseButton(view.m_closeBtn);
    this.setCloseButton(view.m_goOnBtn);
    this.addButton(view.m_submitBtn, () => this.dismiss(EventNames.MVC_SUBMIT_TASK));
    view.m_btnList.setRenderer(TitleBtn, (item, index) => this.renderRoomItem(item, index));
    view.m_btnList.onClickRow = (_item, index) => {
      this.hasChosen = true;
      this.onListItemClick(index);
    };
    this.m_ycBtns = view.childrenOf(YcBtn);
    this.m_ycBtns.forEach((button, kind) => {
      this.addButton(button, () => this.onYcBtnClick(button, kind));
    });
    view.m_pointer.addScript(new PointingHand(() => this.roomHere(), { fingertipXShare: BESIDE_THE_NAME }));
  }

  protected override onShow(): void {
    super.onShow();
    if (!this.uiOpenData) return;
    const { view } = this;
    const { over, data, mode, goodsNum, maxNum } = this.uiOpenData;
    view.m_mode.selectedIndex = mode;
    view.m_tj.selectedPage = over ? 'handIn' : 'view';
    view.m_findTF.text = `${goodsNum}`;
    view.m_missTF.text = `${maxNum - goodsNum}`;
    this.m_rooms = Object.keys(data.Abnormal);
    view.m_btnList.count = this.m_rooms.length;
    this.hasChosen = over;
    this.onListItemClick(0);
  }

  /** The list begins with its first room: whoever stands in another one is shown where that is. */
  private roomHere(): DisplayObject | null {
    const here = this.m_rooms.indexOf(this.uiOpenData?.room ?? '');
    return here > 0 && !this.hasChosen ? this.view.m_btnList.rowAt(here) : null;
  }

  private get marks(): number[] {
    return this.uiOpenData?.data.TaskData[this.m_roomKeyNow] ?? [];
  }

  private renderRoomItem(item: TitleBtn, index: number): void {
    const room = this.m_rooms[index] ?? '';
    item.text = nameOf(room);
    const isHere = room === this.uiOpenData?.room;
    item.m_here.visible = isHere;
    const { TaskData, Room } = this.uiOpenData?.data ?? {};
    if (TaskData?.[room]?.length) item.m_c1.selectedPage = 'marked';
    // Whoever has just come in has not looked around yet.
    else item.m_c1.selectedPage = Room?.[room] && !isHere ? 'seen' : 'new';
  }

  private onListItemClick(index: number): void {
    this.view.m_btnList.selectedIndex = index;
    this.m_roomKeyNow = this.m_rooms[index] ?? '';
    const isSeen = this.uiOpenData?.data.Room[this.m_roomKeyNow] !== undefined;
    const name = nameOf(this.m_roomKeyNow);
    this.view.m_askTF.text = isSeen ? `${name}里哪里不对劲？最多两处` : `还没去过${name}，先进去看看`;
    this.m_ycBtns.forEach((button, kind) => {
      button.selected = this.marks.includes(kind);
      button.enabled = isSeen;
    });
  }

  /** The button has turned already. No room holds more oddities than can be marked there. */
  private onYcBtnClick(button: YcBtn, kind: number): void {
    const { marks } = this;
    if (!button.selected) remove(marks, kind);
    else if (marks.length < MOST_ABNORMALS) marks.push(kind);
    else {
      button.selected = false;
      Tips.showTips('一个房间最多两处怪事');
    }
    this.view.m_btnList.count = this.m_rooms.length;
  }
}
