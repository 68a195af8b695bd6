import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock, Script, Tween } from '#engine';
import { playClip } from '#shell/effects/playClip';
import type { Picture } from '#toolkit';
import { mixColors } from '#toolkit';
import { colourOf, darkestColourPage, EMPTY_PAGE, mixedColour } from '../colours.ts';
import { State } from '../kinds.ts';
import type { MixtureOutcome } from '../Mixture.ts';
import type { TestTube, TubeFilling } from '../ui/GameChemistry.gen.ts';
import { Bubble, Flake, Flash, Smoke, Swirl } from '../ui/GameChemistry.gen.ts';
import { LiquidSlosh } from './LiquidSlosh.ts';

const DOSE_HEIGHT_PX = 20;
/** The surface of a liquid never rises above this y, however many doses are in the tube. */
const HIGHEST_SURFACE_Y = 24;
/** The space for bubbles, grains and lumps inside the glass. */
const [INNER_LEFT_X, INNER_RIGHT_X, INNER_BOTTOM_Y] = [16, 44, 240];
const TUBE_CENTER_X = 30;
const LUMP_START_Y = -6;

const SURFACE_MOVE_MS = 260;
const LIQUID_COLOUR_CHANGE_MS = 700;
const SOLID_SINK_MS = 700;
const LUMP_DISSOLVE_DURATION_MS = 2000;
const SMOKE = { durationMs: 1300, risePx: 130 } as const;
const FLASH_DURATION_MS = 500;
/** New liquid sinks in a spiral while it mixes. */
const SWIRL = { durationMs: 1100, sinkPx: 50, turns: 1.2 } as const;
const FALLING_POWDER = { flakeCount: 16, spacingPx: 5 } as const;
/** How powder falls in an empty tube and in a liquid. */
const POWDER_FALL = {
  inAir: { averageMs: 420, ease: 'quadIn' },
  inLiquid: { averageMs: 1100, ease: 'linear' },
} as const;
type PowderFall = (typeof POWDER_FALL)[keyof typeof POWDER_FALL];
/** Effects of a reaction appear during this time, one after the other. */
const REACTION_EFFECTS_MS = 2400;
const REACTION_EFFECT_INTERVAL_MS = 90;
const GAS_BUBBLE_RISE_MS = 700;
const FLAKES_PER_INTERVAL = 2;
/** Chance per interval that a reaction with a visible effect gives off smoke. */
const SMOKE_CHANCE = 0.8;
/** Violet smoke rises from a fire-coloured flash. */
const VIOLET_SMOKE_FLASH_COLOR = 0xff9a2e;

/** Colour of each kind of smoke above the tube. */
const smokeColors = { smoke: 0xffffff, steam: 0xe3f1f7, violet: 0x9a4fe0 } as const;
type SmokeKind = keyof typeof smokeColors;
/** Kind of smoke above the tube for each value of the column `Effect` in the table of reactions. */
const smokeByReactionEffect = {
  gas: 'steam',
  smoke: 'smoke',
  steam: 'steam',
  violet: 'violet',
  // A flare consists of flashes; white smoke rises as well.
  flare: 'smoke',
} as const;

const randomBetween = (from: number, to: number) => from + Math.random() * (to - from);

/** Shows the contents of a tube and the effects of its reactions. */
export class TubeEffects extends Script<TestTube> {
  /** Position of the surface after the current pouring animation. */
  private surfaceY = 0;
  /** The current change of the liquid's colour. Its progress goes from 0 to 1. */
  private colourChange = { from: 0, to: 0, progress: 1 };
  /** False while the lump is still falling. Added liquids neither dissolve nor move it then. */
  private hasLandedLump = false;
  /** Speed of the falling lump, in pixels per step. */
  private lumpSpeed = 0;

  override awake(): void {
    this.surfaceY = this.liquid.m_mask.y;
    this.powder.m_grains.visible = true;
    this.powder.m_surface.visible = false;
    this.lump.visible = false;
    this.liquid.addScript(new LiquidSlosh());
  }

  private get liquid(): TubeFilling {
    return this.owner.m_yt;
  }

  private get powder(): TubeFilling {
    return this.owner.m_fm;
  }

  private get lump(): Picture {
    return this.owner.m_gt;
  }

  // ---- Contents

  /** The pages are the colours of all liquids and of all powders. The doses of both determine the filling height. */
  showContents(doses: number, liquidPages: readonly number[], powderPages: readonly number[]): void {
    this.showLiquid(doses, liquidPages);
    this.showPowder(powderPages);
    if (this.hasLandedLump)
      Tween.to(this.lump, { y: INNER_BOTTOM_Y }, SOLID_SINK_MS, { stopsOtherTweens: true });
  }

