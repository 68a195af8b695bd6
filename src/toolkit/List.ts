import type { Box, PointerEvent } from '#engine';
import { DisplayObject, input } from '#engine';
import { Button } from './Button.ts';
import type { ClassOf, Component } from './Component.ts';
import type { ListPart } from './PackageData.ts';
import { Scroller } from './Scroller.ts';
import { uiSettings } from './settings.ts';

/** A pointer that has moved this far scrolls and no longer clicks. */
const DRAG_THRESHOLD_PX = 10;
/** Lines that a virtual list prepares beyond each edge of its view. A line can contain several rows. */
const EXTRA_LINES_OUTSIDE_VIEW = 1;

type RowRenderer = (row: Component, index: number) => void;

/**
 * A scrolling list of rows that are all made from the same component. A row is one entry of the list, even if several
 * rows are side by side. Setting `count` renders every row immediately, even if the number stays the same:
 *
 *     this.m_list.setRenderer(GoodsItem, (row, i) => row.m_price.text = goods[i].Price);
 *     this.m_list.count = goods.length;
 *
 * Rows are reused, so a renderer must set everything that differs between rows. `row.onClick = …` replaces the earlier
 * handler. In the layouts "column" and "row", the renderer may give each row its own size.
 */
export class List extends DisplayObject {
  /** Creates only the rows in view. For lists with hundreds of rows, which must all have the same size. */
  virtual = false;
  onClickRow: ((row: Component, index: number) => void) | null = null;

  private renderRow: RowRenderer = () => {};
  private rowCount = 0;
  private readonly content = new DisplayObject();
  private readonly scroller: Scroller;
  /** Rows by their index. In a virtual list, only those in view. */
  private readonly activeRows = new Map<number, Component>();
  private readonly unusedRows: Component[] = [];
  /** Indexes of the selected rows. */
  private readonly selectedRows = new Set<number>();
  /** Size of the first entry. In a grid, all entries have this size. */
  private cellWidth = 0;
  private cellHeight = 0;

  constructor(
    private readonly options: ListPart,
    private readonly createRow: () => Component | null,
  ) {
    super();
    this.touchableEverywhere = true;
    this.clipsContent = options.scroll !== 'none';
    this.addChild(this.content);
    const scrollAxis = this.isHorizontal ? 'x' : 'y';
    this.scroller = new Scroller(this, this.content, options.scroll ?? scrollAxis, () => {
      if (this.virtual) this.updateRows(false);
    });
    this.addScript(this.scroller);
  }

  /** Sets the function that fills a row with its content. `type` must be the registered class of the rows. */
  setRenderer<Row extends Component>(type: ClassOf<Row>, render: (row: Row, index: number) => void): void {
    this.renderRow = (row, index) => {
      if (!(row instanceof type)) throw new Error(`a row of ${this.name} is ${row.name}, not ${type.name}`);
      render(row, index);
    };
  }

  get count(): number {
    return this.rowCount;
  }
  /** Renders every row, even if the number stays the same. */
  set count(count: number) {
    this.rowCount = Math.max(0, Math.floor(count));
    for (const index of [...this.selectedRows]) if (index >= this.rowCount) this.selectedRows.delete(index);
    this.updateRows(true);
  }

  /** Creates the rows that the description asks for. Only for `buildParts`. */
  createInitialRows(): void {
    this.count = this.options.count ?? 0;
  }

  /** Returns null if the row doesn't exist, for example outside the view of a virtual list. */
  rowAt(index: number): Component | null {
    return this.activeRows.get(index) ?? null;
  }

  /** All existing rows in order. In a virtual list, only those in view. */
  get rows(): Component[] {
    return [...this.activeRows.keys()]
      .sort((a, b) => a - b)
      .flatMap((index) => this.activeRows.get(index) ?? []);
  }

  indexOf(row: DisplayObject): number {
    for (const [index, shown] of this.activeRows) if (shown === row) return index;
    return -1;
  }

  // ---- Selection

  /** Index of the first selected row, or -1. Setting it calls no click handler. */
  get selectedIndex(): number {
    return this.selectedIndices[0] ?? -1;
  }
  set selectedIndex(index: number) {
    this.selectedRows.clear();
    if (index >= 0 && index < this.rowCount) this.selectedRows.add(index);
    this.updateSelectedStates();
  }

