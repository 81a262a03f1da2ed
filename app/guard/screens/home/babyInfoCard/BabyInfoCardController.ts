/*
 * Fills the child's card with a photo and a birthday that the parent picks. Each press opens a
 * sheet or a picker, and the result goes straight into the view's state; this class keeps nothing
 * itself.
 */
import { BaseController } from '@/framework';
import type { PickedFile } from '@/framework/host';
import { NativeKit } from '@/framework/media/NativeKit';
import { deviceTime } from '@/framework/utils/zones';
import { UIKit } from '@/widgets/UIKit';
import { BabyInfoCardView } from './BabyInfoCardView';

const SIZE = { width: 200, height: 200 };

/** What the parents write down about their child. It is not kept. */
export class BabyInfoCardController extends BaseController<object, BabyInfoCardView> {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(BabyInfoCardView);
    page.on('onPressPhoto', () => this.choosePhoto()).on('onPressBirth', () => this.onPressBirth());
  }

  private choosePhoto(): void {
    // The keys must match the button ids below: the cast hides a mismatch from the compiler, and
    // an id without an action would throw.
    const actions = {
      1: () => NativeKit.openCropCamera(SIZE, this.handleSelectedImage),
      2: () => NativeKit.openCommentPicker({ ...SIZE, cropping: true, multiple: false }, this.handleSelectedImage),
    };
    const buttons = [
      { id: 1, title: '拍照' },
      { id: 2, title: '从手机相册选择图片' },
    ];
    UIKit.showActionSheet(this, buttons, ({ id }) => actions[id as keyof typeof actions]());
  }

  /**
   * An arrow property, because it is handed over bare and still needs this. A null photo leaves
   * the earlier picture standing.
   */
  private readonly handleSelectedImage = (photo: PickedFile | null): void => {
    if (photo) this.viewPage?.reloadImage(photo.path);
  };

  onPressBirth(): void {
    // The present is the latest date, so no birthday lies in the future.
    UIKit.showDatePicker(this, { title: '请选择宝宝生日', minDate: null, maxDate: deviceTime() }, (birthday) =>
      this.viewPage?.setState({ birthday }),
    );
  }
}
