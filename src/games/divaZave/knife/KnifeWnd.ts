import type { PointData } from 'pixi.js';
import { DateUtil } from '#core/DateUtil';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { gameClock, Tween } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';
import type { ViewClass } from '#shell/window/BaseWindow';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Button, Component, ProgressBar, TextField } from '#toolkit';
import type { KnifeCombo } from '../ui/GameDivaZave.gen.ts';
import { CutEffects } from './board/CutEffects.ts';
import { FirstStroke } from './board/FirstStroke.ts';
import { getUpLevel } from './board/Knife.ts';
import { KnifeHand } from './board/KnifeHand.ts';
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

interface Words {
  readonly tooHard: string;
  /** On the button that ends the work: before anything has come off, and then. */
  readonly givenUp: string;
  readonly done: string;
}

/** A board with a fish, whose pieces come off by strokes of the knife to the right. */
export abstract class KnifeWnd<
  View extends BoardView,
  Data extends { readonly mapId: number },
> extends BaseWindow<View, Data> {
  protected m_mapId = 0;
  protected m_fishData: OnBoard | null = null;
  protected m_fish: Component | null = null;
  /** What all pieces are worth together. */
  protected m_allScale = 0;
  protected m_getScale = 0;
  protected m_lostScale = 0;
  /** Whether the board is ready: nothing still comes. */
  protected m_fishShowEnd = true;
  /** Whether the blade has met a piece of this fish. */
  protected m_isTouched = false;
  protected m_videoKnifeLevel = 0;
  protected pieces: Piece[] = [];

  /** When the latest hit was heard. */
  private m_soundTimer1 = 0;
  private m_showTips = true;
  /** Whether the player has cut anything since the game began. */
  private knowsHow = false;
  private hand!: KnifeHand;
  private effects!: CutEffects;

  /** How near the blade's left side a piece still notices it, px. */
  protected abstract readonly behind: number;
  protected abstract readonly words: Words;
  protected abstract readonly bar: ProgressBar;
  protected abstract readonly doneBtn: Button;

  constructor(view: ViewClass<View>) {
    super(view);
    this.isFullWindow = true;
    this.covers = true;
    this.showEffect = false;
    this.nativeAd = NativeAdType.Other;
  }

  /** What comes on the board next. */
  protected abstract nextFish(): OnBoard | null;
  /** A piece has taken a blow and still sits. */
  protected abstract onResist(piece: Piece, isFast: boolean): void;
  /** The last piece that could come off has done so. */
  protected abstract onFinished(): void;

  protected override onConstruct(): void {
    const { view } = this;
    this.effects = new CutEffects(view);
    view.m_mouseComp.listen('pointerUp', this, () => this.effects.endStroke());
    const help = view.m_hand.addScript(
      new FirstStroke(
        () => (this.wantsHelp ? this.m_fish : null),
        (x, y) => this.hand.m_knife?.moveTo(x, y),
      ),
    );
    this.hand = view.m_mouseComp.addScript(
      new KnifeHand(
        (by) => this.onMove(by),
        () => help.wait(),
      ),
    );
  }

  protected override onShow(): void {
    super.onShow();
    this.m_mapId = this.uiOpenData!.mapId;
    this.m_videoKnifeLevel = GameData.inst.getKnifeLevel(this.m_mapId);
    EventBus.On(EventNames.MVC_FISH_NEXT_SK, this, this.showFish);
    EventBus.On(EventNames.MVC_FISH_OUT_CABIN, this, this.close);
    EventBus.On(EventNames.MVC_VIDEO_KNIFE, this, this.onWndVideo);
    this.m_showTips = true;
    this.hand.initKnife(this.m_videoKnifeLevel);
    this.showFish();
  }

  protected override onHide(): void {
    super.onHide();
    EventBus.offAllCaller(this);
    this.removeFish();
    this.hand.putDown();
    gameClock.clearAll(this);
  }

  /** The knife of a video, until the window closes. */
  private onWndVideo(): void {
    if (!this.m_fishData) return;
    this.m_videoKnifeLevel = getUpLevel(this.m_fishData.ScaleHp);
    this.hand.initKnife(this.m_videoKnifeLevel);
  }

  // ---- The fish

  protected showFish(): void {
    if (!this.m_fishShowEnd) return;
    this.removeFish();
    this.m_getScale = 0;
    this.m_lostScale = 0;
    const data = this.nextFish();
    const fish = data?.KillComp ? UIHelper.getComp('GameDivaZave', data.KillComp) : null;
    if (!data || !fish) return;
    this.m_fishData = data;
    this.m_fish = fish;
    this.m_fishShowEnd = false;
    this.m_isTouched = false;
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
    if ((this.hand.m_knife?.record.Atk ?? 0) >= ScaleHp) return;
    WindowMgr.Instance.openWindow(DivaZaveKnifeTrialWindow, { level: getUpLevel(ScaleHp) });
  }

  /** Clears the board, also of a fish that still comes. */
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
    this.doneBtn.text = got > 0 ? this.words.done : this.words.givenUp;
  }

  /** Whether nothing is left on the fish that the knife could take off. */
  protected get isFinished(): boolean {
    return this.m_fish !== null && this.pieces.every(({ isLoose }) => isLoose);
  }

  private get wantsHelp(): boolean {
    const isReady = this.m_fishShowEnd && !this.hand.isHolding && WindowMgr.Instance.frontWindow === this;
    return !this.knowsHow && !this.isFinished && isReady;
  }

  // ---- The knife

  private onMove(by: PointData): void {
    if (by.x > 0 && this.m_fishShowEnd && this.m_fish) this.cut(this.m_fish, by);
    else if (by.x < 0) this.effects.endStroke();
  }

  private cut(fish: Component, by: PointData): void {
    const { m_knife } = this.hand;
    if (!m_knife) return;
    this.effects.swing(m_knife);
    const met = meet(this.pieces, m_knife.edgeIn(fish), by, this.behind);
    if (met.length === 0) return;
    for (const piece of met) {
      this.m_isTouched = true;
      piece.hp -= m_knife.record.Atk;
      if (piece.hp <= 0) this.takeOff(piece, by.x);
      else {
        this.onResist(piece, by.x >= FAST);
        this.showTips();
      }
    }
    this.showProgress();
    if (this.isFinished) this.onFinished();
  }

  private takeOff(piece: Piece, speed: number): void {
    this.m_getScale++;
    this.knowsHow = true;
    this.pieces.splice(this.pieces.indexOf(piece), 1);
    this.effects.takeOff(piece, speed);
  }

  /** Many pieces are hit at once, but so many ms lie between two sounds. */
  protected playHit(sound: string, pauseMs: number): void {
    const now = DateUtil.getCrtTime();
    if (now - this.m_soundTimer1 <= pauseMs) return;
    this.m_soundTimer1 = now;
    SoundMgr.instance.playSound(sound);
  }

  private showTips(): void {
    if (!this.m_showTips) return;
    this.m_showTips = false;
    Tips.showTips(this.words.tooHard);
    gameClock.once(TIP_PAUSE_MS, this, this.allowTips);
  }

  private allowTips(): void {
    this.m_showTips = true;
  }
}
