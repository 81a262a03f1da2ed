/*
 * Matches a keyword against circle names held in memory and opens the file list of the circle that
 * is pressed. The circles come from the route's groupRecords; if it brought none, a search asks
 * the server for one page of them and keeps it for the next searches. Each search answers with a
 * single finished page.
 */
import { BaiduGroupEntity } from '@/domain/netDisk/records/groups';
import type { Page } from '@/widgets/lists/PagedList';
import { DiskSearchController } from '../../../flows/DiskSearchController';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { CIRCLES_PAGE, listCircles } from '../../../flows/listCircles';
import type { GroupSearchParams } from '../../../params';
import { BaiduGroupSearchView } from './BaiduGroupSearchView';

/** Finds circles by name, among those that the opener has loaded. */
export class BaiduGroupSearchController extends DiskSearchController<BaiduGroupEntity, GroupSearchParams> {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });
  /** None while the opener hadn't loaded them. */
  private circles = BaiduGroupEntity.entitysWithArray(this.getParams().groupRecords);

  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduGroupSearchView));
  }

  protected async find(keyword: string): Promise<Page<BaiduGroupEntity>> {
    const { access_token } = await this.signIn.get();
    // An empty answer isn't told apart from a list not read yet, so with no circles each search
    // asks the server again.
    if (this.circles.length === 0) {
      this.circles = (await listCircles(access_token, { offset: 0, limit: CIRCLES_PAGE })).rows;
    }
    // Case counts here, and the name may contain the keyword at any place.
    return { rows: this.circles.filter(({ name }) => name.includes(keyword)), isOver: true };
  }

  protected open({ gid, name }: BaiduGroupEntity): void {
    const params = { ...this.signIn.account, fileType: 'all', gid, name } as const;
    this.openPage('BaiduGroupFileList', params);
  }
}
