// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Helmet = (() => {
  // Each helmet is available in several finishes, as guns are: one per quality grade from 0.
  // Columns: name, factor for hit points and defence, factor for the price.
  const finishes = [['黑鹰', 1, 1], ['沙暴', 1.2, 1.6], ['丛林', 1.4, 2.5], ['海妖', 1.6, 3.8], ['紫电', 1.8, 5.6], ['赤焰', 2, 8]];

  // All helmets are light enough to fit into a bag without a backpack.
  // Columns: name, picture, hit points, defence, weight, price of the first finish.
  const models = [
    ['毛线帽', 1, 30, 0.012, 3, 4000],
    ['奔尼帽', 2, 50, 0.02, 3, 7000],
    ['钢盔', 3, 70, 0.03, 6, 12000],
    ['摩托头盔', 4, 100, 0.045, 7, 22000],
    ['战术头盔', 5, 150, 0.065, 8, 70000],
    ['夜视头盔', 7, 320, 0.055, 8, 200000],
    ['防爆头盔', 6, 250, 0.1, 11, 400000],
  ];

  const rows = finishes.flatMap(([finish, worth, cost], Quality) =>
    models.map(([model, picture, hp, defence, Weight, price]) => {
      const [Hp, Defense] = [Math.round(hp * worth), Math.round(defence * worth * 1000) / 1000];
      return {
        Name: `${model}[${finish}]`, Icon: `tk-${picture}`, Img: `tkw-${picture}`, Quality, Hp, Defense, Price: Math.round(price * cost), Weight,
        info: `生命+${Hp} 防御+${Math.round(Defense * 1000) / 10}%`,
      };
    }),
  );

  return [...rows, { Name: '黄金头盔', Icon: 'tk-8', Img: 'tkw-8', Quality: 6, Hp: 900, Defense: 0.28, Price: 6000000, Weight: 12, info: '生命+900 防御+28%' }].map((row, i) => ({ ID: i + 1, ...row }));
})();
