import type { SkeletonData, SkinData } from '#animation';
import type { FigureSource, Rig } from '#kit';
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
  const partSet = new PartSet(source.scale);
  const skins = addSkins(source, partSet);
  addExtras(source, partSet);
  const { images, areas } = await drawSheets([...partSet.arts.values()], format, { onOneSheet: true });
  if (images.length !== 1)
    throw new Error(`${source.path}: the pictures don't fit on one sheet. Split the figures into two files`);
  const data: SkeletonData = {
    ...bakeFigures({ ...source, rig: withoutUnusedBones(source, skins) }),
    skins,
    sheet: `${source.path.split('/').at(-1)}.${format.type}`,
    resolution: format.resolution,
    pictures: picturesByName([...partSet.arts.keys()], areas),
  };
  return { data, sheet: images[0]! };
}

/** Adds the parts of all skins, and returns the skins with the names of these parts. */
function addSkins(source: FigureSource, partSet: PartSet): SkinData[] {
  const shownLooks = looksInActions(source);
  // A look such as "face/angry" is drawn only if an action of this file shows it.
  const isNeeded = (slotOrLook: string) => !slotOrLook.includes('/') || shownLooks.has(slotOrLook);
  return source.skins.map(([name, drawParts]) => {
    const neededParts = Object.entries(drawParts()).filter(([slotOrLook]) => isNeeded(slotOrLook));
    return { name, slots: partSet.addAll(Object.fromEntries(neededParts)) };
  });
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

/** Adds the pictures that the game can put into a slot. */
function addExtras({ extras }: FigureSource, partSet: PartSet): void {
  for (const [name, slot, drawParts] of extras) {
    const markup = drawParts()[slot];
    if (markup) partSet.addNamed(name, markup);
  }
}

/** Returns the position of each picture on the sheet. The names and the areas have the same order. */
function picturesByName(names: readonly string[], areas: readonly DrawnArea[]): SkeletonData['pictures'] {
  const pictures = areas.map(({ frame, x, y }, i) => {
    return [names[i]!, { frame, x: roundTo2Decimals(x), y: roundTo2Decimals(y) }] as const;
  });
  return Object.fromEntries(pictures);
}

const roundTo2Decimals = (value: number) => Math.round(value * 100) / 100;

/**
 * Removes the bones of hair, capes and tails that no skin has. These are the loose bones. The slots of all other bones
 * stay even if they are empty, because the game may fill them.
 */
function withoutUnusedBones({ rig, extras }: FigureSource, skins: readonly SkinData[]): Rig {
  const looseBones = new Set(rig.bones.filter(({ loose }) => loose).map(({ name }) => name));
  const isFilled = (slot: string) =>
    skins.some((skin) => skin.slots[slot]) || extras.some(([, extraSlot]) => extraSlot === slot);
  const slots = rig.slots.filter(({ name, bone }) => isFilled(name) || !looseBones.has(bone));
  const bonesOfSlots = new Set(slots.flatMap(({ bone, bends = [] }) => [bone, ...bends]));
  const bones = rig.bones.filter(({ name }) => bonesOfSlots.has(name) || !looseBones.has(name));
  return { ...rig, slots, bones };
}
