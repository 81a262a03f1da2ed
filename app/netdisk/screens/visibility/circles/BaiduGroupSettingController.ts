/*
 * Lists the share circles of the parent's account, and reads and writes which of them are hidden.
 * The circles come from the net disk with the access token, while the hidden ids are kept under
 * uk, so both ways lead through signIn first.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readListing } from '@/domain/netDisk/platformAnswers';
import { BaiduGroupEntity } from '@/domain/netDisk/records/groups';
import type { Id } from '@/framework/records/Id';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { HiddenListController } from '../../../flows/HiddenListController';
import type { VisibleRow } from '../../../widgets/VisibilityView';
import { BaiduGroupSettingView } from './BaiduGroupSettingView';

/**
 * Only this page is asked for, so circles beyond the first 100 don't come into the list.
 */
const FIRST_PAGE = { start: 0, limit: 100 };

/** Which share circles the device shows. */
export class BaiduGroupSettingController extends HiddenListController {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduGroupSetting' }) });

  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduGroupSettingView));
  }

  protected async findRows(): Promise<VisibleRow[]> {
    const { access_token } = await this.signIn.getAccess();
    const { rows } = readListing(await BaiduApi.postBaiduGroupList({ access_token }, FIRST_PAGE));
    return BaiduGroupEntity.entitysWithArray(rows).map(({ gid: id, name, avatar_url: uri }) => ({
      id,
      name,
      picture: { uri },
    }));
  }

  protected async readHidden(): Promise<Id[] | undefined> {
    return (await BaiduApi.getBaiduHiddenGroup({ uk: await this.signIn.getUk() })).data;
  }

  /**
   * groupIds is the whole hidden list, not just the change: with 980001 hidden, hiding 980002
   * sends both.
   */
  protected async writeHidden(groupIds: Id[]): Promise<unknown> {
    const uk = await this.signIn.getUk();
    return this.inItsName(() => BaiduApi.postBaiduHiddenGroup({ uk }, { groupIds }));
  }
}
