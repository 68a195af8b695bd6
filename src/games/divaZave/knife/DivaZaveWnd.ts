import { SoundMgr } from '#core/SoundMgr';
import { gameClock, STEP_MS } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { ProgressBar } from '#toolkit';
import { Component } from '#toolkit';
import type { DivaZaveFishRecord } from '../data/DivaZaveFishList.ts';
import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import { DivaZaveWnd as View } from '../ui/GameDivaZave.gen.ts';
import type { FishOnBoard } from './board/FishOnBoard.ts';
import type { Piece } from './board/Piece.ts';
import { DivaZaveCutResultWindow } from './DivaZaveCutResultWindow.ts';
import { isKnockedLooseByChance, KnifeWnd } from './KnifeWnd.ts';

/** How long a piece shows a hit. */
const HIT_DISPLAY_DURATION_MS = 200;
const HIT_SOUND_INTERVAL_MS = 20;
/** Time for the last pieces to fly before the result appears. */
const RESULT_DELAY_MS = 700;
/** Three knife levels in a row have the same sound. The tenth level and all later ones have the last sound. */
const KNIFE_LEVELS_PER_SOUND = 3;
const LAST_KNIFE_SOUND_INDEX = 3;

/** Pages of a piece's component. */
enum PieceState {
  Whole,
  Hit,
  Loose,
  /** Was hit and stays damaged. */
  Cracked,
}

/**
 * The cutting board: the player cuts caught fish into meat, one after the other. The main screen is `DivaZaveGameWnd`.
 */
export class DivaZaveWnd extends KnifeWnd<View, { readonly mapId: number }> {
  protected readonly pieceSearchMargin = 50;
  protected readonly tooHardHint = '鳞片太硬！慢慢划，或去强化刀具！';
  /** Pieces that show a hit, with the remaining time in ms. */
  private readonly m_fishScaleList = new Map<Piece, number>();

  constructor() {
    super(View);
  }

  protected override get progressBar(): ProgressBar {
    return this.view.m_bar;
  }

  protected override onConstruct(): void {
    super.onConstruct();
    // Giant fish may cover the whole table, but not the texts and buttons.
    this.view.m_table.zIndex = -2;
    this.view.m_mouseComp.zIndex = -1;
    this.setCloseButton(this.view.m_closeBtn);
    this.addButton(this.view.m_nextBtn, () => this.clearFish());
  }

  protected override onHide(): void {
    const fish = this.takeFishOffBoard();
    // A fish that the player hasn't touched stays in the storage.
    if (fish?.m_isTouched) this.turnIntoMeat(fish, { hasLeftBoard: true });
    super.onHide();
  }

  /** The next fish is the oldest one in the storage. It is removed from there when the player has finished it. */
  protected override prepareNextFish(): DivaZaveFishRecord | null {
    const fish = this.findFirstStoredFish();
    this.m_fishScaleList.clear();
    this.view.m_name.text = fish?.Name ?? '';
    this.view.m_nextBtn.visible = fish !== null;
    if (fish) this.playKnifeSound();
    return fish;
  }

  private findFirstStoredFish(): DivaZaveFishRecord | null {
    const fishId = GameData.inst.getFirstFish(this.m_mapId);
    return fishId === undefined ? null : (DivaZaveFishList[fishId] ?? null);
  }

  /** Each new fish is announced by the sound of the player's knife. */
  private playKnifeSound(): void {
    const soundIndex = Math.floor(this.knifeChoice.knifeLevel / KNIFE_LEVELS_PER_SOUND);
    SoundMgr.instance.playSound(`DivaZave/kill${Math.min(soundIndex, LAST_KNIFE_SOUND_INDEX) + 1}`);
  }

  /** After a slow stroke, the piece shows the hit for a short time. A fast one may knock it loose, without its meat. */
  protected override onPieceResisted(piece: Piece, isFastStroke: boolean): void {
    const { m_fishScaleList: remainingHitDisplayMs } = this;
    if (!isFastStroke) {
      this.effects.playHitSound('DivaZave/kill1', HIT_SOUND_INTERVAL_MS);
      remainingHitDisplayMs.set(piece, HIT_DISPLAY_DURATION_MS);
      showPieceState(piece, PieceState.Hit);
      return;
    }
    this.effects.playHitSound('DivaZave/hardHit', HIT_SOUND_INTERVAL_MS);
    remainingHitDisplayMs.delete(piece);
    piece.isLoose = isKnockedLooseByChance();
    showPieceState(piece, piece.isLoose ? PieceState.Loose : PieceState.Cracked);
  }

  protected override onFinished(): void {
    gameClock.once(RESULT_DELAY_MS, this, this.clearFish);
  }

  /** Pieces show a hit for a short time. Then they look cracked. */
  protected override update(): void {
    const { m_fishScaleList: hitPieces } = this;
    for (const [piece, previousMs] of hitPieces) {
      const remainingMs = previousMs - STEP_MS;
      if (remainingMs > 0) hitPieces.set(piece, remainingMs);
      else {
        hitPieces.delete(piece);
        showPieceState(piece, PieceState.Cracked);
      }
    }
  }

  /** Finishes the fish a moment after the last cut, or earlier if the player presses the button. */
  private clearFish(): void {
    const fish = this.takeFishOffBoard();
    if (fish) this.turnIntoMeat(fish, { hasLeftBoard: false });
  }

  private takeFishOffBoard(): FishOnBoard | null {
    const { m_fish: fish } = this;
    gameClock.clear(this, this.clearFish);
    this.removeFish();
    return fish;
  }

  /** Cut pieces become meat, the others are lost. Then the result is shown. */
  private turnIntoMeat(fish: FishOnBoard, { hasLeftBoard }: { readonly hasLeftBoard: boolean }): void {
    const { m_mapId: mapId } = this;
    const { cutValue, remainingValue } = fish;
    GameData.inst.delFirstFish(mapId);
    if (cutValue > 0) GameData.inst.addFishMeatList(mapId, cutValue);
    const result = { mapId, Exit: hasLeftBoard, get: cutValue, lost: remainingValue };
    WindowMgr.Instance.openWindow(DivaZaveCutResultWindow, result);
  }
}

function showPieceState({ object }: Piece, state: PieceState): void {
  if (object instanceof Component) object.controllerAt(0).selectedIndex = state;
}
