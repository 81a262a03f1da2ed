import { BaseController, DJumpManager } from '@/framework';
import { type Page, PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { UIKit } from '@/widgets/UIKit';
import type { PlayDayParams, PlayDayView } from './PlayDayView';
import { playOnPhone } from './playOnPhone';

const LIMIT = 50;

/** The list of one day, and what the user does with it. */
export abstract class PlayDayController<Entry> extends BaseController<PlayDayParams> {
  private day = '';

  protected abstract loadDay(day: string, request: PageRequest): Promise<Page<Entry>>;

  protected showDays(page: PlayDayView<Entry>, { days = [], index = 0 }: PlayDayParams): void {
    const entries = new PagedList<Entry>(this, {
      load: (request) => this.loadDay(this.day, request),
      show: (paged) => page.reloadData(paged),
      limit: LIMIT,
    });
    const show = (day = ''): void => {
      this.day = day;
      entries.reload();
    };
    page
      .on('onChangeDay', show)
      .on('onLoadMore', entries.loadMore)
      .on('onReloadPress', entries.refresh)
      .on('onJump', (jump) => void DJumpManager.doJump(jump, this))
      .on('onPushToDevicePlay', (...push) => void UIKit.showPushTracksToDeviceDialog(this, ...push))
      .on('onPushToPhonePlay', (...play) => playOnPhone(this, ...play));
    show(days[index]);
  }
}
