import { SoundMgr } from '#core/SoundMgr';
import { flyReward } from '#shell/effects/flyReward';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import { UIHelper } from '#shell/UIHelper';
import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import type { GameUI, GameWnd } from '../ui/GameDivaZave.gen.ts';
import { CatchBanner } from '../ui/GameDivaZave.gen.ts';

/** Fish of this grade or higher are announced with a banner. */
const MIN_FISH_GRADE_FOR_BANNER = 4;
const BANNER_Y = 190;

/** Lets a caught fish fly to the counter of the catch, and announces big fish. */
export function showCatch({ m_game, m_gameUI }: GameWnd, fishId: number): void {
  const { Img, Name, xx: grade } = DivaZaveFishList[fishId]!;
  const picture = UIHelper.getItemURL('GameDivaZave', Img);
  // Treasures have no name.
  const isBigFish = grade >= MIN_FISH_GRADE_FOR_BANNER && Name !== '';
  SoundMgr.instance.playSound(isBigFish ? 'DivaZave/bigCatch' : 'DivaZave/catch');
  m_gameUI.m_getMove.play();
  flyReward(m_gameUI, picture, m_game.m_hook, m_gameUI.m_diveInfo.m_fish);
  if (isBigFish) showBanner(m_gameUI, picture, Name);
}

function showBanner(ui: GameUI, picture: string, fishName: string): void {
  const banner = CatchBanner.createInstance();
  banner.m_icon.icon = picture;
  banner.m_title.text = fishName;
  playEffectOnce(ui, banner, ui.width / 2, BANNER_Y, banner.m_show);
}
