interface Point {
  readonly x: number;
  readonly y: number;
}

interface Box extends Point {
  readonly w: number;
  readonly h: number;
}

/** Whether a point is inside a rectangle or on its edge. */
export function pointInRect(px: number, py: number, x: number, y: number, w: number, h: number): boolean {
  return px >= x && px <= x + w && py >= y && py <= y + h;
}

/** Whether a point is inside a square or on its edge. `corner` is the top left corner of the square. */
export function pointInSquare(point: Point, corner: Point, size: number): boolean {
  return pointInRect(point.x, point.y, corner.x, corner.y, size, size);
}

/** Returns the cross product of the vectors from a to b and from a to c. */
export function GetCross(a: Point, b: Point, c: Point): number {
  return (b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y);
}

/** Whether a point is inside the convex quadrilateral a-b-c-d or on its edge. */
export function pointInQuad(a: Point, b: Point, c: Point, d: Point, point: Point): boolean {
  return (
    GetCross(a, b, point) * GetCross(c, d, point) >= 0 && GetCross(b, c, point) * GetCross(d, a, point) >= 0
  );
}

/** Whether two rectangles overlap. Rectangles that only touch don't. */
export function isCollision(one: Box, other: Box): boolean {
  return (
    one.x < other.x + other.w &&
    one.x + one.w > other.x &&
    one.y < other.y + other.h &&
    one.y + one.h > other.y
  );
}

/** Whether a point is inside a polygon. A line from there to the right then crosses an odd number of edges. */
export function PointInPoly(point: Point, polygon: readonly Point[]): boolean {
  let isInside = false;
  let from = polygon.at(-1)!;
  for (const to of polygon) {
    if (isEdgeRightOf(point, from, to)) isInside = !isInside;
    from = to;
  }
  return isInside;
}

/** Whether a horizontal line from a point to the right crosses the edge. */
function isEdgeRightOf(point: Point, from: Point, to: Point): boolean {
  const startsAbove = from.y <= point.y;
  const endsAbove = to.y <= point.y;
  if (startsAbove === endsAbove) return false;
  const crossingX = ((from.x - to.x) * (point.y - to.y)) / (from.y - to.y) + to.x;
  return point.x < crossingX;
}

/** Whether a circle touches the line between a and b. */
export function isCircleLineCollision(centre: Point, radius: number, a: Point, b: Point): boolean {
  const dx = b.x - a.x;
  const dy = b.y - a.y;
  // How far along the line the centre is: 0 at a, 1 at b. Beyond the ends, the nearest point of the line is a or b.
  const shareAlongLine = ((centre.x - a.x) * dx + (centre.y - a.y) * dy) / (dx * dx + dy * dy);
  const nearestShare = Math.min(Math.max(shareAlongLine, 0), 1);
  const nearestX = a.x + nearestShare * dx;
  const nearestY = a.y + nearestShare * dy;
  const squaredDistance = (nearestX - centre.x) ** 2 + (nearestY - centre.y) ** 2;
  return squaredDistance <= radius * radius;
}

/** Whether a circle touches a polygon or is inside it. */
export function isCirclePolyCollision(centre: Point, radius: number, polygon: readonly Point[]): boolean {
  return (
    PointInPoly(centre, polygon) ||
    polygon.some((to, i) => isCircleLineCollision(centre, radius, polygon.at(i - 1)!, to))
  );
}

/** Returns the direction from the second point to the first, in radians. */
export function GetAngle(x1: number, y1: number, x2: number, y2: number): number {
  return Math.atan2(y1 - y2, x1 - x2);
}

/** Returns the distance between two points. */
export function GetDistance(x1: number, y1: number, x2: number, y2: number): number {
  return Math.sqrt((x2 - x1) ** 2 + (y2 - y1) ** 2);
}

/** Returns the squared distance of two points. Expects x1, x2, y1, y2, but `GetDistance` expects x1, y1, x2, y2. */
export function GetDistanceSquare(x1: number, x2: number, y1: number, y2: number): number {
  return (x2 - x1) ** 2 + (y2 - y1) ** 2;
}

/** Returns the same direction as an angle above -180 and up to 180 degrees, or above -π and up to π. */
export function normalizeAngle(angle: number, radians = false): number {
  const half = radians ? Math.PI : 180;
  const remainder = angle % (2 * half);
  if (remainder <= -half) return remainder + 2 * half;
  return remainder > half ? remainder - 2 * half : remainder;
}
