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
import type { Button, Component, ProgressBar, TextField } from '#toolkit';
import { isNewcomer } from '../isNewcomer.ts';
import type { KnifeCombo } from '../ui/GameDivaZave.gen.ts';
import { CutEffects } from './board/CutEffects.ts';
import { FirstStroke } from './board/FirstStroke.ts';
import type { OnBoard } from './board/FishOnBoard.ts';
import { FishOnBoard } from './board/FishOnBoard.ts';
import { getUpLevel } from './board/Knife.ts';
import { KnifeChoice } from './board/KnifeChoice.ts';
import { KnifeHand } from './board/KnifeHand.ts';
import { Parts } from './board/Parts.ts';
import type { Piece } from './board/Piece.ts';
import { DivaZaveKnifeTrialWindow } from './DivaZaveKnifeTrialWindow.ts';

/** The first fish comes with the board, those after it at once. */
const ENTRY_MS = 1000;
const NEXT_ENTRY_MS = 450;
const TIP_PAUSE_MS = 5000;
/** A stroke of so many px a step is a fast one: it may knock loose what it does not cut. */
const FAST = 20;

/** What both boards have. */
interface BoardView extends Component {
  readonly m_fishScale: TextField;
  readonly m_mouseComp: Component;
  readonly m_skComp: Component;
  readonly m_combo: KnifeCombo;
  readonly m_hand: Component;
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
> extends GameScreen<View, Data> {
  protected m_mapId = 0;
  protected m_fish: FishOnBoard | null = null;
  protected knives!: KnifeChoice;
  protected effects!: CutEffects;
  private hand!: KnifeHand;
  private parts: Parts | null = null;
  /** Whether the fish lies there, if there is one: nothing still comes. */
  private isReady = true;
  /** Whether the player has cut anything since the game began. */
  private knowsHow = false;
  /** When he was last told that his knife is too weak. */
  private toldAt = Number.NEGATIVE_INFINITY;

  /** How near the blade's left side a piece still notices it, px. */
  protected abstract readonly behind: number;
  protected abstract readonly words: Words;
  protected abstract readonly bar: ProgressBar;
  protected abstract readonly doneBtn: Button;

  constructor(view: ViewClass<View>) {
    super(view, { nativeAd: NativeAdType.Other });
  }

  /** What comes on the board next. */
  protected abstract nextFish(): OnBoard | null;
  /** A piece has taken a blow and still sits. */
  protected abstract onResist(piece: Piece, isFast: boolean): void;
  /** The last piece that could come off has done so. */
  protected abstract onFinished(): void;

  protected override onConstruct(): void {
    const { view } = this;
    this.effects = new CutEffects(view, this.bar);
    view.m_mouseComp.listen('pointerUp', this, () => this.effects.endStroke());
    const help = view.m_hand.addScript(
      new FirstStroke(
        () => this.lesson,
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
    this.knives = new KnifeChoice(this.m_mapId);
    EventBus.On(EventNames.MVC_FISH_NEXT_SK, this, this.showFish);
    EventBus.On(EventNames.MVC_FISH_OUT_CABIN, this, this.close);
    EventBus.On(EventNames.MVC_VIDEO_KNIFE, this, this.onWndVideo);
    this.toldAt = Number.NEGATIVE_INFINITY;
    this.showFish(ENTRY_MS);
  }

  protected override onHide(): void {
    super.onHide();
    this.removeFish();
    this.hand.putDown();
    gameClock.clearAll(this);
  }

  /** The knife of a video, until the window closes. */
  private onWndVideo(): void {
    if (!this.m_fish) return;
    this.knives.level = getUpLevel(this.m_fish.record.ScaleHp);
    this.hand.initKnife(this.knives.level);
  }

  // ---- The fish

  private showFish(entryMs = NEXT_ENTRY_MS): void {
    if (!this.isReady) return;
    this.removeFish();
    const record = this.nextFish();
    const view = record?.KillComp ? UIHelper.getComp('GameDivaZave', record.KillComp) : null;
    if (!record || !view) return;
    this.hand.initKnife(this.knives.levelFor(record));
    this.m_fish = new FishOnBoard(view, record);
    this.parts = new Parts(this.m_fish, this.view.m_mouseComp);
    this.isReady = false;
    this.showProgress(this.m_fish);

    const { m_mouseComp } = this.view;
    view.touchable = false;
    const { x, y } = this.parts.place;
    m_mouseComp.addChild(view.moveTo(x, m_mouseComp.height));
    m_mouseComp.pin(view, 'middle', 'start');
    Tween.to(view, { y }, entryMs, { ease: 'linear', done: () => this.onFishShown(record) });
  }

  private onFishShown(fish: OnBoard): void {
    this.isReady = true;
    if (this.knives.isLent(fish)) Tips.showTips('第一条鱼，借你一把快刀！');
    else if (this.knives.isTooWeak(fish)) {
      WindowMgr.Instance.openWindow(DivaZaveKnifeTrialWindow, { level: getUpLevel(fish.ScaleHp) });
    }
  }

  /** Clears the board, also of a fish that still comes. */
  protected removeFish(): void {
    this.m_fish?.view.dispose();
    this.m_fish = null;
    this.isReady = true;
  }

  private showProgress({ got, m_allScale }: FishOnBoard): void {
    this.view.m_fishScale.text = `${got}/${m_allScale}`;
    this.bar.max = m_allScale;
    this.bar.value = got;
    this.doneBtn.text = got > 0 ? this.words.done : this.words.givenUp;
  }

  /** What a newcomer is shown the first stroke on. */
  private get lesson(): DisplayObject | null {
    const { m_fish, hand } = this;
    if (!m_fish || m_fish.isFinished || this.knowsHow || !isNewcomer(this.m_mapId)) return null;
    const isWaiting = this.isReady && !hand.isHolding && WindowMgr.Instance.topFullWindow === this;
    return isWaiting ? m_fish.view : null;
  }

  // ---- The knife

  private onMove(by: PointData): void {
    if (by.x > 0 && this.isReady && this.m_fish) this.cut(this.m_fish, by);
    else if (by.x < 0) this.effects.endStroke();
  }

  private cut(fish: FishOnBoard, by: PointData): void {
    const { m_knife, speed } = this.hand;
    if (!m_knife) return;
    this.effects.swing(m_knife);
    const { off, held } = fish.strike(m_knife.edgeIn(fish.view), by, this.behind, m_knife.record.Atk);
    if (off.length + held.length === 0) return;
    for (const piece of off) this.effects.takeOff(piece, speed);
    for (const piece of held) this.onResist(piece, speed >= FAST);
    if (held.length > 0) this.tellTooHard();
    this.knowsHow ||= off.length > 0;
    this.showProgress(fish);
    this.parts?.slideOn();
    if (!fish.isFinished) return;
    this.effects.finish(fish.view);
    this.onFinished();
  }

  private tellTooHard(): void {
    if (gameClock.now - this.toldAt < TIP_PAUSE_MS) return;
    this.toldAt = gameClock.now;
    Tips.showTips(this.words.tooHard);
  }
}