  private showLiquid(doses: number, colourPages: readonly number[]): void {
    // In an empty tube, the surface is invisible and stays where it is.
    if (doses > 0) this.surfaceY = moveSurface(this.liquid, doses);
    const { m_boilLayer: foam } = this.owner;
    foam.y = this.surfaceY - foam.height / 2;
    this.showLiquidColour(colourPages);
  }

  /** The liquid has the mixed colour of all pages. It changes gradually if there was already a liquid. */
  private showLiquidColour(colourPages: readonly number[]): void {
    const { m_colour } = this.liquid;
    const wasEmpty = m_colour.selectedIndex === EMPTY_PAGE;
    // Any page except the empty one makes the liquid visible.
    m_colour.selectedIndex = colourPages.at(-1) ?? EMPTY_PAGE;
    if (colourPages.length === 0) return;
    const newColor = mixedColour(colourPages);
    this.startColourChange(wasEmpty ? newColor : this.liquidColor, newColor);
  }

  private startColourChange(from: number, to: number): void {
    this.colourChange = { from, to, progress: 0 };
    this.liquid.m_body.tint = from;
    Tween.to(this, { colourProgress: 1 }, LIQUID_COLOUR_CHANGE_MS, { stopsOtherTweens: true });
  }

  private showPowder(colourPages: readonly number[]): void {
    const visiblePage = darkestColourPage(colourPages);
    if (visiblePage !== undefined) this.powder.m_colour.selectedIndex = visiblePage;
    moveSurface(this.powder, colourPages.length);
  }

  /** The visible colour, also during a change. */
  private get liquidColor(): number {
    const { from, to, progress } = this.colourChange;
    return mixColors(from, to, progress);
  }

  /** Set by the tween of a colour change. Each new value also changes the visible colour. */
  get colourProgress(): number {
    return this.colourChange.progress;
  }
  set colourProgress(progress: number) {
    this.colourChange.progress = progress;
    this.liquid.m_body.tint = this.liquidColor;
  }

  // ---- Lumps

  /** Drops a lump, such as a piece of sodium, into the tube. It accelerates until it reaches the surface. */
  dropLump(colourPage: number, onLanded: () => void): void {
    const { lump } = this;
    // The previous lump, which used the same picture, may still be dissolving.
    Tween.stop(lump);
    this.hasLandedLump = false;
    lump.visible = true;
    lump.alpha = 1;
    lump.y = LUMP_START_Y;
    lump.tint = colourOf(colourPage);
    this.lumpSpeed = 0;
    gameClock.frameLoop(1, this, this.moveFallingLump, [onLanded]);
  }

  private moveFallingLump(onLanded: () => void): void {
    const { lump } = this;
    this.lumpSpeed++;
    lump.y = Math.min(lump.y + this.lumpSpeed, this.surfaceY);
    if (lump.y < this.surfaceY) return;
    gameClock.clear(this, this.moveFallingLump);
    this.hasLandedLump = true;
    onLanded();
  }

  dissolveLump(): void {
    if (!this.hasLandedLump) return;
    this.hasLandedLump = false;
    Tween.to(this.lump, { alpha: 0 }, LUMP_DISSOLVE_DURATION_MS, { ease: 'linear' });
  }

  // ---- Reactions

  /** Shows that an added liquid mixes with the contents. */
  showSwirl(page: number): void {
    const swirl = Swirl.createInstance().moveTo(TUBE_CENTER_X, this.surfaceY + DOSE_HEIGHT_PX / 2);
    swirl.tint = colourOf(page);
    this.liquid.addChild(swirl);
    const endState = {
      y: Math.min(INNER_BOTTOM_Y - DOSE_HEIGHT_PX / 2, swirl.y + SWIRL.sinkPx),
      rotation: SWIRL.turns * 2 * Math.PI,
      alpha: 0,
    };
    Tween.to(swirl, endState, SWIRL.durationMs, { ease: 'quadOut', done: () => swirl.dispose() });
  }

  /** Powder falls from the opening to the bottom, more slowly in a liquid. */
  showFallingPowder(colourPage: number): void {
    const isWet = this.liquid.m_colour.selectedIndex !== EMPTY_PAGE;
    const fall = isWet ? POWDER_FALL.inLiquid : POWDER_FALL.inAir;
    for (let i = 0; i < FALLING_POWDER.flakeCount; i++) {
      const startY = HIGHEST_SURFACE_Y - i * FALLING_POWDER.spacingPx;
      this.showFallingFlake(colourOf(colourPage), startY, fall);
    }
  }

