import type { PointData } from 'pixi.js';
import { clamp, Rectangle, stage } from '#engine';
import type { LabItem } from '../items/LabItem.ts';
import type { GameUI } from '../ui/GameChemistry.gen.ts';
import { areaOf } from './areas.ts';

/** Distance that items keep from the edges of the area. */
const MARGIN_PX = 12;

/** The part of the table that is neither outside the screen nor covered by the menu or the buttons. */
export class UncoveredArea {
  constructor(private readonly ui: GameUI) {}

  /** Slides an item by dx and dy, and then as far as necessary to make all of it reachable. */
  slideInside(item: LabItem, dx = 0, dy = 0): void {
    const { occupiedArea: area } = item;
    area.x += dx;
    area.y += dy;
    const [insideDx, insideDy] = this.offsetToUncover(area);
    item.slideBy(dx + insideDx, dy + insideDy);
  }

  /**
   * Slides items out from under the menu after the screen has become narrower. They all move by the same distance, and
   * push along the items in their way. Items that were already beyond the old menu edge stay there.
   */
  slideOutFromMenu(items: readonly LabItem[], oldMenuEdge: number): void {
    const maxRight = this.ui.m_menu.x - MARGIN_PX;
    // A dropper in another item moves along with that item.
    const droppersInItems = new Set(items.map(({ m_dripperComp }) => m_dripperComp));
    const candidates = items
      .filter(({ owner }) => !droppersInItems.has(owner))
      .map((item) => ({ item, area: item.occupiedArea }));
    const coveredItems = candidates.filter(({ area }) => area.right > maxRight && area.right <= oldMenuEdge);
    const distance = Math.max(0, ...coveredItems.map(({ area }) => area.right - maxRight));
    const slidingItems = new Set(coveredItems);
    for (const { area } of slidingItems) {
      const targetArea = new Rectangle(area.x - distance, area.y, area.width, area.height);
      for (const other of candidates) if (targetArea.intersects(other.area)) slidingItems.add(other);
    }
    for (const { item } of slidingItems) item.slideBy(-distance, 0);
  }

  /** The largest rectangle in this area, between the menu's handle and the buttons at the bottom. */
  get largestRectangle(): Rectangle {
    const { m_menu, m_czBtn } = this.ui;
    return new Rectangle(0, 0, areaOf(m_menu.m_outBtn).left, areaOf(m_czBtn).top).pad(-MARGIN_PX);
  }

  /** Whether a position is inside this area, at least `margin` pixels from what surrounds it. */
  hasRoomAround({ x, y }: PointData, margin: number): boolean {
    const [dx, dy] = this.offsetToUncover(new Rectangle(x, y).pad(margin));
    return Math.hypot(dx, dy) < 1;
  }

  /** Returns how far a rectangle has to move until all of it is inside the uncovered area. */
  offsetToUncover({ x, y, width, height }: Rectangle): readonly [x: number, y: number] {
    const { m_menu, m_czBtn } = this.ui;
    const [handle, buttons] = [areaOf(m_menu.m_outBtn), areaOf(m_czBtn)];
    const insideY = clamp(y, MARGIN_PX, stage.height - MARGIN_PX - height);
    const isBesideHandle = insideY < handle.bottom && insideY + height > handle.top;
    const menuEdge = isBesideHandle ? handle.left : m_menu.x;
    const toX = clamp(x, MARGIN_PX, menuEdge - MARGIN_PX - width);
    const toY = toX < buttons.right ? Math.min(insideY, buttons.top - MARGIN_PX - height) : insideY;
    return [toX - x, toY - y];
  }
}
