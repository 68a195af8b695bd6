import type { Art, Color, IconName } from '#kit';
import { art, at, compose, energyBall, icon, moved, roundButtonFace, scaled, slashArc, turned } from '#kit';

/** Fists and blades, shots, dashes, blasts, friends: the colour of a button says what it does. */
const kinds = {
  blow: '#e8503f',
  shot: '#3f8ee8',
  dash: '#f0922a',
  blast: '#a050d8',
  friend: '#3fae6a',
} satisfies Record<string, Color>;

const FACE = 112;
const SIGN = 68;

function face(kind: keyof typeof kinds, sign: IconName): Art {
  const inset = (FACE - SIGN) / 2;
  return art(
    FACE,
    FACE,
    roundButtonFace(kinds[kind], FACE).svg + moved(inset, inset - 3, icon(sign, SIGN, '#ffffff').svg),
  );
}

/** What stands on the buttons. */
export const skillIcons = {
  skFist: face('blow', 'game-icons:punch'),
  skHeavy: face('blow', 'game-icons:fist'),
  skKick: face('blow', 'game-icons:high-kick'),
  skStaff: face('blow', 'game-icons:crescent-staff'),
  skBlade: face('blow', 'game-icons:saber-slash'),
  skWave: face('shot', 'game-icons:punch-blast'),
  skStar: face('shot', 'game-icons:shuriken'),
  skRocket: face('shot', 'game-icons:rocket'),
  skOrb: face('shot', 'game-icons:frozen-orb'),
  skCrescent: face('shot', 'game-icons:crescent-blade'),
  skWhirl: face('shot', 'game-icons:spinning-blades'),
  skRush: face('dash', 'game-icons:fire-dash'),
  skHorn: face('dash', 'game-icons:bull-horns'),
  skFlurry: face('dash', 'game-icons:quick-slash'),
  skQuake: face('blast', 'game-icons:quake-stomp'),
  skFire: face('blast', 'game-icons:fire-punch'),
  skRoar: face('blast', 'game-icons:sound-waves'),
  skBomb: face('blast', 'game-icons:rolling-bomb'),
  skFriend: face('friend', 'game-icons:minions'),
} satisfies Record<string, Art>;

/** What flies or strikes, to the right. */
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
