import { SoundMgr } from '#core/SoundMgr';
import { gameClock, STEP_MS } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Button, ProgressBar } from '#toolkit';
import { Component } from '#toolkit';
import type { DivaZaveFishRecord } from '../data/DivaZaveFishList.ts';
import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import { DivaZaveWnd as View } from '../ui/GameDivaZave.gen.ts';
import type { Piece } from './board/Piece.ts';
import { DivaZaveCutResultWindow } from './DivaZaveCutResultWindow.ts';
import { KnifeWnd } from './KnifeWnd.ts';

/** How long a piece shows a hit. */
const HIT_DISPLAY_DURATION_MS = 200;
const HIT_SOUND_INTERVAL_MS = 20;
/** Time for the last pieces to fly before the result appears. */
const RESULT_DELAY_MS = 700;
/** Three knife levels in a row have the same sound. The tenth level and all later ones have the last sound. */
const KNIFE_LEVELS_PER_SOUND = 3;
const LAST_SOUND_INDEX = 3;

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
  protected readonly texts = {
    tooHardHint: '鳞片太硬！慢慢划，或去强化刀具！',
    giveUpCaption: '不要了',
    doneCaption: '切好了',
  };
  /** Pieces that show a hit, with the remaining time in ms. */
  private readonly m_fishScaleList = new Map<Piece, number>();

  constructor() {
    super(View);
  }

  protected override get progressBar(): ProgressBar {
    return this.view.m_bar;
  }

  protected override get doneButton(): Button {
    return this.view.m_nextBtn;
  }

  protected override onConstruct(): void {
    super.onConstruct();
    // Giant fish may cover the whole table, but not the texts and buttons.
    this.view.m_table.zIndex = -2;
    this.view.m_mouseComp.zIndex = -1;
    this.setCloseButton(this.view.m_closeBtn);
    this.addButton(this.view.m_nextBtn, () => this.clearFish(false));
  }

  protected override onHide(): void {
    this.clearFish(true);
    super.onHide();
  }

  protected override nextFish(): DivaZaveFishRecord | null {
    const firstFishId = GameData.inst.getFirstFish(this.m_mapId);
    const record = firstFishId === undefined ? null : (DivaZaveFishList[firstFishId] ?? null);
    this.m_fishScaleList.clear();
    this.view.m_name.text = record?.Name ?? '';
    this.view.m_nextBtn.visible = record !== null;
    if (!record) return null;
    const soundIndex = Math.min(
      Math.floor(this.knifeChoice.knifeLevel / KNIFE_LEVELS_PER_SOUND),
      LAST_SOUND_INDEX,
    );
    SoundMgr.instance.playSound(`DivaZave/kill${soundIndex + 1}`);
    return record;
  }

  protected override onPieceResisted(piece: Piece, isFastStroke: boolean): void {
    if (!isFastStroke) {
      this.effects.playHitSound('DivaZave/kill1', HIT_SOUND_INTERVAL_MS);
      this.m_fishScaleList.set(piece, HIT_DISPLAY_DURATION_MS);
      showPieceState(piece, PieceState.Hit);
      return;
    }
    this.effects.playHitSound('DivaZave/hardHit', HIT_SOUND_INTERVAL_MS);
    this.m_fishScaleList.delete(piece);
    piece.isLoose = Math.random() > 0.5;
    showPieceState(piece, piece.isLoose ? PieceState.Loose : PieceState.Cracked);
  }

  protected override onFinished(): void {
    gameClock.once(RESULT_DELAY_MS, this, this.clearFish, [false]);
  }

  protected override update(): void {
    for (const [piece, remainingMs] of this.m_fishScaleList) {
      const ms = remainingMs - STEP_MS;
      if (ms > 0) this.m_fishScaleList.set(piece, ms);
      else {
        this.m_fishScaleList.delete(piece);
        showPieceState(piece, PieceState.Cracked);
      }
    }
  }

  /**
   * Removes the fish from the board. Cut pieces become meat, the others are lost. If the player leaves the board,
   * an untouched fish is kept.
   */
  private clearFish(hasLeft: boolean): void {
    gameClock.clear(this, this.clearFish);
    if (!this.m_fish) return;
    const { m_mapId: mapId } = this;
    const { cutValue: get, remainingValue: lost, m_isTouched } = this.m_fish;
    this.removeFish();
    if (hasLeft && !m_isTouched) return;
    GameData.inst.delFirstFish(mapId);
    if (get > 0) GameData.inst.addFishMeatList(mapId, get);
    WindowMgr.Instance.openWindow(DivaZaveCutResultWindow, { mapId, Exit: hasLeft, get, lost });
  }
}

function showPieceState({ object }: Piece, state: PieceState): void {
  if (object instanceof Component) object.controllerAt(0).selectedIndex = state;
}
