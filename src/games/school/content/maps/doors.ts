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
import { WALL_FOOT } from './shell.ts';

const DOOR = { width: 130, height: 256 } as const;
const PLATE = 44;

const leaf = (color: Color, pane: string): Art =>
  art(
    DOOR.width,
    DOOR.height,
    box(3, 3, DOOR.width - 6, DOOR.height, 6, darker(color, 0.45), outlined) +
      box(15, 15, DOOR.width - 30, DOOR.height - 12, 3, color, outlined) +
      box(30, 32, DOOR.width - 60, 84, 4, pane, outlined) +
      box(30, 140, DOOR.width - 60, 88, 4, darker(color, 0.12)) +
      line(`M34 144 h${DOOR.width - 68}`, lighter(color, 0.25), 3) +
      disc(DOOR.width - 27, 134, 6, '#ffd65c', outlined.replace('4.5', '3')),
  );

/** Behind it there are stairs to where nobody goes any more. */
const barred: Art = art(
  DOOR.width,
  DOOR.height,
  box(3, 3, DOOR.width - 6, DOOR.height, 6, '#2a3040', outlined) +
    box(15, 15, DOOR.width - 30, DOOR.height - 12, 3, '#0c1220') +
    path('M15 244 V200 h22 V170 h22 V140 h22 V110 h22 V80 h12 V244z', '#1b2436') +
    outlinedLine('M8 70 L122 210 M122 70 L8 210', '#ffcf4a', 11),
);

/** With a plate that says what lies behind it. */
const door = (name: string, drawing: Art, plate: Color = '#1d4a48') =>
  label(name, DOOR.width, DOOR.height + PLATE, {
    parts: [
      picture(drawing, { y: PLATE }),
      picture(art(DOOR.width, 38, box(3, 3, DOOR.width - 6, 32, 6, plate, outlined)), { y: 2 }),
      text('', {
        name: 'title',
        x: 4,
        y: 2,
        width: DOOR.width - 8,
        height: 36,
        size: 24,
        color: '#fff3c8',
        align: 'center',
        valign: 'middle',
      }),
      picture(uiIcon('check', 64, '#4fc46a'), { name: 'done', x: 33, y: PLATE + 42, visible: false }),
    ],
  });

const dark = verticalGradient('#16223a', '#2a3a5c');
const frosted = verticalGradient('#9fb8c8', '#7d98ac');
const kinds = {
  Ct: door('BarredDoor', barred, '#8a2f34'),
  Cs: door('WashDoor', leaf('#5f8fa8', frosted)),
  Js: door('ClassDoor', leaf('#6f8a5a', dark)),
  Yl: door('CareDoor', leaf('#b9c4cc', frosted)),
  Cc: door('StoreDoor', leaf('#8a6a52', dark)),
} as const;

/** A door of the hallway, or the one that leads back there, with its middle at `x`. */
export function doorAt(
  kind: keyof typeof kinds,
  name: string,
  title: string,
  x: number,
  options: BasePartSource = {},
): PartSource {
  return place(kinds[kind], {
    name,
    x: x - DOOR.width / 2,
    y: WALL_FOOT - DOOR.height - PLATE + 4,
    title,
    ...options,
  });
}
