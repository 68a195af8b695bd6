import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { stage } from '#engine';

interface Point {
  readonly x: number;
  readonly y: number;
}

/** Clockwise from the top left. */
export type Quad = readonly [Point, Point, Point, Point];

/** What has its outline marked by four children. */
export interface CornerMarkers {
  readonly m_0: DisplayObject;
  readonly m_1: DisplayObject;
  readonly m_2: DisplayObject;
  readonly m_3: DisplayObject;
}

/** Who touches whom: upright boxes for the two who fly, turned ones for what comes spinning. */
export class QuadCollision {
  /** Twice as far from the stage's corner as the markers stand: quads are only ever compared with each other. */
  static getQuadPoints({ m_0, m_1, m_2, m_3 }: CornerMarkers): Quad {
    const firstMarker = shiftedPositionOf(m_0);
    const corner = (marker: DisplayObject): Point => {
      const position = shiftedPositionOf(marker);
      return { x: position.x + firstMarker.x, y: position.y + firstMarker.y };
    };
    return [corner(m_0), corner(m_1), corner(m_2), corner(m_3)];
  }

  /** Whether a corner of either lies in the other or on its outline. */
  static isQuadOverlap(a: Quad, b: Quad): boolean {
    return (
      a.some((corner) => Utils.pointInQuad(...b, corner)) ||
      b.some((corner) => Utils.pointInQuad(...a, corner))
    );
  }

  /** Whether the boxes overlap or touch; it knows no rotation. */
  static ifbox([a0, a1, a2]: Quad, [b0, b1, b2]: Quad): boolean {
    return a2.y >= b0.y && a0.y <= b2.y && a1.x >= b0.x && a0.x <= b1.x;
  }
}

/** The marker's own place, counted once more from where it stands. */
function shiftedPositionOf(marker: DisplayObject): Point {
  return marker.convertPointTo(stage, { x: marker.x, y: marker.y });
}
