/*
 * Answers the requests that the app sends to the platform itself: account, membership, files,
 * shares and circles. Each route passes through one wrapper, which finds the account by its token
 * and merges query and form into one record of texts. Two further wrappers first look up the share
 * or the circle. Saving takes two steps: a transfer route starts a task and answers its id, then a
 * task route tells how far it is. Failures come as an errno or a status in an ordinary answer, not
 * as a thrown error.
 */
import { platformPaths } from '@/domain/netDisk/netDiskPaths';
import { netDiskSettings } from '@/domain/netDisk/settings';
import { samplePicture } from '../../media/sampleMedia';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { describe } from './FileTree';
import {
  type Circle,
  type DiskAccount,
  isOver,
  type Message,
  MOTHERS_UK,
  netDiskOf,
  type Share,
  type Tag,
} from './netDisk';
import { findTask, startTask } from './transfers';

/** The fields of the address and of the form; numbers come as texts, too. */
type Fields = Record<string, string>;

const NOT_SIGNED_IN = 110;
const WRONG_CODE = -12;
const NO_SUCH_SHARE = 105;
const [EXPIRED, CANCELLED] = [13_001, 13_002];

/**
 * In seconds, like the membership times it is added to.
 */
const YEAR = 365 * 24 * 3600;

/**
 * With 250 rows, start '100' and limit '100' give rows 100 to 199 and has_more 1; start '200'
 * gives the last 50 and has_more 0. A start beyond the end gives an empty list.
 */
const pageOf = <Row>(rows: readonly Row[], start: unknown, limit: unknown) => {
  // Both are converted before adding, because '100' + '100' as texts would make '100100'.
  const end = Number(start ?? 0) + Number(limit ?? 1000);
  return { errno: 0, list: rows.slice(Number(start ?? 0), end), has_more: end < rows.length ? 1 : 0 };
};

/** The platform's own order: folders first, and names not as Chinese readers look them up. */
const byName = <Row extends { server_filename: string; isdir: number }>(rows: readonly Row[]): Row[] =>
  rows.toSorted((a, b) => b.isdir - a.isdir || (a.server_filename < b.server_filename ? -1 : 1));

/**
 * Attached entries are described as if they lay in the root, so their paths hold nothing of the
 * tag or the circle.
 */
const describeMessage = ({ msg_id, uk, uname, entries }: Message, { gid }: Circle) => ({
  msg_id,
  group_id: gid,
  uk,
  uname,
  file_list: entries.map((entry) => describe(entry, '/')),
});

/**
 * The tag itself comes first, then its descendants, depth first. It must keep a single parameter,
 * since flatMap also passes an index, which a second one would receive.
 */
const allTags = (tag: Tag): Tag[] => [tag, ...tag.tags.flatMap(allTags)];

export const allMessages = (tag: Tag): Message[] => allTags(tag).flatMap(({ messages }) => messages);

/**
 * Folders are listed unless ext is given; files must match a category and, if given, an extension.
 * The extension is compared with its case, so 'mp3' doesn't find 'A.MP3'.
 */
function listFolder({ tree }: DiskAccount, { parent_path = '/', category, ext, start, limit }: Fields) {
  // '1,2' becomes [1, 2]. A missing category becomes [0], which no file has, so only folders
  // remain.
  const kinds = (category ?? '').split(',').map(Number);
  const extensions = ext?.split(',');
  const isWanted = (name: string) => !extensions || extensions.some((extension) => name.endsWith(`.${extension}`));
  const entries = tree
    .list(parent_path)
    .filter((entry) => (entry.isdir ? !ext : kinds.includes(entry.category) && isWanted(entry.server_filename)));
  // Sorting comes before cutting, otherwise each page would be ordered only within itself.
  return pageOf(byName(entries), start, limit);
}

/**
 * The ids arrive as a JSON list in one text. Ids that the tree doesn't hold are left out, so the
 * answer can be shorter than the question.
 */
