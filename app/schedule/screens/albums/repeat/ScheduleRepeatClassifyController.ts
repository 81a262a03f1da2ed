/*
 * Loads the album categories and leads on to the albums of one category or to the search. The
 * flags that say what the album is chosen for are handed to both pages, because the choice is made
 * there and not here.
 */
import { BaseController, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { ScheduleApi } from '../../../api/ScheduleApi';
import type { RepeatParams } from './chooseRepeatAlbum';
import { ScheduleRepeatClassifyView } from './ScheduleRepeatClassifyView';

export interface RepeatCategory {
  uid: Id;
  catId: Id;
  name?: string;
  iconUrl?: string;
}

/** Albums to listen to again and again, by their kinds. */
export class ScheduleRepeatClassifyController extends BaseController<RepeatParams> {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ScheduleRepeatClassifyView);
    const categories = new LoadedValue<RepeatCategory[]>(this, {
      load: async () => ((await ScheduleApi.getRepeatClassifyList()).data ?? []) as RepeatCategory[],
      show: (loaded) => page.reloadData(loaded),
    });
    // The category's name becomes the title of the next page.
    page
      .on('onPressItem', ({ uid, catId, name }) =>
        this.openPage('ScheduleRepeatAlbumList', { uid, catId, title: name, ...this.purpose }),
      )
      .on('onReloadPress', categories.reload);
    categories.load();
  }

  override navRightButtonPress(): void {
    this.openPage('ScheduleAlbumSearchList', { ...this.purpose });
  }

  /** What the album is chosen for, which the next pages must know. */
  private get purpose(): RepeatParams {
    // Missing flags become false, so the next pages get both spelt out. With both false, a chosen
    // album opens a new schedule.
    const { isUpRereadAlbum = false, isAddEdify = false } = this.getParams();
    return { isUpRereadAlbum, isAddEdify };
  }
}
