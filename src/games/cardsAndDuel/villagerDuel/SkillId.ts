/** Ids of the skills in the table. */
export enum SkillId {
  /** The attack with the weapon, which all villagers have. */
  WeaponAttack = 0,
  Hook = 1,
  Arrow = 2,
  Whirl = 3,
  Rocks = 4,
  /** Moves the fighter quickly, but causes no damage. */
  Dash = 5,
  /** Throws eggs until none are left. */
  Egg = 6,
  PitchforkDash = 7,
  Grow = 8,
  FireRing = 9,
  Beam = 10,
  /** A dash that leaves a cactus behind. */
  Cactus = 11,
  FireDash = 12,
  /** Stuns the opponent. */
  Ghost = 13,
  ShieldDash = 14,
  Bull = 15,
  /** A dash together with a dog. */
  Dog = 16,
  /** The dogs that follow the first one. */
  DogPack = 17,
}
