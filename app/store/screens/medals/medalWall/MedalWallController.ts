/*
 * Loads the obtained medals together with the current child and passes each state of that load to
 * the wall view, whose back, share and reload events it answers. The course of sharing is
 * inherited; the two overrides below only switch the view to its picture form and name what is to
 * be captured.
 */
import { BabyEntity } from '@/domain/babies/BabyEntity';
import { LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { ImageToShare } from '@/widgets/flows/shareImage';
import { MedalApi } from '../../../api/MedalApi';
import { ObtainedMedals } from '../../../records/ObtainedMedals';
import { MedalShareController } from '../MedalShareController';
import { type MedalWall, MedalWallView } from './MedalWallView';

/** What the child has earned, to look back on and to share. */
export class MedalWallController extends MedalShareController<object, MedalWallView> {
  private readonly wall = new LoadedValue<MedalWall>(this, {
    load: async () => {
      // Both are asked for at the same time, and if either fails the whole load fails, so the view
      // gets no medals without their child.
      const [answer, baby] = await Promise.all([MedalApi.getFinishMedals(), VLKNativePlugin.getCurrentBabyInfo()]);
      return { obtained: ObtainedMedals.entityWithObject(answer), baby: new BabyEntity(baby) };
    },
    show: (wall) => this.viewPage?.refreshData(wall),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MedalWallView);
    page
      .on('onBackClick', () => this.onBackClick())
      .on('onShareClick', () => this.onShareClick())
      .on('onReloadPress', this.wall.reload);
    // Started after the page is there, because show skips a state when it finds no page.
    this.wall.load();
  }

  protected override showForPicture(isShared: boolean): void {
    this.viewPage?.setShareViewVisible(isShared);
  }

  protected override getPicture(): ImageToShare {
    return this.viewPage?.getPicture() ?? { view: null };
  }
}
