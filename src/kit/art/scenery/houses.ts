/*
 * Builds the buildings of a landscape as SVG text, from simple shapes in the colours of a palette.
 * The origin is on the ground in the middle of each building, and negative y points up. Helpers
 * return strings of markup, which the exported functions join and pass to `artAt` with the frame
 * that encloses them. What comes later in a joined string is painted over what comes earlier, so
 * the order of the parts decides which edges and ends are hidden. Houses and the school share the
 * window drawing and the brass colour.
 */
import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, disc, fineline, groundShadow, line, moved, OUTLINE, outlined, path, times } from '../shapes.ts';

const WALL_COLORS: readonly Color[] = ['#fff0d4', '#ffe0c0', '#e4f0d8', '#e0ecf8', '#f8dce0'];
const ROOF_COLORS: readonly Color[] = ['#e2603f', '#4f8fd0', '#5aa05a', '#b0704a', '#9a6ac0'];
const GLASS_COLOR: Color = '#aee2f7';
const BRASS_COLOR: Color = '#ffd65c';

/** A small house with a tiled roof. The seed selects the colours of its wall and its roof. */
export function house(palette: Palette, seed = 0): Art {
  // The chimney must come before the roof, which hides its lower end: the chimney reaches down to
  // y = -130, while the slope of the roof is already at about -160 at x = 68.
  const chimney =
    box(44, -184, 24, 54, 3, '#c9705a', outlined) + box(40, -190, 32, 11, 3, '#e8a08a', outlined);
  // The seed must be a whole number of at least 0, because any other index finds no colour. Seeds
  // 0, 5 and 10 all select the first wall colour.
  const front = drawHouseFront(palette, WALL_COLORS[seed % WALL_COLORS.length]!);
  const roof = drawTiledRoof(selectRoofColor(seed));
  // The frame reaches from y = -196, just above the chimney, to y = 12, which leaves room for the
  // shadow below the ground line.
  return artAt(-112, -196, 224, 208, groundShadow(104, 12) + chimney + front + roof);
}

/** Returns a roof colour. The factor is not a whole number, so houses with the same wall colour get different roofs. */
function selectRoofColor(seed: number): Color {
  // Seeds 0, 5, 10 and 15 share a wall colour and give 0, 11, 22 and 33 here, so their roofs are
  // colours 0, 1, 2 and 3. Seed 20 gives 45 and repeats the house of seed 0.
  const index = Math.floor(seed * 2.25);
  return ROOF_COLORS[index % ROOF_COLORS.length]!;
}

/** Draws the wall of a house with two windows and a door. */
function drawHouseFront({ stone, wood }: Palette, wallColor: Color): string {
  const wall = box(-84, -104, 168, 106, 4, wallColor, outlined);
  // Begins 2 units inside the wall on each side, so that the outline of the wall stays visible.
  // The base below does the same.
  const shadowOfRoof = box(-82, -102, 164, 12, 0, darker(wallColor, 0.2));
  const base = box(-82, -12, 164, 12, 0, mix(wallColor, stone, 0.7));
  const windows = drawWindow(-68, -74, 38, 34) + drawWindow(32, -74, 38, 34);
  const door = box(-18, -66, 36, 68, 5, wood, outlined);
  const panelOnDoor = box(-10, -58, 20, 22, 3, lighter(wood, 0.34), fineline);
  const doorknob = disc(10, -26, 3.5, BRASS_COLOR, fineline);
  return wall + shadowOfRoof + base + windows + door + panelOnDoor + doorknob;
}

function drawTiledRoof(color: Color): string {
  const surface = path(
    'M-106 -98 L-62 -170 H62 L106 -98 Q106 -92 98 -92 H-98 Q-106 -92 -106 -98z',
    color,
    outlined,
  );
  // Ends at y = -94, above the lower end of the surface at -92, so that the outline of the roof
  // isn't covered.
  const lowerEdge = path(
    'M-102 -102 H102 L104 -97 Q104 -94 98 -94 H-98 Q-104 -94 -104 -97z',
    darker(color, 0.26),
  );
  // Each tile is only its curved lower edge, 16 wide. The gaps grow with the roof: tiles start 21
  // apart in the upper row, 27 in the middle row and 33 in the lower row.
  const drawTile = (x: number, y: number) => line(`M${x} ${y} q8 7 16 0`, darker(color, 0.24), 3.5);
  const upperTiles = [-37, -16, 5, 26].map((x) => drawTile(x, -152)).join('');
  const middleTiles = [-49, -22, 5, 32].map((x) => drawTile(x, -134)).join('');
  const lowerTiles = [-61, -28, 5, 38].map((x) => drawTile(x, -116)).join('');
  const highlight = line('M-54 -161 H20', lighter(color, 0.45), 6);
  return surface + lowerEdge + upperTiles + middleTiles + lowerTiles + highlight;
}

