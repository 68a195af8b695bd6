import type { Fish } from '#core/rows/vaviVivo';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { fishPictureUrl } from '../pictures.ts';
import type { Pond } from '../ui/VaviVivo.gen.ts';
import { Fish as FishView } from '../ui/VaviVivo.gen.ts';

const POND_FISH_COUNT = 10;
/** Minimum distance of the fish from the upper edge of the pond, in pixels. */
const MIN_FISH_Y = 50;
/** Speed of the fish in pixels per step. The maximum itself is never used. */
const [MIN_FISH_SPEED, MAX_FISH_SPEED] = [1, 5];

/** Horizontal scale of a fish. */
const FACING = { left: 1, right: -1 } as const;

interface SwimmingFish {
  readonly view: FishView;
  readonly speed: number;
}

/** The fish that swim in the pond. */
export class PondFish extends Script<Pond> {
  private swimmingFish: readonly SwimmingFish[] = [];

  constructor(
    private readonly fishRows: readonly Fish[],
    private readonly isPaused: () => boolean,
  ) {
    super();
  }

  override awake(): void {
    const { fishRows } = this;
    if (fishRows.length)
      this.swimmingFish = Array.from({ length: POND_FISH_COUNT }, () => this.addFish(randomItem(fishRows)));
  }

  /** Adds a fish at a random position. */
  private addFish(fishRow: Fish): SwimmingFish {
    const { owner } = this;
    const view = owner.addChild(FishView.createInstance());
    view.icon = fishPictureUrl(fishRow);
    const { m_icon1: giantPicture } = view;
    giantPicture.visible = false;
    const x = Utils.MakeRandomInt(owner.width);
    const y = Utils.MakeRandomInt(owner.height - view.height, MIN_FISH_Y);
    view.moveTo(x, y);
    return { view, speed: Utils.MakeRandomInt(MAX_FISH_SPEED, MIN_FISH_SPEED) };
  }

  /** The fish swim to and fro between the edges of the pond. */
  override update(): void {
    if (this.isPaused()) return;
    for (const { view, speed } of this.swimmingFish) {
      const isSwimmingLeft = view.scaleX === FACING.left;
      view.x += isSwimmingLeft ? -speed : speed;
      const isAtLeftEdge = view.x < 0;
      const isAtRightEdge = view.x >= this.owner.width;
      if (isAtLeftEdge) turnToRight(view);
      else if (isAtRightEdge) turnToLeft(view);
    }
  }
}

/** The `x` of a fish is the position of its head, which is now at the right end. */
function turnToRight(fish: FishView): void {
  fish.scaleX = FACING.right;
  fish.x = fish.width;
}

/** The head is at the left end again. */
function turnToLeft(fish: FishView): void {
  fish.scaleX = FACING.left;
  fish.x -= fish.width;
}

export function randomItem<T>(list: readonly T[]): T {
  return list[Utils.MakeRandomInt(list.length)]!;
}
