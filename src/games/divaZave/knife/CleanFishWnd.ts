import { SoundMgr } from '#core/SoundMgr';
import { PointingHand } from '#shell/effects/PointingHand';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { ProgressBar } from '#toolkit';
import type { DivaZaveSeaMonsterRecord } from '../data/DivaZaveSeaMonsters.ts';
import { DivaZaveCleanFishList } from '../data/DivaZaveSeaMonsters.ts';
import { CleanFishWnd as View } from '../ui/GameDivaZave.gen.ts';
import { unpaidCoins } from '../unpaidCoins.ts';
import type { Piece } from './board/Piece.ts';
import { DivaZaveCleanResultWindow } from './DivaZaveCleanResultWindow.ts';
import { isKnockedLooseByChance, KnifeWnd } from './KnifeWnd.ts';

/** Colour of barnacles that were only knocked loose. They pay nothing. */
const LOOSE_BARNACLE_TINT = 0x8a8f98;
/** Colour of barnacles that need another hit. */
const CRACKED_BARNACLE_TINT = 0xffc9a8;
/** Smallest times between two sounds. */
const FAST_HIT_SOUND_INTERVAL_MS = 20;
const SCRAPE_SOUND_INTERVAL_MS = 500;

interface OpenData {
  readonly mapId: number;
  /** Row of the monster in `DivaZaveCleanFishList`. */
  readonly clearIndex: number;
}

/** The player scrapes barnacles off a sea monster, which pays coins for them. */
export class CleanFishWnd extends KnifeWnd<View, OpenData> {
  protected readonly pieceSearchMargin = 80;
  protected readonly tooHardHint = '藤壶太硬了，可去强化刀具！';

  constructor() {
    super(View);
  }

  protected override get progressBar(): ProgressBar {
    return this.view.m_ground.m_bar;
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.addButton(this.view.m_okBtn, () => this.finishCleaning());
    this.view.m_okHand.addScript(
      new PointingHand(() => (this.m_fish?.isFishFinished ? this.view.m_okBtn : null)),
    );
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playSound('DivaZave/openWnd');
  }

  private finishCleaning(): void {
    const coins = this.earnedCoins;
    unpaidCoins[this.m_mapId]!.value = coins;
    this.close();
    WindowMgr.Instance.openWindow(DivaZaveCleanResultWindow, { Coin: coins });
  }

  /**
   * Coins for the barnacles that were scraped off. Each earns an equal share of the monster's coins. Only the total is
   * rounded down.
   */
  private get earnedCoins(): number {
    const { m_fish: monster, monsterRecord } = this;
    return monster ? Math.floor((monster.cutValue * monsterRecord.Coin) / monster.m_allScale) : 0;
  }

  private get monsterRecord(): DivaZaveSeaMonsterRecord {
    return DivaZaveCleanFishList[this.uiOpenData!.clearIndex]!;
  }

  protected override prepareNextFish(): DivaZaveSeaMonsterRecord {
    return this.monsterRecord;
  }

  protected override onFinished(): void {
    SoundMgr.instance.playSound('DivaZave/perfect');
  }

  protected override onPieceResisted(piece: Piece, isFastStroke: boolean): void {
    if (isFastStroke) this.effects.playHitSound('DivaZave/hardHit', FAST_HIT_SOUND_INTERVAL_MS);
    else this.effects.playHitSound('DivaZave/scrape', SCRAPE_SOUND_INTERVAL_MS);
    piece.isLoose = isFastStroke && isKnockedLooseByChance();
    piece.object.tint = piece.isLoose ? LOOSE_BARNACLE_TINT : CRACKED_BARNACLE_TINT;
  }
}
