import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import type { ImageName } from '@/resources/images';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { DiskList } from './DiskList';
import { DiskRow } from './DiskRow';

/** A folder, a circle or a space that the device can show or hide. */
export interface VisibleRow {
  id: Id;
  name: string;
  picture: ImageName | { uri: string };
  note?: string;
  /** Where the server says so with the row itself, not in a list of its own. */
  isHidden?: boolean;
}

interface VisibilityEvents {
  onSetting: [row: VisibleRow, index: number];
  onReloadPress: [];
}

interface VisibilityState {
  paged: PagedRows<VisibleRow>;
  /** Nothing while it isn't known. */
  hiddenList: readonly Id[] | undefined;
}

const HIDDEN = { mark: 'baidu_set_look_unenable.png', state: '设备不可见' } as const;
const VISIBLE = { mark: 'baidu_set_look_enable.png', state: '设备可见' } as const;

/** What the device shows of the net disk. A page names itself and what it says when there is nothing. */
export abstract class VisibilityView extends StatePageView<unknown, VisibilityEvents, VisibilityState> {
  override hasIPhoneXBottom = true;
  override state: VisibilityState = { paged: NOTHING_LOADED, hiddenList: undefined };

  protected abstract readonly emptyText: string;
  protected readonly emptyPicture: ImageName = 'baidu_empty.png';

  private renderRow(row: VisibleRow, index: number): ReactNode {
    const { isHidden = this.state.hiddenList?.some((id) => isSameId(id, row.id)), ...entry } = row;
    return (
      <DiskRow
        {...entry}
        {...(isHidden !== undefined && (isHidden ? HIDDEN : VISIBLE))}
        onPress={() => this.emit('onSetting', row, index)}
      />
    );
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <DiskList
          paged={this.state.paged}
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
