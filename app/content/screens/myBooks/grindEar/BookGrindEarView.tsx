/*
 * Draws the listening list in two states: plain browsing, and choosing books for one of two
 * purposes. `mode` in the state says which; it is set by the header's buttons, brings up the check
 * marks and the bottom button, and is cleared by `leaveSelection`. The selection lives here too,
 * while the rows come from the controller through `reloadData`. Pressing the bottom button sends
 * the chosen ids and the purpose out, and the controller does the work.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import { type BookLanguage, playable } from '../../../records/BookDetail';
import { BookCount } from '../../../widgets/BookCount';
import { BookGrindEarCell } from './BookGrindEarCell';

export interface HeardBook extends BookRecord {
  /** The language that is played. */
  lang?: string;
  languages?: BookLanguage[];
}

/**
 * Undefined when `lang` fits none of the languages, so callers have to allow for a book without a
 * current one.
 */
export const currentLanguage = ({ lang, languages = [] }: HeardBook): BookLanguage | undefined =>
  languages.find((language) => language.lang === lang);

type Uid = NonNullable<HeardBook['uid']>;
const uidOf = ({ uid = '' }: HeardBook): Uid => uid;

interface GrindEarEvents {
  onPressBack: [];
  onPressSelectAll: [];
  onPressMultiSelect: [];
  onItemPressSwitch: [book: HeardBook];
  onPressBottom: [uids: Uid[], isCollect: boolean];
}

interface GrindEarState extends ListState<HeardBook> {
  /** What the chosen books are for. */
  mode?: 'push' | 'collect';
  /**
   * Replaced and not changed: each step here puts the selection returned by a method into the
   * state.
   */
  selected: RowSelection<Uid>;
}

/**
 * One shared empty selection, for the start and for leaving the choice.
 */
const NOTHING_SELECTED = new RowSelection<Uid>();

export class BookGrindEarView extends ListPageView<HeardBook, object, GrindEarEvents, GrindEarState> {
  override state: GrindEarState = { paged: NOTHING_LOADED, selected: NOTHING_SELECTED };

  override reloadData(paged: PagedRows<HeardBook>): void {
    // Rows and selection change in one update, and the selection is worked out from the ids of the
    // new rows. Setting them apart could draw a count that doesn't fit the list.
    this.setState(({ selected }) => ({ paged, selected: selected.among(paged.rows.map(uidOf)) }));
  }

  reloadSelectAllView(books: HeardBook[]): void {
    // The updater form builds on the latest selection, even if another change is still waiting.
    this.setState(({ selected }) => ({ selected: selected.toggleAll(books.map(uidOf)) }));
  }

  /**
   * Clears the purpose and the choice together, so that collecting doesn't start with books that
   * were ticked for pushing.
   */
  private readonly leaveSelection = (): void => {
    this.emit('onPressMultiSelect');
    this.setState({ mode: undefined, selected: NOTHING_SELECTED });
  };

  private renderBar(): ReactNode {
    const { mode, selected, paged } = this.state;
    // Looks at the loaded rows, the same ones that the controller hands to `reloadSelectAllView`,
    // so the label fits what the next press works on. It can turn back to 全选 when another page
    // comes in.
    const areAllChosen = selected.hasAll(paged.rows.map(uidOf));
    return (
      <View style={styles.bar}>
        {mode ? (
          <Button preventDoubleClick={false} style={styles.side} onPress={() => this.emit('onPressSelectAll')}>
            <Text style={ViewProps.TEXT_BODY}>{areAllChosen ? '取消全选' : '全选'}</Text>
          </Button>
        ) : (
          <Button accessibilityLabel="返回" style={styles.side} onPress={() => this.emit('onPressBack')}>
            <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.back} />
          </Button>
        )}
        <Text style={styles.title}>绘本磨耳朵</Text>
        <View style={styles.side}>
          {mode && (
            <Button preventDoubleClick={false} style={styles.side} onPress={this.leaveSelection}>
              <Text style={ViewProps.TEXT_BODY}>关闭</Text>
            </Button>
          )}
        </View>
      </View>
    );
  }

  private renderHeader(): ReactNode {
    const { paged, mode, selected } = this.state;
    // With no books there is nothing to count or choose, so both purposes are hidden. Otherwise
    // `mode` decides between the number chosen and the total with its two buttons.
    if (paged.total === 0) return null;
    if (mode) return <BookCount text={`已选择(${selected.count})本`} />;
    return (
      <BookCount text={`全部${paged.total}本`}>
        <NButton isSmall isBordered text="收藏" onPress={() => this.setState({ mode: 'collect' })} />
        <NButton isSmall text="推送" onPress={() => this.setState({ mode: 'push' })} />
      </BookCount>
    );
  }

  private renderBottom(): ReactNode {
    // The button is disabled at a count of 0 but given `disabledCanClick`, so that a press can
    // still reach the controller, which answers an empty choice with 请选择音频.
    const { mode, selected } = this.state;
    return (
      <BottomBar>
        <NButton
          disabledCanClick
          disabled={selected.count === 0}
          text={mode === 'collect' ? '收藏' : '推送Velko播放'}
          onPress={() => this.emit('onPressBottom', selected.ids, mode === 'collect')}
        />
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    // While `mode` is undefined, `mode && …` is undefined too, which hides the bottom bar and the
    // check marks. Switching the language needs more than one language and at least one that is
    // playable: two languages of which none is playable give no button. It is also hidden while
    // collecting, where the chosen language makes no difference.
    const { mode, selected } = this.state;
    return (
      <Page isFixed style={styles.page} bottom={mode && this.renderBottom()}>
        {this.renderBar()}
        {this.renderHeader()}
        <PListView
          {...this.list}
          renderEmptyView={() => <Empty text="哎，暂无数据" />}
          renderItem={({ item }) => (
            <BookGrindEarCell
              book={item}
              language={currentLanguage(item)?.name}
              isSelected={mode && selected.has(uidOf(item))}
              onSelect={() => this.setState({ selected: selected.toggle(uidOf(item)) })}
              onSwitch={
                mode !== 'collect' && (item.languages?.length ?? 0) > 1 && playable(item.languages).length > 0
                  ? () => this.emit('onItemPressSwitch', item)
                  : undefined
              }
            />
          )}
        />
      </Page>
    );
  }
}

/**
 * The page draws its own title bar, so it makes room for the status bar itself. Both `side` boxes
 * are 76 wide, and the right one is there even when empty; without it the title would move off the
 * centre.
 */
const styles = StyleSheet.create({
  page: { marginTop: 0, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  bar: { height: G_NAVBAR_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  side: { width: 76, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  back: { width: 8, height: 16 },
  title: { flex: 1, textAlign: 'center', fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
