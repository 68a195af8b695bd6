/*
 * Assembles the game window and exports the pack that gathers the components, pictures and clips
 * of the other modules. The window has three layers: the hall at index 0, an empty `Game`
 * component at 1 and the controls of `GameUI` at 2.
 */
import { arena, component, icon, pack, picture, place } from '#kit';
import { AtkNum, clips, Explosion, Role, Skill, Star } from './actors.ts';
import { arenaMap } from './arena.ts';
import { CoinLabel, GameUI, HpBar, Joystick, SkillBtn } from './hud.ts';
import { palette } from './palette.ts';
import { CoinBtn, HomeWnd, IconCard, PageBtn, TextBar } from './placeholders.ts';
import { rolePictures } from './rolePictures.ts';
import { RoleItem, RoleSelectWnd, SkillSign, UnlockRoleWnd } from './roles.ts';
import { skillIcons, skillPictures } from './skills.ts';
import { CoinRewardWnd, PauseWnd, RelifeWnd, ResultWnd } from './windows.ts';

/** Enlarges the hall, so that its floor ends behind the far edge of the mat. */
const HALL_SCALE = 1.13;

/**
 * With a scale of 1.13 the hall is 1808 wide and starts at x -264, so its middle stays at 640, the
 * middle of the window.
 */
const GameWnd = component('GameWnd', 1280, 720, {
  parts: [
    picture(arena(palette), {
      name: 'hall',
      index: 0,
      x: 640 - 800 * HALL_SCALE,
      width: 1600 * HALL_SCALE,
      height: 720 * HALL_SCALE,
      pin: ['middle', 'start'],
    }),
    place(component('Game', 1280, 720, { clickThrough: true, parts: [] }), { name: 'game', index: 1 }),
    place(GameUI, { name: 'gameUI', index: 2, pin: ['stretch', 'stretch'] }),
  ],
});

/**
 * The pictures share one set of keys. If two of the spread records use the same key, the later one
 * replaces the earlier.
 */
export default pack({
  name: 'GameAnnoying',
  id: 'g4nn0y1n',
  folder: 'subpack2/fgui',
  components: [
    CoinRewardWnd,
    TextBar,
    HpBar,
    arenaMap,
    RelifeWnd,
    RoleSelectWnd,
    RoleItem,
    IconCard,
    Role,
    HomeWnd,
    UnlockRoleWnd,
    CoinBtn,
    SkillBtn,
    Explosion,
    AtkNum,
    Skill,
    Joystick,
    ResultWnd,
    PauseWnd,
    GameWnd,
    GameUI,
    PageBtn,
    CoinLabel,
    SkillSign,
    Star,
  ],
  pictures: { ...rolePictures, ...skillIcons, ...skillPictures, coin: icon('noto:coin', 56) },
  clips,
});
