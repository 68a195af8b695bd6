import type { PointData } from 'pixi.js';
import { clamp, Rectangle, stage } from '#engine';
import type { LabItem } from '../items/LabItem.ts';
import type { GameUI } from '../ui/GameChemistry.gen.ts';
import { stageAreaOf } from './areas.ts';

/** Distance that items keep from the edges of the area. */
const EDGE_MARGIN_PX = 12;

/** The part of the table that is neither outside the screen nor covered by the menu or the buttons. */
export class UncoveredArea {
  constructor(private readonly ui: GameUI) {}

  /** Slides the middle of an item to a position, and then as far as necessary to make all of the item reachable. */
  slideInside(item: LabItem, newCenter: PointData = item.owner.middleIn(stage)): void {
    const center = item.owner.middleIn(stage);
    const [dx, dy] = [newCenter.x - center.x, newCenter.y - center.y];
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
    const maxRight = this.ui.m_menu.x - EDGE_MARGIN_PX;
    const isNewlyCovered = ({ area }: PlacedItem) => area.right > maxRight && area.right <= oldMenuEdge;
    const placedItems = withoutInsertedDroppers(items).map((item) => ({ item, area: item.occupiedArea }));
    const coveredItems = placedItems.filter(isNewlyCovered);
    const distance = Math.max(0, ...coveredItems.map(({ area }) => area.right - maxRight));
    const slidingItems = withItemsInTheWay(coveredItems, placedItems, distance);
    for (const { item } of slidingItems) item.slideBy(-distance, 0);
  }

  /** The largest rectangle in this area, between the menu's handle and the buttons at the bottom. */
  get largestRectangle(): Rectangle {
    const { m_menu, m_czBtn } = this.ui;
    const [right, bottom] = [stageAreaOf(m_menu.m_outBtn).left, stageAreaOf(m_czBtn).top];
    return new Rectangle(0, 0, right, bottom).pad(-EDGE_MARGIN_PX);
  }

  /** Whether a position is inside this area, at least `margin` pixels from what surrounds it. */
  hasRoomAround({ x, y }: PointData, margin: number): boolean {
    const [dx, dy] = this.offsetToUncover(new Rectangle(x, y).pad(margin));
    return Math.hypot(dx, dy) < 1;
  }

  /** Returns how far a rectangle has to move until all of it is inside the uncovered area. */
  offsetToUncover({ x, y, width, height }: Rectangle): readonly [x: number, y: number] {
    const { m_menu, m_czBtn } = this.ui;
    const menuHandle = stageAreaOf(m_menu.m_outBtn);
    const buttons = stageAreaOf(m_czBtn);
    // First up or down into the screen.
    const yOnScreen = clamp(y, EDGE_MARGIN_PX, stage.height - EDGE_MARGIN_PX - height);
    // Then away from the menu at the right edge. Its handle sticks out to the left.
    const isBesideHandle = yOnScreen < menuHandle.bottom && yOnScreen + height > menuHandle.top;
    const menuEdge = isBesideHandle ? menuHandle.left : m_menu.x;
    const uncoveredX = clamp(x, EDGE_MARGIN_PX, menuEdge - EDGE_MARGIN_PX - width);
    // Then up from the buttons in the lower left corner.
    const isAtButtons = uncoveredX < buttons.right;
    const uncoveredY = isAtButtons ? Math.min(yOnScreen, buttons.top - EDGE_MARGIN_PX - height) : yOnScreen;
    return [uncoveredX - x, uncoveredY - y];
  }
}

interface PlacedItem {
  readonly item: LabItem;
  readonly area: Rectangle;
}

/** Leaves out droppers that are in another item, because they move along with it. */
function withoutInsertedDroppers(items: readonly LabItem[]): readonly LabItem[] {
  const insertedDroppers = new Set(items.map(({ m_dripperComp }) => m_dripperComp));
  return items.filter(({ owner }) => !insertedDroppers.has(owner));
}

/** Returns the items that slide to the left, and all those that they would push along. */
function withItemsInTheWay(
  slidingItems: readonly PlacedItem[],
  placedItems: readonly PlacedItem[],
  distance: number,
): Set<PlacedItem> {
  const movedItems = new Set(slidingItems);
  // The loop also visits the items that it adds.
  for (const { area } of movedItems) {
    const targetArea = new Rectangle(area.x - distance, area.y, area.width, area.height);
    for (const other of placedItems) if (targetArea.intersects(other.area)) movedItems.add(other);
  }
  return movedItems;
}