/** Draws a window with its sill. Its upper left corner is at (x, y). */
function drawWindow(x: number, y: number, w: number, h: number): string {
  const glass = box(x, y, w, h, 4, GLASS_COLOR, fineline);
  const reflection = path(reflectionPath(x, y, w, h), '#ffffff', ' opacity=".55"');
  // Comes after the reflection, so that the white band doesn't lighten the bar.
  const middleBar = line(`M${x + w / 2} ${y} v${h}`, OUTLINE, 3);
  // Overlaps the glass by 1 unit, so no gap shows between them, and extends 4 units beyond it on
  // both sides.
  const sill = box(x - 4, y + h - 1, w + 8, 7, 3, '#ffffff', fineline);
  return glass + reflection + middleBar + sill;
}

/** Returns the path of a slanted band of light, from the left side of a window to its top. */
function reflectionPath(x: number, y: number, w: number, h: number): string {
  const upperEdge = `M${x + 5} ${y + h * 0.55} L${x + w * 0.5} ${y + 4}`;
  // Continues the upper edge: `H` keeps the height y + 4 where that edge ended. For the left
  // window of a house, at (-68, -74) with a size of 38 × 34, the band runs from (-63, -55.3) to
  // (-49, -70), then to (-39.12, -70) and back to (-63, -44.76).
  const lowerEdge = `H${x + w * 0.76} L${x + 5} ${y + h * 0.86}z`;
  return `${upperEdge} ${lowerEdge}`;
}

/** A wooden hut with a straw roof. */
export function hut(palette: Palette): Art {
  const strawColor = '#e8bd62';
  const wall = box(-58, -84, 116, 86, 5, lighter(palette.wood, 0.2), outlined);
  // The planks are at x = -34, -10, 14 and 38. The doorway covers most of the two in the middle,
  // and the roof hides the upper ends, so both must be drawn later.
  const planks = times(4, (i) => line(`M${-34 + i * 24} -70 V-4`, darker(palette.wood, 0.06), 3));
  const doorway = path('M-18 1 V-46 Q0 -64 18 -46 V1z', '#4a2f25', outlined);
  const roof = path(
    'M-84 -70 Q-40 -104 -10 -158 Q0 -164 10 -158 Q40 -104 84 -70 Q70 -58 56 -68 Q42 -56 28 -67 Q14 -56 0 -67 Q-14 -56 -28 -67 Q-42 -56 -56 -68 Q-70 -58 -84 -70z',
    strawColor,
    outlined,
  );
  const straws = line(
    'M-44 -78 Q-20 -100 -8 -132 M-12 -78 Q-4 -100 0 -130 M44 -78 Q22 -100 10 -130',
    darker(strawColor, 0.2),
    4,
  );
  const highlight = line('M-14 -132 Q-26 -110 -40 -98', lighter(strawColor, 0.5), 5);
  const building = wall + planks + doorway + roof + straws + highlight;
  return artAt(-94, -168, 188, 182, groundShadow(80, 11) + building);
}

/** A market stall with a striped awning. */
export function marketStall(palette: Palette): Art {
  const posts =
    box(-76, -112, 10, 114, 2, palette.wood, outlined) + box(66, -112, 10, 114, 2, palette.wood, outlined);
  const darkInside = box(-70, -104, 140, 60, 0, '#5b3a2c', ' opacity=".35"');
  const counter = box(-82, -42, 164, 44, 5, palette.wood, outlined);
  const planks = times(5, (i) => line(`M${-54 + i * 27} -32 V-4`, darker(palette.wood, 0.24), 3));
  // Hides the gap between the dark inside, which ends at y = -44, and the counter, which starts at
  // -42.
  const counterTop = box(-88, -56, 176, 18, 6, lighter(palette.wood, 0.28), outlined);
  const awning = drawAwning(palette.main);
  const building = posts + darkInside + counter + planks + counterTop + awning;
  return artAt(-96, -156, 192, 168, groundShadow(88, 11) + building);
}

