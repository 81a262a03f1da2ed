/*
 * Shows the list of schedule types and decides where a tap on one leads. LoadedValue fetches the
 * rows and hands them to the page, which only draws them and sends a press back as an event. A
 * press then opens either the jump that came with the row, once the user agrees, or a page picked
 * by its type.
 */
import type { ScheduleTypeEntry } from '@/domain/weekPlan/ScheduleTypeEntry';
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import { rowsWith } from '@/framework/records/rowsWith';
import { confirm } from '@/widgets/flows/confirm';
import { ScheduleApi } from '../../../api/ScheduleApi';
import { ScheduleTypeView } from './ScheduleTypeView';

/** These kinds start with what they play, the others with their time. */
const FIRST_PAGES: Record<string, PageJump | undefined> = {
  edify: { code: 'EdifyAddList', params: { scheduleType: 'scheduleEdify' } },
  edify_course: { code: 'EdifyType' },
  punch_course: { code: 'GroupList', params: { isAddSchedule: true } },
  book: { code: 'BookrackSeriesHome', params: { isAddSchedule: true } },
  reread: { code: 'ScheduleRepeatClassify' },
};

/** What the device can be told to do at set times. */
export class ScheduleTypeController extends BaseController {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ScheduleTypeView);
    const types = new LoadedValue<ScheduleTypeEntry[]>(this, {
      load: async () => rowsWith((await ScheduleApi.getScheduleTypes()).data, 'type'),
      show: (loaded) => page.reloadData(loaded),
    });
    // The listeners are attached before load() starts, so a press or a reload can be answered from
    // the first rows on.
    page.on('onPressItem', (entry) => void this.onPressItem(entry)).on('onReloadPress', types.reload);
    types.load();
  }

  private async onPressItem({ type, noticeJump }: ScheduleTypeEntry): Promise<void> {
    if (!noticeJump) {
      // A type without an own first page falls back to the details: "book" opens
      // BookrackSeriesHome, while a type "x" opens ScheduleDetails with { type: 'x' }.
      void DJumpManager.doJump(FIRST_PAGES[type] ?? { code: 'ScheduleDetails', params: { type } }, this);
      return;
    }
    // A row with noticeJump never reaches the table above, even if its type is listed there.
    // Declining the question leaves the user on this page.
    const { notice = '', jump } = noticeJump;
    if (await confirm(this, notice, { enterTitle: '去看看' })) void DJumpManager.doJump(jump, this);
  }
}
