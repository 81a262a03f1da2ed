/*
 * Shows a search field with the points found and turns taps into events for the controller; it
 * loads nothing itself. The typed text lives in the state, while the rows arrive from outside
 * through `paged`. The page for own words can be reached from the navigation bar and, when a
 * search finds nothing, from the empty list.
 */
import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_SEARCHED } from '@/widgets/flows/KeywordSearch';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';
import type { KnowledgePointEntity } from '../../records/KnowledgePointEntity';

interface AddEvents {
  onSearch: [keyword: string];
  /**
   * Carries the object from the list and not just an id, because the controller compares by
   * identity.
   */
  onPressAddToLib: [point: KnowledgePointEntity];
  onPressGoCustomMade: [];
}

interface AddState extends ListState<KnowledgePointEntity> {
  /**
   * What stands in the field now. It can differ from the keyword that the rows belong to until the
   * next search is sent.
   */
  text: string;
}

export class KnowledgeAddToLibView extends ListPageView<KnowledgePointEntity, object, AddEvents, AddState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('新增内容', '自定义添加', null, {
    rightTitleStyle: { fontSize: 13, color: ViewProps.COLOR_BODY },
  });
  /**
   * Nothing is loaded until a keyword is sent, so the page doesn't start with a list that is
   * loading.
   */
  override state: AddState = { text: '', paged: NOTHING_SEARCHED };

  /**
   * The search field takes the focus by itself, so the keyboard may be open; it is put away before
   * the next page comes.
   */
  private readonly openCustomMade = (): void => {
    Keyboard.dismiss();
    this.emit('onPressGoCustomMade');
  };

  /**
   * A property and not a method, so `this` holds when the list calls it. A point with `isFavorite`
   * has no button any more. The button is only a picture, hence the label with the point's name.
   */
  private readonly renderPoint = ({ item: point }: { item: KnowledgePointEntity }): ReactNode => (
    <View style={styles.row}>
      <Text noFit numberOfLines={1} style={styles.name}>
        {point.name}
      </Text>
      <Text numberOfLines={1} style={styles.text}>
        {point.text}
      </Text>
      {point.isFavorite ? (
        <Text noFit style={styles.added}>
          已添加
        </Text>
      ) : (
        <Button
          accessibilityLabel={`添加${point.name}`}
          style={styles.add}
          onPress={() => this.emit('onPressAddToLib', point)}
        >
          <ImageView source={G_IMAGE('icon_topic_add_idea_2.png')} style={styles.addPicture} />
        </Button>
      )}
    </View>
  );

  private readonly renderEmpty = (): ReactNode => (
    <View style={styles.empty}>
      <Text style={ViewProps.TEXT_BODY}>没有搜索到内容？</Text>
      <Button style={styles.customMade} onPress={this.openCustomMade}>
        <Text style={styles.link}>点击自定义添加</Text>
      </Button>
    </View>
  );

  /**
   * `handled` lets a tap reach the add button while the keyboard is open; otherwise the first tap
   * would only close the keyboard.
   */
  override renderChildren(): ReactNode {
    const { text } = this.state;
    return (
      <Page isFixed style={styles.page}>
        <SearchInputBar
          autoFocus
          showBackButton={false}
          searchText={text}
          placeholder="搜索关键字"
          contentStyle={styles.search}
          onChangeText={(typed) => this.setState({ text: typed })}
          onSearchPress={() => this.emit('onSearch', text)}
        />
        <PListView<KnowledgePointEntity>
          {...this.list}
          keyboardShouldPersistTaps="handled"
          renderItem={this.renderPoint}
          renderEmptyView={this.renderEmpty}
        />
      </Page>
    );
  }
}

/**
 * A name takes up to 55% of the row without shrinking, and the meaning gets what is left. The add
 * button measures 44 by 44 around a picture of 24, so it is easier to hit.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  search: { marginLeft: ViewProps.SPACE, marginRight: 0 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10, marginHorizontal: 20 },
  name: { maxWidth: '55%', flexShrink: 0, fontSize: 16, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  text: { ...ViewProps.TEXT_SMALL, flex: 1 },
  added: { fontSize: 13, color: ViewProps.COLOR_MAIN },
  add: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
  addPicture: { width: 24, height: 24 },
  empty: { alignItems: 'center', paddingTop: 80 },
  customMade: { height: 44, justifyContent: 'center', paddingHorizontal: 10 },
  link: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_MAIN, textDecorationLine: 'underline' },
});
