import type { ReactNode } from 'react';
import { isTag } from '../../../folders/CircleFolder';
import { BaiduFileActionBar } from '../../../widgets/actionBars';
import { type FolderArgs, FolderView } from '../../../widgets/FolderView';

interface CircleArgs extends FolderArgs {
  /** All of a circle can neither be played nor copied at once. */
  isCircle: boolean;
  /** Only a folder joins a course. */
  isSupportEdify: boolean;
}

export class BaiduGroupFileListView extends FolderView<CircleArgs> {
  protected override readonly emptyText = '还没有任何分享哦';
  protected override get searchHint(): string {
    return '搜索网盘文件';
  }

  protected renderBar(): ReactNode {
    const { isCircle, isSupportDown, isSupportEdify } = this.props.args;
    if (isCircle || this.state.paged.rows.some(isTag)) return null;
    return (
      <BaiduFileActionBar
        isSupportDump
        isSupportDown={isSupportDown}
        isSupportEdify={isSupportEdify}
        onDownPress={() => this.emit('onDownPress')}
        onCollectPress={() => this.emit('onCollectPress')}
        onPushDevice={() => this.emit('onPushDevice')}
        onDump={() => this.emit('onDump')}
        onJoinEdify={() => this.emit('onJoinEdify')}
      />
    );
  }
}
