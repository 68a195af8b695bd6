import { SchoolDoorKind, SchoolMapType } from '../kinds.ts';

// Doors tell by their names where they lead: "door_start", "door_Ct_0", "door_Cs_0", "door_Js_2_1". Those that lead out
// of a room have only a number, "door_1".

const { Door_start, Door_Ct, Door_Cs, Door_Js, Door_Yl, Door_Cc } = SchoolDoorKind;
const mapTypes: Readonly<Record<string, SchoolMapType>> = {
  [Door_Cs]: SchoolMapType.Cs,
  [Door_Js]: SchoolMapType.Js,
  [Door_Yl]: SchoolMapType.Yl,
  [Door_Cc]: SchoolMapType.Cc,
};

const parseDoorName = (door: string): readonly [kind: string, index: string, end: string] => {
  const [, kind = '', index = '', side = ''] = door.split('_');
  return [kind, index, side];
};

/** The pages of the hand button, by what it does. */
export type HandAction = 'none' | 'barred' | 'enter' | 'start' | 'leave' | 'search';

export function handActionOf(door: string): HandAction {
  const [kind] = parseDoorName(door);
  if (kind === Door_start) return 'start';
  if (kind === Door_Ct) return 'barred';
  return mapTypeOf(door) === undefined ? 'leave' : 'enter';
}

/** What kind of room lies behind a door of the hallway. */
export function mapTypeOf(door: string): SchoolMapType | undefined {
  const [kind] = parseDoorName(door);
  return mapTypes[kind];
}

/** The room behind a door: both doors of a classroom lead to "Js2". */
export function roomOf(door: string): string {
  const [kind, index] = parseDoorName(door);
  return kind + index;
}

/** Whether one comes in at the far end of the room: only classrooms have a door at either end. */
export function leadsToFarEnd(door: string): boolean {
  const [kind, , side] = parseDoorName(door);
  return kind === Door_Js && side !== '1';
}

/** Where one comes out who went in by one door of the hallway and leaves the room by another. */
export function exitDoorName(hallwayDoor: string, roomDoor: string): string {
  const [side] = parseDoorName(roomDoor);
  return hallwayDoor.includes(Door_Js) ? hallwayDoor.slice(0, -1) + side : hallwayDoor;
}
