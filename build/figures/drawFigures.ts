import type { SkeletonData, SkinData } from '#animation';
import type { Art, FigureSource, MarkupBySlot, Rig } from '#kit';
import type { DrawnArea, SheetFormat } from '../draw/drawSheets.ts';
import { drawSheets } from '../draw/drawSheets.ts';
import { bakeFigures } from './bake.ts';
import { PartSet } from './PartSet.ts';

export interface DrawnFigures {
  readonly data: SkeletonData;
  readonly sheet: Uint8Array;
}

/** Draws a file of figures and its sheet. */
export async function drawFigures(source: FigureSource, format: SheetFormat): Promise<DrawnFigures> {
  const { skins, parts } = drawParts(source);
  const { images, areas } = await drawSheets([...parts.values()], format, { keepTogether: true });
  const fitOnOneSheet = images.length === 1;
  if (!fitOnOneSheet)
    throw new Error(`${source.path}: the pictures don't fit on one sheet. Split the figures into two files`);
  const filledSlots = findFilledSlots(skins, source.extras);
  const rig = withoutUnusedBones(source.rig, filledSlots);
  const { path, scale, actions } = source;
  const data: SkeletonData = {
    ...bakeFigures({ rig, scale, actions }),
    skins,
    sheet: `${path.split('/').at(-1)}.${format.type}`,
    resolution: format.resolution,
    pictures: picturesByName([...parts.keys()], areas),
  };
  return { data, sheet: images[0]! };
}

/** Draws everything that a sheet needs. Returns the parts by name, and the skins with the names of their parts. */
function drawParts(source: FigureSource): { skins: SkinData[]; parts: ReadonlyMap<string, Art> } {
  const partSet = new PartSet(source.scale);
  const shownLooks = looksInActions(source);
  const skins: SkinData[] = [];
  for (const [name, drawFigure] of source.skins) {
    const markupBySlot = withoutUnusedLooks(drawFigure(), shownLooks);
    skins.push({ name, slots: partSet.addAll(markupBySlot) });
  }
  // An extra picture is a single part of a figure, such as the axe in its hand.
  for (const [name, slot, drawFigure] of source.extras) {
    const markupBySlot = drawFigure();
    const markup = markupBySlot[slot];
    if (markup) partSet.addNamed(name, markup);
  }
  return { skins, parts: partSet.arts };
}

/** Removes special looks of a slot, such as "face/angry", if no action of the file shows them. */
function withoutUnusedLooks(parts: MarkupBySlot, shownLooks: ReadonlySet<string>): MarkupBySlot {
  const isUnusedLook = (name: string) => name.includes('/') && !shownLooks.has(name);
  return Object.fromEntries(Object.entries(parts).filter(([name]) => !isUnusedLook(name)));
}

/** Returns the looks that actions show, for example "face/angry" for the slot "face". */
function looksInActions({ actions }: FigureSource): ReadonlySet<string> {
  const looks = new Set<string>();
  for (const [, move] of actions) {
    for (const [slot, looksByMoment] of Object.entries(move.looks ?? {})) {
      for (const look of Object.values(looksByMoment)) looks.add(`${slot}/${look}`);
    }
  }
  return looks;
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
function findFilledSlots(skins: readonly SkinData[], extras: FigureSource['extras']): ReadonlySet<string> {
  const slotsOfSkins = skins.flatMap(({ slots }) => Object.keys(slots).filter((slot) => slots[slot]));
  const slotsOfExtras = extras.map(([, slot]) => slot);
  return new Set([...slotsOfSkins, ...slotsOfExtras]);
}

/** Removes loose bones (hair, capes, tails) without pictures. The game may still fill the slots of other bones. */
function withoutUnusedBones(rig: Rig, filledSlots: ReadonlySet<string>): Rig {
  const fixedBones = new Set(rig.bones.filter(({ loose }) => !loose).map(({ name }) => name));
  const slots = rig.slots.filter(({ name, bone }) => fixedBones.has(bone) || filledSlots.has(name));
  const bonesOfSlots = new Set(slots.flatMap(({ bone, bends = [] }) => [bone, ...bends]));
  const bones = rig.bones.filter(({ name }) => fixedBones.has(name) || bonesOfSlots.has(name));
  return { ...rig, slots, bones };
}
