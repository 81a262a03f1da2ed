/*
 * Loads one medal together with the current child and hands both to the page as one loaded value.
 * Presses come back from the page as events; the base class handles leaving and sharing, and asks
 * getPicture for the view to share.
 */
import { BabyEntity } from '@/domain/babies/BabyEntity';
import { LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import type { ImageToShare } from '@/widgets/flows/shareImage';
import { MedalApi } from '../../../api/MedalApi';
import { MedalDetailInfo } from '../../../records/MedalDetailInfo';
import { MedalShareController } from '../MedalShareController';
import { MedalDetailView, type MedalOfChild } from './MedalDetailView';

export class MedalDetailController extends MedalShareController<{ uid: Id }, MedalDetailView> {
  private readonly medal = new LoadedValue<MedalOfChild>(this, {
    load: async () => {
      // Both requests run at once, and the failure of either fails the whole load.
      const [answer, baby] = await Promise.all([
        MedalApi.getMedalDetail(this.mUid),
        VLKNativePlugin.getCurrentBabyInfo(),
      ]);
      return { medal: MedalDetailInfo.entityWithObject(answer), baby: new BabyEntity(baby) };
    },
    show: (medal) => this.viewPage?.refreshData(medal),
  });

  override async controllerMount({ uid = 0 }: { uid?: Id }): Promise<void> {
    // Has to be set before the load, which reads it for the request.
    this.mUid = uid;
    const page = await this.initPageView(MedalDetailView);
    page
      .on('onBackClick', () => this.onBackClick())
      .on('onShareClick', () => this.onShareClick())
      .on('onReloadPress', this.medal.reload);
    // Number() lets a numeric string through as well. For 0 or anything that isn't a number
    // nothing is requested, and 'ready' without a value makes the page show its empty state.
    if (Number(uid) > 0) this.medal.load();
    else page.refreshData({ status: 'ready' });
  }

  /**
   * Without a page, or before the medal is drawn, the view is null.
   */
  protected override getPicture(): ImageToShare {
    return this.viewPage?.getPicture() ?? { view: null };
  }
}
