/**
 * Holds the Chinese message for when no video is available.
 */
export const NO_VIDEO_MESSAGE = '暂无视频，稍后再试！';
