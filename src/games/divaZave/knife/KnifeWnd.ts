import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { gameClock, Tween } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { UIHelper } from '#shell/UIHelper';
import type { ViewClass } from '#shell/window/BaseWindow';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Component, Controller, ProgressBar, TextField } from '#toolkit';
import { isNewcomer } from '../isNewcomer.ts';
import type { KnifeCombo } from '../ui/GameDivaZave.gen.ts';
import { CutEffects } from './board/CutEffects.ts';
import type { CuttableRecord } from './board/FishOnBoard.ts';
import { FishOnBoard } from './board/FishOnBoard.ts';
import { FishSections } from './board/FishSections.ts';
import { getUpLevel } from './board/Knife.ts';
import { KnifeChoice } from './board/KnifeChoice.ts';
import { KnifeControl } from './board/KnifeControl.ts';
import type { Piece } from './board/Piece.ts';
import { StrokeTutorial } from './board/StrokeTutorial.ts';
import { DivaZaveKnifeTrialWindow } from './DivaZaveKnifeTrialWindow.ts';

/** Time that the first fish takes to slide onto the board. */
const FIRST_FISH_ENTRY_DURATION_MS = 1000;
/** Time that each later fish takes to slide onto the board. */
const NEXT_FISH_ENTRY_DURATION_MS = 450;
/** The hint that the knife is too weak appears at most once in this time. */
const TOO_HARD_HINT_COOLDOWN_MS = 5000;
/** Strokes of at least this speed may knock pieces loose that they can't cut. Loose pieces are lost. */
const MIN_FAST_STROKE_PX_PER_STEP = 20;

/** A fast stroke knocks half of the pieces loose that it can't cut off. */
export const isKnockedLooseByChance = (): boolean => Math.random() > 0.5;

/** Parts that the boards for fish and for monsters have in common. */
interface BoardView extends Component {
  /** Shows the value of the pieces that were cut off, and of all pieces. */
  readonly m_fishScale: TextField;
  /** Holds the fish and the knife, and receives the strokes. */
  readonly m_mouseComp: Component;
  /** Holds the trail of the blade and the flying pieces. */
  readonly m_skComp: Component;
  readonly m_combo: KnifeCombo;
  /** The hand that shows a beginner the first stroke. */
  readonly m_hand: Component;
  /** Whether a piece has been cut off. Until then, the button that ends the work says that the player gives up. */
  readonly m_hasCut: Controller;
}

/** Base class for boards on which strokes of the knife to the right cut pieces off a fish or monster. */
export abstract class KnifeWnd<
  View extends BoardView,
  Data extends { readonly mapId: number },
