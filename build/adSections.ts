import type { AdSection } from '#platform/ads/AdSection';

/** What the start screens tell about the game, wherever it runs. */
const imprint: AdSection = {
  author: '著作权人：蓝风筝互动工作室',
  authorId: '登记号：2025SR0417263',
  company: '蓝风筝互动工作室',
  age: '8+',
};

/** The last digits tell the ads of a place apart. */
const ids = (place: string, count: number, first: number): string[] =>
  Array.from({ length: count }, (_, i) => `${place}${String(first + i).padStart(3, '0')}`);

/** Every kind of ad that a place can have. */
const allAds = (appId: string, place: string): AdSection => ({
  ...imprint,
  appId,
  splash: `${place}001`,
  video: `${place}002`,
  banner: ids(place, 2, 11),
  insert: ids(place, 2, 21),
  nativeOther: ids(place, 3, 31),
  nativePause: ids(place, 2, 41),
  nativeResult: ids(place, 2, 51),
  bannerLoopTime: 60,
});

/** The ad configuration by place. No region is shut off and no start date set. */
export const adSections: Readonly<Record<string, AdSection>> = {
  pc: { ...imprint },
  oppoRpk: allAds('30510001', '801'),
  vivoRpk: allAds('30510002', '802'),
  hwRpk: allAds('30510003', '803'),
  xmRpk: allAds('30510004', '804'),
  honorRpk: allAds('30510005', '805'),
  tt: allAds('tt30510006', '806'),
  wx: allAds('wx30510007', '807'),
  vivoApk: { ...allAds('30510008', '808'), mediaId: '808900' },
  oppoApk: allAds('30510009', '809'),
  hwApk: allAds('30510010', '810'),
  xmApk: allAds('30510011', '811'),
  apk11: { ...allAds('30510012', '812'), mediaId: '812900' },
  ryApk: allAds('30510013', '813'),
  ohos: allAds('30510014', '814'),
};