  private showFallingFlake(color: number, startY: number, { averageMs, ease }: PowderFall): void {
    const { owner } = this;
    const { m_img: glass } = owner;
    const flake = Flake.createInstance().moveTo(TUBE_CENTER_X + randomBetween(-7, 7), startY);
    flake.tint = color;
    owner.addChildAt(flake, owner.getChildIndex(glass));
    const fallMs = randomBetween(0.8, 1.2) * averageMs;
    const endState = { x: randomBetween(INNER_LEFT_X, INNER_RIGHT_X), y: INNER_BOTTOM_Y };
    Tween.to(flake, endState, fallMs, { ease, done: () => flake.dispose() });
  }

  /** Begins with a sound and a flash. Bubbles, flakes and smoke follow for a while. */
  showReaction(outcome: MixtureOutcome): void {
    const { product, reaction } = outcome;
    const effect = reaction?.Effect;
    SoundMgr.instance.playSound(effect === 'gas' ? 'Chemistry/bubbles' : 'Chemistry/react');
    this.showFlash(effect === 'violet' ? VIOLET_SMOKE_FLASH_COLOR : colourOf(product.Colour));
    gameClock.loop(REACTION_EFFECT_INTERVAL_MS, this, this.showReactionEffects, [outcome]);
    gameClock.once(REACTION_EFFECTS_MS, this, this.stopReactionEffects);
  }

  /** Called at short intervals while the effects of a reaction last. */
  private showReactionEffects({ product, reaction }: MixtureOutcome): void {
    const effect = reaction?.Effect;
    const flakeCount = product.State === State.Powder ? FLAKES_PER_INTERVAL : 0;
    for (let i = 0; i < flakeCount; i++) this.showSinkingFlake(product.Colour);
    if (effect === 'gas') this.showBubble(GAS_BUBBLE_RISE_MS);
    if (effect === 'flare') this.showFlash(0xffffff);
    if (effect && Math.random() < SMOKE_CHANCE) this.showSmoke(smokeByReactionEffect[effect]);
  }

  private stopReactionEffects(): void {
    gameClock.clear(this, this.showReactionEffects);
  }

  showBubble(riseMs: number): void {
    const bubble = Bubble.createInstance().moveTo(
      randomBetween(INNER_LEFT_X, INNER_RIGHT_X),
      randomBetween(this.surfaceY, INNER_BOTTOM_Y),
    );
    this.liquid.addChild(bubble);
    Tween.to(bubble, { y: this.surfaceY }, riseMs, { ease: 'quadIn', done: () => bubble.dispose() });
  }

  private showSinkingFlake(page: number): void {
    const flake = Flake.createInstance().moveTo(
      randomBetween(INNER_LEFT_X, INNER_RIGHT_X),
      this.surfaceY + 6,
    );
    flake.tint = colourOf(page);
    this.liquid.addChild(flake);
    Tween.to(flake, { y: INNER_BOTTOM_Y }, SOLID_SINK_MS, { ease: 'sineIn', done: () => flake.dispose() });
  }

  showSmoke(kind: SmokeKind): void {
    const smoke = Smoke.createInstance().moveTo(TUBE_CENTER_X + randomBetween(-8, 8), 0);
    smoke.tint = smokeColors[kind];
    smoke.scale.set(0.4);
    this.owner.addChild(smoke);
    const endState = {
      x: TUBE_CENTER_X + randomBetween(-50, 50),
      y: -SMOKE.risePx,
      alpha: 0,
      scaleX: 1.5,
      scaleY: 1.5,
    };
    Tween.to(smoke, endState, SMOKE.durationMs, { done: () => smoke.dispose() });
  }

  private showFlash(color: number): void {
    const flash = Flash.createInstance().moveTo(TUBE_CENTER_X, this.surfaceY + DOSE_HEIGHT_PX);
    flash.tint = color;
    this.owner.addChildAt(flash, 0);
    Tween.to(flash, { alpha: 0, scaleX: 1.5, scaleY: 1.5 }, FLASH_DURATION_MS, {
      done: () => flash.dispose(),
    });
  }

  showExplosion(): void {
    const { parent, x, y } = this.owner;
    if (parent) playClip(parent, 'GameChemistry', 'explosion', x, y);
  }
}

/** Moves the surface to the height of a number of doses. Returns its new y. */
function moveSurface({ m_mask, m_surface, height }: TubeFilling, doses: number): number {
  const y = Math.max(HIGHEST_SURFACE_Y, height - DOSE_HEIGHT_PX * doses);
  const parts: readonly DisplayObject[] = [m_mask, m_surface];
  for (const part of parts) Tween.to(part, { y }, SURFACE_MOVE_MS, { stopsOtherTweens: true });
  return y;
}
