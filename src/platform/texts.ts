export const NO_VIDEO = '暂无视频，稍后再试！';
