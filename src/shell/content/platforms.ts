import { PlatformType } from '#platform/PlatformType';
import { rulesOf } from '#platform/platformRules';

/** A controller page for each platform, at the index of its `PlatformType`. */
export const platformPages: readonly string[] = Array.from(
  { length: PlatformType.Ohos + 1 },
  (_, id) => PlatformType[id] ?? `${id}`,
);

/** The controller pages of the platforms that have a button to clear all data. */
export const pagesWithClearDataButton = platformPages.filter((_, id) => rulesOf(id).hasClearDataButton);

/** The controller pages of the platforms on which the game starts without asking for consent. */
export const pagesWithoutConsent = platformPages.filter((_, id) => {
  const { hasStartScreen, hasPrivacyText } = rulesOf(id);
  return !hasStartScreen || !hasPrivacyText;
});
