/*
 * Pages through the groups of one home card and opens the detail page of the one that is pressed.
 * The list calls load with a request for the rows it wants, and show hands the result to the view.
 * The view's events drive loadMore and reload, while mounting starts the first load.
 */
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedList } from '@/widgets/lists/PagedList';
import { GroupListEntity } from '../../../records/GroupListEntity';
import { GroupCardMoreView } from './GroupCardMoreView';

interface CardMoreParams {
  /** The home card that shows some of the groups. */
  uid?: Id;
  title?: string;
}

/** All groups of a home card. */
export class GroupCardMoreController extends BaseController<CardMoreParams, GroupCardMoreView> {
  private readonly groups = new PagedList<GroupListEntity>(this, {
    load: async (request) => {
      const { data } = await ApiUtils.getCardMoreNew(this.getParams().uid ?? 0, request);
      // Unlike a list that comes in one piece, this one passes total and no isOver.
      return { rows: GroupListEntity.entitysWithArray(data?.lists), total: data?.total };
    },
    show: (groups) => this.viewPage?.reloadData(groups),
  });

  override async controllerMount({ title = '' }: CardMoreParams): Promise<void> {
    const page = await this.initPageView(GroupCardMoreView, { title });
    page
      .on('onPressItem', (group) => this.onPressItem(group))
      .on('handleOnLoadMoreBook', this.groups.loadMore)
      .on('onReloadPress', this.groups.reload);
    // Waits for the page, as show does nothing without one.
    this.groups.reload();
  }

  @TrackDecorators.highTrack(null, 0)
  onPressItem({ uid }: GroupListEntity): void {
    this.openPage('GroupCourseDetail', { uid });
  }
}
