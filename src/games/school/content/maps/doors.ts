import type { Art, BasePartSource, Color, PartSource } from '#kit';
import {
  art,
  box,
  darker,
  disc,
  label,
  lighter,
  line,
  outlined,
  outlinedLine,
  path,
  picture,
  place,
  text,
  uiIcon,
  verticalGradient,
} from '#kit';
import { WALL_BOTTOM_Y } from './structure.ts';

const DOOR_SIZE = { width: 130, height: 256 } as const;
const PLATE_HEIGHT = 44;

const closedDoor = (color: Color, paneColor: string): Art =>
  art(
    DOOR_SIZE.width,
    DOOR_SIZE.height,
    box(3, 3, DOOR_SIZE.width - 6, DOOR_SIZE.height, 6, darker(color, 0.45), outlined) +
      box(15, 15, DOOR_SIZE.width - 30, DOOR_SIZE.height - 12, 3, color, outlined) +
      box(30, 32, DOOR_SIZE.width - 60, 84, 4, paneColor, outlined) +
      box(30, 140, DOOR_SIZE.width - 60, 88, 4, darker(color, 0.12)) +
      line(`M34 144 h${DOOR_SIZE.width - 68}`, lighter(color, 0.25), 3) +
      disc(DOOR_SIZE.width - 27, 134, 6, '#ffd65c', outlined.replace('4.5', '3')),
  );

/** A locked staircase. */
const barredDoor: Art = art(
  DOOR_SIZE.width,
  DOOR_SIZE.height,
  box(3, 3, DOOR_SIZE.width - 6, DOOR_SIZE.height, 6, '#2a3040', outlined) +
    box(15, 15, DOOR_SIZE.width - 30, DOOR_SIZE.height - 12, 3, '#0c1220') +
    path('M15 244 V200 h22 V170 h22 V140 h22 V110 h22 V80 h12 V244z', '#1b2436') +
    outlinedLine('M8 70 L122 210 M122 70 L8 210', '#ffcf4a', 11),
);

/** A door with a sign that names the room behind it. The check mark `done` shows that the room is finished. */
const labelledDoor = (name: string, doorArt: Art, plateColor: Color = '#1d4a48') =>
  label(name, DOOR_SIZE.width, DOOR_SIZE.height + PLATE_HEIGHT, {
    parts: [
      picture(doorArt, { y: PLATE_HEIGHT }),
      picture(art(DOOR_SIZE.width, 38, box(3, 3, DOOR_SIZE.width - 6, 32, 6, plateColor, outlined)), {
        y: 2,
      }),
      text('', {
        name: 'title',
        x: 4,
        y: 2,
        width: DOOR_SIZE.width - 8,
        height: 36,
        size: 24,
        color: '#fff3c8',
        align: 'center',
        valign: 'middle',
      }),
      picture(uiIcon('check', 64, '#4fc46a'), { name: 'done', x: 33, y: PLATE_HEIGHT + 42, visible: false }),
    ],
  });

const darkPane = verticalGradient('#16223a', '#2a3a5c');
const frostedPane = verticalGradient('#9fb8c8', '#7d98ac');
/** The doors of a locked staircase, the toilets, a classroom, the infirmary and the storeroom, in this order. */
const doorsByKind = {
  Ct: labelledDoor('BarredDoor', barredDoor, '#8a2f34'),
  Cs: labelledDoor('WashDoor', closedDoor('#5f8fa8', frostedPane)),
  Js: labelledDoor('ClassDoor', closedDoor('#6f8a5a', darkPane)),
  Yl: labelledDoor('CareDoor', closedDoor('#b9c4cc', frostedPane)),
  Cc: labelledDoor('StoreDoor', closedDoor('#8a6a52', darkPane)),
} as const;

/** Places a door with its centre at `x`. Use it in the hallway and for the doors that lead back there. */
export function doorAt(
  kind: keyof typeof doorsByKind,
  name: string,
  title: string,
  x: number,
  options: BasePartSource = {},
): PartSource {
  return place(doorsByKind[kind], {
    name,
    x: x - DOOR_SIZE.width / 2,
    y: WALL_BOTTOM_Y - DOOR_SIZE.height - PLATE_HEIGHT + 4,
    title,
    ...options,
  });
}
