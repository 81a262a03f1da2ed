/*
 * Loads the tracks of a day and feeds them to the view, while a subclass says where they are read
 * and how the page is titled and split. Raw objects from readTracks become models before they
 * reach the view.
 */
import { BaseController, LoadedValue } from '@/framework';
import { EdifyAlbumScheduleResourceModel } from '../../../records/EdifyAlbumScheduleModel';
import { DayContentView } from './DayContentView';

export interface DayContentArgs {
  title: string;
  learningMode: string;
  /** New tracks stand apart from those that are heard again. */
  isSplit: boolean;
}

/** The tracks of one day of a course. */
export abstract class DayContentController<Params extends object> extends BaseController<Params, DayContentView> {
  private readonly tracks = new LoadedValue<EdifyAlbumScheduleResourceModel[]>(this, {
    load: async () => EdifyAlbumScheduleResourceModel.entitysWithArray(await this.readTracks()),
    show: ({ value: tracks, status }) => this.viewPage?.reloadData({ tracks, status }),
  });

  /**
   * Called again at each load, so a reload asks anew.
   */
  protected abstract readTracks(): Promise<object[] | undefined>;
  protected abstract get args(): DayContentArgs;

  override async controllerMount(): Promise<void> {
    // The page is awaited and its event bound before loading starts, so that the first status
    // already finds a view. The args are read once, here.
    const page = await this.initPageView(DayContentView, this.args);
    page.on('onReloadPress', this.tracks.reload);
    this.tracks.load();
  }
}
