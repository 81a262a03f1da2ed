/** What may stand in an address, not ending in punctuation of the text around it. */
const WEB_LINK = /https?:\/\/[\w\-.~:/?#[\]@!$&'()*+,;=%]*[\w\-~/=%&#]/i;

/** The first web link in a text that the user pasted. */
export const getLinkFromText = (text: string): string => WEB_LINK.exec(text)?.[0] ?? '';

/** The code of a share link: what follows the "1" in its last segment. */
export function getPathFromWebUrl(text: string): string {
  // Given as records, so that the log shows their lengths: link and extraction code open the user's files.
  Logger.info('提取短链网址', { text });
  const [link = ''] = getLinkFromText(text).split('?');
  if (!link) {
    Logger.info('没有找到匹配项:');
    return '';
  }
  const code = link.slice(link.lastIndexOf('/') + 2);
  Logger.info('找到匹配项:', { shareCode: code });
  return code;
}

/** The last segment of a path. */
export const getFileName = (path: string): string => path.slice(path.lastIndexOf('/') + 1);
