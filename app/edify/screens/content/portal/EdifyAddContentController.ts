/*
 * Opens the page of sources and, when one is pressed, passes the course's target on to
 * EdifyMyCollection together with the pressed type.
 */
import { BaseController } from '@/framework';
import type { TargetParams } from '../../../records/CourseTarget';
import { EdifyAddContentView } from './EdifyAddContentView';

/** Where more contents of a course can come from. */
export class EdifyAddContentController extends BaseController<TargetParams> {
  override async controllerMount(params: TargetParams): Promise<void> {
    // The defaults give the next page a value for each of the four fields, even if this page was
    // opened without them.
    const { courseId = 0, sessionId = 0, resourceId = 0, resourceType = '' } = params;
    const page = await this.initPageView(EdifyAddContentView);
    page.on('onPressItem', (type) => {
      const target = { courseId, sessionId, resourceId, resourceType };
      this.openPage('EdifyMyCollection', { ...target, type });
    });
  }
}
