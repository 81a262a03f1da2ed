/*
 * Draws a paged list of albums with ticks, used both for adding albums to a tag and for taking
 * them out. The selection lives in this view's state, and reloadData brings it in line with the
 * rows whenever pages arrive. The button at the bottom hands the chosen ids to the controller,
 * which decides what is done with them; isDelete changes just the wording and the heading here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { SelectionBar } from '@/widgets/flows/SelectionBar';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';

interface PickerEvents {
  onPressBack: [];
  /**
   * Sent in both modes, so despite its name it also stands for taking albums out of the tag.
   */
  onPressAdd: [albumIds: Id[]];
}

interface PickerState extends ListState<Album> {
  selected: RowSelection<Id>;
}

/**
 * The selection, its bar and the rows must use the same id for an album, so they get it here. An
 * album without a uid goes by the empty text.
 */
const idOf = ({ uid }: Album): Id => uid ?? '';

export class AlbumTagListEditView extends ListPageView<Album, { isDelete: boolean }, PickerEvents, PickerState> {
  override state: PickerState = { paged: NOTHING_LOADED, selected: new RowSelection<Id>() };

  override reloadData(paged: PagedRows<Album>): void {
    // Works from the newest state, so ticks made while a page was loading count. The ids are those
    // of the rows loaded so far, not just of the page that came last.
    this.setState(({ selected }) => ({ paged, selected: selected.among(paged.rows.map(idOf)) }));
  }

  /**
   * As a field it stays the same function when a tick changes, and it takes the selection from the
   * state. That is why the list is also given the selection as extraData: nothing else in its
   * props would tell it to draw the rows again.
   */
  private readonly renderAlbum = ({ item }: { item: Album }): ReactNode => {
    const { selected } = this.state;
    const isSelected = selected.has(idOf(item));
    // Shared by the tick and the album itself, so a press on either has the same effect.
    const toggle = (): void => this.setState({ selected: selected.toggle(idOf(item)) });
    return (
      <View style={styles.row}>
        <CheckButton isChecked={isSelected} accessibilityLabel={item.name ?? ''} onPress={toggle}>
          <ImageView
            source={G_IMAGE(isSelected ? 'book_push_select.png' : 'book_push_unselect.png')}
            style={styles.check}
          />
        </CheckButton>
        <AlbumItem album={item} showBottom={false} style={styles.album} onPress={toggle} />
      </View>
    );
  };

  override renderChildren(): ReactNode {
    // With nothing selected the bottom button is disabled, which keeps the controller from calling
    // the server with an empty list. The count in the bar's title is that of the ticks, while the
    // heading in delete mode counts the loaded rows.
    const { paged, selected } = this.state;
    const { isDelete } = this.props.args;
    return (
      <View style={styles.page}>
        <SelectionBar
          title={`已选${selected.count}个专辑`}
          rows={paged.rows.map(idOf)}
          selected={selected}
          onSelect={(chosen) => this.setState({ selected: chosen })}
          onClose={() => this.emit('onPressBack')}
        />
        {isDelete && <SectionTitle title={`全部专辑(${paged.rows.length})`} />}
        <PListView {...this.list} extraData={selected} style={styles.list} renderItem={this.renderAlbum} />
        <BottomBar>
          <NButton
            text={isDelete ? '删除' : '确定添加'}
            disabled={selected.count === 0}
            onPress={() => this.emit('onPressAdd', selected.ids)}
          />
        </BottomBar>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.COLOR_BG },
  list: { flex: 1, marginTop: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  check: { width: 22, height: 22 },
  album: { flex: 1 },
});