  /** Indexes of all selected rows in order. */
  get selectedIndices(): readonly number[] {
    return [...this.selectedRows].sort((a, b) => a - b);
  }

  private selectClicked(index: number): void {
    const { select } = this.options;
    if (select !== 'multiple') this.selectedRows.clear();
    // `delete` returns false if the row was not selected. So another click on a selected row only deselects it.
    if (select !== 'none' && !this.selectedRows.delete(index)) this.selectedRows.add(index);
    this.updateSelectedStates();
  }

  /** Leaves the rows unchanged in a list without selection: there the renderer may set `selected`. */
  private updateSelectedStates(): void {
    if (this.options.select === 'none') return;
    for (const [index, row] of this.activeRows)
      if (row instanceof Button) row.selected = this.selectedRows.has(index);
  }

  // ---- Scrolling

  /** Whether the list has more rows than fit into its view. */
  get isScrollable(): boolean {
    return this.scroller.isScrollable;
  }

  /** Scrolls until a row is visible. */
  scrollTo(index: number, smoothly = false): void {
    this.scroller.scrollIntoView(this.boundsOfRow(index), smoothly);
  }

  // ---- Input

  override receive(event: PointerEvent): void {
    if (event.type === 'click') this.clickRow(event.target);
    super.receive(event);
    // Check the distance after the scroller has received the event, because a quick swipe may be a single move.
    if (event.type === 'pointerMove' && this.scroller.dragDistance > DRAG_THRESHOLD_PX)
      input.cancelClick(event.id);
  }

  private clickRow(target: DisplayObject): void {
    const index = this.indexOfRowWith(target);
    const row = this.rowAt(index);
    if (!row) return;
    this.selectClicked(index);
    this.onClickRow?.(row, index);
  }

  /** Returns the index of the row that contains an object, or -1. */
  private indexOfRowWith(object: DisplayObject): number {
    let row: DisplayObject | null = object;
    while (row && row.parent !== this.content) row = row.parent;
    return row ? this.indexOf(row) : -1;
  }

  // ---- Rows

  protected override onResize(): void {
    if (this.rowCount) this.updateRows(false);
  }

  /** Creates, removes and places rows. Renders either all rows or only new ones. */
  private updateRows(rendersAll: boolean): void {
    // The size of the rows determines how many are in view.
    this.measureRows();
    const [firstIndex, endIndex] = this.neededRowRange;
    this.removeRowsOutside(firstIndex, endIndex);
    try {
      for (let index = firstIndex; index < endIndex; index++) {
        const rowExists = this.updateRow(index, rendersAll);
        // The renderer has disposed or shortened the list, so there is nothing left to place.
        if (!rowExists) return;
      }
    } catch (error) {
      // The renderer has failed. Without this, all rows so far would lie on top of each other.
      this.placeRows();
      throw error;
    }
    this.placeRows();
    this.updateSelectedStates();
    this.updateScroller();
  }

  private updateScroller(): void {
    if (this.options.snapsToRows) this.scroller.snapDistance = this.lineDistance;
    const last = this.boundsOfRow(this.rowCount - 1);
    this.scroller.setContentSize(last.x + last.width, last.y + last.height);
  }

  /** Renders a row if it is new or `mustRender` is set. Returns whether the row exists afterwards. */
  private updateRow(index: number, mustRender: boolean): boolean {
    const isNew = !this.activeRows.has(index);
    const row = this.getOrAddRow(index);
    if (!row) return false;
    if (isNew || mustRender) this.renderRow(row, index);
    const wasRemovedByRenderer = this.disposed || index >= this.rowCount;
    return !wasRemovedByRenderer;
  }

  private getOrAddRow(index: number): Component | null {
    const row = this.rowAt(index) ?? this.addRow(index);
    // Rows that react to clicks need a touch area that is large enough for a finger.
    if (row && this.onClickRow) row.minTouchSize = uiSettings.minTouchSize;
    return row;
  }

  /** Hides the rows that are not needed, and keeps them for other indexes. */
  private removeRowsOutside(firstIndex: number, endIndex: number): void {
    for (const [index, row] of this.activeRows) {
      if (index >= firstIndex && index < endIndex) continue;
      this.activeRows.delete(index);
      this.unusedRows.push(row);
      row.visible = false;
    }
  }

