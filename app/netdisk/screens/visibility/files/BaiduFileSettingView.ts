/*
 * Gives the page of files its title and the text for an empty disk.
 */
import { ViewProps } from '@/framework';
import { VisibilityView } from '../../../widgets/VisibilityView';

export class BaiduFileSettingView extends VisibilityView {
  override navBarOptions = ViewProps.NAVBAR_STYLE('我的网盘设置');
  protected readonly emptyText = '还没有文件哦';
}
