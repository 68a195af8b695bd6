import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock, Script, Tween } from '#engine';
import { playClip } from '#shell/effects/playClip';
import { mixColors } from '#toolkit';
import { colourOf, mixed, mostSeen } from '../colours.ts';
import { State } from '../kinds.ts';
import type { Outcome } from '../Mixture.ts';
import type { TestTube, TubeFilling } from '../ui/GameChemistry.gen.ts';
import { Bubble, Flake, Flash, Smoke, Swirl } from '../ui/GameChemistry.gen.ts';
import { Slosh } from './Slosh.ts';

/** Height of one dose. */
const DOSE_PX = 20;
/** Nothing stands higher, however much comes in. */
const BRIM_Y = 24;
/** Where bubbles, flakes and lumps have room between the walls. */
const [LEFT, RIGHT, FLOOR] = [16, 44, 240];
const MIDDLE = 30;
const LUMP_START_Y = -6;

const POUR_MS = 260;
const MIX_MS = 700;
const SINK_MS = 700;
const DISSOLVE_MS = 2000;
const SMOKE = { ms: 1300, px: 130 } as const;
const FLASH_MS = 500;
const SWIRL = { ms: 1100, px: 50, turns: 1.2 } as const;
const SPRINKLE = { flakes: 16, apartPx: 5, dryMs: 420, wetMs: 1100 } as const;
/** So long, and so often meanwhile, something is seen of what forms. */
const FORMING_MS = 2400;
const FORMING_STEP_MS = 90;
const FIZZ_MS = 700;
const FLAKES = 2;

const smokes = { smoke: 0xffffff, steam: 0xe3f1f7, violet: 0x9a4fe0 } as const;
type SmokeKind = keyof typeof smokes;
const smokeOf = { gas: 'steam', smoke: 'smoke', steam: 'steam', violet: 'violet', flare: 'smoke' } as const;

const someBetween = (from: number, to: number) => from + Math.random() * (to - from);

/** What can be seen of a tube's contents, and of what happens in them. */
export class TubeShow extends Script<TestTube> {
  /** The surface, once what was poured in has come to rest. */
  private top = 0;
  /** The colour of the liquid, on its way from one to another. */
  private readonly dye = { from: 0, to: 0 };
  private way = 1;
  /** Not while it falls: what comes in meanwhile neither dissolves nor moves it. */
  private hasLump = false;
  /** Pixels a step. */
  private lumpSpeed = 0;

  override awake(): void {
    const { m_yt, m_fm, m_gt } = this.owner;
    this.top = m_yt.m_mask.y;
    m_fm.m_grains.visible = true;
    m_fm.m_surface.visible = false;
    m_gt.visible = false;
    m_yt.addScript(new Slosh());
  }

  // ---- At rest

  fill(doses: number, liquids: readonly number[], powders: readonly number[]): void {
    const { m_yt, m_fm, m_boilLayer } = this.owner;
    if (doses > 0) this.top = rise(m_yt, doses);
    m_boilLayer.y = this.top - m_boilLayer.height / 2;
    const last = liquids.at(-1);
    if (last !== undefined) this.colour(last, mixed(liquids));
    else m_yt.m_colour.selectedIndex = 0;
    const powder = mostSeen(powders);
    if (powder !== undefined) m_fm.m_colour.selectedIndex = powder;
    rise(m_fm, powders.length);
    if (this.hasLump) Tween.to(this.owner.m_gt, { y: FLOOR }, SINK_MS, { replace: true });
  }

  /** A second liquid changes the colour bit by bit. */
  private colour(page: number, to: number): void {
    const { m_colour } = this.owner.m_yt;
    const isFirst = m_colour.selectedIndex === 0;
    this.dye.from = isFirst ? to : mixColors(this.dye.from, this.dye.to, this.way);
    this.dye.to = to;
    m_colour.selectedIndex = page;
    this.mixedSoFar = 0;
    Tween.to(this, { mixedSoFar: 1 }, MIX_MS, { replace: true });
  }

  get mixedSoFar(): number {
    return this.way;
  }
  set mixedSoFar(way: number) {
    this.way = way;
    this.owner.m_yt.m_body.tint = mixColors(this.dye.from, this.dye.to, way);
  }

  // ---- Lumps

  /** It falls faster and faster, until it meets what is there. */
  dropLump(page: number, landed: () => void): void {
    const { m_gt } = this.owner;
    Tween.stop(m_gt);
    this.hasLump = false;
    m_gt.visible = true;
    m_gt.alpha = 1;
    m_gt.y = LUMP_START_Y;
    m_gt.tint = colourOf(page);
    this.lumpSpeed = 0;
    gameClock.frameLoop(1, this, this.sinkLump, [landed]);
  }

  private sinkLump(landed: () => void): void {
    const { m_gt } = this.owner;
    this.lumpSpeed++;
    m_gt.y = Math.min(m_gt.y + this.lumpSpeed, this.top);
    if (m_gt.y < this.top) return;
    gameClock.clear(this, this.sinkLump);
    this.hasLump = true;
    landed();
  }

