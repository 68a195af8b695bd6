// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.MaoGun = (() => {
  // Each model comes in seven finishes, one for each quality: what a finer one adds to the attack, and its price.
  const finishes = [
    { Name: '黑鹰', atk: 1, price: 1 },
    { Name: '沙暴', atk: 1.08, price: 2 },
    { Name: '丛林', atk: 1.17, price: 4 },
    { Name: '海妖', atk: 1.26, price: 7 },
    { Name: '紫电', atk: 1.36, price: 11 },
    { Name: '赤焰', atk: 1.47, price: 17 },
    { Name: '黄金', atk: 1.6, price: 30 },
  ];

  // By GunType; all of a kind aim equally far and take the same accessories. From plain models to fine ones:
  // name, attack, seconds between shots, magazine, seconds to reload, weight, price of the plainest finish.
  const kinds = [
    { Name: '突击步枪', Range: 700, PJ: [1, 1, 1, 1, 1], models: [
      ['G36C', 32, 0.16, 30, 2, 15, 30000],
      ['95式', 30, 0.14, 30, 2, 14, 32000],
      ['M4A1', 33, 0.14, 30, 1.9, 14, 36000],
      ['AUG', 35, 0.15, 30, 2.2, 15, 39000],
      ['AK47', 42, 0.18, 30, 2.3, 18, 42000],
      ['SCAR', 44, 0.17, 20, 2, 16, 46000],
      ['XM8', 40, 0.13, 40, 1.8, 14, 50000],
    ] },
    { Name: '冲锋枪', Range: 550, PJ: [1, 1, 1, 1, 0], models: [
      ['UZI', 20, 0.1, 25, 1.5, 8, 14000],
      ['MP5', 22, 0.11, 30, 1.6, 9, 17000],
      ['MP7', 23, 0.09, 30, 1.5, 8, 20000],
      ['UMP45', 28, 0.13, 25, 1.7, 10, 22000],
      ['汤姆逊', 26, 0.11, 50, 2.3, 13, 25000],
      ['野牛', 25, 0.1, 64, 2.4, 12, 28000],
      ['P90', 27, 0.08, 50, 1.9, 10, 32000],
    ] },
    { Name: '狙击枪', Range: 1000, PJ: [1, 1, 1, 0, 1], models: [
      ['98K', 62, 1.3, 5, 3, 18, 34000],
      ['M24', 65, 1.2, 5, 2.8, 18, 38000],
      ['SVD', 54, 0.6, 10, 2.5, 18, 43000],
      ['VSS', 48, 0.4, 20, 2.2, 13, 46000],
      ['AWM', 72, 1.2, 7, 2.8, 20, 52000],
      ['M82', 75, 1, 10, 3.2, 26, 60000],
      ['磁轨', 75, 0.8, 8, 2.5, 22, 68000],
    ] },
    { Name: '机枪', Range: 650, PJ: [1, 0, 1, 1, 1], models: [
      ['RPK', 32, 0.15, 60, 3.2, 22, 40000],
      ['MG3', 28, 0.1, 75, 3.6, 26, 44000],
      ['M249', 31, 0.12, 100, 4, 26, 48000],
      ['PKM', 36, 0.14, 100, 4, 27, 52000],
      ['M60', 40, 0.16, 100, 4.2, 28, 55000],
      ['加特林', 30, 0.07, 150, 4.5, 34, 62000],
      ['暴风', 38, 0.1, 120, 3.6, 30, 70000],
    ] },
    { Name: '霰弹枪', Range: 500, ShootNum: 3, PJ: [1, 1, 0, 1, 1], models: [
      ['双管', 40, 1, 6, 2.2, 13, 18000],
      ['M870', 36, 1, 15, 2.8, 15, 22000],
      ['短喷', 34, 0.8, 12, 2, 10, 24000],
      ['SPAS', 40, 0.9, 18, 2.8, 17, 28000],
      ['S12K', 36, 0.6, 15, 2.2, 16, 32000],
      ['AA12', 38, 0.5, 24, 2.6, 19, 38000],
      ['雷霆', 46, 0.7, 21, 2.4, 18, 44000],
    ] },
    { Name: '手枪', Range: 500, PJ: [1, 1, 1, 0, 0], models: [
      ['92式', 22, 0.3, 15, 1.2, 4, 5000],
      ['P18', 20, 0.18, 18, 1.2, 4, 7000],
      ['M1911', 30, 0.35, 8, 1.2, 5, 8000],
      ['左轮', 46, 0.6, 6, 2, 6, 10000],
      ['消音', 32, 0.28, 12, 1.3, 5, 12000],
      ['沙鹰', 52, 0.45, 7, 1.5, 7, 15000],
      ['光子', 42, 0.25, 16, 1.2, 5, 20000],
    ] },
  ];

  const guns = kinds.flatMap(({ Name: kind, Range, ShootNum = 1, PJ, models }, GunType) =>
    finishes.flatMap((finish, Quality) =>
      models.map(([model, atk, ShootInterval, Magazine, ReloadTime, Weight, price], i) => {
        const Atk = Math.round(atk * finish.atk);
        const shots = Math.round((ShootNum / ShootInterval) * 10) / 10;
        return {
          Name: `${model}${kind}[${finish.Name}]`, Icon: `qx${GunType}-${i + 1}-${Quality}`, Quality, GunType,
          Atk, ShootInterval, ShootNum, Range, AimRange: Range, ReloadTime, Magazine, Bullet: 1,
          Price: price * finish.price, Weight, PJ0: PJ[0], PJ1: PJ[1], PJ2: PJ[2], PJ3: PJ[3], PJ4: PJ[4],
          info: `伤害${Atk} 每秒${shots}发\n弹匣${Magazine} 射程${Range}`,
        };
      }),
    ),
  );

  // Arms without bullets. The last three are trophies that bosses carry.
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
