/*
 * Draws each app as a card with its icon, name, description and the word for shown or hidden. The
 * rows and the state of the list come from the base class through this.list. The view changes no
 * app itself: a press hands the whole app to the listener, and a pull asks it for a refresh.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { SimpleModeApp } from '../../../records/SimpleModeApp';

interface AppListEvents {
  onPressItem: [app: SimpleModeApp];
  onRefresh: [];
}

export class SimpleModeAPPListView extends ListPageView<SimpleModeApp, object, AppListEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('应用', null, null, { style: { borderBottomWidth: 0 } });

  /**
   * An empty desc is turned into undefined, so the row gets no text lines instead of an empty one.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          {...this.list}
          onRefresh={() => this.emit('onRefresh')}
          renderItem={({ item }) => (
            <Card>
              <Row
                title={item.name}
                lines={item.desc || undefined}
                left={<ImageView source={G_URI_IMAGE(item.iconUrl)} style={styles.icon} />}
                value={item.simpleShow ? '显示' : '隐藏'}
                onPress={() => this.emit('onPressItem', item)}
              />
            </Card>
          )}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  icon: { width: 44, height: 44, borderRadius: ViewProps.CORNER_SMALL },
});
