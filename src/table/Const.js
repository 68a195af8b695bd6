// Keeps constants in an object by name, not in an array; each entry repeats its key as `id`.
globalThis.sdata = globalThis.sdata || {};
// Distances are squares, so compare them with a squared distance: 2500 means 50 pixels, 6400 means
// 80 and 360000 means 600.
globalThis.sdata.Const = {
  BaseSpeed: { id: 'BaseSpeed', value: 1, dialog: '怪基础速度（每帧像素）' },
  RapidSpeed: { id: 'RapidSpeed', value: 2, dialog: '怪急速速度（每帧像素）' },
  skillAtkDis: { id: 'skillAtkDis', value: 2500, dialog: '技能碰撞距离平方（像素）' },
  AtkDis1004: { id: 'AtkDis1004', value: 360000, dialog: '激光攻击距离平方（像素）' },
  skill2002Dis: { id: 'skill2002Dis', value: 6400, dialog: '雷击碰撞距离平方（像素）' },
  skill2004Dis: { id: 'skill2004Dis', value: 2500, dialog: '火焰雨碰撞距离平方（像素）' },
  VideoCoin: { id: 'VideoCoin', value: 5000, dialog: '视频金币' },
  VideoPower: { id: 'VideoPower', value: 50, dialog: '视频体力' },
  StartTreasure: { id: 'StartTreasure', value: 1, dialog: '开局秘宝选择次数' },
  StartSkill: { id: 'StartSkill', value: 2, dialog: '开局技能选择次数' },
};
