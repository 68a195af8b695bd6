// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Package = (() => {
  // Each backpack is available in several finishes, as guns are: one per quality grade from 0.
  // Columns: name, factor for the capacity, factor for the price.
  const finishes = [['黑鹰', 1, 1], ['沙暴', 1.2, 1.6], ['丛林', 1.4, 2.5], ['海妖', 1.6, 3.8], ['紫电', 1.8, 5.6], ['赤焰', 2, 8]];

  // Players find light backpacks in crates. Heavy ones fit only into a large backpack, so players usually buy them.
  // Columns: name, picture, capacity, weight, price of the first finish.
  const models = [
    ['小布包', 1, 12, 4, 5000],
    ['书包', 2, 18, 5, 9000],
    ['登山包', 3, 25, 7, 16000],
    ['突击背包', 4, 32, 8, 28000],
    ['野战背包', 5, 40, 10, 45000],
    ['喷气背包', 7, 70, 320, 400000],
    ['铁甲背箱', 6, 105, 400, 1300000],
  ];

  const rows = finishes.flatMap(([finish, worth, cost], Quality) =>
    models.map(([model, picture, capacity, Weight, price]) => {
      const Capacity = Math.round(capacity * worth);
      return {
        Name: `${model}[${finish}]`, Icon: `bb-${picture}`, Img: `bbw-${picture}`, Quality, Capacity, Price: Math.round(price * cost), Weight,
        info: `负重+${Capacity}${Weight > 200 ? '\n太重，大背包才装得下' : ''}`,
      };
    }),
  );

  return [...rows, { Name: '黄金背包', Icon: 'bb-8', Img: 'bbw-8', Quality: 6, Capacity: 300, Price: 18000000, Weight: 15, info: '负重+300' }].map((row, i) => ({ ID: i + 1, ...row }));
})();
