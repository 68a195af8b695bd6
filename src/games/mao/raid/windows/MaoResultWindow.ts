import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import { pictureOf } from '../../goods/goods.ts';
import { ResultShootWnd } from '../../ui/DovaVev.gen.ts';
import { allBosses, bossOf, isBeaten } from '../bosses.ts';

interface RaidResult {
  readonly win: boolean;
  readonly isBoss: boolean;
  /** The boss's `ID`. */
  readonly level?: number | undefined;
}

/** Pieces of the mecha for a raid that was won. */
const PIECES = { soldiers: 1, boss: 2 } as const;

/** How a raid has ended. The pieces are there at once; a video brings as many again. */
export class MaoResultWindow extends PopUp<ResultShootWnd, RaidResult> {
  private amount = 0;

  constructor() {
    super(ResultShootWnd, { endsRound: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_homeBtn, () => this.dismiss(EventNames.MVC_Mao_GO_HOME));
    this.addButton(this.view.m_dbBtn, () => {
      if (this.amount) watchVideo(this, () => this.double());
    });
  }

  protected override onShow(): void {
    super.onShow();
    const { win = false, isBoss = false, level } = this.uiOpenData ?? {};
    const { m_win, m_over, m_wanted, m_victory, m_defeat } = this.view;
    for (const { m_place } of [m_wanted, m_victory, m_defeat])
      m_place.m_map.selectedIndex = GameData.inst.GameLevel;
    m_win.selectedPage = win ? 'won' : 'lost';
    m_over.selectedPage = isBoss ? 'boss' : 'soldiers';
    m_wanted.m_icon.icon = pictureOf(bossOf(level).Icon);
    this.amount = win ? PIECES[isBoss ? 'boss' : 'soldiers'] : 0;
    this.view.m_rateTF.text = `X ${this.amount}`;
    if (win) this.view.m_news.text = isBoss ? newsOfBosses() : newsOfSoldiers();
    GameData.inst.pieceNum += this.amount;
    SoundMgr.instance.playSound(win ? 'Dav/won' : 'Dav/lost');
  }

  private double(): void {
    GameData.inst.pieceNum += this.amount;
    this.dismiss(EventNames.MVC_Mao_GO_HOME);
  }
}

/** Whoever has the mecha needs no more pieces, and hears that before he doubles them. */
const newsOfSoldiers = (): string =>
  `${GameData.inst.hasJJ ? '机甲已经造好' : '得到机甲零件'}，捡到的东西都在背包里`;

/** How many are still to be beaten; whoever has beaten all of them hears what else there is. */
function newsOfBosses(): string {
  const bosses = allBosses();
  const beaten = bosses.filter(isBeaten).length;
  return beaten < bosses.length
    ? `已击败首领 ${beaten}/${bosses.length}，捡到的东西都在背包里`
    : `${bosses.length} 个首领全部击败，战场归你了！\n接下来集齐${GameData.inst.hasJJ ? '' : '机甲、'}稀有神枪和皮肤吧`;
}
