// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Skill 3 is shot three times in a row. Skill 13 is used for the hits that follow the dash of skill 8.
globalThis.sdata.AnnoSkill = [
  { ID: 1, Type: 0, icon: 'skFist', CD: 0.6, W: 130, H: 120, Act: 'punch', MoveIcon: 'blow', Sound: 'punch', Atk: 15 },
  { ID: 2, Type: 2, icon: 'skWave', CD: 2, W: 76, H: 76, Act: 'push', MoveIcon: 'wave', Sound: 'shot', Atk: 7 },
  { ID: 3, Type: 2, icon: 'skStar', CD: 4, W: 60, H: 60, Act: 'throw', MoveIcon: 'star', Sound: 'throw', Atk: 9 },
  { ID: 4, Type: 4, icon: 'skRush', CD: 5, W: 140, H: 140, Act: 'rush', MoveIcon: '', Sound: 'rush', Atk: 44 },
  { ID: 5, Type: 5, icon: 'skQuake', CD: 6, W: 380, H: 170, Act: 'slam', MoveIcon: '', Sound: 'quake', Atk: 32 },
  { ID: 6, Type: 6, icon: 'skFire', CD: 8, W: 280, H: 280, Act: 'slam', MoveIcon: '', Sound: '', Atk: 24 },
  { ID: 7, Type: 7, icon: 'skBomb', CD: 5, W: 72, H: 76, Act: 'throw', MoveIcon: 'bomb', Sound: 'throw', Atk: 42 },
  { ID: 8, Type: 8, icon: 'skFlurry', CD: 7, W: 140, H: 140, Act: 'rush', MoveIcon: '', Sound: 'rush', Atk: 0 },
  { ID: 9, Type: 9, icon: 'skFriend', CD: 20, W: 116, H: 158, Act: 'call', MoveIcon: '', Sound: '', Atk: 0 },
  { ID: 10, Type: 0, icon: 'skStaff', CD: 0.7, W: 180, H: 120, Act: 'staff', MoveIcon: 'blow', Sound: 'swing', Atk: 18 },
  { ID: 11, Type: 0, icon: 'skBlade', CD: 0.6, W: 156, H: 130, Act: 'blade', MoveIcon: 'cut', Sound: 'slash', Atk: 16 },
  { ID: 12, Type: 1, icon: 'skRocket', CD: 4, W: 90, H: 46, Act: 'push', MoveIcon: 'rocket', Sound: 'shot', Atk: 16 },
  { ID: 13, Type: 0, icon: 'skFlurry', CD: 0, W: 210, H: 140, Act: 'atk', MoveIcon: 'cut', Sound: 'slash', Atk: 18 },
  { ID: 14, Type: 3, icon: 'skCrescent', CD: 5, W: 90, H: 140, Act: 'blade', MoveIcon: 'crescent', Sound: 'slash', Atk: 9 },
  { ID: 15, Type: 0, icon: 'skHeavy', CD: 0.8, W: 146, H: 130, Act: 'punch', MoveIcon: 'blow', Sound: 'punch', Atk: 21 },
  { ID: 16, Type: 0, icon: 'skKick', CD: 3, W: 190, H: 110, Act: 'kick', MoveIcon: 'blow', Sound: 'swing', Atk: 30 },
  { ID: 17, Type: 2, icon: 'skOrb', CD: 1.2, W: 72, H: 72, Act: 'push', MoveIcon: 'orb', Sound: 'magic', Atk: 12 },
  { ID: 18, Type: 4, icon: 'skHorn', CD: 6, W: 160, H: 150, Act: 'rush', MoveIcon: '', Sound: 'rush', Atk: 34 },
  { ID: 19, Type: 6, icon: 'skRoar', CD: 7, W: 280, H: 280, Act: 'call', MoveIcon: '', Sound: '', Atk: 28 },
  { ID: 20, Type: 3, icon: 'skWhirl', CD: 5, W: 104, H: 104, Act: 'staff', MoveIcon: 'whirl', Sound: 'swing', Atk: 12 },
  // Basic attacks of the first three roles when they are bosses. A beginner can survive them.
  { ID: 21, Type: 0, icon: 'skFist', CD: 0.6, W: 130, H: 120, Act: 'punch', MoveIcon: 'blow', Sound: 'punch', Atk: 27 },
  { ID: 22, Type: 0, icon: 'skStaff', CD: 0.7, W: 180, H: 120, Act: 'staff', MoveIcon: 'blow', Sound: 'swing', Atk: 33 },
  { ID: 23, Type: 0, icon: 'skBlade', CD: 0.6, W: 156, H: 130, Act: 'blade', MoveIcon: 'cut', Sound: 'slash', Atk: 27 },
  // Basic attacks of more expensive roles when they are bosses.
  { ID: 24, Type: 0, icon: 'skBlade', CD: 0.6, W: 156, H: 130, Act: 'blade', MoveIcon: 'cut', Sound: 'slash', Atk: 44 },
  { ID: 25, Type: 0, icon: 'skFist', CD: 0.6, W: 130, H: 120, Act: 'punch', MoveIcon: 'blow', Sound: 'punch', Atk: 33 },
  // The punch of role 5. It is stronger than skill 1, because the role is more expensive.
  { ID: 26, Type: 0, icon: 'skFist', CD: 0.6, W: 130, H: 120, Act: 'punch', MoveIcon: 'blow', Sound: 'punch', Atk: 17 },
  // Basic attacks of the three most expensive roles.
  { ID: 27, Type: 0, icon: 'skBlade', CD: 0.6, W: 156, H: 130, Act: 'blade', MoveIcon: 'cut', Sound: 'slash', Atk: 22 },
  { ID: 28, Type: 0, icon: 'skHeavy', CD: 0.8, W: 146, H: 130, Act: 'punch', MoveIcon: 'blow', Sound: 'punch', Atk: 32 },
];
