import type { Box, PointerEvent } from '#engine';
import { DisplayObject, input } from '#engine';
import { Button } from './Button.ts';
import type { ClassOf, Component } from './Component.ts';
import type { ListPart } from './PackageData.ts';
import { Scroller } from './Scroller.ts';
import { uiSettings } from './settings.ts';

/** A finger that moved this far scrolls; until then it presses. */
const DRAG_PX = 10;
/** Rows kept ready beyond the edges of a virtual list. */
const SPARE_LINES = 1;

type Renderer = (row: Component, index: number) => void;

/**
 * Rows of one kind. Setting `count` draws every row at once, every time:
 *
 *     this.m_list.setRenderer(GoodsItem, (row, i) => row.m_price.text = goods[i].Price);
 *     this.m_list.count = goods.length;
 *
 * Rows are used again, so a renderer sets all that differs between them; `row.onClick = …` replaces the
 * handler of the row before. In a column or a row it may also give each its own size.
 */
export class List extends DisplayObject {
  /** Makes rows only for what is in view; for hundreds of them, all as large as the first. */
  virtual = false;
  /** Hears a click on a row. */
  onClickRow: ((row: Component, index: number) => void) | null = null;

  private renderer: Renderer = () => {};
  private total = 0;
  private readonly content = new DisplayObject();
  private readonly scroller: Scroller;
  private readonly shown = new Map<number, Component>();
  private readonly spare: Component[] = [];
  private readonly chosen = new Set<number>();
  private rowWidth = 0;
  private rowHeight = 0;

  constructor(
    private readonly options: ListPart,
    private readonly createRow: () => Component | null,
  ) {
    super();
    this.touchableEverywhere = true;
    this.clipsContent = options.scroll !== 'none';
    this.addChild(this.content);
    const along = options.layout === 'row' ? 'x' : 'y';
    this.scroller = new Scroller(this, this.content, options.scroll ?? along, () => {
      if (this.virtual) this.placeRows(false);
    });
    this.addScript(this.scroller);
  }

  /** How a row shows its record. The rows must be registered as `type`. */
  setRenderer<Row extends Component>(type: ClassOf<Row>, render: (row: Row, index: number) => void): void {
    this.renderer = (row, index) => {
      if (!(row instanceof type)) throw new Error(`a row of ${this.name} is ${row.name}, not ${type.name}`);
      render(row, index);
    };
  }

  get count(): number {
    return this.total;
  }
  /** Draws every row, also when the number stays the same. */
  set count(count: number) {
    this.total = Math.max(0, Math.floor(count));
    for (const index of [...this.chosen]) if (index >= this.total) this.chosen.delete(index);
    this.placeRows(true);
  }

  /** The row of an index, when it is there. */
  rowAt(index: number): Component | null {
    return this.shown.get(index) ?? null;
  }

  /** The rows that are there, in order. */
  get rows(): Component[] {
    return [...this.shown.keys()].sort((a, b) => a - b).flatMap((index) => this.shown.get(index) ?? []);
  }

  indexOf(row: DisplayObject): number {
    for (const [index, shown] of this.shown) if (shown === row) return index;
    return -1;
  }

  // ---- Selection

  /** The selected row, or -1. Setting it calls no click handler. */
  get selectedIndex(): number {
    return this.selection[0] ?? -1;
  }
  set selectedIndex(index: number) {
    this.chosen.clear();
    if (index >= 0 && index < this.total) this.chosen.add(index);
    this.showSelection();
  }

  get selection(): readonly number[] {
    return [...this.chosen].sort((a, b) => a - b);
  }

  private choose(index: number): void {
    const { select } = this.options;
    if (select !== 'multiple') this.chosen.clear();
    if (select !== 'none' && !this.chosen.delete(index)) this.chosen.add(index);
    this.showSelection();
  }

  /** Where nothing is selected, the state of a row is the renderer's business. */
  private showSelection(): void {
    if (this.options.select === 'none') return;
    for (const [index, row] of this.shown) if (row instanceof Button) row.selected = this.chosen.has(index);
  }

  // ---- Scrolling

  /** Whether there are more rows than are seen at once. */
  get hasMore(): boolean {
    return this.scroller.hasMore;
  }

  /** Brings a row into view. */
  scrollTo(index: number, smoothly = false): void {
    this.scroller.show(this.placeOf(index), smoothly);
  }

