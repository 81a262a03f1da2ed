/*
 * Loads the ranking of a group and shows it on its page. controllerMount creates the page and
 * wires back and reload before it starts the load, so the results have a page to go to.
 */
import { BaseController, LoadedValue } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { Ranking } from '../../../api/GroupApi';
import { groupCalls } from '../../../api/groupCalls';
import type { GroupParams } from '../../../records/GroupParams';
import { GroupRankNewView } from './GroupRankNewView';

/** How the members of a group are doing. */
export class GroupRankNewController extends BaseController<GroupParams, GroupRankNewView> {
  override readonly whenSwitched = 'close';
  private readonly ranking = new LoadedValue<Ranking>(this, {
    load: async () => {
      const group = this.getParams();
      // An answer without data counts as an empty ranking, so the page always gets an object and
      // finds no members in it.
      return (await groupCalls[group.groupType].getRanking(group)).data ?? {};
    },
    show: (ranking) => this.viewPage?.reloadData(ranking),
  });

  override async controllerMount({ groupType }: GroupParams): Promise<void> {
    this.attr = { groupType };
    const page = await this.initPageView(GroupRankNewView);
    page.on('onBackPress', () => this.handleOnBackPress()).on('onReloadPress', this.ranking.reload);
    this.ranking.load();
  }

  @TrackDecorators.clickTrack()
  handleOnBackPress(): void {
    this.dissmissViewController();
  }
}
