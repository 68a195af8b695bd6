import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Box } from '#engine';
import { DisplayObject, Script } from '#engine';
import { horizontalPartOf } from '#shell/controls/joystickAngle';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import { flash } from '#shell/effects/flash';
import { Figure } from '#shell/Figure';
import type { EatingPlayer, player } from '../ui/ZovaraZuz.gen.ts';
import { NO_WEAPON_ID } from './GrowthStore.ts';
import { ZovaraZuzAct } from './ZovaraZuzAct.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

/** Speed when the joystick is pushed all the way. */
const MAX_WALKING_SPEED_PX_PER_STEP = 5;

/** The head is wider than the player's bounds, by this distance on each side. */
const HEAD_OVERHANG_PX = 14;

/** Shared by the players of both games: the figure, attacks and steering. */
export abstract class BasePlayerScript<
  Owner extends EatingPlayer | player = EatingPlayer | player,
> extends Script<Owner> {
  /** In pixels per step. */
  protected readonly _moveDirection = { x: 0, y: 0 };
  private _currentAct: ZovaraZuzAct | null = null;
  private _isAttack = false;
  private isSteered = false;
  protected readonly figure: Figure;
  /** Marks the point where the player stands. */
  readonly feetMarker = new DisplayObject();

  constructor(
    figurePath: string,
    /** Size of the area that a swing hits, in widths and heights of the player. */
    private readonly hitAreaScale: { readonly width: number; readonly height: number },
  ) {
    super();
    this.figure = new Figure(figurePath);
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    const { m_Templet: figureHolder } = this.owner;
    figureHolder.addChild(this.figure);
    this.figure.listen('appear', this, () => EventBus.Send(ZovaraZuzEvents.MVC_ANIM_LOAD_COMPLETE));
    this.playAct(ZovaraZuzAct.Idle);
    this.changeSkin(NO_WEAPON_ID);
  }

  override update(): void {
    const { x, y, width, height } = this.owner;
    this.feetMarker.moveTo(x + width / 2, y + height);
  }

  /** Whether the player is being steered, even if a wall stops them. */
  get isWalking(): boolean {
    return this.isSteered;
  }

  /** The player can't walk or attack before the figure has loaded. */
  protected get isFigureLoaded(): boolean {
    return this.figure.skeleton !== null;
  }

  /** Shows the figure with a weapon, or with empty hands for `NO_WEAPON_ID`. */
  changeSkin(weaponId: number): void {
    // The skins are numbered from 1. The first one has no weapon.
    this.figure.skin = `${weaponId + 1}`;
  }

  /** Shows a pellet above the player's head. An empty text removes it. */
  showPellet(pelletPictureUrl: string): void {
    this.owner.m_icon.icon = pelletPictureUrl;
  }

  playAct(act: ZovaraZuzAct, loop = true): void {
    if (this._isAttack || act === this._currentAct) return;
    this._currentAct = act;
    this.figure.play(act, loop, loop ? null : () => this.onAnimEnd());
  }

  /** Starts an attack. Listeners receive the hit area and then the `details`. Check `canSwingWeapon` first. */
  protected swingWeapon(...details: readonly unknown[]): void {
    EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [this.weaponHitArea, ...details]);
    this.playAct(ZovaraZuzAct.Attack, false);
    this._isAttack = true;
  }

  protected get canSwingWeapon(): boolean {
    return this.isFigureLoaded && !this._isAttack;
  }

  /** Reaches from the player's back forwards, and from above the head down to the feet. */
  private get weaponHitArea(): Box {
    const { x, y, width, height, m_Templet: figureHolder } = this.owner;
    const { hitAreaScale } = this;
    const isFacingLeft = figureHolder.scaleX < 0;
    const reachInFront = (hitAreaScale.width - 1) * width;
    const reachAboveHead = (hitAreaScale.height - 1) * height;
    return {
      x: isFacingLeft ? x - reachInFront : x,
      y: y - reachAboveHead,
      width: hitAreaScale.width * width,
      height: hitAreaScale.height * height,
    };
  }

  /** The topmost object above the player's head. Damage numbers start there, so they don't cover the face. */
  protected abstract get damageNumberAnchor(): DisplayObject;

  /** Damage numbers of beasts keep clear of this area. It contains the player and a pellet above the head. */
  get keepClearArea(): Box {
    const { x, y, width, height, m_icon: pelletAboveHead } = this.owner;
    const headTop = pelletAboveHead.y + pelletAboveHead.height;
    const isPelletShown = pelletAboveHead.icon !== '';
    const top = isPelletShown ? pelletAboveHead.y : headTop;
    return {
      x: x - HEAD_OVERHANG_PX,
      y: y + top,
      width: width + 2 * HEAD_OVERHANG_PX,
      height: height - top,
    };
  }

  showDamageNumber(amount: number, kind: DamageKind): void {
    if (this.owner.parent) showDamage(this.owner.parent, this.damageNumberAnchor, amount, kind);
  }

  /** Shows the damage of a bite and lets the figure flash. */
  protected showDamageTaken(damage: number): void {
    this.showDamageNumber(damage, 'lost');
    flash(this.figure);
  }

  protected onJoystickMove(angle: number, strength: number, isHeld: boolean): void {
    this.isSteered = isHeld;
    this._moveDirection.x = horizontalPartOf(angle) * strength * MAX_WALKING_SPEED_PX_PER_STEP;
    this._moveDirection.y = Math.sin(angle) * strength * MAX_WALKING_SPEED_PX_PER_STEP;
    this.playAct(isHeld ? ZovaraZuzAct.Move : ZovaraZuzAct.Idle);
    // Straight up or down, x is exactly 0, and the player keeps facing the same side.
    if (this._moveDirection.x !== 0) this.setFacing(this._moveDirection.x > 0);
  }

  protected abstract setFacing(isRight: boolean): void;

  private onAnimEnd(): void {
    this._isAttack = false;
    this.playAct(this.isSteered ? ZovaraZuzAct.Move : ZovaraZuzAct.Idle);
  }
}
