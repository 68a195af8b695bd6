import '../environment.ts';
import type { PointData } from 'pixi.js';
import { Point, Rectangle, ViewContainer } from 'pixi.js';

/**
 * What has a place on the stage, a designed size apart from its scale, and an anchor: the point of it that its position
 * means.
 */
export abstract class SizedContainer extends ViewContainer {
  override renderPipeId = '';
  override readonly batched: boolean = true;

  private w = 0;
  private h = 0;
  private anchorAtX = 0;
  private anchorAtY = 0;
  private asidePx = 0;
  private lowerPx = 0;
  /** What it scales and turns around, if that is not the anchor. */
  private hinge: PointData | null = null;

  constructor() {
    super({});
    this.allowChildren = true;
  }

  override get width(): number {
    return this.w;
  }
  override set width(width: number) {
    this.setSize(width, this.h);
  }

  override get height(): number {
    return this.h;
  }
  override set height(height: number) {
    this.setSize(this.w, height);
  }

  override setSize(width: number, height: number = width): void {
    if (width === this.w && height === this.h) return;
    const [oldWidth, oldHeight] = [this.w, this.h];
    this.w = width;
    this.h = height;
    if (this.anchorAtX || this.anchorAtY || this.asidePx || this.lowerPx || this.hinge)
      this.setAnchor(this.anchorAtX, this.anchorAtY);
    if (this.renderPipeId) this.onViewUpdate();
    else this._boundsDirty = true;
    this.onResize(width - oldWidth, height - oldHeight);
  }

  /** Runs after the size has changed. */
  protected onResize(_byWidth: number, _byHeight: number): void {}

  /** The point of the object that its position means, in parts of its size: (0.5, 1) stands on its feet. */
  setAnchor(x: number, y: number): void {
    this.anchorAtX = x;
    this.anchorAtY = y;
    this.pivot.set(x * this.w - this.asidePx, y * this.h - this.lowerPx);
    if (this.hinge) this.pivotAround(this.hinge.x, this.hinge.y);
  }

  get anchorX(): number {
    return this.anchorAtX;
  }
  get anchorY(): number {
    return this.anchorAtY;
  }

  /**
   * So far to the right of its place it is drawn, in its own units. `boundsInParent` and its position tell of its place,
   * `drawnX`, `drawnY` and `middleIn` of where it is seen.
   */
  get drawOffsetX(): number {
    return this.asidePx;
  }
  set drawOffsetX(px: number) {
    this.asidePx = px;
    this.setAnchor(this.anchorAtX, this.anchorAtY);
  }

  /** So far below its place it is drawn, as with `drawOffsetX`. */
  get drawOffsetY(): number {
    return this.lowerPx;
  }
  set drawOffsetY(px: number) {
    this.lowerPx = px;
    this.setAnchor(this.anchorAtX, this.anchorAtY);
  }

  /** Where it is seen in its parent, as long as it is upright. */
  get drawnX(): number {
    return this.x + this.asidePx * this.scale.x;
  }
  get drawnY(): number {
    return this.y + this.lowerPx * this.scale.y;
  }

  get scaleX(): number {
    return this.scale.x;
  }
  set scaleX(scale: number) {
    this.scale.x = scale;
  }

  get scaleY(): number {
    return this.scale.y;
  }
  set scaleY(scale: number) {
    this.scale.y = scale;
  }

  /** Makes the object scale and turn around a point given in parts of its size, without moving it. */
  pivotAround(x: number, y: number): void {
    this.hinge = { x, y };
    this.origin.set(x * this.w - this.pivot.x, y * this.h - this.pivot.y);
  }

  moveTo(x: number, y: number): this {
    this.position.set(x, y);
    return this;
  }

  /** The upright box around the object in its parent's coordinates, through scale, mirroring and rotation. */
  boundsInParent(): Rectangle {
    this.updateLocalTransform();
    const { a, b, c, d, tx, ty } = this.localTransform;
    const [w, h] = [this.w, this.h];
    const [aside, lower] = [this.asidePx, this.lowerPx];
    const left = tx - a * aside - c * lower + Math.min(0, a * w) + Math.min(0, c * h);
    const top = ty - b * aside - d * lower + Math.min(0, b * w) + Math.min(0, d * h);
    return new Rectangle(left, top, Math.abs(a * w) + Math.abs(c * h), Math.abs(b * w) + Math.abs(d * h));
  }

  /** Whether a point in the object's own coordinates lies on its area. */
  covers(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.w && y < this.h;
  }

  /** Where a point of this object lies in another one. */
  convertPointTo(other: SizedContainer, point: PointData): Point {
    return other.toLocal(point, this, new Point());
  }

  /** Where its middle is seen in another object. */
  middleIn(other: SizedContainer): Point {
    return this.convertPointTo(other, { x: this.width / 2, y: this.height / 2 });
  }

  protected override updateBounds(): void {
    this._bounds.set(0, 0, this.w, this.h);
  }
}
