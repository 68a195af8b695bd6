import type { SlotData } from '#animation';
import { darker } from '../../art/color.ts';
import { disc, groundShadow, line, moved, OUTLINE, outlined, path } from '../../art/shapes.ts';
import type { Body, BodyBone, Limb, MarkupBySlot } from '../Body.ts';
import { shadowBone } from '../Body.ts';
import { legBones, legLimb, legSlots } from '../leg.ts';
import { limbPath, shadedPath } from '../shadedPath.ts';
import { backItem } from './back.ts';
import type { Build, BuildName } from './build.ts';
import { builds } from './build.ts';
import type { ClothesStyle } from './clothes.ts';
import { defaultSleeves, skirt, trunk } from './clothes.ts';
import { expressions, face } from './face.ts';
import { glasses } from './glasses.ts';
import { hairFront, hairTail } from './hair.ts';
import { defaultHatColors, hat, hatsHidingHair } from './hats.ts';
import { beard, head, naturalSkinColors } from './head.ts';
import { firingSvg, heldSvg, readyToShootSvg } from './heldItem.ts';
import type { CarryStyle } from './moves.ts';
import { personMoves } from './moves.ts';
import type { PersonLook } from './PersonLook.ts';

export interface PersonOptions {
  readonly build?: BuildName;
  /** How the hands are held while standing and walking. Choose what fits the items that the skins hold. */
  readonly carries?: CarryStyle;
}

/** Distance from the sole of the foot to the ankle, in px. */
const ANKLE_HEIGHT = 9;

/** The body of a person or a creature on two legs, seen from the side and slightly from the front. */
export function person({
  build: buildName = 'plain',
  carries = 'nothing',
}: PersonOptions = {}): Body<PersonLook> {
  const build = builds[buildName];
  const height = ANKLE_HEIGHT + build.shin + build.thigh + build.waist + build.chest + 92 * build.headScale;
  const width = 76 * Math.max(build.headScale, build.girthScale * 0.75);
  return {
    box: [-width / 2, -height, width, height],
    bones: bonesOf(build),
    limbs,
    slots,
    moves: personMoves(build, carries),
    draw: (look) => draw(build, look),
  };
}

function bonesOf({ thigh, shin, waist, chest, upperArm, foreArm, girthScale }: Build): readonly BodyBone[] {
  const arm = (side: 'near' | 'far', x: number): BodyBone[] => [
    { name: `${side}Arm`, parent: 'chest', x, y: 7 - chest },
    { name: `${side}Fore`, parent: `${side}Arm`, x: 0, y: upperArm },
    { name: `${side}Hand`, parent: `${side}Fore`, x: 0, y: foreArm },
  ];
  return [
    { name: 'hips', x: 0, y: -ANKLE_HEIGHT - shin - thigh },
    shadowBone('hips'),
    { name: 'chest', parent: 'hips', x: 0, y: -waist },
    { name: 'head', parent: 'chest', x: 1, y: -chest - 1, steady: true },
    { name: 'tail', parent: 'head', x: -28, y: -34, loose: { spring: 90, drag: 0.6 } },
    { name: 'tailEnd', parent: 'tail', x: 0, y: 22, loose: { spring: 60, drag: 0.5 } },
    { name: 'cape', parent: 'chest', x: -8 * girthScale, y: 4 - chest, loose: { spring: 70, drag: 0.5 } },
    { name: 'capeEnd', parent: 'cape', x: 0, y: 26, loose: { spring: 50, drag: 0.5 } },
    { name: 'skirt', parent: 'hips', x: 0, y: 0, loose: { spring: 160, drag: 0.25 } },
    ...legBones('near', { parent: 'hips', x: -9 * girthScale, y: 0 }, thigh, shin),
    ...legBones('far', { parent: 'hips', x: 9 * girthScale, y: 0 }, thigh, shin),
    ...arm('near', -13 * girthScale),
    { name: 'held', parent: 'nearHand', x: 0, y: 1, steady: true },
    ...arm('far', 14 * girthScale),
    { name: 'other', parent: 'farHand', x: 0, y: 1, steady: true },
    { name: 'slash', parent: 'chest', x: 0, y: 6 - chest, steady: true },
  ];
}

