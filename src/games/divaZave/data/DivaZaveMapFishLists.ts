/** Ids of the treasures, which are the same in every sea. */
const treasures = [45, 46, 47, 48, 49, 50, 51, 52, 53, 54, 55, 56];

/** Ids of the fish and treasures in each of the five seas, in the order of the collection. */
export const DivaZaveMapFishLists: readonly (readonly number[])[] = [
  [57, 58, 59, 60, 61, 62, 63, 64, 65, 66, 67, ...treasures],
  [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, ...treasures],
  [21, 22, 23, 24, 25, 26, 27, 8, 30, 31, 32, 34, 38, 10, 11, 13, 15, ...treasures],
  [0, 22, 24, 3, 9, 28, 30, 32, 34, 16, 17, 18, 19, 20, ...treasures],
  [1, 3, 5, 9, 11, 21, 26, 33, 34, 35, 36, 37, 38, 39, 40, 41, 42, 43, 44, ...treasures],
];
