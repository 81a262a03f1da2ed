/*
 * Runs the page of one English level: it loads the level's items, opens the one that is pressed
 * and starts the oral practice. Once the items are ready it tells the opener that the child has
 * arrived and lets a guide for new users begin. The guide highlights parts of the view and then
 * goes on through the same methods as the buttons.
 */
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import type { Guide } from '@/framework/host/HostModules';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { centredInset } from '@/widgets/flows/centredInset';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { GrowthMapApi } from '../../api/GrowthMapApi';
import { openMapItem } from '../../flows/openMapItem';
import { openOralPractice } from '../../flows/openOralPractice';
import { ITEMS_GUIDE, PRACTICE_GUIDE } from '../../guides';
import { GrowthMapContent } from '../../records/GrowthMapContent';
import { GrowthMapNodeInfo, type GrowthMapNodeItem } from '../../records/GrowthMapNodeInfo';
import type { NodeParams } from '../../records/NodeParams';
import { SubjectEnglishNodeView } from './SubjectEnglishNodeView';

interface EnglishNodeParams extends NodeParams {
  /** The level is open: the child stands there now. */
  refreshCallback?: () => void;
}

/** One level of the English map: what there is to listen to and to read, and the oral practice. */
export class SubjectEnglishNodeController extends BaseController<EnglishNodeParams, SubjectEnglishNodeView> {
  private readonly level = GrowthMapContent.entityWithObject(this.getParams().NodeData);
  private readonly node = new LoadedValue<GrowthMapNodeInfo>(this, {
    load: async () => GrowthMapNodeInfo.entityWithObject(await GrowthMapApi.getGameNodeInfo(this.level.uid)),
    show: (loaded) => {
      // The view is given the items before the guide is started, because the guide points at them.
      this.viewPage?.refreshData(loaded);
      if (loaded.status === 'ready') this.arrive();
    },
  });

  override async controllerMount(): Promise<void> {
    this.mUid = this.level.uid;
    const page = await this.initPageView(SubjectEnglishNodeView, { name: this.level.name });
    page
      .on('onClosePress', () => this.onClosePress())
      .on('onItemPress', (item) => this.openItem(item))
      .on('doStartOral', () => this.doStartOral())
      .on('onReloadPress', this.node.reload);
    this.node.load();
  }

  private arrive(): void {
    // The name has to match the parameter that the opener passes. This runs after a reload that
    // succeeds as well as after the first load.
    this.emitCallbackListener('refreshCallback');
    const code = DJumpManager.ROUTE_GROWTHMAP_GROWTH_MANUAL_ENGLISH_CODE;
    startNoviceGuide(this, code, (guide) => void this.guide(guide));
  }

  private openItem(item: GrowthMapNodeItem): void {
    this.trackItem({ uid: item.mapId });
    void openMapItem(this, item, true);
  }

  @TrackDecorators.cellTrack()
  trackItem(_item: Pick<GrowthMapNodeItem, 'uid'>): void {}

  @TrackDecorators.clickTrack()
  onClosePress(): void {
    this.dissmissViewController();
  }

  @TrackDecorators.clickTrack()
  doStartOral(): void {
    // The practice needs only the level from the parameters, so it can start while the items are
    // loading or when they could not be loaded.
    void openOralPractice(this, this.level);
  }

  private async guide(guide: Guide): Promise<void> {
    // The page is there by now, since nothing is loaded, and so no guide started, before
    // controllerMount has made it.
    const { targets } = this.viewPage!;
    const uid = Number(guide.guide.uid);
    if (uid === ITEMS_GUIDE) {
      // The targets are names that the view has marked: 'items' for the first rows and 'third' for
      // the third card. A name changed on one side has to be changed on the other.
      await targets.show(guide, [
        { target: 'items', imageName: 'guide_en_map_node_info', clickPosition: 'image', closePosition: 'top' },
        {
          target: 'third',
          imageName: 'guide_en_map_node_edify',
          clickPosition: 'highLight',
          imagePosition: 'top',
          closePosition: 'top',
        },
      ]);
      // The page may have been left while the guide was shown, so it is asked whether it is still
      // active. A level with fewer than three items opens nothing.
      const third = this.node.value?.items[2];
      if (third && this.controllerIsActive) this.openItem(third);
    } else if (uid === PRACTICE_GUIDE) {
      await targets.show(guide, [
        {
          target: 'practice',
          imageName: 'guide_oral_home_3',
          isOval: true,
          clickPosition: 'highLight',
          imagePosition: 'top',
          closePosition: 'top',
          imageInset: centredInset(222),
        },
      ]);
      if (this.controllerIsActive) this.doStartOral();
    }
  }
}
