import type { Fish, FishRole } from '#core/rows/vaviVivo';
import type { EaseName } from '#engine';
import { Script, Tween } from '#engine';
import { playClip } from '#shell/effects/playClip';
import { Figure } from '#shell/Figure';
import { FishAction } from '../FishAction.ts';
import { fishPictureUrl, rodPictureUrl } from '../pictures.ts';
import type { Fish as FishView, PlayerComp } from '../ui/VaviVivo.gen.ts';

/** The rod is drawn between two halves of the angler: in front of the chest, but behind the head and the hand. */
const slotsByHalf = {
  behindRod: [
    'shadow',
    'back',
    'tail',
    'farArm',
    'farLeg',
    'farFoot',
    'nearLeg',
    'nearFoot',
    'trunk',
    'skirt',
  ],
  inFrontOfRod: ['head', 'face', 'hair', 'nearArm'],
} as const;

/** Position of the angler on the jetty. */
const ANGLER_FEET_POSITION = { x: 40, y: 100 } as const;

/** Angles of the rod in degrees. At 0, it points to the right. */
const rodAngles = { resting: -25, raised: -50, pulledBack: -120, horizontal: 0 } as const;
type RodMove = readonly [angle: number, ms: number, ease: EaseName];

const reelInMoves: readonly RodMove[] = [
  [rodAngles.raised, 200, 'sineOut'],
  [rodAngles.resting, 200, 'sineOut'],
];
const throwMoves: readonly RodMove[] = [
  [rodAngles.pulledBack, 350, 'sineOut'],
  [rodAngles.horizontal, 200, 'quadOut'],
];
const moveAfterThrow: RodMove = [rodAngles.resting, 200, 'quadOut'];
const pullMoves: readonly RodMove[] = [
  [rodAngles.pulledBack, 200, 'sineOut'],
  [rodAngles.resting, 200, 'sineOut'],
];

/** A caught fish flies up and then down to the angler. */
const CAUGHT_FISH_FLIGHT = { heightPx: 200, upMs: 500, downMs: 200 } as const;
const FLOAT_FLIGHT_MS = 200;
/** Before a throw, the float hangs this far below the tip of the rod. */
const HANGING_FLOAT_OFFSET_PX = 25;
const FLOAT_THROW_DISTANCE = { x: 400, y: 200 } as const;
/** The line ends inside the float. */
const LINE_OVERLAP_WITH_FLOAT_PX = 20;
const DEGREES_PER_RADIAN = 180 / Math.PI;

/** Fish with this id or a higher one are too large for the usual picture. */
const FIRST_GIANT_FISH_ID = 100;

const isGiantFish = ({ ID }: Fish): boolean => ID >= FIRST_GIANT_FISH_ID;

const { DaiJ: WAIT, PaoG: CAST, ShouG: REEL_IN, HuanH: CHEER } = FishAction;

/** Moves the angler on the jetty, the rod, the line and the float. */
export class Angler extends Script<PlayerComp> {
  private figureHalves: readonly Figure[] = [];

  /** The float. Its position is relative to the end of the jetty. */
  get float(): PlayerComp['m_yuer'] {
    return this.owner.m_yuer;
  }

  changeRole({ SkName }: FishRole): void {
    for (const half of this.figureHalves) half.dispose();
    const backHalf = this.owner.m_bg.addChild(createFigureWithoutSlots(SkName, slotsByHalf.inFrontOfRod));
    const frontHalf = this.owner.addChild(createFigureWithoutSlots(SkName, slotsByHalf.behindRod));
    this.figureHalves = [backHalf, frontHalf];
  }

  setRod(id: number): void {
    this.owner.m_yg.icon = rodPictureUrl(id);
  }

  /** Throws the line. `done` is called when the rod is back in its resting position. */
  castLine(done: () => void): void {
    this.playAction(CAST);
    this.playRodMoves(throwMoves, () => {
      this.throwFloat();
      this.playRodMoves([moveAfterThrow], done);
    });
  }

  /** The float flies from the tip of the rod into the water. */
  private throwFloat(): void {
    const { float } = this;
    const { m_showYx: lineVisibility } = this.owner;
    const { x, y } = this.rodTip;
    const start = { x, y: y + HANGING_FLOAT_OFFSET_PX };
    const goal = { x: start.x + FLOAT_THROW_DISTANCE.x, y: start.y + FLOAT_THROW_DISTANCE.y };
    lineVisibility.selectedPage = 'shown';
    float.moveTo(start.x, start.y);
    Tween.to(float, goal, FLOAT_FLIGHT_MS, { stopsOtherTweens: true, done: () => this.splashAtFloat() });
  }

  /** Pulls in the line without a fish. `done` is called when the rod is back in its resting position. */
  reelInLine(done: () => void = () => {}): void {
    this.playAction(REEL_IN);
    this.playRodMoves(reelInMoves, () => {
      this.owner.m_showYx.selectedPage = 'hidden';
      done();
    });
    this.pullInEmptyFloat();
  }

