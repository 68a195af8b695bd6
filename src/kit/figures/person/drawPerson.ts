/*
 * Turns a body build and an optional look into the markup for a person's slots. `drawPerson` first
 * fills in the defaults, then derives the clothes style, and passes both to helpers that draw one
 * part each. Lengths and thickness come from the build, while head, face, hair and hat are drawn
 * at one size and scaled as a group. A slot with a suffix, such as `face/shout` or `held/fire`,
 * holds another look of the slot before the slash, and null means there is nothing to draw.
 */
import type { Color } from '../../art/color.ts';
import { darker } from '../../art/color.ts';
import { disc, groundShadow, line, outlined, path } from '../../art/shapes.ts';
import type { MarkupBySlot } from '../FigureBody.ts';
import { faceLooks } from '../faces.ts';
import { limbPath, scaled, shadedPath } from '../shadedPath.ts';
import { drawBackItem } from './back.ts';
import type { BodyBuild } from './bodyBuild.ts';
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
export function drawPerson(build: BodyBuild, incompleteLook: PersonLook): MarkupBySlot {
  // The helpers below rely on the completed look and do not check these defaults again.
  const look = withDefaults(incompleteLook);
  const style = clothesStyleOf(build, look);
  // Arm, leg and foot are drawn once, and the same markup serves the near and the far side.
  // Without gloves, the hand has the colour of the skin.
  const arm = drawArm(build, style, look.gloveColor ?? look.skinColor);
  const leg = drawLeg(build, look.trouserColor);
  const foot = drawFoot(look.bootColor);
  // The shadow keeps a width value of 36 up to a girth of about 1.11. The stout build, with 1.42,
  // gets 36 * 1.278, which is about 46.
  return {
    shadow: groundShadow(36 * Math.max(1, build.girthScale * 0.9), 8),
    back: drawBackItemOf(look),
    tail: drawHairBehindHead(build, look),
    farArm: arm,
    other: drawItemInFarHand(look),
    farLeg: leg,
    farFoot: foot,
    nearLeg: leg,
    nearFoot: foot,
    trunk: drawTrunk(style),
    skirt: drawSkirt(style),
    head: drawHeadWithBeard(build, look),
    ...drawFaces(build, look),
    hair: drawInFrontOfFace(build, look),
    ...drawItemInNearHand(look),
    nearArm: arm,
    slash: null,
    'slash/shown': WEAPON_TRAIL,
  };
}

/**
 * Derived from the function, so a field that gets a default there stops being optional here.
 */
type CompleteLook = ReturnType<typeof withDefaults>;

/**
 * Fills in the values that several parts need. Colours that depend on an item, such as those of
 * the hat and the back item, stay optional and are settled where the item is drawn.
 */
function withDefaults(look: PersonLook) {
  const head = look.head ?? 'human';
  // The usual hair depends on the head, so the head has to be settled first.
  const usualHair = hairyHeads.has(head) ? 'short' : 'bald';
  return {
    ...look,
    head,
    skinColor: look.skinColor ?? naturalSkinColors[head],
    mood: look.mood ?? 'calm',
    hair: look.hair ?? usualHair,
    hairColor: look.hairColor ?? '#5b3a29',
    clothes: look.clothes ?? 'shirt',
    coatColor: look.coatColor ?? '#4c8f5a',
    trimColor: look.trimColor ?? '#fff3dc',
    // Null means no belt.
    beltColor: look.beltColor === undefined ? '#6a4527' : look.beltColor,
    trouserColor: look.trouserColor ?? '#6b5a45',
    bootColor: look.bootColor ?? '#7a4a34',
  };
}

/**
 * The average trunk gives a height scale of 1, the child's 27 / 36 = 0.75.
 */
const clothesStyleOf = (build: BodyBuild, look: CompleteLook): ClothesStyle => ({
  ...look,
  girthScale: build.girthScale,
  // Clothes are drawn for a trunk of 36 px.
  heightScale: (build.waistLength + build.chestLength) / 36,
});

function drawBackItemOf({ back, backItemColor, coatColor }: CompleteLook): string | null {
  if (!back) return null;
  return drawBackItem(back, backItemColor ?? darker(coatColor, 0.25));
}

/** Draws an arm that hangs down, with its sleeve. The origin is the shoulder. */
function drawArm(build: BodyBuild, style: ClothesStyle, handColor: Color): string {
  // The hand is centred 1 px beyond the end of the arm, at y 34 for the average build.
  const hand = disc(0, armLengthOf(build) + 1, 8.8 * build.limbScale, handColor, outlined);
  const sleeves = sleevesOf(style);
  // The cases cover every kind of sleeve, so the function needs no return after the switch.
  // Sleeves are joined after the hand and therefore overlap its upper edge. A long sleeve hides
  // the arm, which is why no bare arm is drawn under it.
  switch (sleeves.kind) {
    case 'long':
      return hand + drawLongSleeve(build, sleeves.color);
    case 'short':
      return drawBareArm(build, style.skinColor) + hand + drawShortSleeve(build, sleeves.color);
    case 'none':
      return drawBareArm(build, style.skinColor) + hand;
  }
}

const armLengthOf = ({ upperArmLength, foreArmLength }: BodyBuild): number => upperArmLength + foreArmLength;

