/*
 * Draws the search entry, the tabs of second categories, the tag row and the folders, all from its
 * state. The controller fills that state in two separate parts, the choices and the folders, so
 * either can change while the other stays. Presses go back as events, and the view sets no index
 * itself: the marked tab and tag follow the state.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { SpaceCategory, SpaceTag } from '@/domain/netDisk/records/customSpace';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import { Tabbar } from '@/widgets/tabs/Tabbar';
import { DiskList } from '../../../widgets/DiskList';
import { DiskRow } from '../../../widgets/DiskRow';
import { FolderTitle } from '../../../widgets/FolderTitle';
import { SearchEntry } from '../../../widgets/SearchEntry';

/**
 * Presses on a category or tag carry their position, because the controller keeps its choice by
 * index and not by record.
 */
interface CategoryEvents {
  handlePressItem: [folder: SpaceCategory];
  handlePressCategoryItem: [category: SpaceCategory, index: number];
  handlePressTagItem: [tag: SpaceTag, index: number];
  onSearchFile: [];
  onLoadMore: [];
  onReloadPress: [];
}

interface CategoryState {
  categoryList: SpaceCategory[];
  /** Those of the chosen category. */
  tagList: SpaceTag[];
  /**
   * Counts from 0 in categoryList.
   */
  currentCategoryIndex: number;
  /**
   * Counts from 0 in tagList, and returns to 0 when another category is chosen.
   */
  currentTagIndex: number;
  /** The folders. */
  paged: PagedRows<SpaceCategory>;
}

/**
 * Shared by the active tab, its line and the tag row, so that both levels of choice are marked
 * alike.
 */
const ACCENT = '#53B2F9';

export class BaiduSpaceCategoryDetailView extends StatePageView<{ name: string }, CategoryEvents, CategoryState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(<FolderTitle name={this.props.args.name} />);
  override hasIPhoneXBottom = true;
  /**
   * Both choice rows are absent at first because their lists are empty. The folders start from
   * NOTHING_LOADED, so that a page still waiting isn't taken for an empty category.
   */
  override state: CategoryState = {
    categoryList: [],
    tagList: [],
    currentCategoryIndex: 0,
    currentTagIndex: 0,
    paged: NOTHING_LOADED,
  };

  /**
   * A row is left out while it has nothing to offer, so a category without tags shows its folders
   * right below the tabs. The comparison with 0 matters: a bare length of 0 would be rendered as
   * text outside a Text, which React Native refuses.
   */
  private renderChoices(): ReactNode {
    const { categoryList, tagList, currentCategoryIndex, currentTagIndex } = this.state;
    return (
      <>
        {categoryList.length > 0 && (
          <Tabbar
            tabs={categoryList}
            activeTab={currentCategoryIndex}
            averageTab={false}
            tabNameConvert={({ name }) => name}
            activeTextStyle={styles.active}
            lineStyle={styles.line}
            goToPage={(index) => this.emit('handlePressCategoryItem', categoryList[index]!, index)}
          />
        )}
        {tagList.length > 0 && (
          <ChoiceRow
            color={ACCENT}
            choices={tagList}
            selected={currentTagIndex}
            onChoose={(tag, index) => this.emit('handlePressTagItem', tag, index)}
          />
        )}
      </>
    );
  }

  /**
   * The choices stand beside the list and not inside it, so they keep their place while folders
   * scroll or reload, and another category can still be chosen after a failed load.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <SearchEntry text="搜索提取码空间" onPress={() => this.emit('onSearchFile')} />
        {this.renderChoices()}
        <DiskList
          paged={this.state.paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderItem={({ item }) => (
            <DiskRow
              name={item.name}
              picture={{ uri: item.coverUrl }}
              onPress={() => this.emit('handlePressItem', item)}
            />
          )}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  active: { fontSize: 14, fontWeight: '600', color: ACCENT },
  line: { backgroundColor: ACCENT },
});
