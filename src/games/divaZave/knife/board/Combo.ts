import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Script, Tween } from '#engine';
import type { KnifeCombo } from '../../ui/GameDivaZave.gen.ts';

/** Smaller combos are not shown. */
const MIN_SHOWN_COMBO_PIECES = 4;
/** A combo ends when no piece was cut for this time. */
const COMBO_TIMEOUT_MS = 450;
/** The sound gets higher each time the combo exceeds one of these numbers of pieces. */
const COMBO_SOUND_TIER_LIMITS = [0, 6, 14, 26, 44, 70];
const MIN_CUT_SOUND_INTERVAL_MS = 45;
/** How far the board shakes, px. Below `end`, it stops. */
const BOARD_SHAKE_PX = { start: 1.5, perPiece: 0.28, max: 9, end: 0.4 } as const;
/** In each step, the shaking is multiplied by this factor. */
const BOARD_SHAKE_FACTOR_PER_STEP = 0.86;
/** The number of pieces is shown larger with each piece, up to `maxPieces`. */
const COUNT_SCALE = { min: 0.8, piecesPerScaleUnit: 80, maxPieces: 60 } as const;
/** A new number appears larger by this factor, then shrinks. */
const NEW_COUNT_ENLARGEMENT = 1.25;
const COUNT_SHRINK_DURATION_MS = 120;

/**
 * Counts the pieces cut in one stroke. The longer the combo, the higher the sound, the stronger the shaking
 * and the larger the number.
 */
export class Combo extends Script<KnifeCombo> {
  private pieceCount = 0;
  private shownCount = 0;
  private msSincePiece = 0;
  private msSinceSound = MIN_CUT_SOUND_INTERVAL_MS;
  private shakePx = 0;

  /** `board` is the object that shakes. */
  constructor(private readonly board: DisplayObject) {
    super();
  }

  /** Call this for each piece that is cut off. */
  addPiece(): void {
    this.pieceCount++;
    this.msSincePiece = 0;
    this.shakePx = Math.min(
      BOARD_SHAKE_PX.max,
      BOARD_SHAKE_PX.start + this.pieceCount * BOARD_SHAKE_PX.perPiece,
    );
    if (this.msSinceSound >= MIN_CUT_SOUND_INTERVAL_MS) this.playCutSound();
  }

  private playCutSound(): void {
    this.msSinceSound = 0;
    const tier = COMBO_SOUND_TIER_LIMITS.findLastIndex((limit) => this.pieceCount > limit);
    SoundMgr.instance.playSound(`DivaZave/cut${tier}`);
  }

  /** Called when the blade is lifted or moves back, and after a pause without cuts. */
  endCombo(): void {
    this.pieceCount = 0;
    this.shownCount = 0;
  }

  /** Shows the latest number of pieces. After a pause without cuts, the combo ends. */
  override update(ms: number): void {
    this.msSinceSound += ms;
    this.msSincePiece += ms;
    const hasNewCount = this.pieceCount !== this.shownCount;
    if (hasNewCount && this.pieceCount >= MIN_SHOWN_COMBO_PIECES) this.showCount();
    if (this.msSincePiece > COMBO_TIMEOUT_MS) {
      this.endCombo();
      this.owner.visible = false;
    }
    if (this.shakePx > 0) this.shakeBoard();
  }

  private shakeBoard(): void {
    this.shakePx = this.shakePx < BOARD_SHAKE_PX.end ? 0 : this.shakePx * BOARD_SHAKE_FACTOR_PER_STEP;
    const randomOffset = () => (Math.random() * 2 - 1) * this.shakePx;
    this.board.moveTo(randomOffset(), randomOffset());
  }

  /** Shows the number of pieces. It is large at first and shrinks to its final size. */
  private showCount(): void {
    const { owner, pieceCount } = this;
    this.shownCount = pieceCount;
    owner.visible = true;
    owner.m_count.text = `连切 ×${pieceCount}`;
    const growth = Math.min(pieceCount, COUNT_SCALE.maxPieces) / COUNT_SCALE.piecesPerScaleUnit;
    const scale = COUNT_SCALE.min + growth;
    owner.scale.set(scale * NEW_COUNT_ENLARGEMENT);
    Tween.to(owner, { scaleX: scale, scaleY: scale }, COUNT_SHRINK_DURATION_MS, { stopsOtherTweens: true });
  }
}
