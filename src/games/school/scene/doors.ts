import { SchoolDoorKind, SchoolMapType } from '../kinds.ts';

// The name of a door says where it leads. In the hallway it consists of the kind, the number of the room and, for
// classrooms, the side of the door: `door_Cs_0`, `door_Js_2_1`. The doors back to the hallway are `door_1` and `door_2`.

const { Door_start, Door_Ct, Door_Cs, Door_Js, Door_Yl, Door_Cc } = SchoolDoorKind;
const mapTypes: Readonly<Record<string, SchoolMapType>> = {
  [Door_Cs]: SchoolMapType.Cs,
  [Door_Js]: SchoolMapType.Js,
  [Door_Yl]: SchoolMapType.Yl,
  [Door_Cc]: SchoolMapType.Cc,
};

const parseDoorName = (door: string): { kind: string; index: string; side: string } => {
  const [, kind = '', index = '', side = ''] = door.split('_');
  return { kind, index, side };
};

/** What the hand button does. These are also the names of its pages. */
export type HandButtonAction = 'none' | 'barred' | 'enter' | 'start' | 'leave' | 'search';

/** Without a door, the name is empty. */
export function handActionOf(door: string): HandButtonAction {
  if (!door) return 'none';
  const { kind } = parseDoorName(door);
  if (kind === Door_start) return 'start';
  if (kind === Door_Ct) return 'barred';
  return mapTypeBehind(door) === undefined ? 'leave' : 'enter';
}

/** Returns the type of the room behind a door, or undefined if there is none. */
export function mapTypeBehind(door: string): SchoolMapType | undefined {
  return mapTypes[parseDoorName(door).kind];
}

/** Returns the name of the room behind a door, for example `Js2` for both doors of that classroom. */
export function roomBehind(door: string): string {
  const { kind, index } = parseDoorName(door);
  return kind + index;
}

/** Returns whether the player enters at the right end of the room. Only classrooms have a door there. */
export function leadsToRightEnd(door: string): boolean {
  const { kind, side } = parseDoorName(door);
  return kind === Door_Js && side !== '1';
}

/** Returns the hallway door that belongs to a room's door, if the player came in through `hallwayDoor`. */
export function hallwayDoorNameFor(hallwayDoor: string, roomDoor: string): string {
  if (!hallwayDoor.includes(Door_Js)) return hallwayDoor;
  // The doors inside a room have the side in place of the kind.
  const { kind: side } = parseDoorName(roomDoor);
  return hallwayDoor.slice(0, -1) + side;
}
