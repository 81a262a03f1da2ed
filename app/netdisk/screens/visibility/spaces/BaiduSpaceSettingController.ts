/*
 * Lists the saved spaces and hides or shows them one at a time. Each row brings its own isHidden
 * from listSpaces, so no separate list of hidden ids is read or written here.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { callOnce } from '@/widgets/flows/callOnce';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { listSpaces } from '../../../flows/listSpaces';
import { VisibilityController } from '../../../flows/VisibilityController';
import type { VisibleRow } from '../../../widgets/VisibilityView';
import { BaiduSpaceSettingView } from './BaiduSpaceSettingView';

/** Which saved spaces the device shows. */
export class BaiduSpaceSettingController extends VisibilityController {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduSpaceSetting' }) });

  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduSpaceSettingView));
  }

  protected async findRows(): Promise<VisibleRow[]> {
    const spaces = await listSpaces(await this.signIn.getUk());
    return spaces.map(({ uid: id, name, validity: note, hide: isHidden }) => ({
      id,
      name,
      picture: 'baidu_out_link.png',
      note,
      isHidden,
    }));
  }

  protected async hide({ id }: VisibleRow, isHidden: boolean): Promise<void> {
    // uk is fetched inside write, so callOnce covers that step as well as the call itself.
    const write = async () => {
      const uk = await this.signIn.getUk();
      return this.inItsName(() => BaiduApi.postBaiduSpaceHidden(id, { uk }, { hide: isHidden }));
    };
    // The second function gives the rows as they are after the write: only the one with this id
    // changes. When the server refuses, the row keeps its old state.
    await this.rows.write(
      () => callOnce(this, write),
      (rows) => rows.map((row) => (row.id === id ? { ...row, isHidden } : row)),
    );
  }
}
