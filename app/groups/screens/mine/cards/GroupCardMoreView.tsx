/*
 * Shows groups as a scrolling list, one button for each, with cover, name, organization and tags.
 * The controller delivers rows through the inherited reloadData, and the list reads them from
 * this.list. Presses and the wish for more rows go out as events, so nothing is loaded here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Mask } from '@/widgets/books/Mask';
import { EdifyTag } from '@/widgets/lessons/EdifyTag';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { GroupListEntity } from '../../../records/GroupListEntity';

interface CardMoreEvents {
  onPressItem: [group: GroupListEntity];
  handleOnLoadMoreBook: [];
}

/**
 * Masks follow the cover inside the same View, so they are painted over it. The checks on
 * organization and tags yield null or false, not an empty string or 0, which React Native refuses
 * to render outside a Text. Indexes serve as keys, so two equal tags don't clash.
 */
const OfferedGroup = ({ group, onPress }: { group: GroupListEntity; onPress: () => void }) => {
  const { name, coverUrl, mask, organization, tags } = group;
  return (
    <Button accessibilityLabel={name} style={styles.row} onPress={onPress}>
      <View>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverUrl)} style={styles.cover} />
        {mask.map((entry, index) => (
          <Mask key={index} mask={entry} borderRadius={ViewProps.CORNER_SMALL} />
        ))}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {organization ? (
          <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
            {organization}
          </Text>
        ) : null}
        {tags.length > 0 && (
          <View style={styles.tags}>
            {tags.map((tag, index) => (
              <EdifyTag key={index} text={tag} />
            ))}
          </View>
        )}
      </View>
    </Button>
  );
};

export class GroupCardMoreView extends ListPageView<GroupListEntity, { title: string }, CardMoreEvents> {
  /**
   * Read from the args once, at construction, so the title must be known before the page is made.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);

  /**
   * The event for more rows carries no position: the controller's PagedList makes the next
   * request.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={{ backgroundColor: ViewProps.BG_COLOR_2 }}>
        <PListView
          {...this.list}
          onLoadMore={() => this.emit('handleOnLoadMoreBook')}
          renderItem={({ item }) => <OfferedGroup group={item} onPress={() => this.emit('onPressItem', item)} />}
        />
      </Page>
    );
  }
}

/**
 * The tags wrap within the width that texts leaves beside the cover, so many tags make a row
 * taller, not wider.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10, paddingHorizontal: 15 },
  cover: { width: 80, height: 100, borderRadius: ViewProps.CORNER_SMALL },
  texts: { flex: 1, gap: 8 },
  name: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
