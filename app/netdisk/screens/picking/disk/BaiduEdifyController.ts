/*
 * Lists the root of the disk for picking and leads on to a folder's page or to the search. The
 * account that PickerController passes in supplies the token for the listing and is spread into
 * the params of both further pages, together with the pick's own values.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readListing } from '@/domain/netDisk/platformAnswers';
import { MEDIA_LISTING } from '@/domain/netDisk/platformCalls';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { DiskAccount } from '../../../flows/DiskSignIn';
import { PickerController } from '../../../flows/PickerController';
import { BaiduEdifyView } from './BaiduEdifyView';

/**
 * find makes this single request, so the root is listed up to 1000 entries.
 */
const FIRST_PAGE = { start: 0, limit: 1000 };

/** Picks from the parent's own disk, beginning at its root. */
export class BaiduEdifyController extends PickerController<BaiduFileEntity> {
  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduEdifyView));
  }

  protected async find({ access_token }: DiskAccount): Promise<BaiduFileEntity[]> {
    // Later spreads win, so FIRST_PAGE replaces a start or limit that MEDIA_LISTING may bring.
    const query = { ...MEDIA_LISTING, ...FIRST_PAGE, parent_path: '/', access_token };
    return BaiduFileEntity.entitysWithArray(readListing(await BaiduApi.getBaiduMultimedia(query)).rows);
  }

  protected open({ path: parent_path, server_filename: name, fs_id }: BaiduFileEntity, account: DiskAccount): void {
    const params = { ...account, ...this.pick.forPicking, parent_path, name, fs_id };
    this.openPage('BaiduFileDetailList', params);
  }

  protected openSearch(account: DiskAccount): void {
    this.openPage('BaiduFileSearch', { ...account, ...this.pick.forPicking });
  }
}
