/*
 * Lists the courses of one card and opens the one that is pressed. The mount parameters decide
 * which of two services supplies the pages, and PagedList gathers them for the view. A press asks
 * what the device supports before it chooses the detail page.
 */
import { ApiUtils, type CardPage } from '@/domain/shared/ApiUtils';
import { BaseController, DJumpManager } from '@/framework';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedList } from '@/widgets/lists/PagedList';
import type { CourseEntry } from '../../../records/CourseEntry';
import { SourceType } from '../../../records/learning';
import { EdifyPackageListView } from './EdifyPackageListView';

interface PackageListParams {
  /** The card that leads here. */
  uid?: Id;
  title?: string;
  /** The newer service has it. */
  newcard?: boolean;
}

/** All courses of a card. */
export class EdifyPackageListController extends BaseController<PackageListParams> {
  override async controllerMount({ uid = 0, title = '', newcard }: PackageListParams): Promise<void> {
    this.mUid = uid;
    const page = await this.initPageView(EdifyPackageListView, { title });
    const packages = new PagedList<CourseEntry>(this, {
      load: async (request) => {
        // The newer call wraps its page in data, the older one returns it directly. Both end in
        // the same shape, and a missing page or list counts as no rows.
        const { lists = [], total }: CardPage<CourseEntry> = newcard
          ? ((await ApiUtils.getCardMoreNew<CourseEntry>(uid, request)).data ?? {})
          : await ApiUtils.getCardMore<CourseEntry>(uid, request);
        return { rows: lists, total };
      },
      show: (paged) => page.reloadData(paged),
    });
    page
      .on('onLoadMore', packages.loadMore)
      .on('onReloadPress', packages.reload)
      .on('onPressCell', (course) => void this.onPressCell(course));
    // Comes after initPageView, because show writes to page directly, and after the handlers are
    // bound.
    packages.reload();
  }

  @TrackDecorators.selectTrack(['uid', 'name', 'cover', 'userName', 'essayId'])
  async onPressCell({ uid }: CourseEntry): Promise<void> {
    // Asked at each press rather than once at mount, so the answer fits the device in use at that
    // moment. The older page gets no sourceType.
    const jump: PageJump = (await DeviceCapability.isSupportNewEdify())
      ? { code: 'EdifyCourseDetailNew', params: { uid, sourceType: SourceType.EDIFY_PLAN } }
      : { code: 'EdifyCourseDetail', params: { uid } };
    void DJumpManager.doJump(jump, this);
  }
}
