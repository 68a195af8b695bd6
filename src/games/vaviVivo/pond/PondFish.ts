import type { Fish } from '#core/rows/vaviVivo';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { fishPictureUrl } from '../pictures.ts';
import type { Pond } from '../ui/VaviVivo.gen.ts';
import { Fish as FishView } from '../ui/VaviVivo.gen.ts';

const POND_FISH_COUNT = 10;
/** Minimum distance of the fish from the upper edge of the pond, in pixels. */
const MIN_FISH_Y = 50;
/** Speed of the fish in pixels per step: from the first number to less than the second. */
const FISH_PX_PER_STEP_RANGE = [1, 5] as const;

interface Swimmer {
  readonly view: FishView;
  readonly speed: number;
}

/** The fish that swim in the pond. */
export class PondFish extends Script<Pond> {
  private swimmers: readonly Swimmer[] = [];

  constructor(
    private readonly fishRows: readonly Fish[],
    private readonly isPaused: () => boolean,
  ) {
    super();
  }

  override awake(): void {
    const { fishRows } = this;
    if (fishRows.length)
      this.swimmers = Array.from({ length: POND_FISH_COUNT }, () => this.addFish(randomItem(fishRows)));
  }

  private addFish(fishRow: Fish): Swimmer {
    const { owner } = this;
    const view = owner.addChild(FishView.createInstance());
    view.icon = fishPictureUrl(fishRow);
    view.m_icon1.visible = false;
    view.moveTo(
      Utils.MakeRandomInt(owner.width),
      Utils.MakeRandomInt(owner.height - view.height, MIN_FISH_Y),
    );
    return { view, speed: Utils.MakeRandomInt(FISH_PX_PER_STEP_RANGE[1], FISH_PX_PER_STEP_RANGE[0]) };
  }

  override update(): void {
    if (this.isPaused()) return;
    // At a `scaleX` of 1, fish swim to the left. At -1, they are drawn to the left of their `x`, so `x` changes by the
    // width when they turn.
    for (const { view, speed } of this.swimmers) {
      view.x -= view.scaleX * speed;
      if (view.x < 0) {
        view.scaleX = -1;
        view.x = view.width;
      } else if (view.x >= this.owner.width) {
        view.scaleX = 1;
        view.x -= view.width;
      }
    }
  }
}

export function randomItem<T>(list: readonly T[]): T {
  return list[Utils.MakeRandomInt(list.length)]!;
}
