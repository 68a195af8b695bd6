import { PlatformType } from '#platform/PlatformType';

/** A page for each place where the package runs, at the index that is its number. */
export const platformPages: readonly string[] = Array.from(
  { length: PlatformType.Ohos + 1 },
  (_, id) => PlatformType[id] ?? `${id}`,
);

export const pagesOf = (...platforms: readonly PlatformType[]): string[] =>
  platforms.map((platform) => PlatformType[platform]);
