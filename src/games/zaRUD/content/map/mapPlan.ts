export type Area = readonly [x: number, y: number, width: number, height: number];

export const MAP_SIZE = { width: 3000, height: 1900 } as const;

/**
 * Child index and position of each monster. `monster_5_0` is the first monster with id 5 in the table. Stronger monsters
 * are farther from the starting position.
 */
export const monsterPlacements: Readonly<Record<string, readonly [index: number, x: number, y: number]>> = {
  monster_1_0: [4, 1170, 1060],
  monster_1_1: [5, 610, 1060],
  monster_1_2: [6, 720, 1390],
  monster_1_3: [23, 1080, 1400],
  monster_2_0: [7, 1430, 1380],
  monster_2_1: [8, 260, 1230],
  monster_3_0: [9, 900, 400],
  monster_3_1: [10, 1250, 400],
  monster_3_2: [11, 550, 400],
  monster_4_0: [12, 150, 680],
  monster_4_1: [13, 150, 340],
  monster_5_0: [14, 1900, 900],
  monster_5_1: [15, 1900, 1280],
  monster_6_0: [16, 1680, 450],
  monster_6_1: [17, 2050, 450],
  monster_7_0: [18, 1450, 1700],
  monster_7_1: [19, 1850, 1700],
  monster_8_0: [20, 2560, 1130],
  monster_8_1: [21, 2560, 1530],
  monster_9_0: [22, 2580, 480],
};

/** All event points are close enough to the starting position to be fully visible at the beginning. */
export const eventPointPositions = {
  KnockEgg: [850, 876],
  Atk: [1270, 876],
  Hp: [430, 876],
} as const;
export const occupiedPositions: readonly (readonly [x: number, y: number])[] = [
  ...Object.values(monsterPlacements).map(([, x, y]) => [x, y] as const),
  ...Object.values(eventPointPositions),
];
