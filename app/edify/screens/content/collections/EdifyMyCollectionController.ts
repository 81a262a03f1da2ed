/*
 * Loads the current child's collections in one request and hands them to the view. A tap then
 * opens the album sheet with parameters that depend on why the user came: a ring takes along only
 * its action, a schedule the whole course target.
 */
import { BaseController, LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { EdifyApi } from '../../../api/EdifyApi';
import type { TargetParams } from '../../../records/CourseTarget';
import { CollectionAction, CollectionType, isRing } from './CollectionType';
import { EdifyMyCollectionView } from './EdifyMyCollectionView';

export interface Collection {
  uid: Id;
  name?: string;
  coverUrl?: string;
  albumsCnt?: number;
  /** The child that it belongs to. */
  uniformBabyName?: string;
  origin?: string;
}

interface MyCollectionParams extends TargetParams {
  type?: string;
  action?: string;
  endCourseId?: Id;
}

const COLLECTIONS = 100;
/** Others play these. */
const NET_DISK = 'BAIDU_DISK';

/** The family's collections; the host shows the albums of each. */
export class EdifyMyCollectionController extends BaseController<MyCollectionParams, EdifyMyCollectionView> {
  /**
   * Picks both the list that is requested and the titles in the view.
   */
  private readonly type = this.getParams().type ?? CollectionType.Collection;
  private readonly collections = new LoadedValue<Collection[]>(this, {
    load: async () => {
      const baby = await VLKNativePlugin.getCurrentBabyInfo();
      // Without a current child the page shows an empty list instead of a failure.
      if (!baby) return [];
      const query = { limit: COLLECTIONS, offset: 0, uniformBabyId: baby.uniformBabyId };
      const { datas = [] } = (await EdifyApi.getCollectionList(this.type, query)).data ?? {};
      // Filtering comes after the limit, so fewer than 100 may remain even when the server has
      // more.
      return (datas as Collection[]).filter(({ origin }) => origin !== NET_DISK);
    },
    show: ({ value: collections, status }) => this.viewPage?.reloadData({ collections, status }),
  });

  override async controllerMount(): Promise<void> {
    const { type } = this;
    const page = await this.initPageView(EdifyMyCollectionView, { type });
    page.on('onReloadPress', this.collections.reload).on('onPressItem', ({ uid }) => this.openCollection(uid));
    // Loading starts once the page exists, because show reaches it through viewPage and would
    // otherwise have nothing to fill.
    this.collections.load();
  }

  private openCollection(uid: Id): void {
    const { type } = this;
    const params = this.getParams();
    // No action means scheduling, and missing ids become 0. Opened with course 61, a tap on
    // collection 72 passes uid 72, courseId 61 and sessionId 0.
    const { action = CollectionAction.SCHEDULE, courseId = 0, sessionId = 0, resourceId = 0 } = params;
    const { resourceType = '', endCourseId } = params;
    const open = (purpose: object): void => {
      this.openPage('AlbumSheetDetailHome', { uid, ...purpose });
    };
    if (isRing(action)) open({ isFromSchedule: false, action });
    else if (action === CollectionAction.SCHEDULE) {
      open({ isFromSchedule: true, courseId, sessionId, resourceId, resourceType, endCourseId, type });
    }
  }
}
