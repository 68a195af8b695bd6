/*
 * Turns four tables of plans into gun drawings. An entry names the parts of a gun and the x
 * positions where its body, guard and barrel end, and longGun does the drawing. The results keep
 * the order of the tables. A plan holds no name, so the place in the array is all that tells one
 * gun from another, and reordering a table changes which picture a position gives.
 */
import type { GunPlan } from './gunParts.ts';
import { longGun } from './gunParts.ts';
import { gatling, stormGun } from './heavyGuns.ts';

/**
 * Where a plan in these tables states several ends, they never decrease from bodyEnd through
 * guardEnd to barrelEnd, as in 26, 54 and 76 for the second rifle. Fields may be left out, such as
 * bodyEnd in the first plan, and the result is then up to longGun.
 */
const riflePlans: readonly GunPlan[] = [
  // G36C
  { stock: 'hollow', sight: 'carry', magazine: 'slanted', guardEnd: 54, barrelEnd: 66 },
  // 95式
  { stock: 'bullpup', magazine: 'behind', sight: 'carry', bodyEnd: 26, guardEnd: 54, barrelEnd: 76 },
  // M4A1
  { stock: 'slider', magazine: 'slanted', sight: 'carry', guardEnd: 62, barrelEnd: 80 },
  // AUG
  {
    stock: 'bullpup',
    magazine: 'behind',
    sight: 'scope',
    bodyEnd: 32,
    guardEnd: 32,
    barrelEnd: 80,
    extra: 'grip',
  },
  // AK47
  { stock: 'rifle', magazine: 'curved', guardEnd: 56, barrelEnd: 82 },
  // SCAR
  {
    stock: 'solid',
    magazine: 'straight',
    sight: 'dot',
    bodyEnd: 50,
    guardEnd: 62,
    barrelEnd: 78,
    extra: 'grip',
  },
  // XM8
  {
    stock: 'hollow',
    magazine: 'drum',
    sight: 'scope',
    bodyEnd: 46,
    guardEnd: 66,
    barrelEnd: 80,
    extra: 'grip',
  },
];

/**
 * Equal ends, like 38 and 38 in the first plan, leave no stretch between body and guard.
 */
const submachineGunPlans: readonly GunPlan[] = [
  // UZI
  { stock: 'wire', magazine: 'hand', bodyEnd: 38, guardEnd: 38, barrelEnd: 52, muzzle: 'none' },
  // MP5
  { stock: 'slider', magazine: 'curved', bodyEnd: 32, guardEnd: 54, barrelEnd: 64 },
  // MP7
  { stock: 'wire', magazine: 'hand', sight: 'dot', bodyEnd: 36, guardEnd: 44, barrelEnd: 54, extra: 'grip' },
  // UMP45
  { stock: 'hollow', magazine: 'long', sight: 'dot', bodyEnd: 44, guardEnd: 52, barrelEnd: 64 },
  // 汤姆逊
  { stock: 'rifle', magazine: 'drum', bodyEnd: 36, guardEnd: 56, barrelEnd: 76, muzzle: 'brake' },
  // 野牛
  { stock: 'wire', magazine: 'helix', bodyEnd: 32, guardEnd: 58, barrelEnd: 72 },
  // P90
  {
    stock: 'bullpup',
    magazine: 'above',
    sight: 'none',
    bodyEnd: 40,
    guardEnd: 48,
    barrelEnd: 58,
    muzzle: 'silencer',
  },
];

const sniperRiflePlans: readonly GunPlan[] = [
  // 98K
  { stock: 'rifle', magazine: 'none', bodyEnd: 30, guardEnd: 66, barrelEnd: 94, muzzle: 'none' },
  // M24
  {
    stock: 'rifle',
    magazine: 'short',
    sight: 'scope',
    bodyEnd: 28,
    guardEnd: 56,
    barrelEnd: 94,
    muzzle: 'none',
  },
  // SVD
  { stock: 'hollow', magazine: 'slanted', sight: 'scope', bodyEnd: 30, guardEnd: 58, barrelEnd: 90 },
  // VSS
  {
    stock: 'hollow',
    magazine: 'short',
    sight: 'scope',
    bodyEnd: 36,
    guardEnd: 36,
    barrelEnd: 40,
    muzzle: 'silencer',
    barrelRadius: 3,
  },
  // AWM
  {
    stock: 'solid',
    magazine: 'short',
    sight: 'scope',
    bodyEnd: 44,
    guardEnd: 50,
    barrelEnd: 86,
    muzzle: 'brake',
  },
  // M82
  {
    stock: 'solid',
    magazine: 'straight',
    sight: 'scope',
    bodyEnd: 50,
    barrelEnd: 84,
    muzzle: 'funnel',
    extra: 'bipod',
  },
  // 磁轨
  {
    stock: 'bullpup',
    magazine: 'none',
    sight: 'scope',
    bodyEnd: 46,
    guardEnd: 84,
    barrelEnd: 92,
    muzzle: 'brake',
    barrelRadius: 5,
  },
];

const machineGunPlans: readonly GunPlan[] = [
  // RPK
  { stock: 'rifle', magazine: 'drum', guardEnd: 56, barrelEnd: 88, extra: 'bipod' },
  // MG3
  {
    stock: 'solid',
    magazine: 'drum',
    bodyEnd: 42,
    guardEnd: 78,
    barrelEnd: 84,
    muzzle: 'funnel',
    extra: 'bipod',
  },
  // M249
  {
    stock: 'solid',
    magazine: 'box',
    sight: 'carry',
    bodyEnd: 40,
    guardEnd: 60,
    barrelEnd: 84,
    extra: 'bipod',
  },
  // PKM
  { stock: 'hollow', magazine: 'box', bodyEnd: 42, guardEnd: 42, barrelEnd: 86, extra: 'bipod' },
  // M60
  {
    stock: 'solid',
    magazine: 'box',
    sight: 'dot',
    bodyEnd: 38,
    guardEnd: 66,
    barrelEnd: 86,
    muzzle: 'brake',
    extra: 'bipod',
  },
];

/**
 * Handing longGun straight to map also passes it the index and the array, so an optional second
 * parameter added to longGun would silently receive 0, 1, 2 and so on here.
 */
export const rifles = riflePlans.map(longGun);
export const submachineGuns = submachineGunPlans.map(longGun);
export const sniperRifles = sniperRiflePlans.map(longGun);
/**
 * The hand-drawn guns come after the five planned ones, at indexes 5 and 6. A plan added to the
 * table moves both back by one.
 */
export const machineGuns = [...machineGunPlans.map(longGun), gatling, stormGun];
