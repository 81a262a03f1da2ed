/*
 * Lets reading records be ticked and deleted. Two holders feed the one view: the paged list
 * supplies the rows and the choice supplies the selection, each sending only its own fields. After
 * a deletion the opener is told to refresh and the page closes.
 */
import { BaseController, type RefreshesOpener } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedList } from '@/widgets/lists/PagedList';
import { readPage } from '../../../records/readPage';
import { KnowledgeApi } from '../../api/KnowledgeApi';
import { PointChoice } from '../../flows/PointChoice';
import { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import { KnowledgeHearReadManageView } from './KnowledgeHearReadManageView';

/** A record bears the name of where its text comes from. Here it looks like a point of the library. */
const toPoint = (record: KnowledgePointEntity): KnowledgePointEntity =>
  KnowledgePointEntity.copy(record, { name: record.text, sources: [{ name: record.name }] });

/** Records of what the child has read are chosen to be deleted. */
export class KnowledgeHearReadManageController extends BaseController<RefreshesOpener, KnowledgeHearReadManageView> {
  private readonly records = new PagedList<KnowledgePointEntity>(this, {
    load: async ({ offset, limit }) => {
      // The empty filter asks for records of every tag.
      const answer = await KnowledgeApi.postKnowledgeHearReadList(offset, limit, '-created', {});
      const { rows, total } = readPage(KnowledgePointEntity, answer);
      // A record with text "A" and name "B" becomes a point named "A" with the source "B". Mapping
      // keeps the number of rows, so total still fits.
      return { rows: rows.map(toPoint), total };
    },
    limit: 50,
    show: (paged) => this.viewPage?.reloadData({ paged }),
  });

  private readonly choice = new PointChoice((fields) => this.viewPage?.reloadData(fields));

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(KnowledgeHearReadManageView);
    page
      .on('onReloadPress', this.records.reload)
      .on('onLoadMore', this.records.loadMore)
      .on('onPressItem', ({ uid }) => this.choice.toggle(uid))
      .on('onPressOk', () => void this.onPressOk());
    this.records.reload();
  }

  private async onPressOk(): Promise<void> {
    const question = { title: '确认删除', message: '确认要删除所选内容吗？' };
    // Without a truthy answer from apply the page stays open and the opener isn't told.
    if (!(await this.choice.apply(this, question, KnowledgeApi.deleteHearReadLibList))) return;
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }

  override navRightButtonPress(): void {
    // Only rows loaded so far are covered: after two full pages of 50 that is 100 uids, however
    // many the server has.
    this.choice.toggleAll(this.records.rows.map(({ uid }) => uid));
  }

  @TrackDecorators.highTrack()
  override navLeftButtonPress(): void {
    // The override adds no behaviour of its own; it is there to carry the tracking decorator.
    super.navLeftButtonPress();
  }
}