  private addRow(index: number): Component | null {
    const row = this.reuseOrCreateRow();
    if (!row) return null;
    row.visible = true;
    this.activeRows.set(index, row);
    return row;
  }

  private placeRows(): void {
    const hasEqualRows = this.virtual || this.options.layout === 'flow';
    if (hasEqualRows) this.placeInGrid();
    else this.placeOneAfterAnother();
  }

  private placeInGrid(): void {
    for (const [index, row] of this.activeRows) {
      const { x, y } = this.boundsOfGridCell(index);
      row.moveTo(x + row.pivot.x, y + row.pivot.y);
    }
  }

  /** Each row begins after the previous one, because they may have different sizes. */
  private placeOneAfterAnother(): void {
    const { gap = 0 } = this.options;
    let start = 0;
    for (const row of this.rows) {
      const { pivot } = row;
      if (this.isHorizontal) row.moveTo(start + pivot.x, pivot.y);
      else row.moveTo(pivot.x, start + pivot.y);
      const end = start + (this.isHorizontal ? row.width : row.height);
      start = end + gap;
    }
  }

  /** Returns the bounds of a row, or its future bounds if the row doesn't exist yet. */
  private boundsOfRow(index: number): Box {
    const row = this.activeRows.get(index);
    if (!row) return this.boundsOfGridCell(index);
    return { x: row.x - row.pivot.x, y: row.y - row.pivot.y, width: row.width, height: row.height };
  }

  /** Returns the bounds of a cell in the grid. All cells have the same size. */
  private boundsOfGridCell(index: number): Box {
    const { gap = 0 } = this.options;
    const { cellWidth: width, cellHeight: height, columnCount } = this;
    if (this.isHorizontal) return { x: index * (width + gap), y: 0, width, height };
    const column = index % columnCount;
    const line = Math.floor(index / columnCount);
    return { x: column * (width + gap), y: line * this.lineDistance, width, height };
  }

  /** Whether all entries are placed from left to right, without line breaks. */
  private get isHorizontal(): boolean {
    return this.options.layout === 'row';
  }

  /** Number of entries in each line. Only the layout "flow" has lines with several entries. */
  private get columnCount(): number {
    const { layout, gap = 0 } = this.options;
    return layout === 'flow' ? Math.max(1, Math.floor((this.width + gap) / (this.cellWidth + gap))) : 1;
  }

  /** Distance from the start of one line to the start of the next. */
  private get lineDistance(): number {
    const { layout, gap = 0, lineGap = gap } = this.options;
    if (this.isHorizontal) return this.cellWidth + gap;
    return this.cellHeight + (layout === 'column' ? gap : lineGap);
  }

  /** The indexes of the rows that must exist; `endIndex` is not included. */
  private get neededRowRange(): readonly [firstIndex: number, endIndex: number] {
    if (!this.virtual) return [0, this.rowCount];
    const firstLine = Math.floor(this.viewStart / this.lineDistance) - EXTRA_LINES_OUTSIDE_VIEW;
    const endLine = Math.ceil(this.viewEnd / this.lineDistance) + EXTRA_LINES_OUTSIDE_VIEW;
    const firstIndex = Math.max(0, firstLine * this.columnCount);
    const endIndex = Math.min(this.rowCount, endLine * this.columnCount);
    return [firstIndex, endIndex];
  }

  /** Where the visible part of the content begins, along the scroll axis. */
  private get viewStart(): number {
    return this.isHorizontal ? -this.content.x : -this.content.y;
  }

  private get viewEnd(): number {
    return this.viewStart + (this.isHorizontal ? this.width : this.height);
  }

  private reuseOrCreateRow(): Component | null {
    const row = this.unusedRows.pop() ?? this.createRow();
    if (row && row.parent !== this.content) this.content.addChild(row);
    return row;
  }

  /** Creates a row to find out the size of all rows, unless it is already known. The row is kept for later. */
  private measureRows(): void {
    const isMeasured = this.cellWidth !== 0;
    if (isMeasured || this.rowCount === 0) return;
    const row = this.reuseOrCreateRow();
    if (!row) return;
    this.cellWidth = row.width;
    this.cellHeight = row.height;
    this.unusedRows.push(row);
  }
}
