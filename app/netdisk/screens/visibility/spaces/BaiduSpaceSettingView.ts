/*
 * Gives the page of saved spaces its title and the text for none.
 */
import { ViewProps } from '@/framework';
import { VisibilityView } from '../../../widgets/VisibilityView';

export class BaiduSpaceSettingView extends VisibilityView {
  override navBarOptions = ViewProps.NAVBAR_STYLE('提取码空间设置');
  protected readonly emptyText = '提取码空间还没有内容哦！';
}
