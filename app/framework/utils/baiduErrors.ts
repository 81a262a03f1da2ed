import { NETWORK_FAILURE_TEXT } from '../http/Failure';

const UNKNOWN_ERROR_TEXT = '服务器异常，请重试';

const PLATFORM_ERRORS: Record<number, string> = {
  [-6]: '授权已失效，请重新打开百度网盘',
  [-7]: '文件名有误或无权访问',
  [-8]: '文件已存在',
  [-9]: '文件不存在或提取码错误',
  [-10]: '百度网盘空间不足',
  [-12]: '提取码错误',
  [-21]: '分享已取消或已过期',
  [-30]: '文件已存在',
  [-31]: '文件拷贝失败',
  [-32]: '百度网盘剩余空间不足',
  [-62]: '提取码错误次数过多，请稍后再试',
  2: '参数错误，请重试',
  10: '文件已存在',
  11: '不能转存自己分享的文件',
  12: '部分文件处理失败',
  105: '分享链接有误',
  110: '授权已失效，请重新打开百度网盘',
  111: '百度网盘正在处理其他任务，请稍后再试',
  13001: '分享已过期',
  13002: '分享已取消',
  13003: '分享已失效',
  13004: '分享已失效',
  31034: '操作太频繁，请稍后再试',
  31066: '文件不存在',
};

const GROUP_TRANSFER_ERRORS: Record<number, string> = {
  2: '失败',
  4: '内部错误',
  5: '文件不存在',
  6: '分享不存在',
  8: '空间容量已满',
  9: '转存路径不存在',
  10: '文件已存在',
  11: '自己发送的分享',
  12: '分享已过期',
  95: 'tag不存在',
  96: 'tag转存全部成功',
  98: 'tag转存全部失败',
  99: 'tag转存部分成功',
};

/** Why the net disk refused a request. An answer without a number never came from it. */
export const getBaiduErrorMSG = (errno?: number): string =>
  errno === undefined ? NETWORK_FAILURE_TEXT : (PLATFORM_ERRORS[errno] ?? UNKNOWN_ERROR_TEXT);

/** Why shared files could not be copied to the user's own disk. */
export const getGroupTransferErrorMsg = (status?: number): string =>
  GROUP_TRANSFER_ERRORS[status ?? 0] ?? UNKNOWN_ERROR_TEXT;
