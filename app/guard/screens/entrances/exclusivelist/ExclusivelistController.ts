/*
 * Lists the albums filed under one entrance code and opens the native detail page of the album
 * that is pressed. The base class asks this class for the rows of a list of uids and for the id of
 * each row. Mounting stores the code first, since the add page needs it, then builds the page and
 * hands it to the base class to start.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { EntranceContentController } from '@/domain/entrances/EntranceContentController';
import { DJumpManager } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { GuardApi } from '../../../api/GuardApi';
import { ExclusivelistView } from './ExclusivelistView';

interface ListParams {
  name?: string;
  /** The entrance's resource code. */
  codes?: string;
}

/** The albums of one entrance. */
export class ExclusivelistController extends EntranceContentController<Album, ListParams> {
  protected readonly calls = GuardApi;

  override async controllerMount({ name = '', codes = '' }: ListParams): Promise<void> {
    this.code = codes;
    const page = await this.initPageView(ExclusivelistView, { title: name });
    page.on('onPressRow', ({ uid }) => {
      this.openPage(DJumpManager.NATIVE_ALBUM_DETAIL_CODE, { uid });
    });
    this.addEventListener(AppEventNames.ExclusiveListNeedRefresh, this.refresh);
    this.start(page);
  }

  protected override async readRows(uids: string[]): Promise<Album[]> {
    // An empty list is answered without a request, and a response without data counts as no
    // albums.
    return uids.length > 0 ? ((await GuardApi.getAlbumLisByUids({ uids })).data ?? []) : [];
  }

  protected override idOf({ uid }: Album): string {
    return String(uid);
  }

  protected override openAddPage(selectIds: string[]): void {
    // The add page gets refresh itself, so it can have this list read again.
    const params = { codes: this.code, selectIds, refreshCallback: this.refresh };
    this.openPage('ExclusiveAdd', params);
  }
}
