/*
 * Gives the page of share circles its title, and a picture and text for when there are none.
 */
import { ViewProps } from '@/framework';
import { VisibilityView } from '../../../widgets/VisibilityView';

export class BaiduGroupSettingView extends VisibilityView {
  override navBarOptions = ViewProps.NAVBAR_STYLE('网盘群设置');
  protected override readonly emptyPicture = 'baidu_no_group.png';
  protected readonly emptyText = '还没有加入分享圈哦！ 可以在百度网盘官方 APP 加入群后，在这里查看群文件';
}
