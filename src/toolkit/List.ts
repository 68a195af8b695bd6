import type { PointerEvent } from '#engine';
import { DisplayObject, input } from '#engine';
import { Button } from './Button.ts';
import type { ClassOf, Component } from './Component.ts';
import type { ListPart } from './PackageData.ts';
import { Scroller } from './Scroller.ts';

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
 * handler of the row before.
 */
export class List extends DisplayObject {
  /** Makes rows only for what is in view; for hundreds of them. */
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
    this.solid = true;
    this.clips = options.scroll !== 'none';
    this.addChild(this.content);
    this.scroller = new Scroller(this, this.content, options.scroll ?? 'y', () => this.placeRows(false));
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
    return Math.min(...this.chosen, Number.POSITIVE_INFINITY) === Number.POSITIVE_INFINITY
      ? -1
      : Math.min(...this.chosen);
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
    const mode = this.options.select ?? 'single';
    if (mode === 'none') return;
    if (mode === 'single') this.chosen.clear();
    if (mode === 'multiple' && this.chosen.has(index)) this.chosen.delete(index);
    else this.chosen.add(index);
    this.showSelection();
  }

  private showSelection(): void {
    for (const [index, row] of this.shown) if (row instanceof Button) row.selected = this.chosen.has(index);
  }

  // ---- Scrolling

  /** Brings a row into view. */
  scrollTo(index: number, smoothly = false): void {
    const { x, y } = this.placeOf(index);
    this.scroller.show(x, y, this.rowWidth, this.rowHeight, smoothly);
  }

  // ---- Input

  override receive(event: PointerEvent): void {
    if (event.type === 'pointerMove' && this.scroller.dragged > DRAG_PX) input.dropClick(event.id);
    if (event.type === 'click') this.clickRow(event.target);
    super.receive(event);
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

  /** How many rows stand side by side. */
  private get across(): number {
    const { layout, gap = 0 } = this.options;
    if (layout === 'column') return 1;
    if (layout === 'row') return Number.POSITIVE_INFINITY;
    return Math.max(1, Math.floor((this.width + gap) / (this.rowWidth + gap)));
  }

  private placeOf(index: number): { x: number; y: number } {
    const { gap = 0, lineGap = gap } = this.options;
    const { across } = this;
    const [column, line] =
      across === Number.POSITIVE_INFINITY ? [index, 0] : [index % across, Math.floor(index / across)];
    const stepY = this.options.layout === 'column' ? gap : lineGap;
    return { x: column * (this.rowWidth + gap), y: line * (this.rowHeight + stepY) };
  }

  private placeRows(render: boolean): void {
    this.measure();
    const wanted = new Set<number>();
    for (let index = 0; index < this.total; index++) if (this.isNear(index)) wanted.add(index);
    for (const [index, row] of this.shown) {
      if (wanted.has(index)) continue;
      this.shown.delete(index);
      this.spare.push(row);
      row.visible = false;
    }
    for (const index of wanted) {
      const known = this.shown.get(index);
      const row = known ?? this.takeRow();
      if (!row) return;
      this.shown.set(index, row);
      row.visible = true;
      const { x, y } = this.placeOf(index);
      row.moveTo(x + row.pivot.x, y + row.pivot.y);
      if (render || !known) this.renderer(row, index);
      // A renderer may have emptied or closed the list.
      if (this.disposed || index >= this.total) return;
    }
    this.showSelection();
    const last = this.placeOf(Math.max(0, this.total - 1));
    const across =
      this.across === Number.POSITIVE_INFINITY
        ? last.x
        : this.placeOf(Math.min(this.across, this.total) - 1).x;
    this.scroller.fit(this.total ? across + this.rowWidth : 0, this.total ? last.y + this.rowHeight : 0);
  }

  private isNear(index: number): boolean {
    if (!this.virtual) return true;
    const { x, y } = this.placeOf(index);
    const [left, top] = [x + this.content.x, y + this.content.y];
    const [spareX, spareY] = [this.rowWidth * SPARE_LINES, this.rowHeight * SPARE_LINES];
    return (
      left + this.rowWidth > -spareX &&
      top + this.rowHeight > -spareY &&
      left < this.width + spareX &&
      top < this.height + spareY
    );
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
    this.spare.push(first);
  }
}
