// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Rows are grouped by Quality from 0 to 6, but a higher grade doesn't mean a higher price: 军功章 has
// grade 3 and costs 18000, 维修工具箱 has grade 2 and costs 40000. What a full bag is worth depends on
// price per weight, which ranges from 1000 for 毛线球 (2000 / 2) to 22500 for 蓝钻石 (90000 / 4). 金条
// costs more than the diamond but reaches only 5000 (100000 / 20). Changing Weight therefore
// shifts the value of an item as much as changing Price does. `info` holds no numbers here, so it
// needs no update with them.
globalThis.sdata.Goods = [
  { ID: 1, Name: '毛线球', Icon: 'bm-1', Quality: 0, Price: 2000, Weight: 2, info: '滚来滚去的战利品' },
  { ID: 2, Name: '小鱼干', Icon: 'bm-2', Quality: 0, Price: 3000, Weight: 2, info: '还没出战就想吃掉' },
  { ID: 3, Name: '猫罐头', Icon: 'bm-3', Quality: 0, Price: 6000, Weight: 4, info: '前线的硬通货' },
  { ID: 4, Name: '铃铛项圈', Icon: 'bm-4', Quality: 1, Price: 6000, Weight: 2, info: '潜伏的时候千万别戴' },
  { ID: 5, Name: '一杯牛奶', Icon: 'bm-5', Quality: 1, Price: 9000, Weight: 5, info: '居然一滴都没洒' },
  { ID: 6, Name: '指南针', Icon: 'bm-6', Quality: 1, Price: 9000, Weight: 3, info: '永远指着厨房' },
  { ID: 7, Name: '旧地图', Icon: 'bm-7', Quality: 2, Price: 8000, Weight: 2, info: '有人在上面画了一条鱼' },
  { ID: 8, Name: '望远镜', Icon: 'bm-8', Quality: 2, Price: 18000, Weight: 6, info: '专看对面的小鸟' },
  { ID: 9, Name: '战地收音机', Icon: 'bm-9', Quality: 2, Price: 20000, Weight: 6, info: '只收得到猫咪频道' },
  { ID: 10, Name: '维修工具箱', Icon: 'bm-10', Quality: 2, Price: 40000, Weight: 20, info: '重是重了点，很好卖' },
  { ID: 11, Name: '相机', Icon: 'bm-11', Quality: 3, Price: 28000, Weight: 7, info: '里面全是自拍' },
  { ID: 12, Name: '笔记本电脑', Icon: 'bm-12', Quality: 3, Price: 45000, Weight: 12, info: '键盘上有猫毛' },
  { ID: 13, Name: '军功章', Icon: 'bm-13', Quality: 3, Price: 18000, Weight: 2, info: '某位英雄猫留下的' },
  { ID: 14, Name: '机密文件', Icon: 'bm-14', Quality: 4, Price: 42000, Weight: 5, info: '盖着红色的爪印' },
  { ID: 15, Name: '古董座钟', Icon: 'bm-15', Quality: 4, Price: 30000, Weight: 3, info: '还在滴答走' },
  { ID: 16, Name: '千年陶罐', Icon: 'bm-16', Quality: 4, Price: 70000, Weight: 18, info: '别放在桌子边上' },
  { ID: 17, Name: '名画', Icon: 'bm-17', Quality: 5, Price: 75000, Weight: 14, info: '画的是一只喵娜丽莎' },
  { ID: 18, Name: '金条', Icon: 'bm-18', Quality: 5, Price: 100000, Weight: 20, info: '沉甸甸的快乐' },
  { ID: 19, Name: '蓝钻石', Icon: 'bm-19', Quality: 6, Price: 90000, Weight: 4, info: '鱼眼睛一样亮' },
  { ID: 20, Name: '皇冠', Icon: 'bm-20', Quality: 6, Price: 130000, Weight: 12, info: '猫本来就是国王' },
];
