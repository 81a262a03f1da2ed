/*
 * Shows the collections of albums and opens one together with what the device has stored. Two
 * sources run side by side: the collections come from the server, while the device's answer
 * arrives as a message and is only kept here until a collection is opened.
 */
import { BaseController, Consts, LoadedValue } from '@/framework';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import { GuardApi } from '../../../../api/GuardApi';
import { CacheCollection, CachedAlbums, readCachedAlbums } from '../cachedAlbums';
import { CacheOfficalAlbumView } from './CacheOfficalAlbumView';

/** Files of the net disk have a list of their own. */
const NET_DISK = 'baiduDisk';

/** The collections of official albums that the device may have stored. */
export class CacheOfficalAlbumController extends BaseController<object, CacheOfficalAlbumView> {
  /**
   * Starts empty instead of undefined, so `open` can pass lists along before the device has
   * answered; the page it opens asks again itself.
   */
  private cached = new CachedAlbums();
  private readonly collections = new LoadedValue<CacheCollection[]>(this, {
    // Drops the net disk and appends 其他, an entry made here and not by the server, whose type
    // "other" makes the next page ask for albums outside the collections.
    load: async () => {
      const { data } = await GuardApi.getCachePageCollections();
      const official = CacheCollection.entitysWithArray(data).filter(({ type }) => type !== NET_DISK);
      return [...official, CacheCollection.entityWithObject({ name: '其他', type: 'other' })];
    },
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(CacheOfficalAlbumView);
    page.on('onPressItem', (collection) => this.open(collection)).on('onReloadPress', this.collections.reload);
    this.registerMqttReceiver();
    // Not awaited, so the query to the device goes out without waiting for the server.
    this.collections.load();
    await this.sendMqtt({ cmd: Consts.MQTT_CMD.VlkAlbumListQuery });
  }

  override onReceiveMqttMessage(message: MqttMessage): void {
    // A message that isn't a usable answer leaves the last known albums in place.
    this.cached = readCachedAlbums(message) ?? this.cached;
  }

  private open({ type, collectionId }: CacheCollection): void {
    const { list: cachedIDs, newList: newCachedIDs } = this.cached;
    this.openPage('CacheOfficalDetail', { type, collectionId, cachedIDs, newCachedIDs });
  }
}
