/*
 * Defines how the enemies look and move. Four minion looks share one body and are grouped in pairs
 * into two figures, while the boss has a stronger body and a figure of its own. Both kinds use the
 * same attack, stretched to different lengths. The picture functions draw the same bodies and
 * looks in a single pose, for use outside the fight.
 */
import type { Art, Move, PersonLook } from '#kit';
import { figureArt, figures, person } from '#kit';

/**
 * The hit counts when this animation ends. The weapon stays above the head for most of the time, so that the player can
 * see the attack coming and dodge it.
 */
const attackMove = (ms: number): Move => ({
  ms,
  poseMoments: [0, 0.35, 0.8, 1],
  bones: {
    hips: { x: [0, -8, -10, 12], y: [0, 2, 0, 6] },
    nearFoot: { x: [-4, -8, -8, -8], rotation: [0, 0, 0, 24] },
    farFoot: { x: [4, 4, 6, 20], y: [0, 0, -8, 0] },
    chest: { rotation: [0, -14, -18, 24] },
    head: { rotation: [0, -6, -8, 8] },
    nearArm: { rotation: [-8, -172, -182, -50], scaleY: [1, 1.1, 1.1, 1.2] },
    nearFore: { rotation: [-62, -40, -46, -6] },
    held: { rotation: [-42, -128, -146, 16] },
    farArm: { rotation: [-8, -74, -80, 32] },
    farFore: { rotation: -34 },
  },
  lookChanges: { face: { 0.3: 'shout' }, slash: { 0.88: 'shown' } },
});

/** Minions are the ordinary enemies, which are much weaker than the boss. */
const minionBody = person({ build: 'plain', carries: 'blade' });

/**
 * `satisfies` checks each look but keeps the literal keys, from which `Minion` is derived; a look
 * added here is at once a valid kind.
 */
const minionLooks = {
  goblin: {
    head: 'pointed',
    skinColor: '#8fc46a',
    clothes: 'rags',
    coatColor: '#8a5a3c',
    trouserColor: '#5a4636',
    held: 'club',
  },
  ape: {
    head: 'ape',
    skinColor: '#8a5f48',
    clothes: 'vest',
    coatColor: '#c9923f',
    trouserColor: '#5a4636',
    held: 'club',
  },
  ox: {
    head: 'ox',
    skinColor: '#b98a6a',
    clothes: 'vest',
    coatColor: '#4f6a8f',
    trouserColor: '#4a4038',
    held: 'axe',
  },
  pig: {
    head: 'pig',
    skinColor: '#f0a8a0',
    clothes: 'rags',
    coatColor: '#7a4a6a',
    trouserColor: '#4a4038',
    held: 'axe',
  },
} as const satisfies Readonly<Record<string, PersonLook>>;
type Minion = keyof typeof minionLooks;
/**
 * The mood comes first, so a look with a mood of its own would override it.
 */
const lookOf = (kind: Minion): PersonLook => ({ mood: 'angry', ...minionLooks[kind] });
/**
 * Taken from the third parameter of `figureArt`, so it follows that signature.
 */
type Pose = Parameters<typeof figureArt>[2];
export const minionPicture = (kind: Minion, pose?: Pose): Art => figureArt(minionBody, lookOf(kind), pose);

/**
 * Each kind becomes a skin under its own key, so the figure's skins are named `goblin`, `ape` and
 * so on.
 */
const minionFigure = (name: string, ...kinds: readonly Minion[]) =>
  figures({
    path: `DuVu/${name}`,
    body: minionBody,
    skins: Object.fromEntries(kinds.map((kind) => [kind, lookOf(kind)])),
    actions: { daiji: 'stand', yidong: 'walk', gongji: attackMove(600), shouji: 'hit', siwang: 'die' },
    scale: 0.78,
  });

const bossBody = person({ build: 'strong', carries: 'blade' });
const bossLook: PersonLook = {
  head: 'skull',
  skinColor: '#d5f2ea',
  mood: 'wild',
  eyeColor: '#c8322c',
  hat: 'viking',
  hatColor: '#5a4a7a',
  clothes: 'armour',
  coatColor: '#5a4a7a',
  trimColor: '#9fe8d8',
  trouserColor: '#3a3350',
  back: 'cape',
  backItemColor: '#7a2f4a',
  held: 'greatsword',
};
export const bossPicture = (pose: Pose): Art => figureArt(bossBody, bossLook, pose);

/**
 * The attack's moments are fractions of its length. The blade is up from 0.35 to 0.8, which is 210
 * to 480 ms for a minion and 315 to 720 ms for the boss. Unlike the minions, the boss has no
 * `shouji` action.
 */
export const enemyFigures = [
  minionFigure('xiaoyao1', 'goblin', 'ape'),
  minionFigure('xiaoyao2', 'ox', 'pig'),
  figures({
    path: 'DuVu/youhun',
    body: bossBody,
    skins: { plain: bossLook },
    actions: { daiji: 'stand', yidong: 'walk', gongji: attackMove(900), siwang: 'die' },
    scale: 1.3,
  }),
];
