import type { Color } from '../../art/color.ts';
import { darker } from '../../art/color.ts';
import { disc, groundShadow, line, outlined, path } from '../../art/shapes.ts';
import type { MarkupBySlot } from '../Body.ts';
import { faceLooks } from '../faces.ts';
import { limbPath, scaled, shadedPath } from '../shadedPath.ts';
import { drawBackItem } from './back.ts';
import type { Build } from './build.ts';
import type { ClothesStyle } from './clothes.ts';
import { drawSkirt, drawTrunk, sleevesOf } from './clothes.ts';
import type { Expression } from './face.ts';
import { drawFace } from './face.ts';
import { drawGlasses } from './glasses.ts';
import { drawHair, drawHairTail, hairyHeads } from './hair.ts';
import { defaultHatColors, drawHat, hatsHidingHair } from './hats.ts';
import { drawBeard, drawHead, naturalSkinColors } from './head.ts';
import { firingSvg, heldSvg, readyToShootSvg } from './heldItem.ts';
import type { PersonLook } from './PersonLook.ts';

/** Draws all parts of a person. */
export function drawPerson(build: Build, incompleteLook: PersonLook): MarkupBySlot {
  const look = withDefaults(incompleteLook);
  const style = clothesStyleOf(build, look);
  const arm = drawArm(build, style, look.gloves ?? look.skin);
  const itemInFarHand = look.other ? heldSvg(look.other) : null;
  return {
    shadow: groundShadow(36 * Math.max(1, build.girthScale * 0.9), 8),
    back: look.back ? drawBackItem(look.back, look.backColor ?? darker(look.coat, 0.25)) : null,
    tail: drawHairBehindHead(build, look),
    farArm: arm,
    other: itemInFarHand,
    ...drawLegs(build, look),
    trunk: drawTrunk(style),
    skirt: drawSkirt(style),
    ...drawHeadParts(build, look),
    ...drawHeldItem(look),
    nearArm: arm,
    ...weaponTrail,
  };
}

type CompleteLook = ReturnType<typeof withDefaults>;

function withDefaults(look: PersonLook) {
  const head = look.head ?? 'human';
  const usualHair = hairyHeads.has(head) ? 'short' : 'bald';
  return {
    ...look,
    head,
    skin: look.skin ?? naturalSkinColors[head],
    mood: look.mood ?? 'calm',
    hair: look.hair ?? usualHair,
    hairColor: look.hairColor ?? '#5b3a29',
    clothes: look.clothes ?? 'shirt',
    coat: look.coat ?? '#4c8f5a',
    trim: look.trim ?? '#fff3dc',
    // Null means no belt.
    belt: look.belt === undefined ? '#6a4527' : look.belt,
    trousers: look.trousers ?? '#6b5a45',
    boots: look.boots ?? '#7a4a34',
  };
}

const clothesStyleOf = (build: Build, look: CompleteLook): ClothesStyle => ({
  ...look,
  girthScale: build.girthScale,
  // Clothes are drawn for a trunk of 36 px.
  heightScale: (build.waist + build.chest) / 36,
});

/** Draws an arm that hangs down, with its sleeve. The origin is the shoulder. */
function drawArm(build: Build, style: ClothesStyle, handColor: Color): string {
  const hand = disc(0, armLengthOf(build) + 1, 8.8 * build.limbScale, handColor, outlined);
  const sleeves = sleevesOf(style);
  switch (sleeves.kind) {
    case 'long':
      return hand + drawLongSleeve(build, sleeves.color);
    case 'short':
      return drawBareArm(build, style.skin) + hand + drawShortSleeve(build, sleeves.color);
    case 'none':
      return drawBareArm(build, style.skin) + hand;
  }
}

const armLengthOf = ({ upperArm, foreArm }: Build): number => upperArm + foreArm;

function drawBareArm(build: Build, color: Color): string {
  const { limbScale } = build;
  const armPath = limbPath(armLengthOf(build) - 3, 14 * limbScale, 12.5 * limbScale);
  return shadedPath(armPath, color, { depth: 3 });
}

