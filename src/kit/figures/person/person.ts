import type { SlotData } from '#animation';
import type { Color } from '../../art/color.ts';
import { darker } from '../../art/color.ts';
import { disc, groundShadow, line, outlined, path } from '../../art/shapes.ts';
import type { Body, BodyBone, Limb, MarkupBySlot } from '../Body.ts';
import { shadowBone } from '../Body.ts';
import { faceLooks } from '../faces.ts';
import { legBones, legLimb, legSlots } from '../leg.ts';
import { limbPath, scaled, shadedPath } from '../shadedPath.ts';
import { drawBackItem } from './back.ts';
import type { Build, BuildName } from './build.ts';
import { builds, hipsHeightOf } from './build.ts';
import type { ClothesStyle } from './clothes.ts';
import { drawSkirt, drawTrunk, sleevesOf } from './clothes.ts';
import type { Expression } from './face.ts';
import { drawFace } from './face.ts';
import { drawGlasses } from './glasses.ts';
import { drawHair, drawHairTail, hairyHeads } from './hair.ts';
import { defaultHatColors, drawHat, hatsHidingHair } from './hats.ts';
import { drawBeard, drawHead, naturalSkinColors } from './head.ts';
import { firingSvg, heldSvg, readyToShootSvg } from './heldItem.ts';
import type { CarryStyle } from './moves.ts';
import { personMoves } from './moves.ts';
import type { PersonLook } from './PersonLook.ts';

export interface PersonOptions {
  readonly build?: BuildName;
  /** How the hands are held while standing and walking. Choose what fits the items that the skins hold. */
  readonly carries?: CarryStyle;
}

/** Approximate size of a head before it is scaled, in px. */
const HEAD_SIZE = { width: 76, height: 92 } as const;

/** The body of a person or a creature on two legs, seen from the side and slightly from the front. */
export function person({
  build: buildName = 'plain',
  carries = 'nothing',
}: PersonOptions = {}): Body<PersonLook> {
  const build = builds[buildName];
  const headHeight = HEAD_SIZE.height * build.headScale;
  const height = hipsHeightOf(build) + build.waist + build.chest + headHeight;
  const headWidth = HEAD_SIZE.width * build.headScale;
  // An average trunk is three quarters as wide as an unscaled head.
  const trunkWidth = HEAD_SIZE.width * (build.girthScale * 0.75);
  const width = Math.max(headWidth, trunkWidth);
  return {
    box: [-width / 2, -height, width, height],
    bones: bonesOf(build),
    limbs,
    slots,
    moves: personMoves(build, carries),
    draw: (look) => draw(build, look),
  };
}