const limbs: readonly Limb[] = [
  legLimb('near', 'front'),
  legLimb('far', 'front'),
  { upper: 'nearArm', lower: 'nearFore', end: 'nearHand', bendDirection: -1, rotatesFreely: true },
  { upper: 'farArm', lower: 'farFore', end: 'farHand', bendDirection: -1, rotatesFreely: true },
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

function draw(build: Build, look: PersonLook): MarkupBySlot {
  const {
    head: kind = 'human',
    skin = naturalSkinColors[kind],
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
    held: heldItem,
    other,
    back,
  } = look;
  const style = {
    clothes,
    coat,
    trim,
    skin,
    belt,
    girthScale: build.girthScale,
    heightScale: (build.waist + build.chest) / 36,
  };
  // Head parts are drawn larger than they appear on the body.
  const scaledHead = (svg: string) => moved(0, 0, svg, 0, build.headScale);
  const hidesHair = !!look.hat && hatsHidingHair.has(look.hat);
  const hairAndAccessories =
    (hidesHair || (hair === 'bald' && kind !== 'human') ? '' : hairFront(hair, hairColor)) +
    (look.glasses ? glasses(look.glasses) : '') +
    (look.hat ? hat(look.hat, look.hatColor ?? defaultHatColors[look.hat] ?? coat) : '');
  const tail = hidesHair ? null : hairTail(hair, hairColor);
  const leg = shadedPath(
    limbPath(build.thigh + build.shin - 2, 18 * build.limbScale, 15 * build.limbScale),
    trousers,
  );
  const foot = shadedPath('M-9 -5 Q-11 9 -7 9 L12 9 Q18 8 15 1 Q11 -4 8 -6 Q0 -9 -9 -5 Z', boots, {
    depth: 3,
  });
  const arm = drawArm(build, look, style);
  return {
    shadow: groundShadow(36 * Math.max(1, build.girthScale * 0.9), 8),
    back: back ? backItem(back, look.backColor ?? darker(coat, 0.25)) : null,
    tail: tail && scaledHead(tail),
    farArm: arm,
    other: other ? heldSvg(other) : null,
    farLeg: leg,
    farFoot: foot,
    nearLeg: leg,
    nearFoot: foot,
    trunk: trunk(style),
    skirt: skirt(style),
    head: scaledHead(head(kind, skin) + (look.beard ? beard(look.beard, hairColor) : '')),
    ...Object.fromEntries(
      expressions.map((expression) => [
        expression ? `face/${expression}` : 'face',
        scaledHead(face({ kind, mood, skin, hair: hairColor, eyes }, expression)),
      ]),
    ),
    hair: hairAndAccessories ? scaledHead(hairAndAccessories) : null,
    held: heldItem ? heldSvg(heldItem, look.heldColor) : null,
    ...(heldItem && {
      'held/fire': firingSvg(heldItem, look.heldColor),
      'held/drawn': readyToShootSvg(heldItem, look.heldColor) ?? heldSvg(heldItem, look.heldColor),
    }),
    nearArm: arm,
    slash: null,
    'slash/shown': SLASH_TRAIL,
  };
}

/** The white trail of a swung weapon. The origin is the shoulder. */
const SLASH_TRAIL = path(
  'M-24 -104 Q70 -96 98 -14 Q108 28 72 66 Q88 8 72 -26 Q46 -82 -24 -104 Z',
  '#ffffff',
  ' opacity=".8"',
);

function drawArm(build: Build, look: PersonLook, cloth: ClothesStyle): string {
  const length = build.upperArm + build.foreArm;
  const clothesSleeves = defaultSleeves(cloth);
  const { skin } = cloth;
  const { sleeves: sleeveType = clothesSleeves.length, sleeveColor = clothesSleeves.color } = look;
  const [shoulderWidth, wristWidth] = [14 * build.limbScale, 12.5 * build.limbScale];
  const hand = disc(0, length + 1, 8.8 * build.limbScale, look.gloves ?? skin, outlined);
  const skinArm =
    sleeveType === 'long'
      ? ''
      : shadedPath(limbPath(length - 3, shoulderWidth, wristWidth), skin, { depth: 3 });
  const sleeveLength = { long: length - 4, short: length * 0.38, none: 0 }[sleeveType];
  const sleeve = sleeveLength
    ? shadedPath(limbPath(sleeveLength, shoulderWidth + 0.5, wristWidth + 1), sleeveColor, { depth: 3 })
    : '';
  const cuff = sleeveType === 'long' ? line(`M-5 ${length - 6} h10`, darker(sleeveColor, 0.25), 3) : '';
  return skinArm + hand + sleeve + cuff;
}
