import type { ReactNode } from 'react';
import { BaiduFileActionBar } from './actionBars';
import { type FolderArgs, FolderView } from './FolderView';

/** A folder that others share, with all that can be done with it. */
export abstract class SharedFolderView<Args extends FolderArgs = FolderArgs> extends FolderView<Args> {
  protected override readonly emptyText: string = '该文件夹内无可播文件';

  protected renderBar(): ReactNode {
    const { isSupportDown, isSupportDump, isSupportEdify = true } = this.props.args;
    return (
      <BaiduFileActionBar
        isSupportEdify={isSupportEdify}
        isSupportDown={isSupportDown}
        isSupportDump={isSupportDump}
        onDownPress={() => this.emit('onDownPress')}
        onCollectPress={() => this.emit('onCollectPress')}
        onPushDevice={() => this.emit('onPushDevice')}
        onDump={() => this.emit('onDump')}
        onJoinEdify={() => this.emit('onJoinEdify')}
      />
    );
  }
}
