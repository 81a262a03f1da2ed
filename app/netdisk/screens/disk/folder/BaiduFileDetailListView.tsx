/*
 * The folder page of the user's own disk: it gives FolderView a search hint with the folder's name
 * and a bar of actions. The bar depends on the args alone, and its presses go out as events of the
 * view.
 */
import type { ReactNode } from 'react';
import { BaiduFolderActionBar } from '../../../widgets/actionBars';
import { type FolderArgs, FolderView } from '../../../widgets/FolderView';

interface OwnFolderArgs extends FolderArgs {
  /**
   * Set for a folder that was collected already: the bar then leaves out 收藏.
   */
  isCollect?: boolean;
  /** Courses know a folder by its id. */
  isSupportEdify: boolean;
}

export class BaiduFileDetailListView extends FolderView<OwnFolderArgs> {
  protected override get searchHint(): string {
    return `搜索${this.props.args.name}`;
  }

  protected renderBar(): ReactNode {
    const { isCollect, isSupportDown, isSupportEdify } = this.props.args;
    return (
      <BaiduFolderActionBar
        isPushDevice
        isCollect={isCollect}
        isSupportDown={isSupportDown}
        isSupportEdify={isSupportEdify}
        onDownPress={() => this.emit('onDownPress')}
        onCollectPress={() => this.emit('onCollectPress')}
        onPushDevice={() => this.emit('onPushDevice')}
        onJoinEdify={() => this.emit('onJoinEdify')}
      />
    );
  }
}
