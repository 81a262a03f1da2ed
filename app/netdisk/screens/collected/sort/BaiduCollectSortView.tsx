/*
 * Adapts the shared editing page to sorting: a back button beside the title that the controller
 * passes, 完成 for saving, and no adding.
 */
import { CollectedFoldersView } from '@/domain/netDisk/CollectedFoldersView';
import { ViewProps } from '@/framework';
import { BackTitle } from '../../../widgets/BackTitle';

export class BaiduCollectSortView extends CollectedFoldersView {
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    undefined,
    undefined,
    <BackTitle accessibilityLabel="返回" title={this.props.args.title} />,
  );
  protected override readonly saveText = '完成';
  protected override readonly canAdd = false;
}
