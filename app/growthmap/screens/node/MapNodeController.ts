/*
 * Shows one place of a growth map and opens the item that is pressed there. The content comes with
 * the page parameters, while the details are loaded by its uid through LoadedValue, which hands
 * its states to the view.
 */
import { BaseController, LoadedValue } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { GrowthMapApi } from '../../api/GrowthMapApi';
import { openMapItem } from '../../flows/openMapItem';
import { GrowthMapContent } from '../../records/GrowthMapContent';
import { GrowthMapNodeInfo, type GrowthMapNodeItem } from '../../records/GrowthMapNodeInfo';
import type { NodeParams } from '../../records/NodeParams';
import { MapNodeView } from './MapNodeView';

/** One place on the picture-book map: what it is about, and what there is to do. */
export class MapNodeController extends BaseController<NodeParams, MapNodeView> {
  private readonly content = GrowthMapContent.entityWithObject(this.getParams().NodeData);
  private readonly node = new LoadedValue<GrowthMapNodeInfo>(this, {
    load: async () => GrowthMapNodeInfo.entityWithObject(await GrowthMapApi.getGameNodeInfo(this.content.uid)),
    show: (loaded) => this.viewPage?.refreshData(loaded),
  });

  override async controllerMount({ category }: NodeParams): Promise<void> {
    this.mUid = this.content.uid;
    // The name is known before anything is loaded, so the header has its title at once. A category
    // other than 'english' gets the look of the story map.
    const page = await this.initPageView(MapNodeView, { name: this.content.name, isEnglish: category === 'english' });
    page
      .on('onClosePress', () => this.onClosePress())
      .on('onItemPress', (item) => {
        this.trackItem({ uid: item.mapId });
        void openMapItem(this, item);
      })
      .on('onReloadPress', this.node.reload);
    // The load starts after the page exists and has its listeners, so that what show receives has
    // a view to go to.
    this.node.load();
  }

  @TrackDecorators.clickTrack()
  onClosePress(): void {
    this.dissmissViewController();
  }

  /**
   * The body is empty: the method is there to be called through its decorator, with the item's
   * mapId as uid.
   */
  @TrackDecorators.cellTrack()
  trackItem(_item: Pick<GrowthMapNodeItem, 'uid'>): void {}
}