> extends GameScreen<View, Data> {
  protected m_mapId = 0;
  /** The fish or monster on the board, or null if the board is empty. */
  protected m_fish: FishOnBoard | null = null;
  protected knifeChoice!: KnifeChoice;
  protected effects!: CutEffects;
  private knifeControl!: KnifeControl;
  private sections: FishSections | null = null;
  /** False only while a fish slides onto the board. */
  private isFishInPlace = true;
  /** Whether the player has cut a piece since this window was created. */
  private hasCutPiece = false;
  /** Time of the last hint that the knife is too weak, by the game clock. */
  private lastTooWeakHintMs = Number.NEGATIVE_INFINITY;

  /** Pieces that are more than this distance to the left of a stroke's start are not checked, px. */
  protected abstract readonly pieceSearchMargin: number;
  protected abstract readonly tooHardHint: string;
  protected abstract readonly progressBar: ProgressBar;

  constructor(view: ViewClass<View>) {
    super(view, { nativeAd: NativeAdType.Other });
  }

  /** Prepares the board for the next fish or monster, and returns it, or null if there is none. */
  protected abstract prepareNextFish(): CuttableRecord | null;
  /** Called for each piece that was hit but not cut off. */
  protected abstract onPieceResisted(piece: Piece, isFastStroke: boolean): void;
  /** Called when no piece is left that can be cut off. */
  protected abstract onFinished(): void;

  /** Adds effects and controls. The tutorial's hand moves the knife, until the player's input hides the hand. */
  protected override onConstruct(): void {
    const { m_mouseComp: board, m_hand: tutorialHand } = this.view;
    this.effects = new CutEffects(this.view, this.progressBar);
    board.listen('pointerUp', this, () => this.effects.endStroke());
    const moveKnife = (x: number, y: number) => this.knifeControl.m_knife?.moveTo(x, y);
    const tutorial = tutorialHand.addScript(new StrokeTutorial(() => this.findTutorialFish(), moveKnife));
    const onStroke = (movement: PointData) => this.onMove(movement);
    const onInput = () => tutorial.hideAfterInput();
    this.knifeControl = board.addScript(new KnifeControl({ onStroke, onInput }));
  }

  protected override onShow(): void {
    super.onShow();
    this.m_mapId = this.uiOpenData!.mapId;
    this.knifeChoice = new KnifeChoice(this.m_mapId);
    this.lastTooWeakHintMs = Number.NEGATIVE_INFINITY;
    EventBus.On(EventNames.MVC_FISH_NEXT_SK, this, this.showFish);
    EventBus.On(EventNames.MVC_FISH_OUT_CABIN, this, this.close);
    EventBus.On(EventNames.MVC_VIDEO_KNIFE, this, this.onWndVideo);
    this.showFish(FIRST_FISH_ENTRY_DURATION_MS);
  }

  protected override onHide(): void {
    super.onHide();
    this.removeFish();
    this.knifeControl.removeKnife();
    gameClock.clearAll(this);
  }

  /** The player has watched the video for a better knife: they get it until the window closes. */
  private onWndVideo(): void {
    if (!this.m_fish) return;
    this.knifeChoice.knifeLevel = getUpLevel(this.m_fish.record.ScaleHp);
    this.knifeControl.initKnife(this.knifeChoice.knifeLevel);
  }

  // ---- The fish

  /** Removes the old fish and brings the next one to the board. Does nothing while a fish is sliding in. */
  private showFish(entryDurationMs = NEXT_FISH_ENTRY_DURATION_MS): void {
    if (!this.isFishInPlace) return;
    this.removeFish();
    const fish = this.createNextFish();
    if (!fish) return;
    this.knifeControl.initKnife(this.knifeChoice.knifeLevelFor(fish.record));
    this.m_fish = fish;
    this.sections = new FishSections(fish, this.view.m_mouseComp);
    this.showProgress(fish);
    this.slideOntoBoard(fish, this.sections.targetFishPosition, entryDurationMs);
  }

  private createNextFish(): FishOnBoard | null {
    const record = this.prepareNextFish();
    const fishView = record?.KillComp && UIHelper.getComp('GameDivaZave', record.KillComp);
    return fishView ? new FishOnBoard(fishView, record, this.pieceSearchMargin) : null;
  }

  /** The fish comes from below and stops at this position. */
  private slideOntoBoard({ view: fishView, record }: FishOnBoard, { x, y }: PointData, ms: number): void {
    const { m_mouseComp: board } = this.view;
    this.isFishInPlace = false;
    fishView.touchable = false;
    board.addChild(fishView.moveTo(x, board.height));
    // Keeps the fish in the middle when the size of the window changes.
    board.pin(fishView, 'middle', 'start');
    Tween.to(fishView, { y }, ms, { ease: 'linear', done: () => this.onFishInPlace(record) });
  }

  /** Explains the lent knife, or offers a better one if the player's is too weak. */
  private onFishInPlace(fish: CuttableRecord): void {
    this.isFishInPlace = true;
    if (this.knifeChoice.needsLentKnife(fish)) Tips.showTips('第一条鱼，借你一把快刀！');
    else if (this.knifeChoice.isKnifeTooWeak(fish)) {
      WindowMgr.Instance.openWindow(DivaZaveKnifeTrialWindow, { level: getUpLevel(fish.ScaleHp) });
    }
  }

  /** Removes the fish, even if it is still sliding onto the board. */
  protected removeFish(): void {
    this.m_fish?.view.dispose();
    this.m_fish = null;
    this.isFishInPlace = true;
  }

  private showProgress({ cutValue, m_allScale: totalValue }: FishOnBoard): void {
    this.view.m_fishScale.text = `${cutValue}/${totalValue}`;
    this.progressBar.max = totalValue;
    this.progressBar.value = cutValue;
    this.view.m_hasCut.selectedPage = cutValue > 0 ? 'yes' : 'no';
  }

  /** Returns the fish on which a beginner is shown the first stroke, or null if no help is needed. */
  private findTutorialFish(): DisplayObject | null {
    const { m_fish: fish } = this;
    if (!fish || fish.isFishFinished) return null;
    const needsHelp = !this.hasCutPiece && isNewcomer(this.m_mapId);
    const isCovered = WindowMgr.Instance.topFullWindow !== this;
    const canShowStroke = this.isFishInPlace && !this.knifeControl.isKnifePressed && !isCovered;
    return needsHelp && canShowStroke ? fish.view : null;
  }

  // ---- The knife

  /** The player has moved the pressed knife. It cuts only on the way to the right. */
  private onMove(movement: PointData): void {
    if (movement.x > 0 && this.isFishInPlace && this.m_fish) this.cutFish(this.m_fish, movement);
    else if (movement.x < 0) this.effects.endStroke();
  }

  /** Hits the pieces that the blade has touched on its way. Those that are too hard for the knife resist. */
  private cutFish(fish: FishOnBoard, movement: PointData): void {
    const { m_knife: knife } = this.knifeControl;
    if (!knife) return;
    this.effects.extendTrail(knife);
    const blade = knife.bladePointsIn(fish.view);
    const { cutPieces, resistingPieces } = fish.cut(blade, movement, knife.record.Atk);
    const hasHitPiece = cutPieces.length + resistingPieces.length > 0;
    if (!hasHitPiece) return;
    this.showHits(cutPieces, resistingPieces);
    this.hasCutPiece ||= cutPieces.length > 0;
    this.finishOrContinueFish(fish);
  }

  /** If no piece is left, the fish hops and the work is done. Otherwise, a giant fish may slide to its next section. */
  private finishOrContinueFish(fish: FishOnBoard): void {
    this.showProgress(fish);
    this.sections?.slideToNextSection();
    if (!fish.isFishFinished) return;
    this.effects.playFishHop(fish.view);
    this.onFinished();
  }

  /** Lets cut pieces fly away. The others show that they were hit, and the player gets a hint. */
  private showHits(cutPieces: readonly Piece[], resistingPieces: readonly Piece[]): void {
    const { strokePxPerStep } = this.knifeControl;
    const isFastStroke = strokePxPerStep >= MIN_FAST_STROKE_PX_PER_STEP;
    for (const piece of cutPieces) this.effects.showCutPiece(piece, strokePxPerStep);
    for (const piece of resistingPieces) this.onPieceResisted(piece, isFastStroke);
    if (resistingPieces.length > 0) this.showKnifeTooWeakHint();
  }

  private showKnifeTooWeakHint(): void {
    if (gameClock.now - this.lastTooWeakHintMs < TOO_HARD_HINT_COOLDOWN_MS) return;
    this.lastTooWeakHintMs = gameClock.now;
    Tips.showTips(this.tooHardHint);
  }
}
