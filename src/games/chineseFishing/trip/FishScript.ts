import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseFish, ChineseProp } from '#core/rows/chineseFishing';
import { Utils } from '#core/Utils';
import type { Point } from '#engine';
import { Script, Tween } from '#engine';
import { GOURD_ID, isJunk } from '../catches.ts';
import { ToolType } from '../tools.ts';
import type { Fish, Ship } from '../ui/GameChineseFishing.gen.ts';

/** How long a fish swims from one random position to the next. */
const [MAX_SWIM_MS, MIN_SWIM_MS] = [5000, 3000];
/** A hook of this level doesn't catch junk. */
const JUNK_PROOF_HOOK_LEVEL = 1;

interface LakeSize {
  readonly width: number;
  readonly height: number;
}

/** A fish that swims between random positions within its range of depth, until the hook touches it. */
export class FishScript extends Script<Fish> {
  /** Multiplier for the duration of each movement. */
  private m_speedPro = 1;
  private m_smartHookLevel = 0;

  constructor(
    readonly m_fish: ChineseFish,
    private readonly lakeSize: LakeSize,
    private readonly ship: Ship,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_ROD_POS, this, this.onRodPos);
    EventBus.On(EventNames.MVC_GET_TOOlS, this, this.onGetTools);
    const { x, y } = this.randomPosition();
    this.owner.moveTo(x, y);
    if (this.m_fish.ID !== GOURD_ID) this.swimToRandomPoint();
  }

  private randomPosition(): { x: number; y: number } {
    const { width, height } = this.lakeSize;
    const minY = height * this.m_fish.DepthUp;
    const maxY = height * this.m_fish.DepthDown;
    return { x: Utils.MakeRandomInt(width), y: Utils.MakeRandomInt(maxY, minY) };
  }

  private swimToRandomPoint(): void {
    const { owner, m_speedPro: durationFactor } = this;
    const destination = this.randomPosition();
    const swimMs = Utils.MakeRandomInt(MAX_SWIM_MS, MIN_SWIM_MS) * durationFactor;
    // The picture faces left.
    owner.scaleX = destination.x > owner.x ? -1 : 1;
    Tween.to(owner, destination, swimMs, { ease: 'sineInOut', done: () => this.swimToRandomPoint() });
  }

  /** The hook has moved. It catches this fish if it touches it. */
  private onRodPos(hook: Point): void {
    if (!this.canBeCaught || !this.isTouchingHook(hook)) return;
    this.owner.visible = false;
    EventBus.Send(EventNames.MVC_CFISH_CATCH, [this.m_fish]);
  }

  private get canBeCaught(): boolean {
    // Another fish may already have been caught in the same step.
    const isHookFree = this.ship.m_hookState.selectedPage !== 'taken';
    const isHookJunkProof = this.m_smartHookLevel === JUNK_PROOF_HOOK_LEVEL;
    const isIgnoredByHook = isHookJunkProof && isJunk(this.m_fish);
    return this.owner.visible && isHookFree && !isIgnoredByHook;
  }

  private isTouchingHook(hook: Point): boolean {
    const { owner } = this;
    const { x, y } = owner.parent!.toLocal(hook);
    return Math.abs(x - owner.x) <= owner.width / 2 && Math.abs(y - owner.y) <= owner.height / 2;
  }

  /** The player has got tools from a gourd. Some make the fish slower or keep junk off the hook. */
  private onGetTools(tools: readonly ChineseProp[]): void {
    for (const { Type, Value, level } of tools) {
      if (Type === ToolType.SlowFish) this.m_speedPro += Value;
      if (Type === ToolType.SmartHook) this.m_smartHookLevel = Math.max(this.m_smartHookLevel, level);
    }
  }
}
