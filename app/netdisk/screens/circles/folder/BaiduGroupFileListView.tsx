import type { ReactNode } from 'react';
import { isTag } from '../../../folders/CircleFolder';
import type { FolderArgs } from '../../../widgets/FolderView';
import { SharedFolderView } from '../../../widgets/SharedFolderView';

interface CircleArgs extends FolderArgs {
  isRoot: boolean;
}

export class BaiduGroupFileListView extends SharedFolderView<CircleArgs> {
  protected override readonly emptyText = '还没有任何分享哦';
  protected override get searchHint(): string {
    return '搜索网盘文件';
  }

  /** A whole circle, or what lies under several tags, is neither played nor copied at once. */
  protected override renderBar(): ReactNode {
    return this.props.args.isRoot || this.state.paged.rows.some(isTag) ? null : super.renderBar();
  }
}
