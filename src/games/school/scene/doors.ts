import { SchoolMapType } from '../kinds.ts';

// Doors tell by their names where they lead: "door_start", "door_Ct_0", "door_Cs_0", "door_Js_2_1". Those that lead out
// of a room have only a number, "door_1".

const START = 'start';
const BARRED = 'Ct';
/** Its rooms have a door at either end. */
const CLASSROOM = 'Js';

const partsOf = (door: string): readonly [kind: string, index: string, end: string] => {
  const [, kind = '', index = '', end = ''] = door.split('_');
  return [kind, index, end];
};

/** The pages of the hand button, by what it does. */
export type HandPage = 'none' | 'barred' | 'enter' | 'start' | 'leave' | 'search';

export function pageOf(door: string): HandPage {
  const [kind] = partsOf(door);
  if (kind === START) return 'start';
  if (kind === BARRED) return 'barred';
  return mapTypeOf(door) === undefined ? 'leave' : 'enter';
}

/** What kind of room lies behind a door of the hallway. */
export function mapTypeOf(door: string): SchoolMapType | undefined {
  const [kind] = partsOf(door);
  return { Cs: SchoolMapType.Cs, Js: SchoolMapType.Js, Yl: SchoolMapType.Yl, Cc: SchoolMapType.Cc }[kind];
}

/** The room behind a door: both doors of a classroom lead to "Js2". */
export function roomOf(door: string): string {
  const [kind, index] = partsOf(door);
  return kind + index;
}

/** Whether one comes in at the far end of the room. */
export function leadsToFarEnd(door: string): boolean {
  const [kind, , end] = partsOf(door);
  return kind === CLASSROOM && end !== '1';
}

/** Where one comes out who went in by one door of the hallway and leaves the room by another. */
export function wayOut(hallDoor: string, roomDoor: string): string {
  const [end] = partsOf(roomDoor);
  return hallDoor.includes(CLASSROOM) ? hallDoor.slice(0, -1) + end : hallDoor;
}
