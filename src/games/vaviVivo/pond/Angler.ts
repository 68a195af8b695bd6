import type { Fish, FishRole } from '#core/rows/vaviVivo';
import type { EaseName } from '#engine';
import { Script, Tween } from '#engine';
import { playClip } from '#shell/effects/playClip';
import { Figure } from '#shell/Figure';
import { FishAction } from '../FishAction.ts';
import { fishPicture, rodPicture } from '../pictures.ts';
import type { Fish as FishView, PlayerComp } from '../ui/VaviVivo.gen.ts';

/** The rod lies before one half of the angler and behind the other: over the chest, past the head, and in the hand. */
const halves = {
  behind: ['shadow', 'back', 'tail', 'farArm', 'farLeg', 'farFoot', 'nearLeg', 'nearFoot', 'trunk', 'skirt'],
  before: ['head', 'face', 'hair', 'nearArm'],
} as const;

/** On the jetty. */
const FEET = { x: 40, y: 100 } as const;

/** Degrees of the rod, flat to the right at 0. */
const rod = { rest: -25, up: -50, back: -120, flat: 0 } as const;
type Turn = readonly [angle: number, ms: number, ease: EaseName];

const lift: readonly Turn[] = [
  [rod.up, 200, 'sineOut'],
  [rod.rest, 200, 'sineOut'],
];
const strike: readonly Turn[] = [
  [rod.back, 200, 'sineOut'],
  [rod.rest, 200, 'sineOut'],
];

const FLOAT_MS = 200;
/** Where the float first hangs below the tip, and how far it flies from there. */
const DROP = 25;
const THROW = { x: 400, y: 200 } as const;
/** The line runs on into the float. */
const LINE_MORE = 20;
const DEGREES = 180 / Math.PI;

/** Fish from this id on are too large for the usual picture. */
const GIANT = 100;

/** The angler on the jetty with rod, line and float: how all of them move. */
export class Angler extends Script<PlayerComp> {
  private figures: readonly Figure[] = [];

  /** The float, from the jetty's end. */
  get float(): PlayerComp['m_yuer'] {
    return this.owner.m_yuer;
  }

  changeRole({ SkName }: FishRole): void {
    for (const half of this.figures) half.dispose();
    const behind = this.owner.m_bg.addChild(halfOf(SkName, halves.before));
    const before = this.owner.addChild(halfOf(SkName, halves.behind));
    this.figures = [behind, before];
  }

  setRod(id: number): void {
    this.owner.m_yg.icon = rodPicture(id);
  }

  /** Throws the line out; `done` when the rod rests again. */
  cast(done: () => void): void {
    this.play(FishAction.PaoG);
    this.turn(
      [
        [rod.back, 350, 'sineOut'],
        [rod.flat, 200, 'quadOut'],
      ],
      () => {
        this.throwFloat();
        this.turn([[rod.rest, 200, 'quadOut']], done);
      },
    );
  }

  private throwFloat(): void {
    const { owner, float } = this;
    const { x, y } = this.tip;
    owner.m_showYx.selectedIndex = 1;
    float.moveTo(x, y + DROP);
    const goal = { x: x + THROW.x, y: y + DROP + THROW.y };
    Tween.to(float, goal, FLOAT_MS, { replace: true, done: () => this.splash() });
  }

  /** Takes float and line back, with nothing on the hook any more. */
  reelIn(done: () => void = () => {}): void {
    const { owner, float } = this;
    this.play(FishAction.ShouG);
    this.turn(lift, () => {
      owner.m_showYx.selectedIndex = 0;
      done();
    });
    float.m_showFish.selectedIndex = 0;
    float.m_dips.stop();
    Tween.to(float, this.tipAtRest, FLOAT_MS, { replace: true });
  }

  pull(): void {
    this.play(FishAction.ShouG);
    this.turn(strike);
  }

  hook(fish: Fish): void {
    showFish(this.float.m_fish, fish);
    this.float.m_showFish.selectedIndex = 1;
    this.float.m_size.selectedPage = fish.ID < GIANT ? 'usual' : fish.icon;
    this.float.m_dips.play({ times: -1 });
    this.splash();
  }

  /** The landed fish flies out of the water into the angler's hands. */
  fetch(fish: Fish, done: () => void): void {
    const { m_getFish } = this.owner;
    showFish(m_getFish, fish);
    m_getFish.visible = true;
    m_getFish.moveTo(this.float.x, this.float.y);
    this.splash();
    Tween.to(m_getFish, { y: -200 }, 500, { ease: 'sineOut' });
    Tween.to(m_getFish, { y: 0 }, 200, { ease: 'sineIn', delay: 500 });
    const land = () => {
      m_getFish.visible = false;
      this.play(FishAction.HuanH);
      done();
    };
    Tween.to(m_getFish, { x: 0 }, 700, { ease: 'sineIn', done: land });
  }

  splash(): void {
    playClip(this.owner, 'VaviVivo', 'splash', this.float.x + LINE_MORE, this.float.y);
  }

  override update(): void {
    const { owner } = this;
    const [figure] = this.figures;
    // The rod lies in the hand, wherever that moves, and comes with it.
    owner.m_yg.visible = Boolean(figure?.skeleton);
    if (figure?.skeleton) owner.m_yg.position.copyFrom(figure.bonePositionIn(owner, 'held'));
    this.drawLine();
  }

  get rodAngle(): number {
    return this.owner.m_yg.angle;
  }
  /** However fast the rod turns, the line stays at its tip. */
  set rodAngle(angle: number) {
    const { owner } = this;
    owner.m_yg.angle = angle;
    this.drawLine();
  }

  private drawLine(): void {
    const { m_yxian } = this.owner;
    if (!m_yxian.visible) return;
    const { x, y } = this.tip;
    const [dx, dy] = [this.float.x - x, this.float.y - y];
    m_yxian.moveTo(x, y);
    m_yxian.width = Math.hypot(dx, dy) + LINE_MORE;
    m_yxian.angle = Math.atan2(dy, dx) * DEGREES;
  }

  private get tip(): { x: number; y: number } {
    return this.owner.m_yg.m_tip.convertPointTo(this.owner, { x: 0, y: 0 });
  }

  private get tipAtRest(): { x: number; y: number } {
    const { x, y, width } = this.owner.m_yg;
    const angle = rod.rest / DEGREES;
    return { x: x + Math.cos(angle) * width, y: y + Math.sin(angle) * width };
  }

  /** One angle after the other; whatever began last turns the rod. */
  private turn([next, ...rest]: readonly Turn[], done: () => void = () => {}): void {
    if (!next) {
      done();
      return;
    }
    const [angle, ms, ease] = next;
    Tween.to(this, { rodAngle: angle }, ms, { ease, replace: true, done: () => this.turn(rest, done) });
  }

  private play(action: FishAction): void {
    for (const half of this.figures) half.play(action, false, () => half.play(FishAction.DaiJ));
  }
}

function halfOf(role: string, hidden: readonly string[]): Figure {
  const half = new Figure(`Fish/${role}`).moveTo(FEET.x, FEET.y);
  for (const slot of hidden) half.setSlotPicture(slot, null);
  return half;
}

function showFish(view: FishView, fish: Fish): void {
  const picture = fishPicture(fish);
  view.icon = fish.ID < GIANT ? picture : '';
  view.m_icon1.icon = fish.ID < GIANT ? '' : picture;
}
