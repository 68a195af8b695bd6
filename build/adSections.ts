import type { AdConfigSection } from '#platform/ads/AdConfigSection';

/** Imprint on the start screens of all platforms. */
const imprintSection: AdConfigSection = {
  /** The holder of the copyright, and the number under which the software is registered. */
  author: '著作权人：蓝风筝互动工作室',
  authorId: '登记号：2025SR0417263',
  company: '蓝风筝互动工作室',
  age: '8+',
};

/** Returns ad ids that consist of a platform's prefix and a running number. */
const adIds = (idPrefix: string, count: number, firstNumber: number): string[] =>
  Array.from({ length: count }, (_, i) => `${idPrefix}${String(firstNumber + i).padStart(3, '0')}`);

/** Section of a platform with all kinds of ads. */
const sectionWithAllAds = (appId: string, idPrefix: string): AdConfigSection => ({
  ...imprintSection,
  appId,
  splash: `${idPrefix}001`,
  video: `${idPrefix}002`,
  banner: adIds(idPrefix, 2, 11),
  insert: adIds(idPrefix, 2, 21),
  nativeOther: adIds(idPrefix, 3, 31),
  nativePause: adIds(idPrefix, 2, 41),
  nativeResult: adIds(idPrefix, 2, 51),
  bannerLoopTime: 60,
});

/**
 * Ad configuration with one section per platform, under the platform's short name. Ads are shown in all regions and from
 * the first day.
 */
export const adSections: Readonly<Record<string, AdConfigSection>> = {
  pc: { ...imprintSection },
  oppoRpk: sectionWithAllAds('30510001', '801'),
  vivoRpk: sectionWithAllAds('30510002', '802'),
  hwRpk: sectionWithAllAds('30510003', '803'),
  xmRpk: sectionWithAllAds('30510004', '804'),
  honorRpk: sectionWithAllAds('30510005', '805'),
  tt: sectionWithAllAds('tt30510006', '806'),
  wx: sectionWithAllAds('wx30510007', '807'),
  vivoApk: { ...sectionWithAllAds('30510008', '808'), mediaId: '808900' },
  oppoApk: sectionWithAllAds('30510009', '809'),
  hwApk: sectionWithAllAds('30510010', '810'),
  xmApk: sectionWithAllAds('30510011', '811'),
  apk11: { ...sectionWithAllAds('30510012', '812'), mediaId: '812900' },
  ryApk: sectionWithAllAds('30510013', '813'),
  ohos: sectionWithAllAds('30510014', '814'),
};
