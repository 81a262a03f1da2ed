/*
 * Loads the picture-book map for a subject, hands it to the page and opens whatever the child
 * presses there. The journey value holds the child and the grouped map; its show callback passes
 * every change on to the view, and the reload event runs the load again. Presses are sorted by
 * mapType into articles, film lists and task pages.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { CommonModel } from '@/framework/storage/CommonModel';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { GrowthMapApi } from '../../api/GrowthMapApi';
import { openEssay } from '../../flows/openMapItem';
import { GrowthMapData } from '../../records/GrowthMapData';
import type { SubjectParams } from '../../records/SubjectParams';
import { type FloatingContent, formatContentData } from './pictureBookGroups';
import { type ChildOnJourney, SubjectPictureBookView } from './SubjectPictureBookView';

/** The picture-book map: the child flies from group to group. */
export class SubjectPictureBookController extends BaseController<SubjectParams, SubjectPictureBookView> {
  /**
   * Falls through on 0 and '' as well as on a missing value, so uid steps in for an empty
   * subjectId.
   */
  private readonly subjectId = this.getParams().subjectId || this.getParams().uid || 0;
  private readonly journey = new LoadedValue<ChildOnJourney>(this, {
    // An empty first answer still becomes a map, without groups, which the view shows as empty.
    // Later on, an empty answer leaves the map that is already there.
    load: async (): Promise<ChildOnJourney> => {
      const baby = (await DApplication.getCurrentBabyInfo()) ?? { uid: 0 };
      const answer = await GrowthMapApi.getGameAllNode(this.subjectId, { offset: 0 });
      // An answer without contents says nothing about the map.
      if (!answer?.contents?.length && this.journey.value) return this.journey.value;
      return { baby, map: formatContentData(GrowthMapData.entityWithObject(answer)) };
    },
    show: (loaded) => this.viewPage?.refreshData(loaded),
  });

  override async controllerMount(): Promise<void> {
    // Only the host opens it, also where it doesn't say so.
    this.MainEntryController = true;
    this.mUid = this.subjectId;
    const page = await this.initPageView(SubjectPictureBookView);
    page
      .on('onClosePress', () => this.onClosePress())
      .on('onFloatItemViewPress', (item) => this.onFloatItemViewPress(item))
      .on('onReloadPress', this.journey.reload);
    this.onceEventListener('dbInitializeComplete', () => this.handleInitalizeComplete());
    // Comes after initPageView, because show skips its call while there is no viewPage.
    this.journey.load();
  }

  /** New users learn what the book is for, once. */
  private handleInitalizeComplete(): void {
    // The flag is cleared once the guide has been asked for, so later visits return here.
    if (!CommonModel.getFirstPictureBookValue()) return;
    this.viewPage?.showGuideView();
    CommonModel.setFirstPictureBookValue(false);
  }

  @TrackDecorators.clickTrack()
  onClosePress(): void {
    this.dissmissViewController();
  }

  @TrackDecorators.cellTrack()
  onFloatItemViewPress(item: FloatingContent): void {
    // Other map types fall through all branches, and the press opens nothing.
    const { uid, mapType } = item;
    if (mapType === 'essay') void this.readEssay(item);
    else if (mapType === 'videos') {
      this.openPage('SubjectVideoList', { contentId: uid });
    } else if (mapType === 'tasks') {
      // The item itself is passed on as NodeData; the category belongs to the whole map and has to
      // be taken from the journey.
      const { category } = this.journey.value?.map ?? {};
      this.openPage('MapNode', { NodeData: item, category });
    }
  }

  private async readEssay(essay: FloatingContent): Promise<void> {
    // The article comes first, and a failed report is merely logged, so it can't disturb the
    // reading.
    await openEssay(this, essay);
    // Asking for it tells the server that the child has read it.
    await GrowthMapApi.getGameNodeInfo(essay.uid).catch((failure: unknown) => Logger.info('Not told.', failure));
  }
}
