/*
 * Registers the routes for the sign-in token, unbinding, hidden folders and groups, settings still
 * on their way, and downloads. What they read and write lies in the memory behind netDiskOf, so a
 * later request sees what an earlier one left there. Posting a hidden list also notes the time
 * under the setting's name, and the sync profile route names it until it counts as applied. The
 * download routes take their rows from readDownloads.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { netDiskPaths } from '@/domain/netDisk/netDiskPaths';
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import type { DiskSetting } from '@/settings/records/DiskSetting';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { currentDevice } from '../../world/World';
import { AUTHORISATION } from './authorisation';
import { readDownloads } from './downloads';
import { accountOf, netDiskOf } from './netDisk';

/**
 * A change noted at 10,000 ms is still pending at 13,000 ms and is dropped by the first request
 * after that.
 */
const APPLIES_AFTER_MS = 3000;

/** What the maker's server keeps of the net disk, beside the spaces. */
export function answerAccount(server: SimulatedServer): void {
  const { world } = server;
  // The uk of the query is a text, so ids are compared as texts. A missing or unmatched uk falls
  // back to accountOf. The result is the account's own object, which the POST handlers write to.
  const hiddenOf = (uk: string | undefined) =>
    (netDiskOf(world).accounts.find((account) => String(account.uk) === uk) ?? accountOf(world)).hidden;
  // Setting the same name again replaces its time, so the wait starts anew.
  const changed = (name: DiskSetting) => netDiskOf(world).changes.set(name, Date.now());

  server
    .on(
      'GET',
      netDiskPaths.GET_BAIDU_TOKEN,
      answerTo(BaiduApi.getBaiduToken, ({ query }) => {
        // The page in authorisation.tsx compares its linkUrl with exactly this address before it
        // shows the button.
        if (!netDiskOf(world).isAuthorised) return { token: '', qrUrl: AUTHORISATION };
        const { token, uk } = accountOf(world, query.deviceId);
        return { token, uk, qrUrl: '' };
      }),
    )
    .on(
      'POST',
      netDiskPaths.POST_BAIDU_UNBIND,
      answer(() => {
        const memory = netDiskOf(world);
        // From here on the platform routes refuse even a matching token, until the authorisation
        // page sets this again.
        memory.isAuthorised = false;
        // Who signs in next has another account.
        memory.accounts.push(memory.accounts.shift()!);
      }),
    )
    .on(
      'GET',
      netDiskPaths.BAIDU_HIDDEN_FOLDERS,
      answerTo(BaiduApi.getBaiduHiddenFile, ({ query: { uk } }) => hiddenOf(uk).folders),
    )
    .on<{ folderIds: number[] }>(
      'POST',
      netDiskPaths.BAIDU_HIDDEN_FOLDERS,
      answer(({ query: { uk }, body }) => {
        // The posted list replaces the old one as a whole.
        hiddenOf(uk).folders = body.folderIds;
        changed('hideFolderIds');
      }),
    )
    .on(
      'GET',
      netDiskPaths.BAIDU_HIDDEN_GROUPS,
      answerTo(BaiduApi.getBaiduHiddenGroup, ({ query: { uk } }) => hiddenOf(uk).groups),
    )
    .on<{ groupIds: string[] }>(
      'POST',
      netDiskPaths.BAIDU_HIDDEN_GROUPS,
      answer(({ query: { uk }, body }) => {
        hiddenOf(uk).groups = body.groupIds;
        changed('hideGroupIds');
      }),
    )
    // What the device has not applied yet.
    .on(
      'GET',
      settingPaths.GET_BAIDU_SYNC_PROFILE,
      answerTo(SettingApi.getBaiduSyncProfile, () => {
        const { changes } = netDiskOf(world);
        if (currentDevice(world)?.isOnline) {
          // Nothing runs on a timer: changes leave only when someone asks while the device is
          // online.
          for (const [name, time] of changes) if (Date.now() - time > APPLIES_AFTER_MS) changes.delete(name);
        }
        return [...changes.keys()];
      }),
    )
    .on(
      'POST',
      netDiskPaths.POST_BAIDU_DOWN_FOLDERS,
      answerTo(BaiduApi.postBaiduDownFolderList, ({ query: { deviceId } }) => ({
        datas: readDownloads(world, deviceId).map(({ folder: { uk, ...folder } }) => ({ ...folder, uk: String(uk) })),
      })),
      { changes: false },
    )
    .on(
      'POST',
      netDiskPaths.POST_BAIDU_DOWN_FILES,
      answerTo(BaiduApi.postBaiduDownFileList, ({ query: { deviceId, folderId } }) => ({
        datas: readDownloads(world, deviceId).find(({ folder }) => String(folder.uid) === folderId)?.files ?? [],
      })),
      { changes: false },
    );
}
