/*
 * Shows the tracks of one album in two steps: the list comes from the server, then the device is
 * asked which of them it has stored or failed to store. A loaded list starts the second step, so
 * names can stand on the page before their states. Pressing a failed track asks, sends the reload
 * command and reads the states again.
 */
import { BaseController, Consts, DApplication, LoadedValue } from '@/framework';
import { readReport } from '@/framework/mqtt/MqttMessage';
import { Entity } from '@/framework/records/Entity';
import { type Id, isSameId } from '@/framework/records/Id';
import { askDevice } from '@/widgets/flows/askDevice';
import { confirm } from '@/widgets/flows/confirm';
import { GuardApi } from '../../../../api/GuardApi';
import { CacheOfficalTracksView, TrackStates } from './CacheOfficalTracksView';

export class CacheTrack extends Entity {
  uid: Id = 0;
  name = '';
}

export interface AlbumTracks {
  tracks: CacheTrack[];
  total: number;
}

interface TracksParams {
  albumID?: Id;
  name?: string;
}

const { VlkAlbumDetailTrick, VlkAlbumReloadTrick } = Consts.MQTT_CMD;
const MOST_TRACKS = 500;

/** The tracks of one album, and which of them the device has stored. */
export class CacheOfficalTracksController extends BaseController<TracksParams, CacheOfficalTracksView> {
  private states: TrackStates | undefined;
  private readonly album = new LoadedValue<AlbumTracks>(this, {
    load: async () => {
      const { data } = await GuardApi.getNewAlbumTracks(this.albumId, { limit: MOST_TRACKS });
      const tracks = CacheTrack.entitysWithArray(data?.datas);
      // Without a count in the reply, the total is the number of tracks that were read.
      return { tracks, total: data?.count ?? tracks.length };
    },
    show: (album) => {
      this.viewPage?.reloadData({ album });
      // Runs whenever the list becomes ready, so a refresh asks the device anew as well.
      if (album.status === 'ready') void this.readStates();
    },
  });

  private get albumId(): Id {
    return this.getParams().albumID ?? 0;
  }

  override async controllerMount({ name }: TracksParams): Promise<void> {
    const page = await this.initPageView(CacheOfficalTracksView, { title: name || '官方专辑' });
    page.on('onPressItem', (track) => void this.repeat(track)).on('onReloadPress', this.album.reload);
    this.album.load();
  }

  override navRightButtonPress(): void {
    this.album.refresh();
  }

  private async readStates(): Promise<void> {
    const data = { albumId: this.albumId };
    const reply = await askDevice(this, { cmd: VlkAlbumDetailTrick, data, timeoutText: '获取数据超时，请重试' });
    const states = readReport(reply?.ext);
    // With no readable report the states shown before stay as they are.
    if (!states) return;
    this.states = TrackStates.entityWithObject(states);
    this.viewPage?.reloadData({ states: this.states });
  }

  /** Only a track that could not be loaded can be loaded again. */
  private async repeat({ uid }: CacheTrack): Promise<void> {
    // Until the first states have come this is undefined, and a press does nothing.
    if (!this.states?.listCacheErrorId.some((id) => isSameId(id, uid))) return;
    if (!(await confirm(this, '确定需要重新下载该任务吗', { enterTitle: '重新下载' }))) return;
    const data = { albumId: this.albumId, trickId: uid };
    if (!(await askDevice(this, { cmd: VlkAlbumReloadTrick, data, timeoutText: '操作超时，请重试' }))) return;
    DApplication.showToast('正在下载');
    // The page marks nothing by itself; the row and the count change only with what the device now
    // tells.
    await this.readStates();
  }
}
