import type { Color, ComponentSource, StyledPath } from '#kit';
import { component, mix, shape, text } from '#kit';

const CELL_SIZE = { width: 46, height: 54, corner: 6 } as const;
/** Distance from one cell to the next. */
const CELL_SPACING = { x: 51, y: 60 } as const;
const TABLE_MARGIN = 10;
const FONT_SIZE = 25;
/** Line height of the font, as a multiple of its size. */
const LINE_HEIGHT = 1.2;

/** Periods 1 to 6. Dots are empty cells. */
const elementRows = [
  'H . . . . . . . . . . . . . . . . He',
  'Li Be . . . . . . . . . . B C N O F Ne',
  'Na Mg . . . . . . . . . . Al Si P S Cl Ar',
  'K Ca Sc Ti V Cr Mn Fe Co Ni Cu Zn Ga Ge As Se Br Kr',
  'Rb Sr Y Zr Nb Mo Tc Ru Rh Pd Ag Cd In Sn Sb Te I Xe',
  'Cs Ba La Hf Ta W Re Os Ir Pt Au Hg Tl Pb Bi Po At Rn',
].map((row) => row.split(' '));
const elementColumns = elementRows[0]!.map((_, x) => elementRows.map((row) => row[x]!));

/** Elements that occur in the chemicals of this game. They are printed brighter. */
const usedElements = 'H C N O Na Mg Al S Cl K Ca Fe Cu Ag I'.split(' ');

/** Colours by group of elements. An element belongs to the first group that lists it. */
const elementGroups: readonly (readonly [Color, names: readonly string[]])[] = [
  ['#e8ecf4', 'H C N O P S Se'.split(' ')],
  ['#c08af0', elementColumns[16]!],
  ['#ff9fd0', elementColumns[17]!],
  ['#ff8f7a', elementColumns[0]!],
  ['#ffc83d', elementColumns[1]!],
  ['#5a9df0', elementColumns.slice(2, 12).flat()],
  ['#8fe08a', elementColumns.slice(12).flat()],
];

const { width, height, corner } = CELL_SIZE;
const TABLE_SIZE = {
  width: elementColumns.length * CELL_SPACING.x + TABLE_MARGIN,
  height: elementRows.length * CELL_SPACING.y + TABLE_MARGIN,
} as const;

/** Returns one path with all cells of a group. */
function groupCellsPath(groupIndex: number): string {
  const isInGroup = (name: string) =>
    name !== '.' && elementGroups.findIndex(([, names]) => names.includes(name)) === groupIndex;
  const cellPath = (x: number, y: number) => {
    const [innerWidth, innerHeight] = [width - corner * 2, height - corner * 2];
    return `M${TABLE_MARGIN + x * CELL_SPACING.x + corner} ${TABLE_MARGIN + y * CELL_SPACING.y + corner}h${innerWidth}v${innerHeight}h${-innerWidth}z`;
  };
  return elementRows
    .flatMap((row, y) => row.map((name, x) => (isInGroup(name) ? cellPath(x, y) : '')))
    .join('');
}

/** The periodic table, printed on a surface of this colour. */
export function periodicTable(background: Color): ComponentSource {
  const printColor = (ink: Color, opacity: number) => mix(background, ink, opacity);
  const groupPaths = elementGroups.map(([color], groupIndex): StyledPath => {
    const ink = printColor(color, 0.34);
    // The thick, round outline gives the cells their round corners.
    return [groupCellsPath(groupIndex), ink, ink, corner * 2];
  });
  const columnText = (names: readonly string[], x: number, opacity: number) =>
    text(names.join('\n'), {
      x: TABLE_MARGIN + x * CELL_SPACING.x,
      y: TABLE_MARGIN + 12,
      width,
      height: TABLE_SIZE.height,
      size: FONT_SIZE,
      leading: CELL_SPACING.y - FONT_SIZE * LINE_HEIGHT,
      color: printColor('#ffffff', opacity),
      align: 'center',
      valign: 'top',
    });
  const blankUnless = (names: readonly string[], isShown: (name: string) => boolean) =>
    names.map((name) => (isShown(name) ? name : ''));
  return component('Elements', TABLE_SIZE.width, TABLE_SIZE.height, {
    clickThrough: true,
    parts: [
      shape('rect', { ...TABLE_SIZE, color: background }),
      shape('drawing', { paths: groupPaths }),
      text('元素周期表', {
        x: 2 * CELL_SPACING.x,
        y: 50,
        width: 10 * CELL_SPACING.x,
        height: 70,
        size: 46,
        align: 'center',
        color: printColor('#ffffff', 0.6),
      }),
      ...elementColumns.map((names, x) =>
        columnText(
          blankUnless(names, (name) => name !== '.' && !usedElements.includes(name)),
          x,
          0.5,
        ),
      ),
      ...elementColumns.map((names, x) =>
        columnText(
          blankUnless(names, (name) => usedElements.includes(name)),
          x,
          0.95,
        ),
      ),
    ],
  });
}