  private pullInEmptyFloat(): void {
    const { float } = this;
    float.m_showFish.selectedPage = 'empty';
    float.m_dips.stop();
    Tween.to(float, this.restingRodTip, FLOAT_FLIGHT_MS, { stopsOtherTweens: true });
  }

  pullRod(): void {
    this.playAction(REEL_IN);
    this.playRodMoves(pullMoves);
  }

  /** Shows the fish at the float, which dips until the line is reeled in. */
  showHookedFish(fish: Fish): void {
    const { m_fish, m_showFish, m_size, m_dips } = this.float;
    showFishPicture(m_fish, fish);
    m_showFish.selectedPage = 'hooked';
    // Each giant fish has a page of its own.
    m_size.selectedPage = isGiantFish(fish) ? fish.icon : 'usual';
    m_dips.play({ times: -1 });
    this.splashAtFloat();
  }

  /** Lets the caught fish fly out of the water to the angler. */
  flyFishToAngler(fish: Fish, done: () => void): void {
    const { m_getFish: caughtFish } = this.owner;
    const { heightPx, upMs, downMs } = CAUGHT_FISH_FLIGHT;
    showFishPicture(caughtFish, fish);
    caughtFish.visible = true;
    caughtFish.moveTo(this.float.x, this.float.y);
    this.splashAtFloat();
    Tween.to(caughtFish, { y: -heightPx }, upMs, { ease: 'sineOut' });
    Tween.to(caughtFish, { y: 0 }, downMs, { ease: 'sineIn', delay: upMs });
    const endFlight = () => {
      caughtFish.visible = false;
      this.playAction(CHEER);
      done();
    };
    // The angler stands near `x` 0.
    Tween.to(caughtFish, { x: 0 }, upMs + downMs, { ease: 'sineIn', done: endFlight });
  }

  splashAtFloat(): void {
    playClip(this.owner, 'VaviVivo', 'splash', this.float.x + LINE_OVERLAP_WITH_FLOAT_PX, this.float.y);
  }

  /** Keeps the rod in the moving hand. The rod is invisible until the figure of the angler has loaded. */
  override update(): void {
    const { m_yg: rod } = this.owner;
    const [figure] = this.figureHalves;
    rod.visible = Boolean(figure?.skeleton);
    if (figure?.skeleton) rod.position.copyFrom(figure.bonePositionIn(this.owner, 'held'));
    this.drawLine();
  }

  get rodAngle(): number {
    return this.owner.m_yg.angle;
  }
  /** Turns the rod and redraws the line, so that it stays at the tip. */
  set rodAngle(angle: number) {
    this.owner.m_yg.angle = angle;
    this.drawLine();
  }

  /** Stretches and turns the line, so that it leads from the tip of the rod to the float. */
  private drawLine(): void {
    const { m_yxian: line } = this.owner;
    if (!line.visible) return;
    const { x, y } = this.rodTip;
    const dx = this.float.x - x;
    const dy = this.float.y - y;
    line.moveTo(x, y);
    line.width = Math.hypot(dx, dy) + LINE_OVERLAP_WITH_FLOAT_PX;
    line.angle = Math.atan2(dy, dx) * DEGREES_PER_RADIAN;
  }

  private get rodTip(): { x: number; y: number } {
    return this.owner.m_yg.m_tip.convertPointTo(this.owner, { x: 0, y: 0 });
  }

  private get restingRodTip(): { x: number; y: number } {
    const { x, y, width } = this.owner.m_yg;
    const angle = rodAngles.resting / DEGREES_PER_RADIAN;
    return { x: x + Math.cos(angle) * width, y: y + Math.sin(angle) * width };
  }

  /** Turns the rod to several angles, one after the other. New moves replace those that are still running. */
  private playRodMoves([nextMove, ...laterMoves]: readonly RodMove[], done: () => void = () => {}): void {
    if (!nextMove) {
      done();
      return;
    }
    const [angle, ms, ease] = nextMove;
    Tween.to(this, { rodAngle: angle }, ms, {
      ease,
      stopsOtherTweens: true,
      done: () => this.playRodMoves(laterMoves, done),
    });
  }

  private playAction(action: FishAction): void {
    for (const half of this.figureHalves) half.play(action, false, () => half.play(WAIT));
  }
}

function createFigureWithoutSlots(role: string, hiddenSlots: readonly string[]): Figure {
  const half = new Figure(`Fish/${role}`).moveTo(ANGLER_FEET_POSITION.x, ANGLER_FEET_POSITION.y);
  for (const slot of hiddenSlots) half.setSlotPicture(slot, null);
  return half;
}

function showFishPicture(view: FishView, fish: Fish): void {
  const { m_icon1: giantPicture } = view;
  view.icon = isGiantFish(fish) ? '' : fishPictureUrl(fish);
  giantPicture.icon = isGiantFish(fish) ? fishPictureUrl(fish) : '';
}