  // ---- Input

  override receive(event: PointerEvent): void {
    if (event.type === 'click') this.clickRow(event.target);
    super.receive(event);
    // After the scroller has heard of it: a quick swipe may be a single move.
    if (event.type === 'pointerMove' && this.scroller.dragged > DRAG_PX) input.cancelClick(event.id);
  }

  private clickRow(target: DisplayObject): void {
    let row: DisplayObject | null = target;
    while (row && row.parent !== this.content) row = row.parent;
    const index = row ? this.indexOf(row) : -1;
    const clicked = this.rowAt(index);
    if (!clicked) return;
    this.choose(index);
    this.onClickRow?.(clicked, index);
  }

  // ---- Rows

  protected override onResize(): void {
    if (this.total) this.placeRows(false);
  }

  private placeRows(render: boolean): void {
    this.measure();
    const [from, to] = this.range;
    for (const [index, row] of this.shown) {
      if (index >= from && index < to) continue;
      this.shown.delete(index);
      this.spare.push(row);
      row.visible = false;
    }
    let end = 0;
    for (let index = from; index < to; index++) {
      const known = this.shown.get(index);
      const row = known ?? this.takeRow();
      if (!row) return;
      if (!known) row.visible = true;
      if (this.onClickRow) row.minTouchSize = uiSettings.minTouchSize;
      this.shown.set(index, row);
      if (render || !known) this.renderer(row, index);
      // A renderer may have emptied or closed the list.
      if (this.disposed || index >= this.total) return;
      end = this.put(row, index, end);
    }
    this.showSelection();
    const last = this.placeOf(this.total - 1);
    this.scroller.fit(last.x + last.width, last.y + last.height);
  }

  /** Puts a row on its place, in a column or a row right behind the end of the one before; returns its own end. */
  private put(row: Component, index: number, end: number): number {
    const { layout, gap = 0 } = this.options;
    const { x, y } = this.placeOnGrid(index);
    const follows = !this.virtual && layout;
    row.moveTo((follows === 'row' ? end : x) + row.pivot.x, (follows === 'column' ? end : y) + row.pivot.y);
    return end + gap + (layout === 'row' ? row.width : row.height);
  }

  /** The place of a row that is there, or the one that it would get. */
  private placeOf(index: number): Box {
    const row = this.shown.get(index);
    if (!row) return this.placeOnGrid(index);
    return { x: row.x - row.pivot.x, y: row.y - row.pivot.y, width: row.width, height: row.height };
  }

  private placeOnGrid(index: number): Box {
    const { layout, gap = 0, lineGap = gap } = this.options;
    const [width, height] = [this.rowWidth, this.rowHeight];
    if (layout === 'row') return { x: index * (width + gap), y: 0, width, height };
    const { across } = this;
    return {
      x: (index % across) * (width + gap),
      y: Math.floor(index / across) * (height + (layout === 'column' ? gap : lineGap)),
      width,
      height,
    };
  }

  /** How many rows stand side by side before the next line begins. */
  private get across(): number {
    const { layout, gap = 0 } = this.options;
    return layout === 'flow' ? Math.max(1, Math.floor((this.width + gap) / (this.rowWidth + gap))) : 1;
  }

  /** The rows that must be there, from the first to the one behind the last. */
  private get range(): readonly [from: number, to: number] {
    if (!this.virtual) return [0, this.total];
    const { across, content, options } = this;
    const second = this.placeOnGrid(across);
    const [step, scrolled, room] =
      options.layout === 'row' ? [second.x, -content.x, this.width] : [second.y, -content.y, this.height];
    const first = Math.floor(scrolled / step) - SPARE_LINES;
    const last = Math.ceil((scrolled + room) / step) + SPARE_LINES;
    return [Math.max(0, first * across), Math.min(this.total, last * across)];
  }

  private takeRow(): Component | null {
    const row = this.spare.pop() ?? this.createRow();
    if (row && row.parent !== this.content) this.content.addChild(row);
    return row;
  }

  private measure(): void {
    if (this.rowWidth || !this.total) return;
    const first = this.takeRow();
    if (!first) return;
    this.rowWidth = first.width;
    this.rowHeight = first.height;
    const second = this.placeOnGrid(this.across);
    if (this.options.snapsToRows) this.scroller.rowStep = second.x || second.y;
    this.spare.push(first);
  }
}
