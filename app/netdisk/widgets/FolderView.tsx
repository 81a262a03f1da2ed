import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { Text, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { BottomButton } from '@/widgets/common/BottomButton';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { DiskFailure, DiskList } from './DiskList';
import { FileRow } from './FileRow';
import { FolderTitle } from './FolderTitle';
import { SearchEntry } from './SearchEntry';

interface FolderEvents {
  handlePressItem: [file: BaiduFileEntity, index: number];
  onLoadMore: [];
  onReloadPress: [];
  onSearchFile: [];
  onPushDevice: [];
  onDownPress: [];
  onCollectPress: [];
  onDump: [];
  onJoinEdify: [];
  /** The button at the bottom while something is picked. */
  onPressAddSchedule: [];
  /** 生成提取码空间: a share link that was only pasted is saved. */
  onCreate: [];
  onClickToVip: [];
}

export interface FolderArgs {
  name: string;
  /** The folder is picked as a whole. */
  isSimpleMode?: boolean;
  /** What the device can do with it. */
  isSupportDown?: boolean;
  isSupportDump?: boolean;
  /** A course can hold its files. */
  isSupportEdify?: boolean;
}

export interface FolderState {
  /** In the order shown. */
  paged: PagedRows<BaiduFileEntity>;
  /** Files are chosen, not played. */
  isSchedule: boolean;
  selected: RowSelection<Id>;
}

const SelectAll = ({ isSelectAll }: { isSelectAll: boolean; accessibilityLabel: string }) => (
  <View style={styles.all}>
    <Text noFit style={styles.allText}>
      全选
    </Text>
    <ImageView source={G_IMAGE(isSelectAll ? 'book_push_select.png' : 'book_push_unselect.png')} style={styles.tick} />
  </View>
);

/**
 * A folder of the net disk, wherever it lies: a search field, the files, and at the bottom what can be done with them.
 * Beside its bar, a page only says what is different about it.
 */
export abstract class FolderView<Args extends FolderArgs = FolderArgs> extends StatePageView<
  Args,
  FolderEvents,
  FolderState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(<FolderTitle name={this.props.args.name} />);
  override hasIPhoneXBottom = true;
  override state: FolderState = { paged: NOTHING_LOADED, isSchedule: false, selected: new RowSelection<Id>() };

  protected readonly emptyText: string = '还没有内容哦';
  /** At the right of the bar, unless files are chosen. */
  protected readonly rightButton: string | undefined = undefined;
  /** Nothing hides the field. */
  protected get searchHint(): string | undefined {
    return '搜索提取码空间';
  }

  /** 收藏, 推送播放 and so on. */
  protected abstract renderBar(): ReactNode;

  protected renderEmpty(): ReactNode {
    return <Empty picture="baidu_empty.png" text={this.emptyText} />;
  }

  /** In place of the files, when they couldn't be loaded. */
  protected renderFailure(): ReactNode {
    return <DiskFailure failure={this.state.paged.failure} onReloadPress={() => this.emit('onReloadPress')} />;
  }

  protected renderFile(file: BaiduFileEntity, onPress: () => void): ReactNode {
    const { isSchedule, selected } = this.state;
    return <FileRow file={file} isSelected={isSchedule ? selected.has(file.uid) : undefined} onPress={onPress} />;
  }

  override reloadData(changes: Partial<FolderState>): void {
    this.setState(changes as FolderState, this.showRight);
  }

  override componentDidMount(): void {
    this.showRight();
  }

  private readonly showRight = (): void => {
    const { isSchedule, selected, paged } = this.state;
    if (!isSchedule) {
      this.setNavBarRight(this.rightButton);
      return;
    }
    const files = paged.rows.filter((file) => !file.isFolder).map(({ uid }) => uid);
    this.setNavBarRight(<SelectAll accessibilityLabel="全选" isSelectAll={selected.hasAll(files)} />);
  };

  private renderBottom(): ReactNode {
    const add = (text: string) => <BottomButton text={text} onPress={() => this.emit('onPressAddSchedule')} />;
    if (this.props.args.isSimpleMode) return add('添加');
    return this.state.isSchedule ? add('加入熏听') : this.renderBar();
  }

  override renderChildren(): ReactNode {
    const { paged } = this.state;
    const { searchHint } = this;
    return (
      <Page isFixed style={styles.page} bottom={paged.rows.length > 0 && this.renderBottom()}>
        {searchHint && <SearchEntry text={searchHint} onPress={() => this.emit('onSearchFile')} />}
        <DiskList
          paged={paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderEmptyView={() => this.renderEmpty()}
          renderErrorView={() => this.renderFailure()}
          renderItem={({ item, index }) => this.renderFile(item, () => this.emit('handlePressItem', item, index))}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  all: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  allText: { fontSize: 14, color: ViewProps.COLOR_BODY },
  tick: { width: 18, height: 18 },
});