/** Returns the skeleton. Each position is relative to the parent bone. */
function bonesOf(build: Build): readonly BodyBone[] {
  const { thigh, shin, girthScale } = build;
  /** Position of the neck, relative to the waist. */
  const neckY = -build.chest;
  const arm = (side: 'near' | 'far', x: number): BodyBone[] => [
    { name: `${side}Arm`, parent: 'chest', x, y: neckY + 7 },
    { name: `${side}Fore`, parent: `${side}Arm`, x: 0, y: build.upperArm },
    { name: `${side}Hand`, parent: `${side}Fore`, x: 0, y: build.foreArm },
  ];
  return [
    { name: 'hips', x: 0, y: -hipsHeightOf(build) },
    shadowBone('hips'),
    { name: 'chest', parent: 'hips', x: 0, y: -build.waist },
    { name: 'head', parent: 'chest', x: 1, y: neckY - 1, steady: true },
    // The tail is the hair that hangs behind the head.
    { name: 'tail', parent: 'head', x: -28, y: -34, loose: { spring: 90, drag: 0.6 } },
    { name: 'tailEnd', parent: 'tail', x: 0, y: 22, loose: { spring: 60, drag: 0.5 } },
    { name: 'cape', parent: 'chest', x: -8 * girthScale, y: neckY + 4, loose: { spring: 70, drag: 0.5 } },
    { name: 'capeEnd', parent: 'cape', x: 0, y: 26, loose: { spring: 50, drag: 0.5 } },
    { name: 'skirt', parent: 'hips', x: 0, y: 0, loose: { spring: 160, drag: 0.25 } },
    ...legBones('near', { parent: 'hips', x: -9 * girthScale, y: 0 }, thigh, shin),
    ...legBones('far', { parent: 'hips', x: 9 * girthScale, y: 0 }, thigh, shin),
    ...arm('near', -13 * girthScale),
    { name: 'held', parent: 'nearHand', x: 0, y: 1, steady: true },
    ...arm('far', 14 * girthScale),
    // `held` is the item in the near hand, and `other` the one in the far hand.
    { name: 'other', parent: 'farHand', x: 0, y: 1, steady: true },
    { name: 'slash', parent: 'chest', x: 0, y: neckY + 6, steady: true },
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

/** Draws all parts of a person. */
function draw(build: Build, look: PersonLook): MarkupBySlot {
  const {
    head: kind = 'human',
    skin = naturalSkinColors[kind],
    mood = 'calm',
    hair = hairyHeads.has(kind) ? 'short' : 'bald',
    hairColor = '#5b3a29',
    clothes = 'shirt',
    coat = '#4c8f5a',
    trim = '#fff3dc',
    trousers = '#6b5a45',
    boots = '#7a4a34',
    belt = '#6a4527',
    held,
    heldColor,
    other,
    back,
  } = look;
  const style: ClothesStyle = {
    clothes,
    coat,
    trim,
    skin,
    belt,
    girthScale: build.girthScale,
    // Clothes are drawn for a trunk of 36 px.
    heightScale: (build.waist + build.chest) / 36,
  };
  const leg = drawLeg(build, trousers);
  const foot = drawFoot(boots);
  const arm = drawArm(build, look, style);

  // Head parts are drawn larger than they appear on the body.
  const scaledHead = (svg: string) => scaled(build.headScale, svg);
  const drawScaledFace = (expression: Expression) =>
    scaledHead(drawFace({ kind, mood, skin, hair: hairColor, eyes: look.eyes }, expression));
  const beard = look.beard ? drawBeard(look.beard, hairColor) : '';
  const hidesHair = !!look.hat && hatsHidingHair.has(look.hat);
  const hairTail = hidesHair ? null : drawHairTail(hair, hairColor);
  const hairOnHead = hidesHair ? '' : drawHair(hair, hairColor, kind);
  const glasses = look.glasses ? drawGlasses(look.glasses) : '';
  const hat = look.hat ? drawHat(look.hat, look.hatColor ?? defaultHatColors[look.hat] ?? coat) : '';
  const inFrontOfFace = hairOnHead + glasses + hat;
  return {
    shadow: groundShadow(36 * Math.max(1, build.girthScale * 0.9), 8),
    back: back ? drawBackItem(back, look.backColor ?? darker(coat, 0.25)) : null,
    tail: hairTail && scaledHead(hairTail),
    farArm: arm,
    other: other ? heldSvg(other) : null,
    farLeg: leg,
    farFoot: foot,
    nearLeg: leg,
    nearFoot: foot,
    trunk: drawTrunk(style),
    skirt: drawSkirt(style),
    head: scaledHead(drawHead(kind, skin) + beard),
    ...faceLooks(drawScaledFace),
    'face/happy': drawScaledFace('happy'),
    'face/shout': drawScaledFace('shout'),
    hair: inFrontOfFace ? scaledHead(inFrontOfFace) : null,
    held: held ? heldSvg(held, heldColor) : null,
    ...(held && {
      'held/fire': firingSvg(held, heldColor),
      'held/drawn': readyToShootSvg(held, heldColor) ?? heldSvg(held, heldColor),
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

function drawLeg({ thigh, shin, limbScale }: Build, color: Color): string {
  return shadedPath(limbPath(thigh + shin - 2, 18 * limbScale, 15 * limbScale), color);
}

function drawFoot(color: Color): string {
  const footPath = 'M-9 -5 Q-11 9 -7 9 L12 9 Q18 8 15 1 Q11 -4 8 -6 Q0 -9 -9 -5 Z';
  return shadedPath(footPath, color, { depth: 3 });
}

/** Draws an arm that hangs down, with its sleeve. The origin is the shoulder. */
function drawArm({ upperArm, foreArm, limbScale }: Build, look: PersonLook, style: ClothesStyle): string {
  const usualSleeves = sleevesOf(style);
  const sleeves = look.sleeves ?? usualSleeves.kind;
  const sleeveColor = look.sleeveColor ?? usualSleeves.color;
  const length = upperArm + foreArm;
  const [shoulderWidth, wristWidth] = [14 * limbScale, 12.5 * limbScale];

  const hand = disc(0, length + 1, 8.8 * limbScale, look.gloves ?? style.skin, outlined);
  const drawSleeve = (sleeveLength: number) =>
    shadedPath(limbPath(sleeveLength, shoulderWidth + 0.5, wristWidth + 1), sleeveColor, { depth: 3 });
  if (sleeves === 'long') {
    const cuff = line(`M-5 ${length - 6} h10`, darker(sleeveColor, 0.25), 3);
    return hand + drawSleeve(length - 4) + cuff;
  }
  const bareArm = shadedPath(limbPath(length - 3, shoulderWidth, wristWidth), style.skin, { depth: 3 });
  const shortSleeve = sleeves === 'short' ? drawSleeve(length * 0.38) : '';
  return bareArm + hand + shortSleeve;
}
