export type { SlotPicture } from './Costume.ts';
export * from './Skeleton.ts';
export * from './SkeletonData.ts';
export { SkeletonTemplate } from './SkeletonTemplate.ts';
