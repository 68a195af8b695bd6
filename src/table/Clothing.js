// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Clothing = (() => {
  // All armour is available in several finishes, as guns are: one per quality grade from 0.
  // Columns: name, factor for hit points and defence, factor for the price.
  const finishes = [['黑鹰', 1, 1], ['沙暴', 1.2, 1.6], ['丛林', 1.4, 2.5], ['海妖', 1.6, 3.8], ['紫电', 1.8, 5.6], ['赤焰', 2, 8]];

  // Players find light armour in crates. Heavy armour fits only into a large backpack, so players usually buy it.
  // Columns: name, picture, hit points, defence, weight, price of the first finish.
  const models = [
    ['旧棉背心', 1, 60, 0.02, 8, 6000],
    ['牛仔马甲', 2, 90, 0.03, 9, 10000],
    ['侦察背心', 3, 120, 0.04, 11, 18000],
    ['防弹衣', 4, 160, 0.055, 14, 32000],
    ['飞行员夹克', 7, 280, 0.04, 12, 42000],
    ['突击护甲', 5, 320, 0.11, 320, 500000],
    ['重装护甲', 6, 450, 0.15, 400, 1500000],
  ];

  const rows = finishes.flatMap(([finish, worth, cost], Quality) =>
    models.map(([model, picture, hp, defence, Weight, price]) => {
      const [Hp, Defense] = [Math.round(hp * worth), Math.round(defence * worth * 1000) / 1000];
      return {
        Name: `${model}[${finish}]`, Icon: `yf-${picture}`, Img: `yfw-${picture}`, Quality, Hp, Defense, Price: Math.round(price * cost), Weight,
        info: `生命+${Hp} 防御+${Math.round(Defense * 1000) / 10}%${Weight > 200 ? '\n太重，大背包才装得下' : ''}`,
      };
    }),
  );

  return [...rows, { Name: '黄金战甲', Icon: 'yf-8', Img: 'yfw-8', Quality: 6, Hp: 1500, Defense: 0.4, Price: 20000000, Weight: 24, info: '生命+1500 防御+40%' }].map((row, i) => ({ ID: i + 1, ...row }));
})();
