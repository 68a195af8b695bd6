// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.MaoGun = (() => {
  // Each model is available in seven finishes, one per quality grade from 0. `atk` and `price` are factors.
  const finishes = [
    { Name: '黑鹰', atk: 1, price: 1 },
    { Name: '沙暴', atk: 1.08, price: 1.6 },
    { Name: '丛林', atk: 1.17, price: 2.6 },
    { Name: '海妖', atk: 1.26, price: 4.2 },
    { Name: '紫电', atk: 1.36, price: 6.8 },
    { Name: '赤焰', atk: 1.47, price: 11 },
    { Name: '黄金', atk: 1.6, price: 22 },
  ];

  // The gun types, in the order of `GunType`. All guns of a type have the same range and accept the same accessories.
  // No range is longer than the screen, so that a player who is hit can shoot back. A more expensive model does more
  // damage per second.
  // Columns of a model: name, damage, seconds between shots, bullets in the magazine, seconds to reload, weight, price
  // of the first finish.
  const kinds = [
    { Name: '突击步枪', Range: 700, AimRange: 580, PJ: [1, 1, 1, 1, 1], models: [
      ['G36C', 32, 0.16, 30, 2, 15, 30000],
      ['95式', 30, 0.14, 30, 2, 14, 32000],
      ['M4A1', 33, 0.14, 30, 1.9, 14, 42000],
      ['AUG', 35, 0.15, 30, 1.9, 15, 44000],
      ['AK47', 42, 0.18, 30, 2, 18, 50000],
      ['SCAR', 44, 0.17, 30, 2, 16, 60000],
      ['XM8', 40, 0.13, 40, 1.8, 14, 100000],
    ] },
    { Name: '冲锋枪', Range: 550, AimRange: 520, PJ: [1, 1, 1, 1, 0], models: [
      ['UZI', 20, 0.1, 25, 1.5, 8, 18000],
      ['MP5', 22, 0.11, 30, 1.5, 9, 24000],
      ['MP7', 23, 0.09, 30, 1.5, 8, 36000],
      ['UMP45', 29, 0.12, 30, 1.6, 10, 39000],
      ['汤姆逊', 26, 0.11, 50, 2, 13, 43000],
      ['野牛', 26, 0.1, 64, 2.2, 12, 56000],
      ['P90', 28, 0.08, 50, 1.8, 10, 96000],
    ] },
    { Name: '狙击枪', Range: 1000, AimRange: 650, PJ: [1, 1, 1, 0, 1], models: [
      ['98K', 62, 0.5, 10, 2.4, 18, 33000],
      ['M24', 65, 0.48, 10, 2.2, 18, 44000],
      ['SVD', 54, 0.35, 15, 2.2, 18, 60000],
      ['VSS', 46, 0.25, 20, 2, 13, 88000],
      ['AWM', 73, 0.4, 15, 2.2, 20, 100000],
      ['M82', 75, 0.38, 20, 2.4, 26, 140000],
      ['磁轨', 75, 0.32, 24, 2, 22, 300000],
    ] },
    { Name: '机枪', Range: 650, AimRange: 560, PJ: [1, 0, 1, 1, 1], models: [
      ['RPK', 32, 0.15, 60, 3.2, 22, 37000],
      ['MG3', 28, 0.1, 75, 3.6, 26, 58000],
      ['M249', 31, 0.12, 100, 4, 26, 63000],
      ['PKM', 36, 0.13, 100, 4, 27, 78000],
      ['M60', 40, 0.13, 100, 4.2, 28, 100000],
      ['加特林', 30, 0.08, 150, 4.5, 34, 350000],
      ['暴风', 38, 0.09, 150, 4, 30, 900000],
    ] },
    { Name: '霰弹枪', Range: 500, AimRange: 500, ShootNum: 3, PJ: [1, 1, 0, 1, 1], models: [
      ['双管', 40, 0.6, 12, 1.8, 13, 14000],
      ['M870', 36, 0.55, 18, 1.9, 15, 17000],
      ['短喷', 34, 0.45, 18, 1.8, 10, 22000],
      ['SPAS', 40, 0.5, 24, 2, 17, 33000],
      ['S12K', 36, 0.4, 24, 1.8, 16, 39000],
      ['AA12', 38, 0.36, 30, 2, 19, 58000],
      ['雷霆', 46, 0.38, 30, 2, 18, 88000],
    ] },
    { Name: '手枪', Range: 500, AimRange: 500, PJ: [1, 1, 1, 0, 0], models: [
      ['92式', 22, 0.3, 15, 1.2, 4, 3000],
      ['P18', 20, 0.18, 18, 1.2, 4, 5000],
      ['M1911', 40, 0.35, 10, 1.2, 5, 6000],
      ['左轮', 46, 0.35, 8, 1.5, 6, 7000],
      ['消音', 34, 0.26, 14, 1.3, 5, 9000],
      ['沙鹰', 54, 0.36, 10, 1.4, 7, 12000],
      ['光子', 42, 0.25, 16, 1.2, 5, 18000],
    ] },
  ];

  const guns = kinds.flatMap(({ Name: kind, Range, AimRange, ShootNum = 1, PJ, models }, GunType) =>
    finishes.flatMap((finish, Quality) =>
      models.map(([model, atk, ShootInterval, Magazine, ReloadTime, Weight, price], i) => {
        const Atk = Math.round(atk * finish.atk);
        const shots = Math.round((ShootNum / ShootInterval) * 10) / 10;
        return {
          Name: `${model}${kind}[${finish.Name}]`, Icon: `qx${GunType}-${i + 1}-${Quality}`, Quality, GunType,
          Atk, ShootInterval, ShootNum, Range, AimRange, ReloadTime, Magazine, Bullet: 1,
          Price: Math.round(price * finish.price), Weight, PJ0: PJ[0], PJ1: PJ[1], PJ2: PJ[2], PJ3: PJ[3], PJ4: PJ[4],
          info: `伤害${Atk} 每秒${shots}发\n弹匣${Magazine} 射程${AimRange}`,
        };
      }),
    ),
  );

  // Melee weapons. The last three are dropped by bosses.
  const blade = { GunType: 8, ShootInterval: 0.5, ShootNum: 0, Range: 120, AimRange: 500, ReloadTime: 0, Magazine: 0, Bullet: 0, PJ0: 0, PJ1: 0, PJ2: 0, PJ3: 0, PJ4: 0 };
  const blades = [
    { ID: 301, Name: '大咸鱼', Icon: 'dao-1', SkName: 'dao1', Quality: 1, Atk: 60, Price: 60000, Weight: 8, info: '伤害60 近战不用子弹\n闻过的人都投降了' },
    { ID: 302, Name: '平底锅', Icon: 'dao-2', SkName: 'dao2', Quality: 3, Atk: 75, Price: 200000, Weight: 10, info: '伤害75 近战不用子弹\n煎鱼和打架都顺手' },
    { ID: 344, Name: '冰河战刀', Icon: 'dao-3', SkName: 'dao3', Quality: 6, Atk: 100, Price: 1200000, Weight: 12, info: '伤害100 近战不用子弹\n冰河指挥官的佩刀' },
    { ID: 349, Name: '火之大剑', Icon: 'dao-4', SkName: 'dao4', Quality: 6, Atk: 110, Price: 1500000, Weight: 18, info: '伤害110 近战不用子弹\n剑身永远是烫的' },
    { ID: 351, Name: '机械链锯', Icon: 'dao-5', SkName: 'dao5', Quality: 6, Atk: 120, Price: 1800000, Weight: 20, info: '伤害120 近战不用子弹\n机械修勾最爱的玩具' },
  ];

  return [...guns.map((gun, i) => ({ ID: i + 1, ...gun })), ...blades.map((row) => ({ ...blade, ...row }))];
})();
