import { ResourceUploads } from '@/domain/comments/ResourceUploads';
import { CAMERA, PHOTOS } from '@/domain/comments/uploadSources';
import { BaseController, DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { GuardApi } from '../../../api/GuardApi';
import { ApplicationComplaintView, type ComplaintType, MOST_IMAGES } from './ApplicationComplaintView';

/** Tells the maker what is wrong with an app. */
export class ApplicationComplaintController extends BaseController<{ uid: Id }, ApplicationComplaintView> {
  private content = '';
  private readonly uploads = new ResourceUploads(this, () => {
    if (this.controllerIsActive) this.viewPage?.reloadResource([...this.uploads.items]);
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ApplicationComplaintView);
    page
      .on('onPressOpenPicker', () => this.openPicker())
      .on('onPressDelete', (file) => this.uploads.remove(file))
      .on('onPressReUpload', (file) => this.uploads.uploadAgain(file))
      .on('onChangeText', (text) => {
        this.content = text;
        page.updateContent(text);
      })
      .on('onPressUpload', (types, content) => void this.send(types, content));
  }

  override canLeave(): boolean | Promise<boolean> {
    return (!this.content && this.uploads.items.length === 0) || askToLeave(this);
  }

  private openPicker(): void {
    UIKit.showActionSheet(this, [CAMERA, PHOTOS], (source) =>
      this.uploads.pick(source, MOST_IMAGES, `最多添加${MOST_IMAGES}张图片`),
    );
  }

  private findProblem(types: readonly ComplaintType[]): string | undefined {
    if (types.length === 0) return '请选择举报类型';
    return this.uploads.areDone ? undefined : '图片还没有上传完成';
  }

  private async send(types: readonly ComplaintType[], content: string): Promise<void> {
    const problem = this.findProblem(types);
    if (problem) {
      DApplication.showToast(problem);
      return;
    }
    const images = this.uploads.items.map(({ key = '' }) => key);
    const complaint = { types: types.map(({ id }) => id), content, images };
    const post = () => GuardApi.postAppstoreAppComplaint(this.getParams().uid, complaint);
    if (!(await callOnce(this, post))) return;
    DApplication.showToast('提交成功');
    if (this.controllerIsActive) this.dissmissViewController();
  }
}
