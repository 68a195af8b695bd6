/** What the figures of the anglers can do. */
export const FishAction = {
  DaiJ: 'daiji',
  YiD: 'yidong',
  PaoG: 'paogan',
  ShouG: 'shougan',
  HuanH: 'huanhu',
} as const;

export type FishAction = (typeof FishAction)[keyof typeof FishAction];
