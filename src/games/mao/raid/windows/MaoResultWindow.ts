import { EventNames } from '#core/EventNames';
import type { MaoBoss } from '#core/rows/dav';
import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import { pictureUrl } from '../../goods/goods.ts';
import { isMechaBuilt } from '../../goods/worn.ts';
import { ResultShootWnd } from '../../ui/DovaVev.gen.ts';
import { allBosses, bossOf, isBossDefeated } from '../bosses.ts';

interface RaidResult {
  readonly win: boolean;
  readonly isBoss: boolean;
  /** `ID` of the boss. */
  readonly level?: number | undefined;
}

/** Pieces of the mecha that the player gets for a victory. */
const MECHA_PIECES_FOR_VICTORY = { soldiers: 1, boss: 2 } as const;

/** Shows whether the raid was won. The player gets the pieces at once and can double them with a video. */
export class MaoResultWindow extends PopUp<ResultShootWnd, RaidResult> {
  private pieceCount = 0;

  constructor() {
    super(ResultShootWnd, { endsRound: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_homeBtn, () => this.dismiss(EventNames.MVC_Mao_GO_HOME));
    this.addButton(this.view.m_dbBtn, () => this.offerDoublePieces());
  }

  /** Gives the player pieces of the mecha for a victory. */
  protected override onShow(): void {
    super.onShow();
    const { win = false, isBoss = false, level } = this.uiOpenData ?? {};
    const enemyType = isBoss ? 'boss' : 'soldiers';
    this.pieceCount = win ? MECHA_PIECES_FOR_VICTORY[enemyType] : 0;
    this.prepareOutcomePictures(bossOf(level));
    this.showResult(win, enemyType);
    GameData.inst.pieceNum += this.pieceCount;
    SoundMgr.instance.playSound(win ? 'Dav/won' : 'Dav/lost');
  }

  private showResult(win: boolean, enemyType: keyof typeof MECHA_PIECES_FOR_VICTORY): void {
    const { m_win, m_over, m_rateTF, m_news } = this.view;
    m_win.selectedPage = win ? 'won' : 'lost';
    m_over.selectedPage = enemyType;
    m_rateTF.text = `X ${this.pieceCount}`;
    if (win) m_news.text = enemyType === 'boss' ? bossSummary() : soldierSummary();
  }

  /** Prepares the pictures of all outcomes. The pages of the window show one of them. */
  private prepareOutcomePictures(boss: MaoBoss): void {
    const { m_wanted: wantedPoster, m_victory, m_defeat } = this.view;
    for (const { m_place } of [wantedPoster, m_victory, m_defeat])
      m_place.m_map.selectedIndex = GameData.inst.GameLevel;
    wantedPoster.m_icon.icon = pictureUrl(boss.Icon);
  }

  private offerDoublePieces(): void {
    if (this.pieceCount) watchVideo(this, () => this.doublePieces());
  }

  private doublePieces(): void {
    GameData.inst.pieceNum += this.pieceCount;
    this.dismiss(EventNames.MVC_Mao_GO_HOME);
  }
}

/** Says whether the mecha is already built, because then the player doesn't need more pieces. */
const soldierSummary = (): string =>
  `${isMechaBuilt() ? '机甲已经造好' : '得到机甲零件'}，捡到的东西都在背包里`;

/** Shows how many bosses are defeated. After the last one, it suggests what to collect next. */
function bossSummary(): string {
  const bosses = allBosses();
  const defeatedCount = bosses.filter(isBossDefeated).length;
  if (defeatedCount < bosses.length)
    return `已击败首领 ${defeatedCount}/${bosses.length}，捡到的东西都在背包里`;
  const mechaGoal = isMechaBuilt() ? '' : '机甲、';
  return `${bosses.length} 个首领全部击败，战场归你了！\n接下来集齐${mechaGoal}稀有神枪和皮肤吧`;
}
