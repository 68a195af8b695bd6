import type { SlotData } from '#animation';
import { darker } from '../../art/color.ts';
import { disc, groundShadow, line, moved, OUTLINE, outlined, path } from '../../art/shapes.ts';
import type { Body, BodyBone, Limb, Parts } from '../Body.ts';
import { shadowBone } from '../Body.ts';
import { legBones, legLimb, legSlots } from '../leg.ts';
import { limb, shadedPath } from '../shadedPath.ts';
import { backItem } from './back.ts';
import type { Build, BuildName } from './build.ts';
import { builds } from './build.ts';
import type { Cloth } from './clothes.ts';
import { skirt, sleeves, trunk } from './clothes.ts';
import { expressions, face } from './face.ts';
import { glasses } from './glasses.ts';
import { hairFront, hairTail } from './hair.ts';
import { closedHats, hat, hatColors } from './hats.ts';
import { beard, head, naturalSkin } from './head.ts';
import { drawn, firing, heldSvg } from './heldItem.ts';
import type { Carrying } from './moves.ts';
import { personMoves } from './moves.ts';
import type { PersonLook } from './PersonLook.ts';

export interface PersonOptions {
  readonly build?: BuildName;
  /** How the hands are held while standing and walking; the skins should hold something that fits. */
  readonly carries?: Carrying;
}

/** The ankle's height over the sole. */
const ANKLE = 9;

/** Somebody on two legs, seen from the side and a little from the front. */
export function person({ build: name = 'plain', carries = 'nothing' }: PersonOptions = {}): Body<PersonLook> {
  const build = builds[name];
  const height = ANKLE + build.shin + build.thigh + build.waist + build.chest + 92 * build.head;
  const width = 76 * Math.max(build.head, build.girth * 0.75);
  return {
    box: [-width / 2, -height, width, height],
    bones: bonesOf(build),
    limbs,
    slots,
    moves: personMoves(build, carries),
    draw: (look) => draw(build, look),
  };
}

function bonesOf({ thigh, shin, waist, chest, upperArm, foreArm, girth }: Build): readonly BodyBone[] {
  const arm = (side: 'near' | 'far', x: number): BodyBone[] => [
    { name: `${side}Arm`, parent: 'chest', x, y: 7 - chest },
    { name: `${side}Fore`, parent: `${side}Arm`, x: 0, y: upperArm },
    { name: `${side}Hand`, parent: `${side}Fore`, x: 0, y: foreArm },
  ];
  return [
    { name: 'hips', x: 0, y: -ANKLE - shin - thigh },
    shadowBone('hips'),
    { name: 'chest', parent: 'hips', x: 0, y: -waist },
    { name: 'head', parent: 'chest', x: 1, y: -chest - 1, steady: true },
    { name: 'tail', parent: 'head', x: -28, y: -34, loose: { spring: 90, drag: 0.6 } },
    { name: 'tailEnd', parent: 'tail', x: 0, y: 22, loose: { spring: 60, drag: 0.5 } },
    { name: 'cape', parent: 'chest', x: -8 * girth, y: 4 - chest, loose: { spring: 70, drag: 0.5 } },
    { name: 'capeEnd', parent: 'cape', x: 0, y: 26, loose: { spring: 50, drag: 0.5 } },
    { name: 'skirt', parent: 'hips', x: 0, y: 0, loose: { spring: 160, drag: 0.25 } },
    ...legBones('near', { parent: 'hips', x: -9 * girth, y: 0 }, thigh, shin),
    ...legBones('far', { parent: 'hips', x: 9 * girth, y: 0 }, thigh, shin),
    ...arm('near', -13 * girth),
    { name: 'held', parent: 'nearHand', x: 0, y: 1, steady: true },
    ...arm('far', 14 * girth),
    { name: 'other', parent: 'farHand', x: 0, y: 1, steady: true },
    { name: 'slash', parent: 'chest', x: 0, y: 6 - chest, steady: true },
  ];
}

const limbs: readonly Limb[] = [
  legLimb('near', 1),
  legLimb('far', 1),
  { upper: 'nearArm', lower: 'nearFore', end: 'nearHand', bends: -1, free: true },
  { upper: 'farArm', lower: 'farFore', end: 'farHand', bends: -1, free: true },
];

