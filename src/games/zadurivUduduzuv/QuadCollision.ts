import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { stage } from '#engine';

interface Point {
  readonly x: number;
  readonly y: number;
}

/** The corners of a quadrilateral, clockwise from the top left. */
export type Quad = readonly [Point, Point, Point, Point];

/** An object with four invisible children at the corners of its outline, clockwise from the top left. */
export interface CornerMarkers {
  /** Upper left corner. The other ones follow clockwise. */
  readonly m_0: DisplayObject;
  readonly m_1: DisplayObject;
  readonly m_2: DisplayObject;
  readonly m_3: DisplayObject;
}

/** Collision checks: simple boxes for the hero and the enemy, rotated ones for the spinning obstacles. */
export class QuadCollision {
  /**
   * Returns the corners of the area that collides: the outline of the object, moved by the position of `m_0` in it. All
   * coordinates are twice those of the stage, so compare them only with each other.
   */
  static getQuadPoints({ m_0, m_1, m_2, m_3 }: CornerMarkers): Quad {
    const firstPoint = pointTwiceAsFarAs(m_0);
    // Both points contain the position of the object, so their sum contains it twice.
    const cornerAt = (marker: DisplayObject): Point => addPoints(firstPoint, pointTwiceAsFarAs(marker));
    return [cornerAt(m_0), cornerAt(m_1), cornerAt(m_2), cornerAt(m_3)];
  }

  /** Whether a corner of one quad is inside the other or on its outline. */
  static isQuadOverlap(a: Quad, b: Quad): boolean {
    return (
      a.some((corner) => Utils.pointInQuad(...b, corner)) ||
      b.some((corner) => Utils.pointInQuad(...a, corner))
    );
  }

  /** Whether two boxes overlap or touch. Only correct for boxes that are not rotated. */
  static ifbox([a0, a1, a2]: Quad, [b0, b1, b2]: Quad): boolean {
    return a2.y >= b0.y && a0.y <= b2.y && a1.x >= b0.x && a0.x <= b1.x;
  }
}

const addPoints = (a: Point, b: Point): Point => ({ x: a.x + b.x, y: a.y + b.y });

/** Returns the point on the stage that is twice as far from the object's origin as the marker. */
function pointTwiceAsFarAs(marker: DisplayObject): Point {
  return marker.convertPointTo(stage, { x: marker.x, y: marker.y });
}
