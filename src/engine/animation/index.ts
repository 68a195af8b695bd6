export * from './Skeleton.ts';
export * from './SkeletonData.ts';
export { SkeletonTemplate } from './SkeletonTemplate.ts';
export type { SlotPicture } from './SkinMesh.ts';