function drawBareArm(build: BodyBuild, color: Color): string {
  const { limbScale } = build;
  // Ends 3 px short of the full length, where the hand already covers it. The arm narrows from 14
  // to 12.5 before scaling.
  const armPath = limbPath(armLengthOf(build) - 3, 14 * limbScale, 12.5 * limbScale);
  return shadedPath(armPath, color, { depth: 3 });
}

function drawLongSleeve(build: BodyBuild, color: Color): string {
  const armLength = armLengthOf(build);
  const sleeve = drawSleeve(build, armLength - 4, color);
  // Sits 2 px above the end of the sleeve, which is itself 4 px shorter than the arm.
  const cuff = line(`M-5 ${armLength - 6} h10`, darker(color, 0.25), 3);
  return sleeve + cuff;
}

const drawShortSleeve = (build: BodyBuild, color: Color): string =>
  drawSleeve(build, armLengthOf(build) * 0.38, color);

/** Draws a sleeve that is slightly wider than the arm. */
function drawSleeve({ limbScale }: BodyBuild, length: number, color: Color): string {
  // The extra 0.5 and 1 px are not scaled, so the sleeve covers the outline of the arm by the same
  // margin in every build.
  const sleevePath = limbPath(length, 14 * limbScale + 0.5, 12.5 * limbScale + 1);
  return shadedPath(sleevePath, color, { depth: 3 });
}

function drawLeg({ thighLength, shinLength, limbScale }: BodyBuild, color: Color): string {
  // Thigh and shin form one path. The foot is separate, because it has a slot of its own.
  const legPath = limbPath(thighLength + shinLength - 2, 18 * limbScale, 15 * limbScale);
  return shadedPath(legPath, color);
}

const drawFoot = (color: Color): string =>
  shadedPath('M-9 -5 Q-11 9 -7 9 L12 9 Q18 8 15 1 Q11 -4 8 -6 Q0 -9 -9 -5 Z', color, { depth: 3 });

function drawHairBehindHead({ headScale }: BodyBuild, look: CompleteLook): string | null {
  if (hidesHair(look)) return null;
  const hair = drawHairTail(look.hair, look.hairColor);
  // Passes an empty result on as it is, so that no empty group is created.
  return hair && scaled(headScale, hair);
}

/**
 * Decides for the hair behind the head and in front of it alike, so the two cannot disagree.
 */
const hidesHair = ({ hat }: CompleteLook): boolean => !!hat && hatsHidingHair.has(hat);

function drawHeadWithBeard({ headScale }: BodyBuild, look: CompleteLook): string {
  const head = drawHead(look.head, look.skinColor);
  const beard = look.beard ? drawBeard(look.beard, look.hairColor) : '';
  // The beard has the colour of the hair and is painted over the head.
  return scaled(headScale, head + beard);
}

/** Draws the face with the expressions that animals have, too, and with two that only people have. */
function drawFaces({ headScale }: BodyBuild, look: CompleteLook): MarkupBySlot {
  // Each expression is a complete face at the scale of the head, so faces can be exchanged without
  // shifting.
  const drawExpression = (expression: Expression) => scaled(headScale, drawFace(look, expression));
  return {
    ...faceLooks(drawExpression),
    'face/happy': drawExpression('happy'),
    'face/shout': drawExpression('shout'),
  };
}

/** Draws the hair, the glasses and the hat. */
function drawInFrontOfFace({ headScale }: BodyBuild, look: CompleteLook): string | null {
  // A hat can hide the hair, but glasses are drawn in any case. The hat comes last and covers
  // both.
  const hair = hidesHair(look) ? '' : drawHair(look.hair, look.hairColor, look.head);
  const glasses = look.glasses ? drawGlasses(look.glasses) : '';
  const everything = hair + glasses + drawHatOf(look);
  return everything ? scaled(headScale, everything) : null;
}

function drawHatOf({ hat, hatColor, coatColor }: CompleteLook): string {
  if (!hat) return '';
  // The chosen colour comes first, then the usual colour of this hat, and the coat colour if the
  // hat has none.
  return drawHat(hat, hatColor ?? defaultHatColors[hat] ?? coatColor);
}

/**
 * No colour is passed here: `heldItemColor` applies to the near hand only.
 */
const drawItemInFarHand = ({ heldInOtherHand }: CompleteLook): string | null =>
  heldInOtherHand ? heldSvg(heldInOtherHand) : null;

/** Draws an item as it is usually held, while it is fired, and while it is ready to shoot. */
function drawItemInNearHand({ held, heldItemColor }: CompleteLook): MarkupBySlot {
  if (!held) return { held: null };
  const item = heldSvg(held, heldItemColor);
  // An item without a special picture for shooting falls back to its usual one, so switching to
  // `drawn` does not make it vanish.
  return {
    held: item,
    'held/fire': firingSvg(held, heldItemColor),
    'held/drawn': readyToShootSvg(held, heldItemColor) ?? item,
  };
}

/** The white trail of a swung weapon, which only some moves show. The origin is the shoulder. */
const WEAPON_TRAIL = path(
  'M-24 -104 Q70 -96 98 -14 Q108 28 72 66 Q88 8 72 -26 Q46 -82 -24 -104 Z',
  '#ffffff',
  ' opacity=".8"',
);
