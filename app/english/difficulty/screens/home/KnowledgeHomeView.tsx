/*
 * Draws one card for each category, with its icon, name and count, and emits the category when its
 * card is pressed. Loading and failure are handled by the props from the base class that are
 * spread into the page.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { KnowledgeCategory } from '../../records/KnowledgePointEntity';

export class KnowledgeHomeView extends ValuePageView<
  KnowledgeCategory[],
  object,
  { onPressItem: [category: KnowledgeCategory] }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('难点收藏');

  override renderChildren(): ReactNode {
    // Before anything has loaded the value is undefined, and the empty array lets the length check
    // and the map run all the same.
    const { value: categories = [] } = this.state;
    return (
      <Page {...this.loading}>
        {categories.length === 0 && <Empty />}
        {categories.map((category, index) => (
          <Card key={index}>
            <Button style={styles.category} onPress={() => this.emit('onPressItem', category)}>
              <ImageView needPlaceholder source={G_URI_IMAGE(category.iconUrl)} style={styles.icon} />
              <Text numberOfLines={2} style={styles.name}>
                {category.name}
              </Text>
              <Text noFit style={styles.count}>
                {category.count}
              </Text>
            </Button>
          </Card>
        ))}
      </Page>
    );
  }
}

/**
 * The name takes the free width through flex 1, which pushes the count to the right edge. The
 * icon's radius of 27 is half its side of 54, which makes it a circle.
 */
const styles = StyleSheet.create({
  category: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ViewProps.SPACE,
    padding: ViewProps.SPACE,
  },
  icon: { width: 54, height: 54, borderRadius: 27 },
  name: { ...ViewProps.TEXT_HEADING, flex: 1 },
  count: { fontSize: 20, fontWeight: '600', color: ViewProps.COLOR_MAIN },
});
