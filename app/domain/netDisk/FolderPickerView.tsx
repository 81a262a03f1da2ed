import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Tick } from '@/widgets/basic/Tick';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import type { BaiduFileEntity } from './records/BaiduFileEntity';

interface FolderEvents {
  handlePressItem: [entry: BaiduFileEntity];
  /** A file was to be chosen. */
  onPressFile: [];
  onBaiduAdd: [paths: string[]];
}

interface FolderState extends ListState<BaiduFileEntity> {
  /** The entrance has these already. Here folders are only added: they stay ticked. */
  held: readonly string[];
  selected: RowSelection<string>;
}

const PICTURES: Partial<Record<number, ImageName>> = { 1: 'guide_vedio.png', 2: 'guide_music.png' };

export class FolderPickerView extends ListPageView<BaiduFileEntity, { emptyText: string }, FolderEvents, FolderState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('百度网盘');
  override state: FolderState = { paged: NOTHING_LOADED, held: [], selected: new RowSelection<string>() };

  reloadSelectData(held: string[]): void {
    this.setState({ held });
  }

  private choose({ isFolder, path }: BaiduFileEntity): void {
    if (isFolder) this.setState(({ selected }) => ({ selected: selected.toggle(path) }));
    else this.emit('onPressFile');
  }

  private renderEntry(entry: BaiduFileEntity): ReactNode {
    const { server_filename: name, category, path } = entry;
    const isHeld = this.state.held.includes(path);
    const isSelected = isHeld || this.state.selected.has(path);
    return (
      <Card style={styles.row}>
        <CheckButton
          isChecked={isSelected}
          disabled={isHeld}
          accessibilityLabel={`选择${name}`}
          style={styles.check}
          onPress={() => this.choose(entry)}
        >
          <Tick isSelected={isSelected} />
        </CheckButton>
        <Button accessibilityLabel={name} style={styles.entry} onPress={() => this.emit('handlePressItem', entry)}>
          <ImageView source={G_IMAGE(PICTURES[category] ?? 'guard_file.png')} style={styles.picture} />
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
        </Button>
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    const { paged, selected } = this.state;
    return (
      <Page
        isFixed
        bottom={
          paged.rows.length > 0 && (
            <BottomBar>
              <NButton text="添加" onPress={() => this.emit('onBaiduAdd', selected.ids)} />
            </BottomBar>
          )
        }
      >
        <PListView
          {...this.list}
          renderEmptyView={() => <Empty text={this.props.args.emptyText} />}
          renderItem={({ item }) => this.renderEntry(item)}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  check: { width: 50, height: 58, alignItems: 'center', justifyContent: 'center' },
  entry: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 58, paddingRight: ViewProps.SPACE },
  picture: { width: 28, height: 28 },
  name: { ...ViewProps.TEXT_TITLE, flex: 1 },
});
