/** Actions of the angler figures: waiting, walking, casting, reeling in and cheering. */
export const FishAction = {
  DaiJ: 'daiji',
  YiD: 'yidong',
  PaoG: 'paogan',
  ShouG: 'shougan',
  HuanH: 'huanhu',
} as const;

export type FishAction = (typeof FishAction)[keyof typeof FishAction];
