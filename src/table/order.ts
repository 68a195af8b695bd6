/**
 * The table files, in the order in which they are loaded. `Const`, `DLmonstor`, `GameLevel` and `Sheet1` are missing,
 * because no code reads them.
 */
export const tableFiles = `
  RoleLevel FogEnemy EnemyFighting RoleFighting GunShoot RoleLevelCard RoleVillager RoleVillagerSkill
  Fish FishMap FishMethods FishRod FishRole
  frog attribute attributeAdd frogNum qualityWeight insect
  Food GodPet Mineral weapon Exchange
  Accessory Clothing Drug Goods Helmet MaoBullet MaoGun MaoBoss Missile Package
  XianLevel XianProp XianSkill MapEnemy
  DLhun DLguai DLweapon
  AnnoRole AnnoSkill
  DuVuAttributes DuVuEq DuVuSkill
  ShoolGoods SchoolMap SchoolMonster
  RirUzav RirUzavRod RirUzavSkill RirUzavMap RirUzavSkin RirUzavRealm
  ChemicalsMenu Chemicals Equipment TestTemplate Reaction
  ChineseFish ChineseLevel ChineseProp
  ZaRUDMonster ZaRUDPet ZaRUDRole
  UiWorldLevel UiWorldMonster UiWorldWp UiWorldLevelWnd
  RivivuZivoBox RivivuZivoBoxWeight RivivuZivoGoods RivivuZivoEq RivivuZivoGameLevel RivivuZivoRoleLevel RivivuZivoRoleSkin
  MiningOre MiningTools
  HjmWorldOre HjmWorldTool HjmWorldMapItem
  UpClickEnemy soulPellet mouseProp
  ZovaraZuzEnemy playerLeve soulPelletEating weaponEating
`
  .trim()
  .split(/\s+/);
