/** Courses and their types of questions are only changed while the device can hear of it. */
export const DEVICE_OFFLINE = '当前设备不在线哦！联网再试试吧！';