/** Draws an awning: a bar with six equal stripes and a last one. Their lower ends are round. */
function drawAwning(color: Color): string {
  const stripes = times(6, (i) => {
    const left = -84 + i * 24;
    const right = left + 24;
    // The radius of 12 is half the width of a stripe, which makes the lower end a half circle. A
    // different stripe width needs a different radius.
    const stripePath = `M${left + 8} -148 H${right} L${right} -104 a12 12 0 0 1 -24 0z`;
    // Stripes 0, 2 and 4 are coloured and stripe 5 is white, so the coloured last stripe continues
    // the alternation.
    return path(stripePath, i % 2 ? '#ffffff' : color, fineline);
  });
  // The last stripe is slanted on both sides, so that the awning is symmetrical.
  const lastStripe = path('M68 -148 H76 L84 -104 a12 12 0 0 1 -24 0z', color, fineline);
  const bar = box(-84, -152, 168, 12, 5, lighter(color, 0.2), outlined);
  return stripes + lastStripe + bar;
}

/** A school of two floors, with a clock tower in the middle. */
export function school(palette: Palette): Art {
  const wallColor = '#ffe9c8';
  const wall = box(-222, -178, 444, 180, 4, wallColor, outlined);
  const shadowOfRoof = box(-220, -176, 440, 12, 0, darker(wallColor, 0.16));
  const base = box(-220, -16, 440, 16, 0, mix(wallColor, '#c0704a', 0.6));
  const bandBetweenFloors = box(-220, -96, 440, 8, 0, mix(wallColor, '#c0704a', 0.4));
  // Each call draws one floor. The windows leave the space from x = -70 to 66 free for the tower,
  // which is 96 wide.
  const windows = drawSchoolWindows(-156) + drawSchoolWindows(-76);
  const front = wall + shadowOfRoof + base + bandBetweenFloors + windows;

  const roofColor = palette.main;
  const roof =
    path('M-236 -176 L-222 -208 H222 L236 -176z', roofColor, outlined) +
    line('M-212 -199 H-120 M110 -199 H190', lighter(roofColor, 0.45), 6);
  // Drawn last, because the tower stands in front of the wall, the band and the roof and hides
  // their middle.
  const tower = drawSchoolTower(wallColor, roofColor, palette.wood);
  return artAt(-244, -284, 488, 298, groundShadow(230, 14) + front + roof + tower);
}

/** Draws the windows of one floor, on both sides of the tower. */
const drawSchoolWindows = (y: number): string =>
  [-210, -158, -106, 66, 118, 170].map((x) => drawWindow(x, y, 36, 40)).join('');

/** Draws the tower of a school, with the entrance, a clock and a flag. */
function drawSchoolTower(wallColor: Color, roofColor: Color, doorColor: Color): string {
  const wall = box(-48, -214, 96, 216, 4, lighter(wallColor, 0.4), outlined);
  const roof =
    path('M-62 -208 L0 -262 L62 -208z', roofColor, outlined) +
    path('M-50 -211 L0 -254 L50 -211z', lighter(roofColor, 0.16));
  // Both hands are one line that bends at the centre of the clock, (0, -176). The long hand points
  // straight up and the short one to the lower right, so it is about four o'clock.
  const clock = disc(0, -176, 24, '#ffffff', outlined) + line('M0 -190 V-176 L10 -170', OUTLINE, 4.5);
  const doors = path('M-30 1 V-58 Q0 -84 30 -58 V1z', doorColor, outlined) + line('M0 -68 V0', OUTLINE, 3);
  const doorknobs = disc(-7, -28, 3.5, BRASS_COLOR, fineline) + disc(7, -28, 3.5, BRASS_COLOR, fineline);
  const flagpole = line('M0 -262 V-280', OUTLINE, 5);
  const flag = path('M2 -280 H30 L24 -272 L30 -264 H2z', '#ff5a4d', fineline);
  const nameBoard = box(-44, -128, 88, 26, 5, roofColor, fineline);
  return wall + roof + clock + doors + doorknobs + flagpole + flag + nameBoard;
}

