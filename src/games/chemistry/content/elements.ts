import type { Color, ComponentSource, StyledPath } from '#kit';
import { component, mix, shape, text } from '#kit';

const CELL = { width: 46, height: 54, corner: 6 } as const;
/** From one to the next. */
const APART = { x: 51, y: 60 } as const;
const MARGIN = 10;
const SIZE = 25;
/** What the font adds to the size of its letters from line to line. */
const LINE = 1.2;

/** The short rows have a gap in their middle. */
const rows = [
  'H . . . . . . . . . . . . . . . . He',
  'Li Be . . . . . . . . . . B C N O F Ne',
  'Na Mg . . . . . . . . . . Al Si P S Cl Ar',
  'K Ca Sc Ti V Cr Mn Fe Co Ni Cu Zn Ga Ge As Se Br Kr',
  'Rb Sr Y Zr Nb Mo Tc Ru Rh Pd Ag Cd In Sn Sb Te I Xe',
  'Cs Ba La Hf Ta W Re Os Ir Pt Au Hg Tl Pb Bi Po At Rn',
].map((row) => row.split(' '));
const columns = rows[0]!.map((_, x) => rows.map((row) => row[x]!));

/** Whatever stands on the shelves of this laboratory is made of them. */
const known = 'H C N O Na Mg Al S Cl K Ca Fe Cu Ag I'.split(' ');

/** Metals have the colour of their columns, all others that of their kind. */
const kinds: readonly (readonly [Color, names: readonly string[]])[] = [
  ['#e8ecf4', 'H C N O P S Se'.split(' ')],
  ['#c08af0', columns[16]!],
  ['#ff9fd0', columns[17]!],
  ['#ff8f7a', columns[0]!],
  ['#ffc83d', columns[1]!],
  ['#5a9df0', columns.slice(2, 12).flat()],
  ['#8fe08a', columns.slice(12).flat()],
];

const { width, height, corner } = CELL;
const SHEET = { width: columns.length * APART.x + MARGIN, height: rows.length * APART.y + MARGIN } as const;

/** All cells of one kind. */
function cells(kind: number): string {
  const isOne = (name: string) =>
    name !== '.' && kinds.findIndex(([, names]) => names.includes(name)) === kind;
  const cell = (x: number, y: number) => {
    const [across, down] = [width - corner * 2, height - corner * 2];
    return `M${MARGIN + x * APART.x + corner} ${MARGIN + y * APART.y + corner}h${across}v${down}h${-across}z`;
  };
  return rows.flatMap((row, y) => row.map((name, x) => (isOne(name) ? cell(x, y) : ''))).join('');
}

/** The table of elements, printed on a ground of this colour. */
export function elements(ground: Color): ComponentSource {
  const print = (ink: Color, share: number) => mix(ground, ink, share);
  const ways = kinds.map(([color], kind): StyledPath => {
    const ink = print(color, 0.34);
    // The round line around each makes its corners.
    return [cells(kind), ink, ink, corner * 2];
  });
  const letters = (names: readonly string[], x: number, share: number) =>
    text(names.join('\n'), {
      x: MARGIN + x * APART.x,
      y: MARGIN + 12,
      width,
      height: SHEET.height,
      size: SIZE,
      leading: APART.y - SIZE * LINE,
      color: print('#ffffff', share),
      align: 'center',
      valign: 'top',
    });
  const only = (names: readonly string[], isShown: (name: string) => boolean) =>
    names.map((name) => (isShown(name) ? name : ''));
  return component('Elements', SHEET.width, SHEET.height, {
    clickThrough: true,
    parts: [
      shape('rect', { ...SHEET, color: ground }),
      shape('drawing', { paths: ways }),
      text('元素周期表', {
        x: 2 * APART.x,
        y: 50,
        width: 10 * APART.x,
        height: 70,
        size: 46,
        align: 'center',
        color: print('#ffffff', 0.6),
      }),
      ...columns.map((names, x) =>
        letters(
          only(names, (name) => name !== '.' && !known.includes(name)),
          x,
          0.5,
        ),
      ),
      ...columns.map((names, x) =>
        letters(
          only(names, (name) => known.includes(name)),
          x,
          0.95,
        ),
      ),
    ],
  });
}
