/*
 * Loads the albums of one collection, combines them with what the device says it has stored, and
 * has the device delete single albums. Each load first checks that the device is online, then asks
 * for its stored albums, and only then reads the album list from the server. Replies reach the
 * page through `onReceiveMqttMessage`, which keeps the stored albums here and in the view. The
 * order matters for the type "other", whose server request is built from the device's answer.
 */
import { BaseController, Consts, DApplication, LoadedValue } from '@/framework';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import type { Id } from '@/framework/records/Id';
import { awaitDeviceMessage } from '@/widgets/flows/awaitDeviceMessage';
import { confirm } from '@/widgets/flows/confirm';
import { GuardApi } from '../../../../api/GuardApi';
import { OnlineDevice } from '../../../../rules/OnlineDevice';
import { ALBUM_LIST_REPLY, type AlbumCache, CacheAlbum, CachedAlbums, readCachedAlbums } from '../cachedAlbums';
import { CacheOfficalDetailView } from './CacheOfficalDetailView';

interface AlbumsParams {
  type?: string;
  collectionId?: Id;
  cachedIDs?: Id[];
  newCachedIDs?: AlbumCache[];
}

const { VlkAlbumListQuery, CleanVLKAlbumCache } = Consts.MQTT_CMD;
/**
 * Passed to a single request; the page never asks for a further batch.
 */
const MOST_ALBUMS = 1000;

/** The albums of one collection, and what the device has stored of them. */
export class CacheOfficalDetailController extends BaseController<AlbumsParams, CacheOfficalDetailView> {
  override readonly whenSwitched = 'close';

  /**
   * Undefined means that the device hasn't told yet, which `readAlbums` tells apart from an empty
   * list.
   */
  private cached: CachedAlbums | undefined;
  private readonly device = new OnlineDevice(this, () => void this.load());
  private readonly albums = new LoadedValue<CacheAlbum[]>(this, {
    load: async () => CacheAlbum.entitysWithArray(await this.readAlbums()),
    show: (albums) => this.viewPage?.reloadData({ albums }),
  });

  override async controllerMount({ cachedIDs = [], newCachedIDs }: AlbumsParams): Promise<void> {
    const page = await this.initPageView(CacheOfficalDetailView);
    page
      .on('onDelete', (album) => void this.delete(album))
      .on('onPressItem', ({ uid, name }) => {
        this.openPage('CacheOfficalTracks', { albumID: uid, name });
      })
      .on('onReloadPress', () => void this.load());
    // An empty list counts as not told: the page of collections passes one along when it is opened
    // from there before the device has answered.
    if (cachedIDs.length > 0) {
      this.showCached(CachedAlbums.entityWithObject({ list: cachedIDs, newList: newCachedIDs }));
    }
    // Has to come before `load`, whose query is answered by a message that `onReceiveMqttMessage`
    // must hear.
    this.registerMqttReceiver();
    await this.load();
  }

  /** Albums outside the collections are only known once the device has told what it has. */
  private async load(): Promise<void> {
    const isOnline = await this.device.isOnline();
    this.viewPage?.reloadData({ isOffline: !isOnline });
    if (!isOnline) return;
    await awaitDeviceMessage(this, { cmd: VlkAlbumListQuery, answers: [ALBUM_LIST_REPLY] });
    // Runs whatever the wait returned. An ordinary collection can be read without the device's
    // answer; "other" then needs stored albums known from earlier.
    this.albums.refresh();
  }

  private showCached(cached: CachedAlbums): void {
    this.cached = cached;
    this.viewPage?.reloadData({ cached });
  }

  /**
   * Without a collection id, -1 is sent to the server.
   */
  private async readAlbums(): Promise<object[] | undefined> {
    const { type = '', collectionId = -1 } = this.getParams();
    if (type === 'other') {
      // Throwing makes the load fail, where an empty result would look as if the device had no
      // such albums.
      if (!this.cached) throw new Error('The device has not told what it has stored.');
      return (await GuardApi.postNotExistInDefaultCollectionsAlbumIds({ albumIds: this.cached.list })).data;
    }
    return (await GuardApi.getAlbumAmongCollection(collectionId, 0, MOST_ALBUMS)).data?.datas;
  }

  override onReceiveMqttMessage(message: MqttMessage): void {
    const cached = readCachedAlbums(message);
    if (cached) this.showCached(cached);
  }

  private async delete({ uid }: CacheAlbum): Promise<void> {
    if (!(await confirm(this, '确定删除选中任务吗?'))) return;
    // The reply's command is the sent one with "reply" in front, as in `ALBUM_LIST_REPLY`.
    const answers = [`reply${CleanVLKAlbumCache}`];
    const wait = { answers, isChange: true, timeoutText: '操作超时，请重试' };
    const reply = await awaitDeviceMessage(this, { cmd: CleanVLKAlbumCache, data: [uid], ...wait });
    if (!reply) return;
    const { code, msg = '' } = reply.data;
    DApplication.showToast(code === 200 ? '删除成功' : msg);
    // Loads again so that the counts and delete buttons follow a fresh answer from the device. Any
    // code but 200 shows the device's own message and leaves the list alone.
    if (code === 200) await this.load();
  }
}