/** A gate of red beams in front of a temple or a dojo. */
export function templeGate(palette: Palette): Art {
  const beamColor = mix(palette.main, '#d8402f', 0.6);
  const darkColor = '#3f3a40';
  // The gate is open in the middle, so each post has its own shadow instead of one wide one.
  const shadows = groundShadow(20, 6, -66) + groundShadow(20, 6, 66);
  const posts =
    box(-76, -150, 18, 152, 3, beamColor, outlined) + box(58, -150, 18, 152, 3, beamColor, outlined);
  const highlights = line('M-70 -144 V-16 M64 -144 V-16', lighter(beamColor, 0.3), 4);
  const feet = box(-80, -12, 26, 14, 3, darkColor, outlined) + box(54, -12, 26, 14, 3, darkColor, outlined);
  const lowerBeam = box(-90, -122, 180, 14, 3, darker(beamColor, 0.12), outlined);
  // Must come between the two beams: it covers the lower beam, while the upper beam hides its top,
  // as if it hung there.
  const plaque = box(-15, -150, 30, 42, 3, '#ffd65c', outlined);
  const upperBeam = path('M-108 -176 Q0 -158 108 -176 L100 -148 Q0 -136 -100 -148z', beamColor, outlined);
  const roof = path('M-110 -182 Q0 -162 110 -182 L107 -168 Q0 -150 -107 -168z', darkColor, outlined);
  const gate = posts + highlights + feet + lowerBeam + plaque + upperBeam + roof;
  return artAt(-116, -186, 232, 198, shadows + gate);
}

/** A round castle tower with a flag. */
export function tower(palette: Palette): Art {
  const { stone } = palette;
  const wall = path('M-46 2 L-40 -170 H40 L46 2 Q0 10 -46 2z', stone, outlined);
  // Stays 2 units away from the right edge of the wall, so that the outline remains visible.
  const shadedSide = path('M14 4 L12 -168 H38 L44 1 Q30 5 14 4z', darker(stone, 0.16));
  const joints = line(
    'M-28 -40 h18 M-6 -70 h16 M-30 -110 h16 M4 -134 h16 M10 -26 h16',
    darker(stone, 0.26),
    5,
  );
  const door = path('M-12 2 V-30 Q0 -46 12 -30 V2z', palette.wood, outlined);
  // The corner radius is half the width, so the upper and lower ends are fully round.
  const window = box(-9, -124, 18, 30, 9, '#3a3550', outlined);
  const battlements = path(
    'M-56 -168 V-206 H-36 V-192 H-12 V-206 H12 V-192 H36 V-206 H56 V-168 Q0 -158 -56 -168z',
    lighter(stone, 0.2),
    outlined,
  );
  // Starts 12 units below the top of the middle battlement and is drawn over it, so that the pole
  // looks fixed to its front.
  const flagpole = line('M0 -194 V-238', OUTLINE, 5);
  const flag = path(
    'M2 -238 Q16 -246 26 -236 Q38 -228 44 -236 V-214 Q34 -206 24 -214 Q14 -222 2 -216z',
    palette.main,
    fineline,
  );
  const building = wall + shadedSide + joints + door + window + battlements + flagpole + flag;
  return artAt(-74, -244, 148, 256, groundShadow(64, 11) + building);
}

/** A tent with an open entrance. */
export function tent(palette: Palette): Art {
  // The canvas uses the button colour of the palette, so changing that colour also changes the
  // tents.
  const canvasColor = palette.primaryButton;
  const canvas = path('M-84 2 L-8 -104 H10 L84 2z', canvasColor, outlined);
  const shadedSide = path('M10 -102 L82 0 H34 L2 -100z', darker(canvasColor, 0.2));
  const entrance = path('M-36 2 L0 -74 L34 2z', '#4a2f35', outlined);
  // Shares the left edge and the tip of the entrance. On the ground it covers x = -36 to -12,
  // which leaves the dark opening visible from there to 34.
  const openFlap = path('M-36 2 L0 -74 L-12 2z', lighter(canvasColor, 0.36), outlined);
  const poleTips = moved(1, -106, line('M-6 -6 L0 6 L8 -6', palette.wood, 5));
  return artAt(
    -94,
    -116,
    188,
    128,
    groundShadow(86, 11) + canvas + shadedSide + entrance + openFlap + poleTips,
  );
}
