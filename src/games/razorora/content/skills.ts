import type { Art, Color, IconName } from '#kit';
import { art, at, compose, energyBall, icon, moved, roundButtonFace, scaled, slashArc, turned } from '#kit';

/** Button colours for each kind of skill: close attack, shot, dash, area attack, partner. */
const colorByKind = {
  blow: '#e8503f',
  shot: '#3f8ee8',
  dash: '#f0922a',
  blast: '#a050d8',
  friend: '#3fae6a',
} satisfies Record<string, Color>;

const BUTTON_SIZE = 112;
const ICON_SIZE = 68;

function skillButtonArt(kind: keyof typeof colorByKind, iconName: IconName): Art {
  const inset = (BUTTON_SIZE - ICON_SIZE) / 2;
  return art(
    BUTTON_SIZE,
    BUTTON_SIZE,
    roundButtonFace(colorByKind[kind], BUTTON_SIZE).svg +
      moved(inset, inset - 3, icon(iconName, ICON_SIZE, '#ffffff').svg),
  );
}

/**
 * The pictures of the skill buttons. The keys are the names in the column `icon` of the skill table ("sk" means skill).
 */
export const skillIcons = {
  skFist: skillButtonArt('blow', 'game-icons:punch'),
  skHeavy: skillButtonArt('blow', 'game-icons:fist'),
  skKick: skillButtonArt('blow', 'game-icons:high-kick'),
  skStaff: skillButtonArt('blow', 'game-icons:crescent-staff'),
  skBlade: skillButtonArt('blow', 'game-icons:saber-slash'),
  skWave: skillButtonArt('shot', 'game-icons:punch-blast'),
  skStar: skillButtonArt('shot', 'game-icons:shuriken'),
  skRocket: skillButtonArt('shot', 'game-icons:rocket'),
  skOrb: skillButtonArt('shot', 'game-icons:frozen-orb'),
  skCrescent: skillButtonArt('shot', 'game-icons:crescent-blade'),
  skWhirl: skillButtonArt('shot', 'game-icons:spinning-blades'),
  skRush: skillButtonArt('dash', 'game-icons:fire-dash'),
  skHorn: skillButtonArt('dash', 'game-icons:bull-horns'),
  skFlurry: skillButtonArt('dash', 'game-icons:quick-slash'),
  skQuake: skillButtonArt('blast', 'game-icons:quake-stomp'),
  skFire: skillButtonArt('blast', 'game-icons:fire-punch'),
  skRoar: skillButtonArt('blast', 'game-icons:sound-waves'),
  skBomb: skillButtonArt('blast', 'game-icons:rolling-bomb'),
  skFriend: skillButtonArt('friend', 'game-icons:minions'),
} satisfies Record<string, Art>;

/**
 * The pictures of hits and shots, drawn towards the right. The keys are the names in the column `MoveIcon` of the skill
 * table.
 */
export const skillPictures = {
  blow: slashArc(120, '#ffb52e'),
  cut: slashArc(150, '#7ad8ff'),
  crescent: slashArc(130, '#b07aff'),
  wave: energyBall(90, '#ffa52e'),
  orb: energyBall(84, '#58e0c8'),
  star: compose(
    icon('game-icons:shuriken', 72, '#3a2a28'),
    at(7, 7, icon('game-icons:shuriken', 58, '#e8eefc')),
  ),
  whirl: compose(energyBall(110, '#ffd65c'), turned(40, scaled(0.7, slashArc(120, '#ff8a2b')))),
  rocket: turned(45, icon('noto:rocket', 72)),
  bomb: icon('noto:bomb', 72),
} satisfies Record<string, Art>;
