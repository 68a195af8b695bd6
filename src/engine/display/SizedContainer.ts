import '../environment.ts';
import type { PointData } from 'pixi.js';
import { Point, Rectangle, ViewContainer } from 'pixi.js';

/**
 * A container with a position, a size that doesn't depend on the scale, and an anchor: the point of the object that is
 * placed at its position.
 */
export abstract class SizedContainer extends ViewContainer {
  override renderPipeId = '';
  override readonly batched: boolean = true;

  private ownWidth = 0;
  private ownHeight = 0;
  private ownAnchorX = 0;
  private ownAnchorY = 0;
  private offsetX = 0;
  private offsetY = 0;
  /** The point around which the object scales and rotates, as a fraction of its size. Null: the anchor. */
  private rotationCenter: PointData | null = null;

  constructor() {
    super({});
    this.allowChildren = true;
  }

  override get width(): number {
    return this.ownWidth;
  }
  override set width(width: number) {
    this.setSize(width, this.ownHeight);
  }

  override get height(): number {
    return this.ownHeight;
  }
  override set height(height: number) {
    this.setSize(this.ownWidth, height);
  }

  override setSize(width: number, height: number = width): void {
    if (width === this.ownWidth && height === this.ownHeight) return;
    const widthChange = width - this.ownWidth;
    const heightChange = height - this.ownHeight;
    this.ownWidth = width;
    this.ownHeight = height;
    this.updateAnchorAndRotationCenter();
    this.markBoundsChanged();
    this.onResize(widthChange, heightChange);
  }

  /**
   * The anchor and the rotation centre are fractions of the size, but the drawing library needs them in pixels. So they
   * are calculated again for a new size.
   */
  private updateAnchorAndRotationCenter(): void {
    const hasRelativePoint = this.ownAnchorX || this.ownAnchorY || this.rotationCenter;
    // Also updates the rotation centre.
    if (hasRelativePoint) this.setAnchor(this.ownAnchorX, this.ownAnchorY);
  }

  /** Tells the drawing library that the object has another size. */
  private markBoundsChanged(): void {
    const drawsSomething = this.renderPipeId !== '';
    if (drawsSomething) this.onViewUpdate();
    else this._boundsDirty = true;
  }

  /** Called after the size has changed. */
  protected onResize(_widthChange: number, _heightChange: number): void {}

  /**
   * Sets the anchor: the point of the object that is placed at its position. The values are fractions of the object's
   * size. (0.5, 1) is the middle of the bottom edge.
   */
  setAnchor(x: number, y: number): void {
    this.ownAnchorX = x;
    this.ownAnchorY = y;
    this.pivot.set(x * this.ownWidth - this.offsetX, y * this.ownHeight - this.offsetY);
    // The drawing library measures the rotation centre from the pivot, which has just changed.
    if (this.rotationCenter) this.pivotAround(this.rotationCenter.x, this.rotationCenter.y);
  }

  get anchorX(): number {
    return this.ownAnchorX;
  }
  get anchorY(): number {
    return this.ownAnchorY;
  }

  /**
   * Draws the object this far to the right of its position, in the object's own units. `position` and
   * `boundsInParent()` ignore this offset; `drawnX`, `drawnY` and `middleIn()` include it.
   */
  get drawOffsetX(): number {
    return this.offsetX;
  }
  set drawOffsetX(px: number) {
    this.offsetX = px;
    this.setAnchor(this.ownAnchorX, this.ownAnchorY);
  }

  /** Draws the object this far below its position. See `drawOffsetX`. */
  get drawOffsetY(): number {
    return this.offsetY;
  }
  set drawOffsetY(px: number) {
    this.offsetY = px;
    this.setAnchor(this.ownAnchorX, this.ownAnchorY);
  }

  /** The position in the parent at which the object is drawn. Only correct without rotation. */
  get drawnX(): number {
    return this.x + this.offsetX * this.scale.x;
  }
  get drawnY(): number {
    return this.y + this.offsetY * this.scale.y;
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

  /** Makes the object scale and rotate around a point, without moving it. The point is a fraction of the size. */
  pivotAround(x: number, y: number): void {
    this.rotationCenter = { x, y };
    this.origin.set(x * this.ownWidth - this.pivot.x, y * this.ownHeight - this.pivot.y);
  }

  moveTo(x: number, y: number): this {
    this.position.set(x, y);
    return this;
  }

  /** The smallest unrotated rectangle around the object, in the parent's coordinates. */
  boundsInParent(): Rectangle {
    this.updateLocalTransform();
    // In the parent, x depends on `a` and `c`, and y on `b` and `d`.
    const { a, b, c, d, tx, ty } = this.localTransform;
    const left = this.minCoordinateInParent(tx, a, c);
    const top = this.minCoordinateInParent(ty, b, d);
    const width = this.sizeInParent(a, c);
    const height = this.sizeInParent(b, d);
    return new Rectangle(left, top, width, height);
  }

  /** Returns the lowest x or y of the four corners, without the drawing offset that `position` includes. */
  private minCoordinateInParent(position: number, changePerWidth: number, changePerHeight: number): number {
    const corner = position - changePerWidth * this.offsetX - changePerHeight * this.offsetY;
    const topEdge = changePerWidth * this.ownWidth;
    const leftEdge = changePerHeight * this.ownHeight;
    return Math.min(corner, corner + topEdge, corner + leftEdge, corner + topEdge + leftEdge);
  }

  /** Returns the width or height in the parent. If the object is rotated, its own width and height add to both. */
  private sizeInParent(changePerWidth: number, changePerHeight: number): number {
    return Math.abs(changePerWidth * this.ownWidth) + Math.abs(changePerHeight * this.ownHeight);
  }

  /** Whether a point in the object's own coordinates is inside of it. */
  covers(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.ownWidth && y < this.ownHeight;
  }

  /** Converts a point of this object to the coordinates of another object. */
  convertPointTo(other: SizedContainer, point: PointData): Point {
    return other.toLocal(point, this, new Point());
  }

  /** The centre of this object in the coordinates of another object. */
  middleIn(other: SizedContainer): Point {
    return this.convertPointTo(other, { x: this.width / 2, y: this.height / 2 });
  }

  protected override updateBounds(): void {
    this._bounds.set(0, 0, this.ownWidth, this.ownHeight);
  }
}
