/*
 * Holds what the timetable pages share: loading the week, showing it and sharing it. A subclass
 * supplies `readCells` and calls `start` when it mounts; `start` opens the view, connects its
 * events and then loads.
 */
import { BaseController, LoadedValue } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { showImageShareSheet } from '@/widgets/flows/shareImage';
import { sortModelWithTimeType, type WeekCell } from '../../../rules/weekTable';
import { EdifyTableView } from './EdifyTableView';

/** The week as a poster, which can be saved and shared. */
export abstract class TimetableController<Params extends object = object> extends BaseController<
  Params,
  EdifyTableView
> {
  protected readonly week = new LoadedValue<WeekCell[]>(this, {
    load: () => this.readCells(),
    // Before a week has loaded, `value` is passed on as undefined, which the view takes for
    // loading; an empty week still goes through the sorting.
    show: ({ value, status }) => this.viewPage?.reloadTable({ bands: value && sortModelWithTimeType(value), status }),
  });

  protected abstract readCells(): Promise<WeekCell[]>;

  private share(page: EdifyTableView): void {
    const onShared = ({ id }: { id?: number }) => this.onShared(id);
    showImageShareSheet(this, { getImage: () => page.getPoster(), onShared });
  }

  /** Only told to the usage tracker. */
  @TrackDecorators.shareTrack()
  onShared(_scene?: number): void {}

  protected async start(tableCanClick: boolean): Promise<void> {
    const page = await this.initPageView(EdifyTableView, { tableCanClick });
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onReloadPress', this.week.reload)
      .on('onPressShare', () => this.share(page));
    // Comes last, as the result is shown through the page opened above.
    this.week.load();
  }
}
