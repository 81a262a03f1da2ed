/*
 * Answers for the saved share spaces of an account and for the arranged content that some of them
 * show. Saved spaces are listed, created, hidden, sorted and deleted in the account's own list.
 * Categories, tags, folders, files and search are all derived from a single file tree, whose
 * entries get ids of the maker's by adding a fixed number. A request for the contents of a
 * category or folder takes that number off again and lists what lies there.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { CollectedItem, NET_DISK_ENTRANCE } from '@/domain/netDisk/CollectedItem';
import { netDiskPaths } from '@/domain/netDisk/netDiskPaths';
import type { CustomSpaceFile } from '@/domain/netDisk/records/BaiduFileEntity';
import type { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { ServerCall, SimulatedServer } from '../../server/SimulatedServer';
import { contentsOf } from '../guard/entrances';
import type { Described, FileTree } from './FileTree';
import { type DiskAccount, netDiskOf } from './netDisk';

/**
 * The position matters: a tag's id ends with its index, and the folder route goes by that last
 * digit.
 */
const TAGS = ['全部', '精选'];
const PHOTOS = ['听故事', '读绘本', '搭积木', '郊游'];

/**
 * The remainder picks the picture, so an entry keeps its cover: id 230,003 gives 3, the last of
 * the four.
 */
const cover = ({ fs_id }: Described): string => samplePicture('photo', PHOTOS[fs_id % PHOTOS.length]!);

/** The maker counts categories and folders by itself. */
const MAKERS_FIRST = 500_000;
/**
 * inFolder reverses this, so both must use the same number: entry 230,001 becomes 730,001 and
 * back.
 */
const makersIdOf = ({ fs_id }: { fs_id: number }): number => MAKERS_FIRST + fs_id;

const toFolder = (entry: Described) => ({
  uid: makersIdOf(entry),
  fsId: entry.fs_id,
  name: entry.server_filename,
  path: entry.path,
  coverUrl: cover(entry),
});

/**
 * Files are counted from another number than folders: entry 230,003 gets 1,230,003. Whatever isn't
 * a video is given as audio. Only odd ids have a cover, so that both cases occur.
 */
const toFile = (entry: Described): CustomSpaceFile => ({
  uid: entry.fs_id + 1_000_000,
  fsId: entry.fs_id,
  name: entry.server_filename,
  path: entry.path,
  mediaType: entry.category === 1 ? 'VIDEO' : 'AUDIO',
  coverUrl: entry.fs_id % 2 ? cover(entry) : null,
});

/** How deep an entry lies: categories, their categories, folders, files. */
const levelOf = ({ path }: Described): number => path.split('/').length - 1;
/**
 * '/故事馆/睡前/小兔子的一天' splits into four parts, the first one empty, which makes level 3.
 */
const FOLDERS = 3;

