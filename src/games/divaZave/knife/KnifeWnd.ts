import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import type { PointerEvent } from '#engine';
import { gameClock, input, Tween } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';
import type { ViewClass } from '#shell/window/BaseWindow';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Component, ProgressBar, TextField } from '#toolkit';
import type { KnifeCombo } from '../ui/GameDivaZave.gen.ts';
import { BladeTrail } from './board/BladeTrail.ts';
import { Bursts } from './board/Bursts.ts';
import { Combo } from './board/Combo.ts';
import { FirstStroke } from './board/FirstStroke.ts';
import { FlyingPieces } from './board/FlyingPieces.ts';
import { getUpLevel, Knife } from './board/Knife.ts';
import { meet, Piece } from './board/Piece.ts';
import { DivaZaveKnifeTrialWindow } from './DivaZaveKnifeTrialWindow.ts';

const ENTRY_MS = 1000;
const TIP_PAUSE_MS = 5000;
/** A move of so many px is a fast one: it may knock loose what it does not cut. */
const FAST = 20;

/** What both boards have. */
interface BoardView extends Component {
  readonly m_fishScale: TextField;
  readonly m_mouseComp: Component;
  readonly m_skComp: Component;
  readonly m_combo: KnifeCombo;
  readonly m_hand: Component;
}

/** What lies on the board. */
interface OnBoard {
  /** Its view: the body, then the pieces. */
  readonly KillComp?: string;
  /** What the knife has to strike off each piece. */
  readonly ScaleHp: number;
  /** What each piece is worth. */
  readonly value: number;
}

/** A board with a fish, a knife that follows finger or mouse, and pieces that come off by strokes to the right. */
export abstract class KnifeWnd<
  View extends BoardView,
  Data extends { readonly mapId: number },
