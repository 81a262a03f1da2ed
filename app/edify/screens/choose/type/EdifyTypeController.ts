/*
 * Offers the kinds of content a new course can be made of and jumps to the chosen one. Entries are
 * loaded from the server, narrowed to the permitted types and shown. A press either explains a
 * notice first or follows the entry's own jump, with the finished course added.
 */
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { confirm } from '@/widgets/flows/confirm';
import { EdifyApi } from '../../../api/EdifyApi';
import type { PortalEntry } from '../../../records/PortalEntry';
import { EdifyTypeView } from './EdifyTypeView';

interface TypeParams {
  /** A finished course that the new contents take the place of. */
  courseId?: Id;
  /** The kinds that can do so. */
  replacedTypes?: string[];
}

/** What a new course can be made of. */
export class EdifyTypeController extends BaseController<TypeParams> {
  override async controllerMount({ replacedTypes }: TypeParams): Promise<void> {
    const page = await this.initPageView(EdifyTypeView);
    const portal = new LoadedValue<PortalEntry[]>(this, {
      load: async () => {
        const entries = (await EdifyApi.getScheduleEdifyPortal()).data ?? [];
        // Without replacedTypes all entries pass. Given a list, an entry without a type counts as
        // '' and stays only if the list holds ''.
        return entries.filter(({ type = '' }) => !replacedTypes || replacedTypes.includes(type));
      },
      show: (loaded) => page.reloadData(loaded),
    });
    page.on('onReloadPress', portal.reload).on('onPressItem', (entry) => void this.onPressItem(entry));
    portal.load();
  }

  private async onPressItem({ jump, noticeJump }: PortalEntry): Promise<void> {
    // A notice takes precedence: even when it is declined, the entry's normal jump is not
    // followed.
    if (noticeJump) {
      const { notice = '', jump: noticed } = noticeJump;
      if (await confirm(this, notice, { enterTitle: '去看看' })) void DJumpManager.doJump(noticed, this);
      return;
    }
    const { courseId } = this.getParams();
    if (!jump) return;
    // endCourseId is left out altogether when there is no course, and otherwise overrides one in
    // the jump. The jump is copied, so the loaded entry stays unchanged.
    const params = { ...jump.params, ...(courseId !== undefined && { endCourseId: courseId }) };
    void DJumpManager.doJump({ ...jump, params }, this);
  }
}
