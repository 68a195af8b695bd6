/*
 * Composes the animated title picture: the park background, and in front of it one group with the
 * wheel, light rays, flying figures, nine characters and the logo. A table describes the
 * characters; each entry is turned into a shadow, a figure and a motion loop, which are then
 * merged into the group's parts and transitions. Loops find their figures by part name, so the
 * names must match.
 */
import type { PartSource, PersonLook, TransitionSource } from '#kit';
import {
  artAt,
  component,
  groundShadow,
  mirrored,
  picture,
  pinnedCenter,
  place,
  rays,
  scaled,
  spin,
} from '#kit';
import { cast } from '../cast/cast.ts';
import type { Stance } from '../cast/posed.ts';
import { posed } from '../cast/posed.ts';
import { stances } from '../cast/stances.ts';
import { lowResPicture, parkBackground } from '../fairground/parkBackground.ts';
import { balloon, bigWheel } from '../fairground/rides.ts';
import { logo } from '../logo.ts';
import type { Motion } from '../motions.ts';
import { motionLoop } from '../motions.ts';
import { swordRider } from '../scenes/growth.ts';

/**
 * One row of the character table. The point x, y is where the figure stands, and size scales the
 * figure, its shadow and its motion alike. Leaving out looksLeft keeps the drawing as it is;
 * setting it mirrors the figure.
 */
interface Character {
  readonly look: PersonLook;
  readonly stance: Stance;
  readonly x: number;
  readonly y: number;
  readonly size: number;
  readonly motion: Motion;
  readonly looksLeft?: boolean;
}

/** Heroes of the games, from back to front. */
const characters: readonly Character[] = [
  {
    look: { ...cast.king, heldInOtherHand: 'sword' },
    stance: { ...stances.strikes, face: 'happy' },
    x: 250,
    y: 500,
    size: 1.05,
    motion: 'bobs',
  },
  {
    look: cast.zombie,
    stance: stances.gropes,
    x: 1040,
    y: 500,
    size: 1.05,
    motion: 'sways',
    looksLeft: true,
  },
  {
    look: { ...cast.miner, heldInOtherHand: 'pickaxe' },
    stance: stances.strikes,
    x: 936,
    y: 518,
    size: 1.16,
    motion: 'bobs',
    looksLeft: true,
  },
  {
    look: { ...cast.angler, held: 'rod' },
    stance: stances.fishes,
    x: 1150,
    y: 536,
    size: 1.16,
    motion: 'sways',
    looksLeft: true,
  },
  {
    look: { ...cast.monk, held: 'staff' },
    stance: stances.guards,
    x: 140,
    y: 540,
    size: 1.2,
    motion: 'bobs',
  },
  { look: cast.cat, stance: stances.waves, x: 372, y: 538, size: 1.24, motion: 'bobs' },
  { look: cast.girl, stance: stances.waves, x: 806, y: 540, size: 1.3, motion: 'hops', looksLeft: true },
  { look: cast.blue, stance: stances.cheers, x: 512, y: 544, size: 1.24, motion: 'hops' },
  { look: cast.boy, stance: stances.cheers, x: 654, y: 554, size: 1.5, motion: 'bobs' },
];

/**
 * Derives the names from the index, so the first character gets the part star0 and the transition
 * moves0. Reordering the table therefore renames the parts along with changing who stands in
 * front.
 */
const characterParts = characters.map(({ look, stance, x, y, size, motion, looksLeft }, i) => {
  const person = scaled(size, posed(look, stance));
  // The shadow comes first so that its figure covers it. It has no name and no motion, so it stays
  // on the ground while the figure hops. Its measures grow with size, for example to 66 and 15 at
  // 1.5, but the area around it is fixed at 160 by 40; check that when adding a much larger
  // figure.
  const parts: PartSource[] = [
    picture(artAt(-80, -20, 160, 40, groundShadow(44 * size, 10 * size)), { x, y: y + 3 }),
    picture(looksLeft ? mirrored(person) : person, { name: `star${i}`, x, y }),
  ];
  // A name and transition pair, ready for Object.fromEntries. The seed differs for each character,
  // running 0, 3, 6 and so on up to 24, so figures with the same kind of motion do not share one.
  const moves: readonly [string, TransitionSource] = [
    `moves${i}`,
    motionLoop(`star${i}`, motion, { x, y }, { scale: size, seed: i * 3 }),
  ];
  return { parts, moves };
});

/**
 * Each of these positions is used twice, for placing the part and for its motion loop, so they are
 * kept in one place.
 */
const LOGO_POSITION = { x: 640, y: 138 } as const;
const BALLOON_POSITION = { x: 70, y: 236 } as const;
const SWORD_RIDER_POSITION = { x: 206, y: 262 } as const;
const SUPERMAN_POSITION = { x: 1040, y: 290 } as const;

/** Everything in front of the park: the logo, the figures and the Ferris wheel. */
const logoAndCharacters = component('Gathering', 1280, 720, {
  clickThrough: true,
  parts: [
    place(bigWheel, { x: 1150, y: 300 }),
    lowResPicture(rays(860, '#ffffff'), 0.3, { name: 'rays', x: 640, y: 170, alpha: 0.55 }),
    picture(scaled(0.8, balloon('#ffb01f')), { name: 'balloon', ...BALLOON_POSITION }),
    picture(scaled(0.9, swordRider), { name: 'rider', ...SWORD_RIDER_POSITION }),
    picture(scaled(1.05, posed(cast.superman, stances.flies)), { name: 'flyer', ...SUPERMAN_POSITION }),
    ...characterParts.flatMap(({ parts }) => parts),
    picture(logo(), { name: 'logo', ...LOGO_POSITION }),
  ],
  transitions: {
    shine: spin('rays', 60_000),
    logoMoves: motionLoop('logo', 'bobs', LOGO_POSITION, { scale: 1.6, seed: 4 }),
    balloonMoves: motionLoop('balloon', 'drifts', BALLOON_POSITION, { scale: 1.6, seed: 3 }),
    riderMoves: motionLoop('rider', 'drifts', SWORD_RIDER_POSITION, { scale: 1.3, seed: 1 }),
    flyerMoves: motionLoop('flyer', 'drifts', SUPERMAN_POSITION, { scale: 1.6, seed: 2 }),
    ...Object.fromEntries(characterParts.map(({ moves }) => moves)),
  },
});

/**
 * The background stays outside the pinned group. The logo and the figures move as one when the
 * screen size differs, so the distances between them remain.
 */
export const titleScene = component('TitleScene', 1280, 720, {
  parts: [...parkBackground, place(logoAndCharacters, { ...pinnedCenter })],
});
