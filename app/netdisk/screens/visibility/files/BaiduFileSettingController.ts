/*
 * Offers what lies at the root of the disk, folders and files alike, to be shown or hidden on the
 * device. The listing needs the access token and the hidden ids need uk, and signIn provides both.
 * A row's id is the fs_id, the same kind of id that the hidden list holds.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readListing } from '@/domain/netDisk/platformAnswers';
import { MEDIA_LISTING } from '@/domain/netDisk/platformCalls';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { Id } from '@/framework/records/Id';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { HiddenListController } from '../../../flows/HiddenListController';
import { pictureOf } from '../../../widgets/FileRow';
import type { VisibleRow } from '../../../widgets/VisibilityView';
import { BaiduFileSettingView } from './BaiduFileSettingView';

const FIRST_PAGE = { start: 0, limit: 1000 };

/** Which folders and files at the root of the disk the device shows. */
export class BaiduFileSettingController extends HiddenListController {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduFileSetting' }) });

  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduFileSettingView));
  }

  protected async findRows(): Promise<VisibleRow[]> {
    const { access_token } = await this.signIn.getAccess();
    // The page, the root and the token come after MEDIA_LISTING, so they win over fields of the
    // same name in it.
    const query = { ...MEDIA_LISTING, ...FIRST_PAGE, parent_path: '/', access_token };
    const { rows } = readListing(await BaiduApi.getBaiduMultimedia(query));
    return BaiduFileEntity.entitysWithArray(rows).map((file) => ({
      id: file.fs_id,
      name: file.server_filename,
      picture: pictureOf(file),
    }));
  }

  protected async readHidden(): Promise<Id[] | undefined> {
    return (await BaiduApi.getBaiduHiddenFile({ uk: await this.signIn.getUk() })).data;
  }

  /**
   * The ids replace the stored list as a whole. Files go under folderIds as well: 晚安曲.mp3 is sent
   * as 90429 beside 88001 for 儿歌.
   */
  protected async writeHidden(folderIds: Id[]): Promise<unknown> {
    const uk = await this.signIn.getUk();
    return this.inItsName(() => BaiduApi.postBaiduFileHidden({ uk }, { folderIds }));
  }
}
