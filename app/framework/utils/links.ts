/** What may stand in an address, not ending in punctuation of the text around it. */
const WEB_LINK = /https?:\/\/[\w\-.~:/?#[\]@!$&'()*+,;=%]*[\w\-~/=%&#]/i;

/** Whatever a browser could read as another host, such as a name before an "@", makes it no plain address. */
const WEB_HOST = /^https?:\/\/([^\s/?#\\@:]+)(?::\d+)?(?=[/?#]|$)/i;

/**
 * Where a web address leads; empty for every other address. Compare it whole: a link that only holds a known name, or
 * begins or ends with it, can lead anywhere.
 *
 *     if (getWebHost(link) === 'pan.baidu.com') ...
 */
export const getWebHost = (address: string): string => WEB_HOST.exec(address)?.[1]?.toLowerCase() ?? '';

const SECRET_PART = /([?&](?:access_token|token|sign|signature|s?pwd|password)=)[^&#]*/gi;

/** An address to keep or to report: without what opens the file behind it. */
export const withoutSecrets = (address: string): string => address.replace(SECRET_PART, '$1');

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
