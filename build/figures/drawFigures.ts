import type { SkeletonData, SkinData } from '#animation';
import type { FigureSource, Rig } from '#kit';
import type { SheetFormat } from '../draw/drawSheets.ts';
import { drawSheets } from '../draw/drawSheets.ts';
import { bakeFigures } from './bake.ts';
import { PartSet } from './PartSet.ts';

export interface DrawnFigures {
  readonly data: SkeletonData;
  readonly sheet: Uint8Array;
}

/** Draws a file of figures and its sheet. */
export async function drawFigures(source: FigureSource, format: SheetFormat): Promise<DrawnFigures> {
  const { path, scale } = source;
  const partSet = new PartSet(scale);
  const isUsed = usedLooks(source);
  const skins = source.skins.map(
    ([name, parts]): SkinData => ({
      name,
      slots: partSet.addAll(Object.fromEntries(Object.entries(parts()).filter(([look]) => isUsed(look)))),
    }),
  );
  for (const [name, slot, parts] of source.extras) partSet.add(parts()[slot] ?? null, name);

  const rig = withoutUnusedBones(source, skins);

  const { images, areas } = await drawSheets([...partSet.arts.values()], format, true);
  if (images.length !== 1)
    throw new Error(`${path}: the pictures don't fit on one sheet. Split the figures into two files`);
  const pictures = [...partSet.arts.keys()].map((name, i) => {
    const { frame, x, y } = areas[i]!;
    return [name, { frame, x: roundTo2Digits(x), y: roundTo2Digits(y) }] as const;
  });
  return {
    sheet: images[0]!,
    data: {
      ...bakeFigures({ ...source, rig }),
      skins,
      sheet: `${path.split('/').at(-1)}.${format.type}`,
      resolution: format.resolution,
      pictures: Object.fromEntries(pictures),
    },
  };
}

/**
 * Returns whether a part is needed. Alternative parts, such as faces, are needed only if an action of this file shows
 * them.
 */
function usedLooks({ actions }: FigureSource): (look: string) => boolean {
  const looks = actions.flatMap(([, move]) =>
    Object.entries(move.looks ?? {}).flatMap(([slot, byMoment]) =>
      Object.values(byMoment).map((look) => `${slot}/${look}`),
    ),
  );
  const usedNames = new Set(looks);
  return (look) => !look.includes('/') || usedNames.has(look);
}

/**
 * Removes the bones of hair, capes and tails that no skin has. Other empty slots stay, because the game may fill
 * them.
 */
function withoutUnusedBones({ rig, extras }: FigureSource, skins: readonly SkinData[]): Rig {
  const isLoose = (name: string) => rig.bones.some((bone) => bone.name === name && bone.loose);
  const slots = rig.slots.filter(
    ({ name, bone }) =>
      !isLoose(bone) || skins.some((skin) => skin.slots[name]) || extras.some(([, slot]) => slot === name),
  );
  const usedBones = new Set(slots.flatMap(({ bone, bends = [] }) => [bone, ...bends]));
  return { ...rig, slots, bones: rig.bones.filter(({ name, loose }) => !loose || usedBones.has(name)) };
}

const roundTo2Digits = (value: number) => Math.round(value * 100) / 100;
