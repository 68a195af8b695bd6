import type { Art, Color } from '#kit';
import { artAt, at, compose, faded, fineline, icon, path, picture, turned } from '#kit';
import { SkillId } from '../../../villagerDuel/SkillId.ts';
import { skillComponent } from './skillComponent.ts';

// Effects for a fighter who dashes to the right. The front is drawn before the body, the trail behind it.

const HIT_BOX_SIZE = 110;

const dashEffect = (id: number, drawing: Art) =>
  skillComponent(id, HIT_BOX_SIZE, HIT_BOX_SIZE, [
    picture(drawing, { x: HIT_BOX_SIZE / 2, y: HIT_BOX_SIZE / 2 }),
  ]);

/** Stripes behind the fighter that get thinner towards their ends. */
const drawTrail = (color: Color): Art =>
  artAt(
    -190,
    -52,
    160,
    104,
    [-40, -14, 14, 40]
      .map((y, i) => {
        const startX = i % 2 ? -186 : -150;
        return path(`M${startX} ${y} L-36 ${y - 8} L-36 ${y + 8}z`, faded(color, 0.85));
      })
      .join(''),
  );

/** A wave in front of the fighter. */
const drawWave = (color: Color, innerColor: Color): Art =>
  artAt(
    40,
    -72,
    62,
    144,
    path('M46 -70 Q116 0 46 70 Q76 0 46 -70z', faded(color, 0.9)) +
      path('M54 -52 Q104 0 54 52 Q80 0 54 -52z', innerColor),
  );

/** The tips of a pitchfork. */
const forkTines = artAt(
  40,
  -44,
  92,
  88,
  [-28, 28, 0]
    .map((y) => {
      const tip = y ? 104 : 126;
      return (
        path(`M48 ${y - 11} L${tip} ${y} L48 ${y + 11} L62 ${y}z`, '#ffc83d', fineline) +
        path(`M64 ${y - 4} L${tip - 16} ${y} L64 ${y + 4}z`, '#ffffff')
      );
    })
    .join(''),
);

const flame = turned(-90, icon('noto:fire', 62, { outline: false }));
const flames = compose(
  ...[
    [-150, -18],
    [-112, 14],
    [-84, -26],
    [-64, 22],
  ].map(([x = 0, y = 0]) => at(x - flame.width / 2 - flame.x, y - flame.height / 2 - flame.y, flame)),
);

export const dashEffects = [
  dashEffect(SkillId.PitchforkDash, compose(drawTrail('#f2a12e'), forkTines)),
  dashEffect(SkillId.FireDash, compose(flames, drawWave('#ff8a2b', '#ffe08a'))),
  dashEffect(SkillId.ShieldDash, compose(drawTrail('#58b0f0'), drawWave('#3aa0f0', '#e6f6ff'))),
];
