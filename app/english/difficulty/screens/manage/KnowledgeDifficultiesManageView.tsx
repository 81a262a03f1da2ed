/*
 * Draws a search field, the tag selector and the points to choose from, above a button that
 * carries out the action. Everything but the typed text is fed in from outside through reloadData;
 * the text belongs to the view and leaves it only as a search event. The title and the colour of
 * the action come through the args.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED } from '@/widgets/lists/PagedList';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';
import type { ShownTaggedList } from '../../flows/TaggedList';
import type { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import type { TagSelection } from '../../records/KnowledgeTagGroup';
import { ChoosablePoints, wholeChoiceTitle } from '../../widgets/ChoosablePoints';
import { KnowledgeTagSelector } from '../../widgets/KnowledgeTagSelector';

/**
 * There are two kinds of reload: the page's own asks for the tags again, the one in the list only
 * for the rows.
 */
interface ManageEvents {
  onReloadTags: [];
  onReloadPress: [];
  onLoadMore: [];
  onQueryTagData: [selection: TagSelection];
  onSearch: [name: string];
  onPressItem: [point: KnowledgePointEntity];
  onPressOk: [];
}

/**
 * The text is what stands in the field, which may differ from the name last searched for.
 */
interface ManageState extends ShownTaggedList<KnowledgePointEntity> {
  text: string;
  selected: RowSelection<Id>;
}

export class KnowledgeDifficultiesManageView extends StatePageView<
  { title: string; color?: string },
  ManageEvents,
  ManageState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title, '全选', '取消', {
    leftTextStyle: { fontSize: 14, color: ViewProps.COLOR_BODY },
  });
  /**
   * The page starts as loading, without tags, rows or choice, and is then filled piece by piece.
   */
  override state: ManageState = {
    status: 'loading',
    groups: [],
    selection: {},
    paged: NOTHING_LOADED,
    text: '',
    selected: new RowSelection<Id>(),
  };

  /**
   * Only an update with a selection changes the right bar title, so new rows or tags leave it
   * alone.
   */
  override reloadData(fields: Partial<ManageState>): void {
    super.reloadData(fields);
    if (fields.selected) this.setNavBarRight(wholeChoiceTitle(fields.selected));
  }

  /** An emptied field searches for nothing any more. */
  private readonly changeText = (text: string): void => {
    this.setState({ text });
    // Typing doesn't search by itself. Going from "ab" to "a" only changes the field, while
    // clearing it sends an empty name at once and so brings back the unsearched list. Pressing
    // search on an empty field does nothing.
    if (!text) this.emit('onSearch', '');
  };

  override renderChildren(): ReactNode {
    const { status, groups, selection, paged, text, selected } = this.state;
    // With a colour the button gets a border and text in it; without one it keeps its plain look,
    // since the style expressions are then undefined.
    const { title, color } = this.props.args;
    return (
      <Page
        isFixed
        status={status}
        onReloadPress={() => this.emit('onReloadTags')}
        bottom={
          <BottomBar>
            <NButton
              text={title}
              isBordered={color !== undefined}
              style={color && { borderColor: color }}
              textStyle={color && { color }}
              onPress={() => this.emit('onPressOk')}
            />
          </BottomBar>
        }
      >
        <SearchInputBar
          showBackButton={false}
          searchText={text}
          placeholder="搜索难点"
          contentStyle={styles.search}
          onChangeText={this.changeText}
          onSearchPress={() => text && this.emit('onSearch', text)}
        />
        <KnowledgeTagSelector
          groups={groups}
          selection={selection}
          onSelectItems={(chosen) => this.emit('onQueryTagData', chosen)}
        />
        <ChoosablePoints
          paged={paged}
          selected={selected}
          onPressItem={(point) => this.emit('onPressItem', point)}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
        />
      </Page>
    );
  }
}

/**
 * The right margin is dropped to 0 while the left one keeps the usual spacing.
 */
const styles = StyleSheet.create({ search: { marginLeft: ViewProps.SPACE, marginRight: 0 } });
