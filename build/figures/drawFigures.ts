import path from 'node:path';
import type { SkeletonData, SkinData } from '#animation';
import type { FigureSource, MarkupBySlot, Rig } from '#kit';
import type { DrawnArea, SheetFormat } from '../draw/drawSheets.ts';
import { drawSheets } from '../draw/drawSheets.ts';
import { ContentError, unknownNameMessage } from '../package/ContentError.ts';
import { bakeSkeleton } from './bake.ts';
import { PartSet } from './PartSet.ts';

export interface DrawnFigures {
  readonly data: SkeletonData;
  readonly sheet: Uint8Array;
}

/** Draws a file of figures and its sheet. */
export async function drawFigures(source: FigureSource, format: SheetFormat): Promise<DrawnFigures> {
  checkBonesOfSlots(source);
  const parts = new PartSet(source.scale);
  const skins = drawSkins(source, parts);
  drawExtraPictures(source, parts);
  const { sheet, pictures } = await drawSheet(source, parts, format);
  const rig = withoutUnusedBones(source.rig, findFilledSlots(skins, source.extraPictures));
  const data: SkeletonData = {
    ...bakeSkeleton({ ...source, rig }),
    skins,
    sheet: `${path.basename(source.path)}.${format.type}`,
    resolution: format.resolution,
    pictures,
  };
  return { data, sheet };
}

/** Throws an error if a slot names a bone that doesn't exist, because the game couldn't show its pictures. */
function checkBonesOfSlots({ path, rig }: FigureSource): void {
  const boneNames = rig.bones.map(({ name }) => name);
  for (const { name, bone, bends = [] } of rig.slots) {
    const unknownBone = [bone, ...bends].find((boneName) => !boneNames.includes(boneName));
    if (unknownBone !== undefined)
      throw new ContentError([path, name], unknownNameMessage('bone', unknownBone, boneNames));
  }
}

/** Draws the parts of all skins. Returns the names of the parts in each skin. */
function drawSkins(source: FigureSource, parts: PartSet): SkinData[] {
  const shownLooks = looksInActions(source);
  return source.skins.map(([name, drawFigure]) => {
    const markupBySlot = withoutUnusedLooks(drawFigure(), shownLooks);
    return { name, slots: parts.addAll(markupBySlot) };
  });
}

/** Draws the extra pictures for single slots, such as an axe for the hand. */
function drawExtraPictures({ extraPictures }: FigureSource, parts: PartSet): void {
  for (const [name, slot, drawFigure] of extraPictures) {
    // Slots can only be drawn together with the whole figure.
    const markupBySlot = drawFigure();
    const markup = markupBySlot[slot];
    if (markup) parts.addNamed(name, markup);
  }
}

/** Draws all parts on one sheet. Returns the sheet, and the position of each picture on it. */
async function drawSheet(source: FigureSource, { arts }: PartSet, format: SheetFormat) {
  const { images, areas } = await drawSheets([...arts.values()], format, { keepTogether: true });
  const [sheet, secondSheet] = images;
  if (!sheet || secondSheet)
    throw new Error(`${source.path}: the pictures don't fit on one sheet. Split the figures into two files`);
  return { sheet, pictures: picturesByName([...arts.keys()], areas) };
}

/** Removes special looks of a slot, such as "face/angry", if no action of the file shows them. */
function withoutUnusedLooks(parts: MarkupBySlot, shownLooks: ReadonlySet<string>): MarkupBySlot {
  const isUnusedLook = (name: string) => name.includes('/') && !shownLooks.has(name);
  return Object.fromEntries(Object.entries(parts).filter(([name]) => !isUnusedLook(name)));
}

/** Returns the looks that actions show, for example "face/angry" for the slot "face". */
function looksInActions({ actions }: FigureSource): ReadonlySet<string> {
  // For each slot, an action has a list such as `{ 0: 'angry', 0.5: 'happy' }`.
  const looksOfSlots = actions.flatMap(([, move]) => Object.entries(move.lookChanges ?? {}));
  const names = looksOfSlots.flatMap(([slot, looks]) =>
    Object.values(looks).map((look) => `${slot}/${look}`),
  );
  return new Set(names);
}

/** Returns the position of each picture on the sheet. The names and the areas have the same order. */
function picturesByName(names: readonly string[], areas: readonly DrawnArea[]): SkeletonData['pictures'] {
  const pictures = areas.map(({ frame, x, y }, i) => {
    return [names[i]!, { frame, x: roundTo2Decimals(x), y: roundTo2Decimals(y) }] as const;
  });
  return Object.fromEntries(pictures);
}

const roundTo2Decimals = (value: number) => Math.round(value * 100) / 100;

/** Returns the slots that have a picture in a skin or get an extra one. */
function findFilledSlots(
  skins: readonly SkinData[],
  extraPictures: FigureSource['extraPictures'],
): ReadonlySet<string> {
  const slotsOfSkins = skins.flatMap(({ slots }) => Object.keys(slots).filter((slot) => slots[slot]));
  const slotsOfExtraPictures = extraPictures.map(([, slot]) => slot);
  return new Set([...slotsOfSkins, ...slotsOfExtraPictures]);
}

/** Removes loose bones (hair, capes, tails) without pictures. The game may still fill the slots of other bones. */
function withoutUnusedBones(rig: Rig, filledSlots: ReadonlySet<string>): Rig {
  const fixedBones = new Set(rig.bones.filter(({ swing }) => !swing).map(({ name }) => name));
  const slots = rig.slots.filter(({ name, bone }) => fixedBones.has(bone) || filledSlots.has(name));
  const bonesOfSlots = new Set(slots.flatMap(({ bone, bends = [] }) => [bone, ...bends]));
  const bones = rig.bones.filter(({ name }) => fixedBones.has(name) || bonesOfSlots.has(name));
  return { ...rig, slots, bones };
}