> extends BaseWindow<View, Data> {
  protected m_mapId = 0;
  protected m_fishData: OnBoard | null = null;
  protected m_fish: Component | null = null;
  /** All pieces together. */
  protected m_allScale = 0;
  protected m_getScale = 0;
  protected m_lostScale = 0;
  /** Whether the fish has come and can be cut. */
  protected m_fishShowEnd = true;
  /** Whether the blade has met a piece of this fish. */
  protected m_isTouched = false;
  protected m_videoKnifeLevel = 0;
  protected pieces: Piece[] = [];

  private m_knife: Knife | null = null;
  /** Whose moves the knife follows; the mouse needs not be pressed. */
  private finger: number | null = null;
  private m_lastX = 0;
  private lastY = 0;
  private m_showTips = true;
  /** Whether the player has cut anything since the game began. */
  private knowsHow = false;
  private readonly trail = new BladeTrail();
  private readonly bursts = new Bursts();
  private readonly flying = new FlyingPieces();
  private combo!: Combo;

  /** How near the blade's left side a piece still notices it, px. */
  protected abstract readonly behind: number;
  protected abstract readonly tooHard: string;
  protected abstract readonly bar: ProgressBar;

  constructor(view: ViewClass<View>) {
    super(view);
    this.isFullWindow = true;
    this.covers = true;
    this.showEffect = false;
  }

  /** What comes on the board next. */
  protected abstract nextFish(): OnBoard | null;
  /** A piece has come off. */
  protected abstract onCut(piece: Piece): void;
  /** A piece has taken a blow and still sits. */
  protected abstract onResist(piece: Piece, isFast: boolean): void;

  protected override onConstruct(): void {
    const { m_mouseComp, m_skComp, m_combo, m_hand } = this.view;
    m_mouseComp.listen('pointerDown', this, this.onMouseDown);
    m_mouseComp.listen('pointerMove', this, this.onMouseMove);
    m_mouseComp.listen('pointerUp', this, () => this.combo.end());
    m_skComp.addScript(this.trail);
    m_skComp.addScript(this.bursts);
    m_skComp.addScript(this.flying);
    this.combo = m_combo.addScript(new Combo([m_mouseComp]));
    const fish = () => (this.wantsHelp ? this.m_fish : null);
    m_hand.addScript(new FirstStroke(fish, (x, y) => this.m_knife?.moveTo(x, y)));
  }

  protected override onShow(): void {
    super.onShow();
    this.m_mapId = this.uiOpenData!.mapId;
    this.m_videoKnifeLevel = GameData.inst.getKnifeLevel(this.m_mapId);
    EventBus.On(EventNames.MVC_FISH_NEXT_SK, this, this.showFish);
    EventBus.On(EventNames.MVC_FISH_OUT_CABIN, this, this.close);
    EventBus.On(EventNames.MVC_VIDEO_KNIFE, this, this.onWndVideo);
    this.m_fishShowEnd = true;
    this.m_showTips = true;
    this.finger = null;
    this.initKnife();
    this.showFish();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }

  protected override onHide(): void {
    super.onHide();
    EventBus.offAllCaller(this);
    this.removeFish();
    this.m_knife?.dispose();
    this.m_knife = null;
    gameClock.clearAll(this);
  }

  private initKnife(): void {
    this.m_knife?.dispose();
    this.m_knife = new Knife(this.view.m_mouseComp, this.m_videoKnifeLevel);
  }

  /** The knife of a video, until the window closes. */
  private onWndVideo(): void {
    if (!this.m_fishData) return;
    this.m_videoKnifeLevel = getUpLevel(this.m_fishData.ScaleHp);
    this.initKnife();
  }

  // ---- The fish

  protected showFish(): void {
    if (!this.m_fishShowEnd) return;
    this.removeFish();
    const data = this.nextFish();
    const fish = data?.KillComp ? UIHelper.getComp('GameDivaZave', data.KillComp) : null;
    if (!data || !fish) return;
    this.m_fishData = data;
    this.m_fish = fish;
    this.m_fishShowEnd = false;
    this.m_isTouched = false;
    this.m_getScale = 0;
    this.m_lostScale = 0;
    this.pieces = fish.children.slice(1).map((piece) => new Piece(piece, data.ScaleHp));
    this.m_allScale = this.pieces.length * data.value;
    this.bar.max = this.m_allScale;
    this.showProgress();

    const { m_mouseComp } = this.view;
    fish.touchable = false;
    m_mouseComp.addChild(fish.moveTo((m_mouseComp.width - fish.width) / 2, m_mouseComp.height));
    const y = (m_mouseComp.height - fish.height) / 2;
    Tween.to(fish, { y }, ENTRY_MS, { ease: 'linear', done: () => this.onFishShown(data) });
  }

  private onFishShown({ ScaleHp }: OnBoard): void {
    this.m_fishShowEnd = true;
    if (this.m_knife && this.m_knife.record.Atk < ScaleHp) {
      WindowMgr.Instance.openWindow(DivaZaveKnifeTrialWindow, { level: getUpLevel(ScaleHp) });
    }
  }

  /** Takes the fish off the board, also one that still comes. */
  protected removeFish(): void {
    this.m_fish?.dispose();
    this.m_fish = null;
    this.pieces = [];
    this.m_fishShowEnd = true;
  }

  private showProgress(): void {
    const got = this.m_getScale * (this.m_fishData?.value ?? 0);
    this.view.m_fishScale.text = `${got}/${this.m_allScale}`;
    this.bar.value = got;
  }

  private get wantsHelp(): boolean {
    return !this.knowsHow && this.m_fishShowEnd && WindowMgr.Instance.frontWindow === this;
  }

  // ---- The knife

  private onMouseDown({ id, x, y }: PointerEvent): void {
    this.finger = id;
    this.m_lastX = x;
    this.lastY = y;
    this.combo.end();
    if (this.m_fishShowEnd) this.m_knife?.moveTo(x, y);
  }

  private onMouseMove({ id, x, y }: PointerEvent): void {
    if (id !== this.finger) {
      if (this.finger !== null && input.isHeld(this.finger)) return;
      // Another one goes on from where it is.
      this.finger = id;
      this.m_lastX = x;
      this.lastY = y;
    }
    const by = { x: x - this.m_lastX, y: y - this.lastY };
    this.m_lastX = x;
    this.lastY = y;
    this.m_knife?.moveTo(x, y);
    if (by.x > 0 && this.m_fishShowEnd && this.m_fish) this.cut(this.m_fish, by);
    else if (by.x < 0) this.combo.end();
  }

  private cut(fish: Component, by: { readonly x: number; readonly y: number }): void {
    const { m_knife } = this;
    if (!m_knife) return;
    this.trail.follow(m_knife.edgeIn(this.view.m_skComp));
    for (const piece of meet(this.pieces, m_knife.edgeIn(fish), by, this.behind)) {
      this.m_isTouched = true;
      piece.hp -= m_knife.record.Atk;
      if (piece.hp <= 0) this.takeOff(piece, by.x);
      else {
        this.onResist(piece, by.x >= FAST);
        this.showTips();
      }
    }
    this.showProgress();
    this.onStroke();
  }

  private takeOff(piece: Piece, speed: number): void {
    this.m_getScale++;
    this.knowsHow = true;
    this.pieces.splice(this.pieces.indexOf(piece), 1);
    this.flying.add(piece.object, speed);
    this.bursts.playScaleEffect(piece.object.x, piece.object.y);
    this.combo.add();
    this.onCut(piece);
  }

  /** Runs after each move that could cut. */
  protected onStroke(): void {}

  private showTips(): void {
    if (!this.m_showTips) return;
    this.m_showTips = false;
    Tips.showTips(this.tooHard);
    gameClock.once(TIP_PAUSE_MS, this, this.allowTips);
  }

  private allowTips(): void {
    this.m_showTips = true;
  }
}
