/*
 * Plays the fighting game in different styles and records how far each one gets. For every
 * decision, the open window is handled first, and only without one does the hero walk or fight. A
 * run keeps its own count of revivals and remembers a victory, while levels and skill points come
 * from the saved data. Leaving a fight early is a separate action that has to be repeated until
 * the player is out.
 */
import { GameData } from '#savedata/GameData';
import { middleOf } from '#shell/map/boxes';
import { click } from '#tests/harness/fingers';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { DuVuAttrKind, upgradeLevelOf } from '../../../src/games/duVu/attributes.ts';
import { HomeMap } from '../../../src/games/duVu/ui/GameDuVu.gen.ts';
import { DuVuAttributeWnd } from '../../../src/games/duVu/windows/DuVuAttributeWnd.ts';
import { DuVuMapSelectWnd } from '../../../src/games/duVu/windows/DuVuMapSelectWnd.ts';
import { DuVuResultWnd } from '../../../src/games/duVu/windows/DuVuResultWnd.ts';
import { ReLifeWnd } from '../../../src/games/duVu/windows/ReLifeWnd.ts';
import type { PlayStyle } from '../../node/games/duVuHero.ts';
import { enemies, game, Hero, isOpen } from '../../node/games/duVuHero.ts';
import type { Diary } from '../Diary.ts';
import { playFor } from '../Diary.ts';

/**
 * One object configures both the hero's fighting and the choices made in the windows.
 */
interface Player extends PlayStyle {
  /** The button of the map on which the player fights. */
  readonly mapButton: 'btnLevel0' | 'btnWx';
  /** The player watches at most this many videos to be revived. */
  readonly maxRevives: number;
}

const attentiveStyle = {
  decisionIntervalMs: 200,
  dodgeDelayMs: 350,
  actShare: 1,
  skipsMinions: false,
} as const;
const sleepyStyle = {
  decisionIntervalMs: 600,
  dodgeDelayMs: Number.POSITIVE_INFINITY,
  actShare: 0.5,
  skipsMinions: false,
};
/**
 * The check against the player type keeps the exact keys, so only these names can be passed when a
 * run is started.
 */
export const players = {
  steady: { ...attentiveStyle, mapButton: 'btnLevel0', maxRevives: 0 },
  clumsy: { ...sleepyStyle, mapButton: 'btnLevel0', maxRevives: 0 },
  'boss runner': { ...attentiveStyle, skipsMinions: true, mapButton: 'btnLevel0', maxRevives: 1 },
  'arena fighter': { ...attentiveStyle, mapButton: 'btnWx', maxRevives: 1 },
} satisfies Record<string, Player>;

/** The player buys these after the recommended upgrades: hit points, defence, attack and the gourd. */
const FAVOURITE_UPGRADES = ['att0', 'att3', 'att4', 'att8', 'att9'] as const;

function spendPoint(): void {
  // If the guide had something to tap, the turn ends here. Free points are spent only when it
  // doesn't, and the window closes once none are left. Several points therefore take several
  // calls.
  if (tapWhereHandPoints()) return;
  if (GameData.inst.duvuSkillPoint > 0) {
    click('DuVuAttributeWnd/tab1');
    // The random index runs from 0 to 4. For example, 0.5 gives 2, which is att4.
    click(`DuVuAttributeWnd/${FAVOURITE_UPGRADES[Math.floor(Math.random() * FAVOURITE_UPGRADES.length)]}`);
    click('DuVuAttributeWnd/pBtn');
  } else click('DuVuAttributeWnd/closeBtn');
}

/** Takes one action that fits the current screen. */
export function actOnce(hero: Hero, mapButton: Player['mapButton'] = 'btnLevel0'): void {
  const [map] = game().m_game.m_gameMap.children;
  // The order matters: the hero acts only when none of these four windows is open. Offers to be
  // revived are declined here, so a caller that wants to accept one must do so before calling
  // this.
  if (isOpen(DuVuAttributeWnd)) spendPoint();
  else if (isOpen(ReLifeWnd)) click('ReLifeWnd/BtnClose');
  else if (isOpen(DuVuResultWnd)) click('DuVuResultWnd/BtnClose');
  else if (isOpen(DuVuMapSelectWnd)) click(`DuVuMapSelectWnd/${mapButton}`);
  else if (!(map instanceof HomeMap)) hero.actOnce();
  else if (game().m_gameUI.m_handBtn.data === 'leave') click('DuVuGameWnd/handBtn');
  else hero.goTo(middleOf(map.m_gq0.boundsInParent()));
}

const enemySkipper = new Hero(players['boss runner']);

/**
 * Takes one action to leave the game. The player can only leave a fight by losing it, so they run among the enemies
 * until they are defeated.
 */
export function leaveFight(): void {
  // Without enemies this is undefined, and if the back button is hidden too, the call does
  // nothing.
  const lastEnemy = enemies().at(-1);
  if (game().m_gameUI.m_backBtn.visible) click('DuVuGameWnd/backBtn');
  else if (lastEnemy) enemySkipper.goTo(lastEnemy);
}

export function play(name: keyof typeof players): Diary {
  const player: Player = players[name];
  const hero = new Hero(player);
  // The count is a copy, so the shared player settings stay the same for the next run.
  let { maxRevives: remainingRevives } = player;
  let hasWon = false;
  const act = () => {
    // The count only drops while the revival window is open. With one revival allowed, the first
    // defeat finds 1 and plays the video. The second finds 0, so the window is closed instead.
    if (isOpen(ReLifeWnd) && remainingRevives-- > 0) click('ReLifeWnd/videoBtn');
    else {
      // The result has to be read before the next line, which closes its window. A victory means
      // that the bar is still above 0, and once noted it stays true for the rest of the run.
      hasWon ||= isOpen(DuVuResultWnd) && game().m_gameUI.m_SXComp.m_barH.value > 0;
      actOnce(hero, player.mapButton);
    }
  };
  const milestones = () => {
    const [combo, charge] = [upgradeLevelOf(DuVuAttrKind.GunQing), upgradeLevelOf(DuVuAttrKind.GunZHong)];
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
