/** The upright area that something takes up. Whatever is held by its left upper corner is one itself. */
export interface Box {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}
