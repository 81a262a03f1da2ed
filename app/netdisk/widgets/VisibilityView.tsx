import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import type { ImageName } from '@/resources/images';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { DiskList } from './DiskList';
import { DiskRow } from './DiskRow';

/** A folder, a circle or a space that the device can show or hide. */
export interface VisibleRow {
  id: Id;
  name: string;
  picture: ImageName | { uri: string };
  note?: string;
}

interface VisibilityEvents {
  onSetting: [row: VisibleRow, index: number];
  onLoadMore: [];
  onReloadPress: [];
}

interface VisibilityState {
  paged: PagedRows<VisibleRow>;
  /** Nothing while it isn't known. */
  hiddenList: readonly Id[] | undefined;
}

/** What the device shows of the net disk. A page names itself and what it says when there is nothing. */
export abstract class VisibilityView extends BasePageView<unknown, VisibilityEvents, VisibilityState> {
  override hasIPhoneXBottom = true;
  override state: VisibilityState = { paged: NOTHING_LOADED, hiddenList: undefined };

  protected abstract readonly emptyText: string;
  protected readonly emptyPicture: ImageName = 'baidu_empty.png';

  reloadData(state: Partial<VisibilityState>): void {
    this.setState(state as VisibilityState);
  }

  private renderRow(row: VisibleRow, index: number): ReactNode {
    const { hiddenList } = this.state;
    const isHidden = hiddenList?.some((id) => isSameId(id, row.id));
    const eye = isHidden ? 'baidu_set_look_unenable.png' : 'baidu_set_look_enable.png';
    const state = isHidden === undefined ? undefined : isHidden ? '设备不可见' : '设备可见';
    return (
      <DiskRow {...row} state={state} mark={hiddenList && eye} onPress={() => this.emit('onSetting', row, index)} />
    );
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <DiskList
          paged={this.state.paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderEmptyView={() => <Empty picture={this.emptyPicture} text={this.emptyText} />}
          renderItem={({ item, index }) => this.renderRow(item, index)}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
});
