/*
 * Sample parameters with which single pages can be opened directly, without the page that normally
 * leads there. The shared constants at the top are spread into the entries, so the same account,
 * share and space turn up everywhere. Their ids must agree with one another.
 */
import { MOTHERS_TOKEN, MOTHERS_UK } from './netDisk';

/**
 * Token and uk belong together: the platform finds the account by the token, the maker's routes by
 * the uk.
 */
const account = { access_token: MOTHERS_TOKEN, uk: MOTHERS_UK };

const stories = {
  ...account,
  uid: 12,
  name: '外教老师的故事',
  isCreated: true,
  shortURL: 'VelkoGushi2026abcdefgh',
  spwd: 'key-of-stories',
  pwd: 'ab12',
  shareid: 7301,
  shareUk: 66_001,
  link: 'https://pan.baidu.com/s/1VelkoGushi2026abcdefgh?pwd=ab12',
};

/**
 * The pages below add folder ids to this. They are entry ids plus 500,000, as answerSpaces counts
 * them: 230,003 appears as 730,003.
 */
const arranged = {
  ...account,
  uid: 15,
  name: '小鹿有声馆',
  isCreated: true,
  spaceId: 501,
  shortURL: 'VelkoKongjian2026abcde',
  spwd: 'key-of-the-space',
  pwd: 'kj88',
  shareid: 7304,
  shareUk: 66_003,
};

/**
 * Numbers 12 and 15 repeat the uids of the two constants above and must change with them.
 */
const spaces = [
  { uid: 12, name: '外教老师的故事', shortUrl: stories.shortURL, spwd: stories.spwd, shareId: 7301, shareUk: 66_001 },
  { uid: 14, name: '去年的广播剧', expiredAt: '2026-10-01T08:00:00.000Z' },
  { uid: 15, name: '小鹿有声馆', customSpaceEnabled: true, spaceId: 501 },
];

/**
 * The 12 is the uid of a space, not its shareId 7301.
 */
const collectList = ['/儿歌', '/故事/西游记', '/睡前故事?shareId=12'];
/**
 * 4001 is the first number that downloads.ts gives out, and the uk is a text, as the download
 * route answers it.
 */
const downloads = [{ uid: 4001, name: '儿歌', path: '/儿歌', uk: String(MOTHERS_UK) }];

/** What each page needs to open by itself. Those that are not here need nothing. */
export const netDiskExamples = {
  BaiduFileDetailList: { ...account, parent_path: '/儿歌', name: '儿歌', fs_id: 88_001 },
  BaiduFileDetailSearch: { ...account, parent_path: '/故事' },
  BaiduFileSearch: account,
  BaiduFileSubordinate: { ...account, parent_path: '/故事' },
  BaiduCollectSearch: { ...account, collectList },
  BaiduCollectEdify: { resourceType: 'addSimpleMode' },
  BaiduGroupFileList: { ...account, fileType: 'all', gid: '980001', name: '大班家长故事会' },
  BaiduGroupFileSearch: { ...account, gid: '980001' },
  BaiduGroupSearch: { ...account, groupRecords: [{ gid: '980001', name: '大班家长故事会', avatar_url: '' }] },
  BaiduDownList: { ...account, isFile: true },
  BaiduDownSearch: { ...account, isFile: true, folderList: downloads },
  BaiduSpaceList: stories,
  BaiduSpaceFileSearch: {
    ...stories,
    list: [{ fs_id: 1, server_filename: '月亮船.mp3', path: '/月亮船.mp3', category: 2 }],
  },
  BaiduSpaceSearch: { ...account, shareSpaceList: spaces },
  BaiduSpaceManager: { uk: MOTHERS_UK, list: spaces },
  BaiduSpaceCategory: arranged,
  BaiduSpaceCategoryDetail: { ...arranged, name: '故事馆', parentId: 730_001, dir: '/故事馆' },
  BaiduSpaceCategoryFiles: {
    ...arranged,
    name: '小兔子的一天',
    folderId: 730_003,
    fsid: 230_003,
    dir: '/故事馆/睡前/小兔子的一天',
  },
  BaiduSpaceCategorySearch: arranged,
  BaiduTransferPath: {
    ...account,
    operateType: 'dump',
    path: '/',
    sLinkParam: { short_url: stories.shortURL, spwd: stories.spwd, fsid_list: '[200001]' },
  },
  GenerateShareSpace: account,
};
