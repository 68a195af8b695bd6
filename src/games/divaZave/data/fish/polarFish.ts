import { toFishRecords } from './DivaZaveFishRecord.ts';

/** Fish and other animals under the ice. */
export const polarFish = toFishRecords([
  // Drawing, name, number in the sea, grade, hit points, min. and max. y, meat and hit points per piece, speed
  [131, '冰鱼', 6, 1, 20, 780, 2500, 2, 20, 3],
  [132, '南极银鱼', 6, 1, 20, 780, 2500, 2, 20, 3],
  [133, '南极鳕鱼', 4, 2, 30, 780, 3500, 2, 30, 3],
  [134, '帝鳗', 3, 2, 30, 1500, 4500, 2, 40, 3],
  [135, '企鹅', 3, 2, 30, 1500, 4500, 2, 40, 3],
  [136, '犬牙鱼', 2, 3, 40, 2000, 5500, 2, 50, 3],
  [137, '月鱼', 2, 4, 40, 2000, 6500, 2, 60, 3],
  [138, '鼠鲨', 2, 4, 50, 2600, 7500, 2, 70, 3],
  [139, '睡鲨', 2, 4, 60, 2000, 8500, 2, 70, 3],
  [140, '大王酸浆鱿', 1, 4, 70, 4000, 9000, 2, 80, 2],
  [141, '神龙', 1, 5, 80, 5000, 9000, 3, 90, 2],
]);
