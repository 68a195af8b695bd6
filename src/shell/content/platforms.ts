import { PlatformType } from '#platform/PlatformType';

/** A controller page for each platform, at the index of its `PlatformType`. */
export const platformPages: readonly string[] = Array.from(
  { length: PlatformType.Ohos + 1 },
  (_, id) => PlatformType[id] ?? `${id}`,
);

/** Returns the names of the controller pages for these platforms. */
export const pageNamesOf = (...platforms: readonly PlatformType[]): string[] =>
  platforms.map((platform) => PlatformType[platform]);