  dissolveLump(): void {
    if (!this.hasLump) return;
    this.hasLump = false;
    Tween.to(this.owner.m_gt, { alpha: 0 }, DISSOLVE_MS, { ease: 'linear' });
  }

  // ---- Reactions

  /** Every liquid that comes in stirs what is there. */
  swirl(page: number): void {
    const swirl = Swirl.createInstance().moveTo(MIDDLE, this.top + DOSE_PX / 2);
    swirl.tint = colourOf(page);
    this.owner.m_yt.addChild(swirl);
    const goal = {
      y: Math.min(FLOOR - DOSE_PX / 2, swirl.y + SWIRL.px),
      rotation: SWIRL.turns * 2 * Math.PI,
      alpha: 0,
    };
    Tween.to(swirl, goal, SWIRL.ms, { ease: 'quadOut', done: () => swirl.dispose() });
  }

  /** A powder falls from the mouth to the bottom, slower in a liquid. */
  sprinkle(page: number): void {
    const { owner } = this;
    const isWet = this.owner.m_yt.m_colour.selectedIndex > 0;
    for (let i = 0; i < SPRINKLE.flakes; i++) {
      const flake = Flake.createInstance().moveTo(MIDDLE + someBetween(-7, 7), BRIM_Y - i * SPRINKLE.apartPx);
      flake.tint = colourOf(page);
      // Behind the glass.
      owner.addChildAt(flake, owner.getChildIndex(owner.m_img));
      const ms = someBetween(0.8, 1.2) * (isWet ? SPRINKLE.wetMs : SPRINKLE.dryMs);
      const goal = { x: someBetween(LEFT, RIGHT), y: FLOOR };
      Tween.to(flake, goal, ms, { ease: isWet ? 'linear' : 'quadIn', done: () => flake.dispose() });
    }
  }

  react(outcome: Outcome): void {
    const { formed, reaction } = outcome;
    const Effect = reaction?.Effect;
    SoundMgr.instance.playSound(Effect === 'gas' ? 'Chemistry/bubbles' : 'Chemistry/react');
    this.flash(Effect === 'violet' ? 0xff9a2e : colourOf(formed.Colour));
    gameClock.loop(FORMING_STEP_MS, this, this.showForming, [outcome]);
    gameClock.once(FORMING_MS, this, this.endForming);
  }

  private showForming({ formed, reaction }: Outcome): void {
    const Effect = reaction?.Effect;
    if (formed.State === State.Powder) for (let i = 0; i < FLAKES; i++) this.sink(formed.Colour);
    if (Effect === 'gas') this.showBubble(FIZZ_MS);
    if (Effect === 'flare') this.flash(0xffffff);
    if (Effect && Math.random() < 0.8) this.puff(smokeOf[Effect]);
  }

  private endForming(): void {
    gameClock.clear(this, this.showForming);
  }

  showBubble(ms: number): void {
    const bubble = Bubble.createInstance().moveTo(someBetween(LEFT, RIGHT), someBetween(this.top, FLOOR));
    this.owner.m_yt.addChild(bubble);
    Tween.to(bubble, { y: this.top }, ms, { ease: 'quadIn', done: () => bubble.dispose() });
  }

  private sink(page: number): void {
    const flake = Flake.createInstance().moveTo(someBetween(LEFT, RIGHT), this.top + 6);
    flake.tint = colourOf(page);
    this.owner.m_yt.addChild(flake);
    Tween.to(flake, { y: FLOOR }, SINK_MS, { ease: 'sineIn', done: () => flake.dispose() });
  }

  /** Out of the mouth. */
  puff(kind: SmokeKind): void {
    const smoke = Smoke.createInstance().moveTo(MIDDLE + someBetween(-8, 8), 0);
    smoke.tint = smokes[kind];
    smoke.scale.set(0.4);
    this.owner.addChild(smoke);
    const goal = { x: MIDDLE + someBetween(-50, 50), y: -SMOKE.px, alpha: 0, scaleX: 1.5, scaleY: 1.5 };
    Tween.to(smoke, goal, SMOKE.ms, { done: () => smoke.dispose() });
  }

  private flash(color: number): void {
    const flash = Flash.createInstance().moveTo(MIDDLE, this.top + DOSE_PX);
    flash.tint = color;
    this.owner.addChildAt(flash, 0);
    Tween.to(flash, { alpha: 0, scaleX: 1.5, scaleY: 1.5 }, FLASH_MS, { done: () => flash.dispose() });
  }

  burst(): void {
    const { parent, x, y } = this.owner;
    if (parent) playClip(parent, 'GameChemistry', 'explosion', x, y);
  }
}

/** Lets a filling stand so many doses high, and tells where that is. */
function rise({ m_mask, m_surface, height }: TubeFilling, doses: number): number {
  const y = Math.max(BRIM_Y, height - DOSE_PX * doses);
  const parts: readonly DisplayObject[] = [m_mask, m_surface];
  for (const part of parts) Tween.to(part, { y }, POUR_MS, { replace: true });
  return y;
}
