/*
 * Draws the wish list, or the shelf when a book is to be picked, and lets the user tick wishes to
 * remove. Rows, edit mode and ticks share one state and have to agree: renderBook matches the
 * ticks to the rows it receives, and endEdit clears ticks and mode together. The ticked ids leave
 * through onPressDelete; the controller calls endEdit once the removal has succeeded.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DApplication, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { BookWaterfall } from '@/widgets/books/BookWaterfall';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';

type Uid = number | string;

interface WishListEvents {
  onBackPress: [];
  onPressBook: [book: BookRecord];
  onPressDelete: [uids: Uid[]];
  handleOnLoadMore: [];
}

interface WishListState extends ListState<BookRecord> {
  isEdit: boolean;
  /**
   * Holds ids and not rows, so it has to be matched again whenever the rows change.
   */
  ticked: RowSelection<Uid>;
}

/**
 * One empty selection shared by the initial state and endEdit, so it must not be changed in place.
 */
const NOTHING_TICKED = new RowSelection<Uid>();

export class BookWishListView extends ListPageView<
  BookRecord,
  { isSelectBook: boolean },
  WishListEvents,
  WishListState
> {
  override state: WishListState = { paged: NOTHING_LOADED, isEdit: false, ticked: NOTHING_TICKED };

  renderBook(paged: PagedRows<BookRecord>): void {
    // What comes next may be another child's list.
    if (paged.status === 'loading') this.endEdit();
    // The updater form sees the ticks that endEdit may just have cleared, whereas this.state could
    // still hold the old ones. among receives the ids of the new rows, to keep the ticks to books
    // that are in the list.
    this.setState(({ ticked }) => ({ paged, ticked: ticked.among(paged.rows.map(({ uid = '' }) => uid)) }));
  }

  endEdit(): void {
    this.setState({ isEdit: false, ticked: NOTHING_TICKED });
  }

  /**
   * Leaving edit mode goes through endEdit, so cancelling also drops the ticks.
   */
  private readonly toggleEdit = (): void => {
    if (this.state.isEdit) this.endEdit();
    else this.setState({ isEdit: true });
  };

  /**
   * With nothing ticked, the user gets a hint and no event is sent, so the controller gets no
   * empty list from here.
   */
  private readonly remove = (): void => {
    const { ids } = this.state.ticked;
    if (ids.length === 0) DApplication.showToast('请选择要移除心愿单的绘本!');
    else this.emit('onPressDelete', ids);
  };

  /**
   * The edit button needs at least one book and is absent while picking, so edit mode cannot be
   * entered from the shelf.
   */
  private renderBar(): ReactNode {
    const { paged, isEdit } = this.state;
    const { isSelectBook } = this.props.args;
    // The total goes into the title only when it is known: 心愿单(12本) for 12 wishes, but plain 心愿单
    // while loading or after a failure.
    const isKnown = paged.status !== 'loading' && paged.status !== 'failed';
    return (
      <View style={styles.bar}>
        <Button accessibilityLabel="返回" style={styles.side} onPress={() => this.emit('onBackPress')}>
          <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.back} />
        </Button>
        <Text numberOfLines={1} style={styles.title}>
          {`${isSelectBook ? '我的书架' : '心愿单'}${isKnown ? `(${paged.total}本)` : ''}`}
        </Text>
        <View style={styles.side}>
          {paged.total > 0 && !isSelectBook && (
            <Button preventDoubleClick={false} style={styles.side} onPress={this.toggleEdit}>
              <Text style={ViewProps.TEXT_BODY}>{isEdit ? '取消' : '编辑'}</Text>
            </Button>
          )}
        </View>
      </View>
    );
  }

  private renderBottom(): ReactNode {
    return (
      <BottomBar>
        <NButton text="移出心愿单" onPress={this.remove} />
      </BottomBar>
    );
  }

  /**
   * Outside edit mode bottom is false, which leaves out the bar with the remove button. The spread
   * of this.list comes first, so the handlers written after it win over entries of the same name.
   * A tick computes a new selection from the one of this render and stores it in the state.
   */
  override renderChildren(): ReactNode {
    const { isEdit, ticked } = this.state;
    return (
      <Page isFixed style={styles.page} bottom={isEdit && this.renderBottom()}>
        {this.renderBar()}
        <BookWaterfall
          {...this.list}
          isEdit={isEdit}
          onSelectItem={({ uid = '' }) => this.setState({ ticked: ticked.toggle(uid) })}
          onPress={(book) => this.emit('onPressBook', book)}
          onLoadMore={() => this.emit('handleOnLoadMore')}
        />
      </Page>
    );
  }
}

/**
 * The page pads by the status bar's height because the view draws its own bar. Both sides are 60
 * wide, so the title stays centred when there is no edit button.
 */
const styles = StyleSheet.create({
  page: { marginTop: 0, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  bar: {
    height: G_NAVBAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
  },
  side: { width: 60, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  back: { width: 8, height: 16 },
  title: { ...ViewProps.TEXT_HEADING, flex: 1, textAlign: 'center' },
});