function drawLongSleeve(build: Build, color: Color): string {
  const armLength = armLengthOf(build);
  const sleeve = drawSleeve(build, armLength - 4, color);
  const cuff = line(`M-5 ${armLength - 6} h10`, darker(color, 0.25), 3);
  return sleeve + cuff;
}

const drawShortSleeve = (build: Build, color: Color): string =>
  drawSleeve(build, armLengthOf(build) * 0.38, color);

/** Draws a sleeve that is slightly wider than the arm. */
function drawSleeve({ limbScale }: Build, length: number, color: Color): string {
  const sleevePath = limbPath(length, 14 * limbScale + 0.5, 12.5 * limbScale + 1);
  return shadedPath(sleevePath, color, { depth: 3 });
}

/** Draws the legs and feet. Both sides look the same. */
function drawLegs({ thigh, shin, limbScale }: Build, { trousers, boots }: CompleteLook): MarkupBySlot {
  const legPath = limbPath(thigh + shin - 2, 18 * limbScale, 15 * limbScale);
  const leg = shadedPath(legPath, trousers);
  const footPath = 'M-9 -5 Q-11 9 -7 9 L12 9 Q18 8 15 1 Q11 -4 8 -6 Q0 -9 -9 -5 Z';
  const foot = shadedPath(footPath, boots, { depth: 3 });
  return { farLeg: leg, farFoot: foot, nearLeg: leg, nearFoot: foot };
}

function drawHairBehindHead({ headScale }: Build, look: CompleteLook): string | null {
  if (hidesHair(look)) return null;
  const hair = drawHairTail(look.hair, look.hairColor);
  return hair && scaled(headScale, hair);
}

const hidesHair = ({ hat }: CompleteLook): boolean => !!hat && hatsHidingHair.has(hat);

/** Draws the head, its face, and everything in front of the face. */
function drawHeadParts({ headScale }: Build, look: CompleteLook): MarkupBySlot {
  const beard = look.beard ? drawBeard(look.beard, look.hairColor) : '';
  const inFrontOfFace = drawInFrontOfFace(look);
  return {
    head: scaled(headScale, drawHead(look.head, look.skin) + beard),
    ...drawFaces(headScale, look),
    hair: inFrontOfFace ? scaled(headScale, inFrontOfFace) : null,
  };
}

/** Draws the face with the expressions that animals have, too, and with two that only people have. */
function drawFaces(headScale: number, look: CompleteLook): MarkupBySlot {
  const drawExpression = (expression: Expression) => scaled(headScale, drawFace(look, expression));
  return {
    ...faceLooks(drawExpression),
    'face/happy': drawExpression('happy'),
    'face/shout': drawExpression('shout'),
  };
}

function drawInFrontOfFace(look: CompleteLook): string {
  const hair = hidesHair(look) ? '' : drawHair(look.hair, look.hairColor, look.head);
  const glasses = look.glasses ? drawGlasses(look.glasses) : '';
  return hair + glasses + drawHatOf(look);
}

function drawHatOf({ hat, hatColor, coat }: CompleteLook): string {
  if (!hat) return '';
  return drawHat(hat, hatColor ?? defaultHatColors[hat] ?? coat);
}

/** Draws the item in the near hand, also while it is fired or ready to shoot. */
function drawHeldItem({ held, heldColor }: CompleteLook): MarkupBySlot {
  if (!held) return { held: null };
  const item = heldSvg(held, heldColor);
  return {
    held: item,
    'held/fire': firingSvg(held, heldColor),
    'held/drawn': readyToShootSvg(held, heldColor) ?? item,
  };
}

/** The white trail of a swung weapon, which only some moves show. The origin is the shoulder. */
const weaponTrail: MarkupBySlot = {
  slash: null,
  'slash/shown': path(
    'M-24 -104 Q70 -96 98 -14 Q108 28 72 66 Q88 8 72 -26 Q46 -82 -24 -104 Z',
    '#ffffff',
    ' opacity=".8"',
  ),
};
