/** The extraction code in a share link, as in "?pwd=ab12". */
export const getBaiduPwd = (text: string): string => /[?&]pwd=([a-z\d]+)/i.exec(text)?.[1] ?? '';

/** The extraction code in the text around a share link, as in "提取码：ab12". */
export const getBaiduPwdFromClips = (text: string): string =>
  /(?:提取码|密码)\s*[:：]?\s*([a-z\d]+)/i.exec(text)?.[1] ?? '';
