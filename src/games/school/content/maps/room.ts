import type { Art, ComponentSource, PartSource } from '#kit';
import { component, picture, pingPong, place, spark, withTopLeftOrigin } from '#kit';
import { doorAt } from './doors.ts';
import { FURNITURE_Y, mapBackground, solidWalls } from './structure.ts';

/** The parts of a room for one anomaly: `odd` is visible in rooms with the anomaly, `usual` in those without it. */
export interface Anomaly {
  readonly odd: readonly PartSource[];
  readonly usual?: readonly PartSource[];
  /** Always visible, in front of the other parts. */
  readonly foreground?: readonly PartSource[];
}

interface RoomPlan {
  readonly id?: string;
  /** Toilets, classroom, infirmary or storeroom. */
  readonly kind: 'Cs' | 'Js' | 'Yl' | 'Cc';
  readonly width: number;
  readonly scenery: readonly PartSource[];
  /** Four pieces of furniture that can be searched, each with its position. */
  readonly containers: readonly (readonly [x: number, art: Art])[];
  /** In the order of `SchoolAbnormal`. */
  readonly anomalies: readonly Anomaly[];
}

const pages = ['usual', 'odd'] as const;
const DOOR_X = 150;

/** A piece of furniture that can be searched. It glints until the player has done so. */
function searchableContainer(
  name: string,
  [x, art]: RoomPlan['containers'][number],
  index: number,
): PartSource {
  const { width, height, y } = art;
  const view = component(name, width, height, {
    clickThrough: true,
    parts: [
      picture(withTopLeftOrigin(art)),
      picture(spark(54, '#ffe9a0'), { name: 'glint', x: width * 0.7, y: height * 0.2 }),
    ],
    transitions: { glints: pingPong('glint', { scaleX: 0.3, scaleY: 0.3 }, { scaleX: 1, scaleY: 1 }, 900) },
  });
  return place(view, { name: `Goods${index + 1}`, index: 8 + index, x, y: FURNITURE_Y + y });
}

export function roomMap(name: string, plan: RoomPlan): ComponentSource {
  const { id, kind, width, scenery, containers, anomalies } = plan;
  const anomalyParts = anomalies.flatMap(({ odd, usual = [], foreground = [] }, n) => [
    ...usual.map((part) => ({ ...part, visibleOn: { [`yc${n}`]: ['usual'] } })),
    ...odd.map((part) => ({ ...part, visibleOn: { [`yc${n}`]: ['odd'] } })),
    ...foreground,
  ]);
  return component(name, width, 720, {
    id,
    clickThrough: true,
    controllers: Object.fromEntries(anomalies.map((_, n) => [`yc${n}`, pages])),
    parts: [
      mapBackground(`${name}Ground`, width, scenery),
      ...solidWalls(width, 1),
      doorAt(kind, 'door_1', '走廊', DOOR_X, { index: 4 }),
      // Only classrooms have a second door.
      ...(kind === 'Js' ? [doorAt(kind, 'door_2', '走廊', width - DOOR_X, { index: 5 })] : []),
      ...containers.map((each, i) => searchableContainer(`${name}Spot${i + 1}`, each, i)),
      ...anomalyParts,
    ],
  });
}
