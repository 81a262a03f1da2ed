/*
 * Shows the found spaces as rows, with a delete button on those that have expired. The button
 * emits onDeleteSpace with the whole space, of which the controller takes the uid; a press on the
 * row itself goes to the onPress that the base view hands in.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import { ViewProps } from '@/framework';
import { NButton } from '@/widgets/basic/NButton';
import { DiskRow } from '../../../widgets/DiskRow';
import { DiskSearchView } from '../../../widgets/DiskSearchView';

export class BaiduSpaceSearchView extends DiskSearchView<SavedSpace> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('搜索我的提取码');
  protected readonly hint = '搜索我的提取码';

  protected renderRow(space: SavedSpace, onPress: () => void): ReactNode {
    // For a space that is still valid this is false, which React draws as nothing.
    const right = space.isExpired && (
      <NButton
        isBordered
        isSmall
        text="删除"
        style={styles.delete}
        textStyle={styles.deleteText}
        onPress={() => this.emit('onDeleteSpace', space)}
      />
    );
    return (
      <DiskRow name={space.name} picture="baidu_out_link.png" note={space.validity} right={right} onPress={onPress} />
    );
  }
}

const styles = StyleSheet.create({
  delete: { borderColor: ViewProps.COLOR_WARNING },
  deleteText: { color: ViewProps.COLOR_WARNING },
});
