import { SoundMgr } from '#core/SoundMgr';
import { PointingHand } from '#shell/effects/PointingHand';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Button, ProgressBar } from '#toolkit';
import type { DivaZaveSeaMonsterRecord } from '../data/DivaZaveSeaMonsters.ts';
import { DivaZaveCleanFishList } from '../data/DivaZaveSeaMonsters.ts';
import { dueCoins } from '../dueCoins.ts';
import { CleanFishWnd as View } from '../ui/GameDivaZave.gen.ts';
import type { Piece } from './board/Piece.ts';
import { DivaZaveCleanResultWindow } from './DivaZaveCleanResultWindow.ts';
import { KnifeWnd } from './KnifeWnd.ts';

/** What was only knocked loose pays nothing. */
const LOOSE_TINT = 0x8a8f98;
/** What has taken blows shows it. */
const CRACKED_TINT = 0xffc9a8;

interface OpenData {
  readonly mapId: number;
  /** The row of `DivaZaveCleanFishList`. */
  readonly clearIndex: number;
}

/** A guest from the deep gets its barnacles scraped off and pays for each. */
export class CleanFishWnd extends KnifeWnd<View, OpenData> {
  protected readonly behind = 80;
  protected readonly words = {
    tooHard: '藤壶太硬了，可去强化刀具！',
    givenUp: '不刮了',
    done: '刮好了',
  };

  constructor() {
    super(View);
  }

  protected override get bar(): ProgressBar {
    return this.view.m_ground.m_bar;
  }

  protected override get doneBtn(): Button {
    return this.view.m_okBtn;
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.addButton(this.view.m_okBtn, () => this.finish());
    this.view.m_okHand.addScript(
      new PointingHand(() => (this.m_fish?.isFinished ? this.view.m_okBtn : null)),
    );
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playSound('DivaZave/openWnd');
  }

  /** Each barnacle pays its share, in whole coins together. */
  private finish(): void {
    const { m_fish, guest } = this;
    const Coin = m_fish ? Math.floor((m_fish.got * guest.Coin) / m_fish.m_allScale) : 0;
    dueCoins[this.m_mapId]!.value = Coin;
    this.close();
    WindowMgr.Instance.openWindow(DivaZaveCleanResultWindow, { Coin });
  }

  private get guest(): DivaZaveSeaMonsterRecord {
    return DivaZaveCleanFishList[this.uiOpenData!.clearIndex]!;
  }

  protected override nextFish(): DivaZaveSeaMonsterRecord {
    return this.guest;
  }

  protected override onFinished(): void {
    SoundMgr.instance.playSound('DivaZave/perfect');
  }

  protected override onResist(piece: Piece, isFast: boolean): void {
    if (isFast) this.effects.playHit('DivaZave/hardHit', 20);
    else this.effects.playHit('DivaZave/scrape', 500);
    piece.isLoose = isFast && Math.random() > 0.5;
    piece.object.tint = piece.isLoose ? LOOSE_TINT : CRACKED_TINT;
  }
}
