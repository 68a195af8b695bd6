import { GameData } from '#savedata/GameData';
import { middleOf } from '#shell/map/boxes';
import { click } from '#tests/harness/fingers';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { DuVuAttrKind, levelOf } from '../../../src/games/duVu/attributes.ts';
import { HomeMap } from '../../../src/games/duVu/ui/GameDuVu.gen.ts';
import { DuVuAttributeWnd } from '../../../src/games/duVu/windows/DuVuAttributeWnd.ts';
import { DuVuMapSelectWnd } from '../../../src/games/duVu/windows/DuVuMapSelectWnd.ts';
import { DuVuResultWnd } from '../../../src/games/duVu/windows/DuVuResultWnd.ts';
import { ReLifeWnd } from '../../../src/games/duVu/windows/ReLifeWnd.ts';
import type { PlayStyle } from '../../node/games/duVuHero.ts';
import { foes, game, Hero, isOpen } from '../../node/games/duVuHero.ts';
import type { Diary } from '../Diary.ts';
import { playFor } from '../Diary.ts';

interface Player extends PlayStyle {
  /** The button of the map that he goes for. */
  readonly way: 'btnLevel0' | 'btnWx';
  /** How often he pays for his life by a video. */
  readonly videos: number;
}

const attentive = { decisionIntervalMs: 200, dodgesAfterMs: 350, actShare: 1, hurries: false } as const;
const sleepy = {
  decisionIntervalMs: 600,
  dodgesAfterMs: Number.POSITIVE_INFINITY,
  actShare: 0.5,
  hurries: false,
};
export const players = {
  steady: { ...attentive, way: 'btnLevel0', videos: 0 },
  clumsy: { ...sleepy, way: 'btnLevel0', videos: 0 },
  passer: { ...attentive, hurries: true, way: 'btnLevel0', videos: 1 },
  circler: { ...attentive, way: 'btnWx', videos: 1 },
} satisfies Record<string, Player>;

/** What everybody likes who has learnt all that the hand shows: life, defence, attack and the gourd. */
const TASTES = ['att0', 'att3', 'att4', 'att8', 'att9'] as const;

function learn(): void {
  if (tapWhereHandPoints()) return;
  if (GameData.inst.duvuSkillPoint > 0) {
    click('DuVuAttributeWnd/tab1');
    click(`DuVuAttributeWnd/${TASTES[Math.floor(Math.random() * TASTES.length)]}`);
    click('DuVuAttributeWnd/pBtn');
  } else click('DuVuAttributeWnd/closeBtn');
}

/** Looks once at the screen, and does what has to be done there. */
export function actOnce(hero: Hero, way: Player['way'] = 'btnLevel0'): void {
  const [map] = game().m_game.m_gameMap.children;
  if (isOpen(DuVuAttributeWnd)) learn();
  else if (isOpen(ReLifeWnd)) click('ReLifeWnd/BtnClose');
  else if (isOpen(DuVuResultWnd)) click('DuVuResultWnd/BtnClose');
  else if (isOpen(DuVuMapSelectWnd)) click(`DuVuMapSelectWnd/${way}`);
  else if (!(map instanceof HomeMap)) hero.actOnce();
  else if (game().m_gameUI.m_handBtn.data === 'leave') click('DuVuGameWnd/handBtn');
  else hero.goTo(middleOf(map.m_gq0.boundsInParent()));
}

const runner = new Hero(players.passer);

/** One look on the way home. Only its end leads out of a fight: he runs among his foes until they fell him. */
export function leaveFight(): void {
  const last = foes().at(-1);
  if (game().m_gameUI.m_backBtn.visible) click('DuVuGameWnd/backBtn');
  else if (last) runner.goTo(last);
}

export function play(name: keyof typeof players): Diary {
  const player: Player = players[name];
  const hero = new Hero(player);
  let { videos } = player;
  let hasWon = false;
  const act = () => {
    if (isOpen(ReLifeWnd) && videos-- > 0) click('ReLifeWnd/videoBtn');
    else {
      hasWon ||= isOpen(DuVuResultWnd) && game().m_gameUI.m_SXComp.m_barH.value > 0;
      actOnce(hero, player.way);
    }
  };
  const milestones = () => {
    const [combo, charge] = [levelOf(DuVuAttrKind.GunQing), levelOf(DuVuAttrKind.GunZHong)];
    return [
      `level ${GameData.inst.duvuLevel}`,
      `combo ${combo}`,
      `charge ${charge}`,
      ...(hasWon ? ['won'] : []),
    ];
  };
  process.stdout.write(`${name}\n`);
  return playFor(60, { decisionIntervalMs: player.decisionIntervalMs, act, milestones });
}
