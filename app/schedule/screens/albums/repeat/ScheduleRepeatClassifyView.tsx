/*
 * Draws the album categories as rows with an icon, or an empty notice when there are none. A press
 * sends the whole category, as the controller needs its two ids and its name to open the next
 * page.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { RepeatCategory } from './ScheduleRepeatClassifyController';

interface ClassifyEvents {
  onPressItem: [category: RepeatCategory];
}

export class ScheduleRepeatClassifyView extends ValuePageView<RepeatCategory[], object, ClassifyEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('复读资源专辑分类', G_IMAGE('searchIcon.png'));

  override renderChildren(): ReactNode {
    // Until a value has loaded the list counts as empty, and `Page` gets the loading state beside
    // the notice.
    const { value = [] } = this.state;
    return (
      <Page {...this.loading}>
        {value.length === 0 && <Empty />}
        {value.length > 0 && (
          <Card>
            {value.map((category) => (
              <Row
                key={category.uid}
                title={category.name}
                left={<ImageView source={G_URI_IMAGE(category.iconUrl)} style={styles.icon} />}
                onPress={() => this.emit('onPressItem', category)}
              />
            ))}
          </Card>
        )}
      </Page>
    );
  }
}

/**
 * Standing below the class is fine: `styles` is read when rows are rendered, after the module has
 * run.
 */
const styles = StyleSheet.create({ icon: { width: 36, height: 36 } });
