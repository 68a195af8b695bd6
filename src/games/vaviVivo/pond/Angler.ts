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
const FEET_POSITION = { x: 40, y: 100 } as const;

/** Angles of the rod in degrees. At 0, it points to the right. */
const rodAngles = { resting: -25, raised: -50, pulledBack: -120, horizontal: 0 } as const;
type RodMove = readonly [angle: number, ms: number, ease: EaseName];

const reelInMoves: readonly RodMove[] = [
  [rodAngles.raised, 200, 'sineOut'],
  [rodAngles.resting, 200, 'sineOut'],
];
const pullMoves: readonly RodMove[] = [
  [rodAngles.pulledBack, 200, 'sineOut'],
  [rodAngles.resting, 200, 'sineOut'],
];

const FLOAT_FLIGHT_MS = 200;
/** Before a throw, the float hangs this far below the tip of the rod. */
const HANGING_FLOAT_OFFSET_PX = 25;
const THROW_DISTANCE = { x: 400, y: 200 } as const;
/** The line ends inside the float. */
const LINE_OVERLAP_PX = 20;
const DEGREES_PER_RADIAN = 180 / Math.PI;

/** Fish with this id or a higher one are too large for the usual picture. */
const FIRST_GIANT_FISH_ID = 100;

/** Moves the angler on the jetty, the rod, the line and the float. */
export class Angler extends Script<PlayerComp> {
  private figureHalves: readonly Figure[] = [];

  /** The float. Its position is relative to the end of the jetty. */
  get float(): PlayerComp['m_yuer'] {
    return this.owner.m_yuer;
  }

  changeRole({ SkName }: FishRole): void {
    for (const half of this.figureHalves) half.dispose();
    const backHalf = this.owner.m_bg.addChild(createHalf(SkName, slotsByHalf.inFrontOfRod));
    const frontHalf = this.owner.addChild(createHalf(SkName, slotsByHalf.behindRod));
    this.figureHalves = [backHalf, frontHalf];
  }

  setRod(id: number): void {
    this.owner.m_yg.icon = rodPictureUrl(id);
  }

  /** Throws the line. `done` is called when the rod is back in its resting position. */
  cast(done: () => void): void {
    this.play(FishAction.PaoG);
    this.playRodMoves(
      [
        [rodAngles.pulledBack, 350, 'sineOut'],
        [rodAngles.horizontal, 200, 'quadOut'],
      ],
      () => {
        this.throwFloat();
        this.playRodMoves([[rodAngles.resting, 200, 'quadOut']], done);
      },
    );
  }

  private throwFloat(): void {
    const { owner, float } = this;
    const { x, y } = this.rodTip;
    owner.m_showYx.selectedIndex = 1;
    float.moveTo(x, y + HANGING_FLOAT_OFFSET_PX);
    const goal = { x: x + THROW_DISTANCE.x, y: y + HANGING_FLOAT_OFFSET_PX + THROW_DISTANCE.y };
    Tween.to(float, goal, FLOAT_FLIGHT_MS, { replace: true, done: () => this.splash() });
  }

  /** Pulls in the float and the line without a fish. */
  reelIn(done: () => void = () => {}): void {
    const { owner, float } = this;
    this.play(FishAction.ShouG);
    this.playRodMoves(reelInMoves, () => {
      owner.m_showYx.selectedIndex = 0;
      done();
    });
    float.m_showFish.selectedIndex = 0;
    float.m_dips.stop();
    Tween.to(float, this.restingRodTip, FLOAT_FLIGHT_MS, { replace: true });
  }

  pull(): void {
    this.play(FishAction.ShouG);
    this.playRodMoves(pullMoves);
  }

  showHookedFish(fish: Fish): void {
    showFishPicture(this.float.m_fish, fish);
    this.float.m_showFish.selectedIndex = 1;
    this.float.m_size.selectedPage = fish.ID < FIRST_GIANT_FISH_ID ? 'usual' : fish.icon;
    this.float.m_dips.play({ times: -1 });
    this.splash();
  }

  /** Lets the caught fish fly out of the water to the angler. */
  flyToAngler(fish: Fish, done: () => void): void {
    const { m_getFish } = this.owner;
    showFishPicture(m_getFish, fish);
    m_getFish.visible = true;
    m_getFish.moveTo(this.float.x, this.float.y);
    this.splash();
    Tween.to(m_getFish, { y: -200 }, 500, { ease: 'sineOut' });
    Tween.to(m_getFish, { y: 0 }, 200, { ease: 'sineIn', delay: 500 });
    const endFlight = () => {
      m_getFish.visible = false;
      this.play(FishAction.HuanH);
      done();
    };
    Tween.to(m_getFish, { x: 0 }, 700, { ease: 'sineIn', done: endFlight });
  }

  splash(): void {
    playClip(this.owner, 'VaviVivo', 'splash', this.float.x + LINE_OVERLAP_PX, this.float.y);
  }

  override update(): void {
    const { owner } = this;
    const [figure] = this.figureHalves;
    // Keep the rod in the moving hand.
    owner.m_yg.visible = Boolean(figure?.skeleton);
    if (figure?.skeleton) owner.m_yg.position.copyFrom(figure.bonePositionIn(owner, 'held'));
    this.drawLine();
  }

  get rodAngle(): number {
    return this.owner.m_yg.angle;
  }
  /** Turns the rod and redraws the line, so that it stays at the tip. */
  set rodAngle(angle: number) {
    const { owner } = this;
    owner.m_yg.angle = angle;
    this.drawLine();
  }

  private drawLine(): void {
    const { m_yxian } = this.owner;
    if (!m_yxian.visible) return;
    const { x, y } = this.rodTip;
    const [dx, dy] = [this.float.x - x, this.float.y - y];
    m_yxian.moveTo(x, y);
    m_yxian.width = Math.hypot(dx, dy) + LINE_OVERLAP_PX;
    m_yxian.angle = Math.atan2(dy, dx) * DEGREES_PER_RADIAN;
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
      replace: true,
      done: () => this.playRodMoves(laterMoves, done),
    });
  }

  private play(action: FishAction): void {
    for (const half of this.figureHalves) half.play(action, false, () => half.play(FishAction.DaiJ));
  }
}

function createHalf(role: string, hiddenSlots: readonly string[]): Figure {
  const half = new Figure(`Fish/${role}`).moveTo(FEET_POSITION.x, FEET_POSITION.y);
  for (const slot of hiddenSlots) half.setSlotPicture(slot, null);
  return half;
}

function showFishPicture(view: FishView, fish: Fish): void {
  const picture = fishPictureUrl(fish);
  view.icon = fish.ID < FIRST_GIANT_FISH_ID ? picture : '';
  view.m_icon1.icon = fish.ID < FIRST_GIANT_FISH_ID ? '' : picture;
}