const describeFiles = ({ tree }: DiskAccount, { fsids = '[]' }: Fields) => ({
  errno: 0,
  list: (JSON.parse(fsids) as unknown[]).flatMap((fs_id) => {
    const file = tree.findById(fs_id);
    if (!file) return [];
    return [{ ...file, filename: file.server_filename, dlink: `https://d.pcs.baidu.com/file/${file.fs_id}?fid=1` }];
  }),
});

/**
 * The method 'list' gives the folders directly in dir; any other method searches everything below
 * it for names that contain key. An empty key matches every name.
 */
function findFiles({ tree }: DiskAccount, { method, dir = '/', key = '', start, limit }: Fields) {
  if (method === 'list') {
    // Of folders alone the platform tells nothing else.
    const folders = byName(tree.list(dir || '/').filter(({ isdir }) => isdir)).map(({ path }) => ({ path }));
    return pageOf(folders, start, limit);
  }
  // A search ignores start and limit and gives at most the first 500 hits, in the order of the
  // tree.
  return pageOf(
    tree.all(dir || '/').filter(({ server_filename }) => server_filename.includes(key)),
    0,
    500,
  );
}

/** The net disk's own platform: it answers without the maker's envelope, and speaks only to those it has let in. */
export function answerPlatform(server: SimulatedServer): void {
  const { world } = server;
  // A function, so that each request looks the memory up anew instead of keeping what was there at
  // registration.
  const memory = () => netDiskOf(world);
  const on = (
    method: 'GET' | 'POST',
    path: string,
    work: (fields: Fields, account: DiskAccount) => object,
  ): SimulatedServer =>
    server.on<Fields>(
      method,
      new URL(path, netDiskSettings.platformAddress).pathname,
      ({ query, body }) => {
        const { accounts, isAuthorised } = memory();
        // Only the query is searched for the token; one sent in the form doesn't count.
        const account = accounts.find(({ token }) => token === query.access_token);
        if (!account || !isAuthorised) return { errno: NOT_SIGNED_IN };
        // A form has only texts.
        const form = Object.entries(body as Record<string, unknown>).map(([name, value]) => [name, String(value)]);
        // A form field wins over a query field of the same name. Missing fields stay undefined,
        // which lets the handlers set defaults where they destructure.
        return work({ ...query, ...(Object.fromEntries(form) as Fields) }, account);
      },
      // The maker's maintenance is not the platform's.
      { changes: false },
    );
  // Shares belong to the whole memory and not to an account, so each signed-in account finds the
  // same ones.
  const onShare = (path: string, work: (share: Share, fields: Fields, account: DiskAccount) => object) =>
    on('POST', path, (fields, account) => {
      const share = memory().shares.find(({ short_url }) => short_url === fields.short_url);
      return share ? work(share, fields, account) : { errno: NO_SUCH_SHARE };
    });
  // Circles are sought only among those of the asking account. An unmatched gid is no error here
  // but an empty result.
  const onCircle = (path: string, work: (circle: Circle, fields: Fields, account: DiskAccount) => object) =>
    on('POST', path, (fields, account) => {
      const circle = account.circles.find(({ gid }) => gid === fields.gid);
      return circle ? work(circle, fields, account) : { errno: 0, records: [] };
    });

  on('GET', platformPaths.USER, (_fields, { uk, baidu_name }) => ({
    errno: 0,
    uk,
    baidu_name,
    avatar_url: samplePicture('person', uk === MOTHERS_UK ? '妈妈' : '爸爸'),
  }));
  // The end is reckoned from the moment of asking, so a membership always has a year left. Without
  // one, both times are 0.
  on('GET', platformPaths.MEMBERSHIP, (_fields, { isMember }) => ({
    errno: 0,
    data: {
      has_privilege: isMember ? 1 : 0,
      is_iot_svip: isMember ? 1 : 0,
      is_svip: 0,
      start_time: isMember ? 1_760_000_000 : 0,
      end_time: isMember ? Math.floor(Date.now() / 1000) + YEAR : 0,
    },
  }));
  // One path serves two purposes, and the method field tells them apart.
  on('GET', platformPaths.MULTIMEDIA, (fields, account) =>
    fields.method === 'filemetas' ? describeFiles(account, fields) : listFolder(account, fields),
  );
  on('GET', platformPaths.FILES, (fields, account) => findFiles(account, fields));

  // ---- Shares ----
  onShare(platformPaths.SHARE_VERIFY, ({ pwd, spwd }, fields) =>
    fields.pwd === pwd ? { errno: 0, data: { spwd } } : { errno: WRONG_CODE },
  );
  // A key that doesn't match is no error here: pwd_pass is then 0, and the caller learns that the
  // code must still be entered. SHARE_VERIFY hands out the key in return for the right code.
  onShare(platformPaths.SHARE_INFO, (share, { spwd }) => {
    const { share_id, share_uk, ctime, period } = share;
    if (isOver(share)) return { errno: EXPIRED };
    return {
      errno: 0,
      data: { link_info: { pwd_pass: spwd === share.spwd ? 1 : 0, share_id, share_uk, ctime, period } },
    };
  });
  // Whether the share is over is checked before the key, so an ended share is told as such even to
  // callers without the key.
  onShare(platformPaths.SHARE_LIST, (share, { spwd, dir = '/', page = '1', page_size = '100' }) => {
    if (isOver(share)) return { errno: share.isCancelled ? CANCELLED : EXPIRED };
    if (spwd !== share.spwd) return { errno: WRONG_CODE };
    // Pages count from 1 here: page '2' with size '100' starts at row 100.
    const start = (Number(page) - 1) * Number(page_size);
    // In shares the id has another name.
    const list = share.tree.list(dir || '/').map(({ fs_id: fsid, ...entry }) => ({ fsid, ...entry }));
    return { errno: 0, data: { list: pageOf(list, start, page_size).list } };
  });
  onShare(platformPaths.SHARE_TRANSFER, ({ tree }, { fsid_list = '[]', to_path = '/' }, account) => {
    const entries = (JSON.parse(fsid_list) as unknown[]).flatMap((fsid) => {
      const found = tree.findById(fsid);
      // findById gives only a description, without what lies inside. The entry itself is fetched
      // by its path, so that a folder is saved with its contents.
      return (found && tree.find(found.path)) ?? [];
    });
    if (entries.length === 0) return { errno: -9 };
    return { errno: 0, data: { task_id: startTask(world, { account, entries, folder: to_path }) } };
  });
  on('GET', platformPaths.SHARE_TASK, ({ task_id }) => {
    const { status, saved } = findTask(world, task_id);
    // The same outcome has different words on different routes: a full disk is 'fail' here and
    // 'failed' in GROUP_TASK.
    const statuses = { running: 'running', done: 'success', full: 'fail' };
    return { errno: 0, data: { status: statuses[status], desc: { list: saved.map((to) => ({ to })) } } };
  });

  // ---- Circles ----
  on('POST', platformPaths.GROUPS, ({ start, limit }, { circles }) => {
    // The count further down is of all circles, not of this page.
    const { list, has_more } = pageOf(circles, start, limit);
    const records = list.map(({ gid, name, avatar_url }) => ({ gid, name, avatar_url }));
    return { errno: 0, records, has_more, count: circles.length };
  });
  // Only the direct children and messages of the tag are given. A tag that isn't found gives two
  // empty lists.
  onCircle(platformPaths.GROUP_LISTING, (circle, { tag_id = '0' }) => {
    const tag = allTags(circle.root).find((each) => each.tag_id === tag_id);
    return {
      errno: 0,
      records: {
        tag_list: tag?.tags.map(({ tag_id, name }) => ({ tag_id, name, path: `/${name}` })) ?? [],
        msg_list: tag?.messages.map((message) => describeMessage(message, circle)) ?? [],
      },
    };
  });
  onCircle(platformPaths.GROUP_MESSAGE, (circle, { msgid }) => ({
    errno: 0,
    records: allMessages(circle.root)
      .filter(({ msg_id }) => msg_id === msgid)
      .flatMap((message) => describeMessage(message, circle).file_list),
  }));
  // Unlike in shares, pages count from 0: page '2' with num '100' starts at row 200.
  onCircle(platformPaths.GROUP_FOLDER, (circle, { msg_id, fs_id, page = '0', num = '100' }) => {
    const folder = findShared(circle, msg_id, fs_id);
    const { list, has_more } = pageOf(folder?.entries ?? [], Number(page) * Number(num), num);
    // The path holds only the folder's own name, however deep it lies. Without a folder the list
    // is empty, so its missing name never gets into a path.
    return { errno: 0, records: list.map((entry) => describe(entry, `/${folder?.name}`)), has_more };
  });
  // Searches inside attached folders too. Each hit carries its msg_id, which findShared needs
  // beside the fs_id to find the entry again.
  onCircle(platformPaths.GROUP_SEARCH, (circle, { key = '' }) => ({
    errno: 0,
    records: allMessages(circle.root).flatMap((message) =>
      below(message.entries)
        .filter(({ name }) => name.includes(key))
        .map((entry) => ({ ...describe(entry, '/'), msg_id: message.msg_id, group_id: circle.gid, uk: message.uk })),
    ),
  }));
  onCircle(platformPaths.GROUP_TRANSFER, (circle, { msg_id, fs_ids = '[]', path = '/' }, account) => {
    const entries = (JSON.parse(fs_ids) as unknown[]).flatMap((id) => findShared(circle, msg_id, id) ?? []);
    if (entries.length === 0) return { errno: -9 };
    return { errno: 0, task_id: startTask(world, { account, entries, folder: path }) };
  });
  on('GET', platformPaths.GROUP_TASK, ({ taskid }) => {
    const { status, saved, progress } = findTask(world, taskid);
    if (status === 'full') return { errno: 0, status: 'failed', task_errno: -32 };
    return { errno: 0, status: status === 'done' ? 'success' : 'running', progress, list: saved.map((to) => ({ to })) };
  });
  onCircle(platformPaths.GROUP_BATCH_TRANSFER, (circle, { tag_ids = '[]', msg_ids = '[]', path = '/' }, account) => {
    // Tag ids may come as numbers or texts and are compared as texts.
    const tags = allTags(circle.root).filter(({ tag_id }) =>
      (JSON.parse(tag_ids) as unknown[]).map(String).includes(tag_id),
    );
    // These must be texts already, because includes compares without converting.
    const ids = JSON.parse(msg_ids) as string[];
    // All of them go into one folder, which is called like the tag.
    const parent = allTags(circle.root).find(({ messages }) => messages.some(({ msg_id }) => ids.includes(msg_id)));
    const messages = [
      ...tags.flatMap(allMessages),
      ...allMessages(circle.root).filter(({ msg_id }) => ids.includes(msg_id)),
    ];
    // An empty name counts as none, hence || and not ??. The tag that holds a chosen message comes
    // first, then the first chosen tag, then the circle.
    const name = parent?.name || tags[0]?.name || circle.name;
    // A folder made for this task alone; it stands in no tree. FileTree.save gives its copies new
    // ids, so the 0 isn't kept there.
    const folder = { fs_id: 0, name, size: 0, time: 0, entries: messages.flatMap(({ entries }) => entries) };
    return { errno: 0, task_id: startTask(world, { account, entries: [folder], folder: path }) };
  });
  on('POST', platformPaths.GROUP_BATCH_TASK, ({ task_id }) => {
    const { status } = findTask(world, task_id);
    // Here the counts tell of the failure, while errno stays 0.
    if (status === 'full') return { errno: 0, success: 0, failed: 1, total: 1, records: [{ status: 8 }] };
    // The platform counts only what it has begun with.
    const count = status === 'done' ? 1 : 0;
    return { errno: 0, success: count, failed: 0, total: count, records: [] };
  });
}

/** With all that lies in the folders among them. */
export const below = (entries: Message['entries']): Message['entries'] =>
  entries.flatMap((entry) => [entry, ...below(entry.entries ?? [])]);

/**
 * Looks through one message only, at any depth. The message id must be equal as it is, while the
 * entry's id is compared as text, since it comes from JSON or from a form.
 */
const findShared = ({ root }: Circle, messageId: unknown, id: unknown) =>
  below(
    allMessages(root)
      .filter(({ msg_id }) => msg_id === messageId)
      .flatMap(({ entries }) => entries),
  ).find(({ fs_id }) => String(fs_id) === String(id));
