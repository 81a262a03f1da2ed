import type { ReactNode } from 'react';
import { Empty } from '@/widgets/basic/Empty';
import { BottomButton } from '@/widgets/common/BottomButton';
import { ShareObstacle } from '../../../records/ShareObstacle';
import type { FolderArgs } from '../../../widgets/FolderView';
import { SharedFolderView } from '../../../widgets/SharedFolderView';

interface SpaceArgs extends FolderArgs {
  /** The share is saved as a space; otherwise its link was only pasted. */
  isCreated: boolean;
  /** The net disk knows the folder by an id. It has none for what a space shows first. */
  hasId: boolean;
  canDelete: boolean;
}

export class BaiduSpaceListView extends SharedFolderView<SpaceArgs> {
  protected override readonly rightButton = this.props.args.canDelete ? '删除' : undefined;

  protected override get searchHint(): string | undefined {
    return this.props.args.isCreated && this.state.paged.rows.length > 0 ? super.searchHint : undefined;
  }

  protected override renderBar(): ReactNode {
    const { isCreated, hasId } = this.props.args;
    if (!isCreated) return <BottomButton text="生成提取码空间" onPress={() => this.emit('onCreate')} />;
    return hasId && super.renderBar();
  }

  protected override renderFailure(): ReactNode {
    const { failure } = this.state.paged;
    if (!(failure instanceof ShareObstacle)) return super.renderFailure();
    const way = failure.needsMembership && { action: '立即激活', onPress: () => this.emit('onClickToVip') };
    return <Empty text={failure.msg} {...way} />;
  }
}
