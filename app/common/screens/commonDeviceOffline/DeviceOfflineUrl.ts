/*
 * Turns a model code into a web address in two steps: `PAGE_OF_MODEL` gives the name of a field in
 * `DeviceOfflineUrl`, and that field holds the address. The addresses are put together once, when
 * the module loads. Thanks to the step between, several codes can share a page.
 */
import { WEB_SERVER } from '@/framework/utils/addresses';

/**
 * For 'k2' this gives the server's address followed by /fh5/device-offline/k2.
 */
const introduction = (name: string): string => `${WEB_SERVER}/fh5/device-offline/${name}`;

/** The web pages that tell how a device is switched on. */
export const DeviceOfflineUrl = {
  deviceUrl: introduction('device'),
  tealKidUrl: introduction('teal-kid'),
  vlk001wUrl: introduction('001w'),
  vlkf1sUrl: introduction('f1s'),
  vlkd1Url: introduction('d1'),
  vlkd1sUrl: introduction('d1s'),
  vlkk1Url: introduction('k1'),
  vlkf2Url: introduction('f2'),
  vlkd2Url: introduction('d2'),
  vlkk1owifiUrl: introduction('k1o'),
  vlkk1wUrl: introduction('k1w'),
  vlky1Url: introduction('y1'),
  vlkk1sUrl: introduction('k1s'),
  vlkk2Url: introduction('k2'),
  vlkk2proUrl: introduction('k2pro'),
  vlkmaxUrl: introduction('k2max'),
  vlkth1pro: introduction('h1pro'),
};

/**
 * 'vlkk2max' and 'vlkk2ultra' both lead to `vlkmaxUrl`, whose address ends in k2max. The compiler
 * checks the field names on the right, but not the codes on the left.
 */
const PAGE_OF_MODEL = new Map<string | undefined, keyof typeof DeviceOfflineUrl>([
  ['device', 'deviceUrl'],
  ['tealKid', 'tealKidUrl'],
  ['vlk001w', 'vlk001wUrl'],
  ['vlkf1s', 'vlkf1sUrl'],
  ['vlkd1', 'vlkd1Url'],
  ['vlkd1s', 'vlkd1sUrl'],
  ['vlkk1', 'vlkk1Url'],
  ['vlkk1wifi', 'vlkk1Url'],
  ['vlkf2', 'vlkf2Url'],
  ['vlkd2', 'vlkd2Url'],
  ['vlkk1o', 'vlkk1owifiUrl'],
  ['vlkk1op', 'vlkk1owifiUrl'],
  ['vlkk1os', 'vlkk1owifiUrl'],
  ['vlkk1owifi', 'vlkk1owifiUrl'],
  ['vlkk1w', 'vlkk1wUrl'],
  ['vlky1', 'vlky1Url'],
  ['vlkk1s', 'vlkk1sUrl'],
  ['vlkk2', 'vlkk2Url'],
  ['vlkk2pro', 'vlkk2proUrl'],
  ['vlkk2max', 'vlkmaxUrl'],
  ['vlkk2ultra', 'vlkmaxUrl'],
  ['vlkh1pro', 'vlkth1pro'],
]);

/** The page for a model code; empty when there is none. */
export function getIntroduction(codeName: string | undefined): string {
  // The code must match exactly, capitals included: 'tealkid' finds nothing, and neither does
  // undefined.
  const page = PAGE_OF_MODEL.get(codeName);
  return page ? DeviceOfflineUrl[page] : '';
}
