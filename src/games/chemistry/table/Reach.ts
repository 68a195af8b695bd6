import { clamp, Rectangle, stage } from '#engine';
import type { LabItem } from '../things/LabItem.ts';
import type { GameUI } from '../ui/GameChemistry.gen.ts';
import { areaOf } from './areas.ts';

/** What is put down stays so far inside the free part of the table. */
const MARGIN_PX = 12;

/** The part of the table where a hand gets at things: neither the screen's edge, the menu nor the buttons cover them. */
export class Reach {
  constructor(private readonly ui: GameUI) {}

  /** Slides a thing by so much, and on until all of it is free. */
  slide(item: LabItem, byX = 0, byY = 0): void {
    const { room } = item;
    room.x += byX;
    room.y += byY;
    const [outX, outY] = this.wayOut(room);
    item.slide(byX + outX, byY + outY);
  }

  /**
   * Slides things out from under the menu when the screen has become narrower: all of them by the same way, and along with
   * them whatever they would come to lie on. `before` is where the menu's edge was: what lay beyond it stays there.
   */
  clear(items: readonly LabItem[], before: number): void {
    const edge = this.ui.m_menu.x - MARGIN_PX;
    // What stands in another thing comes along with that.
    const carried = new Set(items.map(({ m_dripperComp }) => m_dripperComp));
    const things = items
      .filter(({ owner }) => !carried.has(owner))
      .map((item) => ({ item, room: item.room }));
    const covered = things.filter(({ room }) => room.right > edge && room.right <= before);
    const way = Math.max(0, ...covered.map(({ room }) => room.right - edge));
    const sliding = new Set(covered);
    for (const { room } of sliding) {
      const place = new Rectangle(room.x - way, room.y, room.width, room.height);
      for (const other of things) if (place.intersects(other.room)) sliding.add(other);
    }
    for (const { item } of sliding) item.slide(-way, 0);
  }

  /** The largest area without anything over it, between the menu's handle and the buttons at the bottom. */
  get largestFreeArea(): Rectangle {
    const { m_menu, m_czBtn } = this.ui;
    return new Rectangle(0, 0, areaOf(m_menu.m_outBtn).left, areaOf(m_czBtn).top).pad(-MARGIN_PX);
  }

  /** How far something has to go until it is free. */
  wayOut({ x, y, width, height }: Rectangle): readonly [x: number, y: number] {
    const { m_menu, m_czBtn } = this.ui;
    const [handle, buttons] = [areaOf(m_menu.m_outBtn), areaOf(m_czBtn)];
    const lowest = clamp(y, MARGIN_PX, stage.height - MARGIN_PX - height);
    const isBesideHandle = lowest < handle.bottom && lowest + height > handle.top;
    const edge = isBesideHandle ? handle.left : m_menu.x;
    const toX = clamp(x, MARGIN_PX, edge - MARGIN_PX - width);
    const toY = toX < buttons.right ? Math.min(lowest, buttons.top - MARGIN_PX - height) : lowest;
    return [toX - x, toY - y];
  }
}