/** The spaces that the parents have saved, and the maker's arrangement of some. */
export function answerSpaces(server: SimulatedServer): void {
  const { world } = server;
  // Refuses an account it can't find, so the handlers that use it need no check of their own.
  const accountFor = ({ uk }: Record<string, string>): DiskAccount => {
    const account = netDiskOf(world).accounts.find((each) => String(each.uk) === uk);
    if (!account) throw new Refusal('网盘账号不存在', 404);
    return account;
  };
  // Gives undefined for a missing space, which the reading routes pass on; need refuses instead,
  // for the routes that change something.
  const find = ({ params: { uid }, query }: Pick<ServerCall, 'params' | 'query'>) =>
    accountFor(query).spaces.find((space) => String(space.uid) === uid);
  const need = (call: Pick<ServerCall, 'params' | 'query'>) => {
    const space = find(call);
    if (!space) throw new Refusal('该提取码空间已删除', 404);
    return space;
  };
  // The arranged tree is that of the last share, so the order of the shares matters: one added
  // behind it would take its place.
  const arranged = (): FileTree => netDiskOf(world).shares.at(-1)!.tree;
  const inFolder = (id: string | undefined): Described[] => {
    // A missing id becomes NaN, which matches no entry, so the result is an empty list.
    const folder = arranged().findById(Number(id) - MAKERS_FIRST);
    return folder ? arranged().list(folder.path) : [];
  };

  server
    .on(
      'GET',
      netDiskPaths.GET_SHARE_LINK_LIST,
      answerTo(BaiduApi.getSharelinkList, ({ query }) => pageOf(accountFor(query).spaces, query)),
    )
    .on('GET', netDiskPaths.GET_SHARE_LINK, answerTo(BaiduApi.getDataFromShareId, find))
    .on(
      'GET',
      netDiskPaths.GET_SHARE_LINK_DETAIL,
      answerTo(BaiduApi.getShareDetail, (call) => {
        const space = find(call);
        if (!space) return undefined;
        const { link, shortUrl, spwd, shareUk, shareId } = space;
        return { link, shortUrl, spwd, shareUk, shareId };
      }),
    )
    .on<Partial<SavedSpace> & { name: string }>(
      'POST',
      netDiskPaths.POST_SHARE_LINK_CREATE,
      answer(({ body }) => {
        const memory = netDiskOf(world);
        const uid = memory.nextSpaceId++;
        // The body is spread first, so that the new uid and cover replace whatever the caller sent
        // under those names.
        accountFor({ uk: String(body.uk) }).spaces.push({
          ...body,
          uid,
          coverUrl: samplePicture('sign', '提取码空间'),
        });
      }),
    )
    .on(
      'POST',
      netDiskPaths.POST_BAIDU_DELETE_SHARE_LINKS,
      answer((call) => {
        const account = accountFor(call.query);
        // Refuses before anything is changed.
        const space = need(call);
        account.spaces = account.spaces.filter((other) => other !== space);
        const contents = contentsOf(world, call.query.deviceId);
        // Collected items refer to a space by its uid, although their field is called shareId.
        // Those of the deleted space leave the collection of the device in the query, or they
        // would point to nothing.
        const isLeft = (item: string) => new CollectedItem(item).shareId !== String(space.uid);
        contents.set(NET_DISK_ENTRANCE, (contents.get(NET_DISK_ENTRANCE) ?? []).filter(isLeft));
      }),
    )
    .on<{ hide: boolean }>(
      'POST',
      netDiskPaths.POST_BAIDU_HIDDEN_SPACE,
      answer((call) => {
        need(call).hide = call.body.hide;
        // Makes the sync profile route name this setting until the device has applied it.
        netDiskOf(world).changes.set('shareLink', Date.now());
      }),
    )
    .on<{ uids: unknown[] }>(
      'POST',
      netDiskPaths.POST_SHARE_LINK_SORT,
      answer(({ query, body: { uids } }) => {
        const order = uids.map(String);
        // Spaces that the list doesn't name get -1 and move to the front: the order [15, 12] turns
        // 12, 14, 15 into 14, 15, 12.
        accountFor(query).spaces.sort((a, b) => order.indexOf(String(a.uid)) - order.indexOf(String(b.uid)));
      }),
    )
    .on(
      'GET',
      netDiskPaths.GET_CUSTOM_SPACE_CATEGORIES,
      answerTo(BaiduApi.getBaiduSpaceCategories, ({ query }) =>
        pageOf((query.level === 'ROOT' ? arranged().list('/') : inFolder(query.parentId)).map(toFolder), query),
      ),
    )
    .on(
      'GET',
      netDiskPaths.GET_CUSTOM_SPACE_TAGS,
      answerTo(BaiduApi.getBaiduSpaceCategoryTags, ({ query: { categoryId } }) => {
        // A small category needs none.
        const names = inFolder(categoryId).length > 1 ? TAGS : [];
        // Category 730001 gets the tags '7300010' and '7300011'.
        return { datas: names.map((name, index) => ({ uid: `${categoryId}${index}`, name, categoryId })) };
      }),
    )
    .on(
      'GET',
      netDiskPaths.GET_CUSTOM_SPACE_FOLDERS,
      answerTo(BaiduApi.getBaiduSpaceCategoryTagFolders, ({ query }) => {
        const { categoryId, categoryTagId = '' } = query;
        const folders = inFolder(categoryId);
        // The second tag shows only the first folder; the first tag, or none, shows all.
        return pageOf((categoryTagId.endsWith('1') ? folders.slice(0, 1) : folders).map(toFolder), query);
      }),
    )
    .on(
      'GET',
      netDiskPaths.GET_CUSTOM_SPACE_FILES,
      answerTo(BaiduApi.getBaiduSpaceCategoryTagFolderFiles, ({ query }) =>
        pageOf(inFolder(query.folderId).map(toFile), query),
      ),
    )
    .on(
      'GET',
      netDiskPaths.GET_CUSTOM_SPACE_SEARCH,
      answerTo(BaiduApi.searchBaiduSpaceCategory, ({ params: { type }, query }) => {
        const found = arranged()
          .all()
          .filter(({ server_filename }) => server_filename.includes(query.keyword ?? ''));
        if (type === 'folders') {
          // Categories are folders in the tree as well; the level keeps them out of the hits.
          return pageOf(found.filter((entry) => entry.isdir && levelOf(entry) === FOLDERS).map(toFolder), query);
        }
        // The parent is found by cutting the path at its last slash. For a file in the root an
        // empty path remains, which find answers with the root itself, so there is always a
        // parent.
        const withFolder = (entry: Described) => ({
          ...toFile(entry),
          folderId: makersIdOf(arranged().find(entry.path.slice(0, entry.path.lastIndexOf('/')))!),
        });
        return pageOf(found.filter(({ isdir }) => !isdir).map(withFolder), query);
      }),
    );
}
