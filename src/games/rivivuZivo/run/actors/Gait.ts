import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Picture, Quad } from '#toolkit';

/** In a picture of somebody who stands: his shins begin here, and one leg stands on each side of its middle. */
const SHINS = 116;
const [WIDTH, HEIGHT] = [120, 150];
const SLICES = 4;

const POSES = 12;
/** Pixels from one step of a foot to its next. */
const STRIDE = 96;
const [FORWARD, UP, BOB] = [7, 9, 3];

/** One leg in slices, so that it leans instead of breaking. */
function leg(fromX: number, phase: number): Quad[] {
  const height = (HEIGHT - SHINS) / SLICES;
  const lift = Math.max(0, Math.sin(phase)) * UP;
  return Array.from({ length: SLICES }, (_, i) => {
    const fromY = SHINS + i * height;
    const share = (i + 1) / SLICES;
    return {
      x: fromX - Math.cos(phase) * FORWARD * share,
      y: fromY - lift * share,
      width: WIDTH / 2,
      height: height + 0.5,
      fromX,
      fromY,
      fromWidth: WIDTH / 2,
      fromHeight: height,
    };
  });
}

const poses: readonly (readonly Quad[])[] = Array.from({ length: POSES }, (_, i) => {
  const phase = (i / POSES) * Math.PI * 2;
  const bob = Math.abs(Math.sin(phase)) * BOB;
  const body = { x: 0, y: -bob, width: WIDTH, height: SHINS + bob + 1 };
  return [
    ...leg(WIDTH / 2, phase + Math.PI),
    ...leg(0, phase),
    { ...body, fromX: 0, fromY: 0, fromWidth: WIDTH, fromHeight: SHINS + 1 },
  ];
});

/** Lets somebody who is drawn standing walk as far as he is moved. */
export class Gait extends Script {
  private way = 0;
  private readonly last = { x: 0, y: 0 };

  constructor(private readonly pictures: readonly Picture[]) {
    super();
  }

  override update(): void {
    const { x, y }: DisplayObject = this.owner;
    const moved = Math.hypot(x - this.last.x, y - this.last.y);
    this.last.x = x;
    this.last.y = y;
    this.way = moved === 0 ? 0 : this.way + moved;
    const pose = moved === 0 ? null : poses[Math.floor((this.way / STRIDE) * POSES) % POSES]!;
    for (const picture of this.pictures) picture.pieces = pose;
  }
}