const slots: readonly SlotData[] = [
  { name: 'shadow', bone: 'shadow' },
  { name: 'back', bone: 'cape', bends: ['capeEnd'] },
  { name: 'tail', bone: 'tail', bends: ['tailEnd'] },
  { name: 'farArm', bone: 'farArm', bends: ['farFore'] },
  { name: 'other', bone: 'other' },
  ...legSlots('far'),
  ...legSlots('near'),
  { name: 'trunk', bone: 'hips', bends: ['chest'] },
  { name: 'skirt', bone: 'skirt' },
  { name: 'head', bone: 'head' },
  { name: 'face', bone: 'head' },
  { name: 'hair', bone: 'head' },
  { name: 'held', bone: 'held' },
  { name: 'nearArm', bone: 'nearArm', bends: ['nearFore'] },
  { name: 'slash', bone: 'slash' },
];

function draw(build: Build, look: PersonLook): Parts {
  const {
    head: kind = 'human',
    skin = naturalSkin[kind],
    mood = 'calm',
    eyes = OUTLINE,
    hair = kind === 'human' || kind === 'pointed' || kind === 'zombie' ? 'short' : 'bald',
    hairColor = '#5b3a29',
    clothes = 'shirt',
    coat = '#4c8f5a',
    trim = '#fff3dc',
    trousers = '#6b5a45',
    boots = '#7a4a34',
    belt = '#6a4527',
    held: thing,
    other,
    back,
  } = look;
  const cloth = {
    clothes,
    coat,
    trim,
    skin,
    belt,
    girth: build.girth,
    height: (build.waist + build.chest) / 36,
  };
  // Heads are drawn larger than they stand on the body.
  const sized = (svg: string) => moved(0, 0, svg, 0, build.head);
  const covered = !!look.hat && closedHats.has(look.hat);
  const top =
    (covered || (hair === 'bald' && kind !== 'human') ? '' : hairFront(hair, hairColor)) +
    (look.glasses ? glasses(look.glasses) : '') +
    (look.hat ? hat(look.hat, look.hatColor ?? hatColors[look.hat] ?? coat) : '');
  const tail = covered ? null : hairTail(hair, hairColor);
  const leg = shadedPath(limb(build.thigh + build.shin - 2, 18 * build.limbs, 15 * build.limbs), trousers);
  const foot = shadedPath('M-9 -5 Q-11 9 -7 9 L12 9 Q18 8 15 1 Q11 -4 8 -6 Q0 -9 -9 -5 Z', boots, {
    depth: 3,
  });
  const arm = armOf(build, look, cloth);
  return {
    shadow: groundShadow(36 * Math.max(1, build.girth * 0.9), 8),
    back: back ? backItem(back, look.backColor ?? darker(coat, 0.25)) : null,
    tail: tail && sized(tail),
    farArm: arm,
    other: other ? heldSvg(other) : null,
    farLeg: leg,
    farFoot: foot,
    nearLeg: leg,
    nearFoot: foot,
    trunk: trunk(cloth),
    skirt: skirt(cloth),
    head: sized(head(kind, skin) + (look.beard ? beard(look.beard, hairColor) : '')),
    ...Object.fromEntries(
      expressions.map((expression) => [
        expression ? `face/${expression}` : 'face',
        sized(face({ kind, mood, skin, hair: hairColor, eyes }, expression)),
      ]),
    ),
    hair: top ? sized(top) : null,
    held: thing ? heldSvg(thing, look.heldColor) : null,
    ...(thing && {
      'held/fire': firing(thing, look.heldColor),
      'held/drawn': drawn(thing, look.heldColor) ?? heldSvg(thing, look.heldColor),
    }),
    nearArm: arm,
    slash: null,
    'slash/shown': SLASH,
  };
}

/** The trace of a blade in the air, around the shoulder. */
const SLASH = path(
  'M-24 -104 Q70 -96 98 -14 Q108 28 72 66 Q88 8 72 -26 Q46 -82 -24 -104 Z',
  '#ffffff',
  ' opacity=".8"',
);

function armOf(build: Build, look: PersonLook, cloth: Cloth): string {
  const length = build.upperArm + build.foreArm;
  const own = sleeves(cloth);
  const { skin } = cloth;
  const { sleeves: reach = own.length, sleeveColor: color = own.color } = look;
  const [top, wrist] = [14 * build.limbs, 12.5 * build.limbs];
  const hand = disc(0, length + 1, 8.8 * build.limbs, look.gloves ?? skin, outlined);
  const skinArm = reach === 'long' ? '' : shadedPath(limb(length - 3, top, wrist), skin, { depth: 3 });
  const sleeveLength = { long: length - 4, short: length * 0.38, none: 0 }[reach];
  const sleeve = sleeveLength
    ? shadedPath(limb(sleeveLength, top + 0.5, wrist + 1), color, { depth: 3 })
    : '';
  const cuff = reach === 'long' ? line(`M-5 ${length - 6} h10`, darker(color, 0.25), 3) : '';
  return skinArm + hand + sleeve + cuff;
}
