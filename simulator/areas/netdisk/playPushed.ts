/*
 * Turns a pushed command into the list of tracks that the device plays. A list in the sub-channel
 * comes first; without one, an id is looked up among the files, and failing that the medias sent
 * along are played.
 */
import type { World } from '../../world/World';
import { allMessages, below } from './answerPlatform';
import { accountOf, netDiskOf } from './netDisk';

interface Medium {
  uid: number | string;
  name: string;
}

interface Command {
  playData?: { id?: string; medias?: Medium[] };
}

interface Pushed {
  packageName?: string;
  data?: Command;
  subChannel?: { list?: Medium[]; index?: number };
  ext?: Command;
}

const toTrack = ({ uid, name }: Medium) => ({ uid, name, albumName: '百度网盘' });

/** A device of the Max class finds the files itself. */
function findFile(world: World, id: string): Medium[] {
  const { tree, circles } = accountOf(world);
  // The account's own tree is searched before the shares, and the circles only after both. An id
  // found nowhere gives an empty list.
  const trees = [tree, ...netDiskOf(world).shares.map((share) => share.tree)];
  const file = trees.map((each) => each.findById(id)).find(Boolean);
  if (file) return [{ uid: file.fs_id, name: file.server_filename }];
  const entries = circles.flatMap(({ root }) => allMessages(root)).flatMap((message) => below(message.entries));
  return entries.filter(({ fs_id }) => String(fs_id) === id).map(({ fs_id, name }) => ({ uid: fs_id, name }));
}

/** What a device plays that is sent files of the net disk, from the one that the parent has chosen. */
export function playPushed({ data, subChannel, ext }: Pushed, world: World): object[] {
  const { list = [] } = subChannel ?? {};
  // findIndex gives -1 for no match, which becomes 0 below. An index in the sub-channel wins over
  // it.
  const named = list.findIndex(({ uid }) => String(uid) === ext?.playData?.id);
  const index = subChannel?.index ?? Math.max(named, 0);
  // Turns the list round instead of cutting it: A, B, C with index 1 plays B, C, A.
  if (list.length > 0) return [...list.slice(index), ...list.slice(0, index)].map(toTrack);
  const { id, medias = [] } = data?.playData ?? {};
  return (id ? findFile(world, id) : medias).map(toTrack);
}
