/** A rectangle that is not rotated. Objects whose position is their top left corner can be passed as a box, too. */
export interface Box {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}
