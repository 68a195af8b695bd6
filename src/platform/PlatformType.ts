/**
 * The platforms on which the package runs. Don't change the numbers: app shells report them, and the start screens have
 * a page for each.
 */
export enum PlatformType {
  PC = 0,
  VivoRpk = 1,
  OppoRpk = 2,
  HwRpk = 3,
  TT = 4,
  WX = 5,
  VivoApk = 6,
  OppoApk = 7,
  HwApk = 8,
  XmApk = 9,
  GoogleApk = 10,
  Apk11 = 11,
  HonorRpk = 12,
  HonorApk = 13,
  Target14 = 14,
  Target15 = 15,
  topOn = 16,
  xiaomiRpk = 17,
  Ohos = 18,
}
