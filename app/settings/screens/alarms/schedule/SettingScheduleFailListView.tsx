/*
 * Draws the list of failures, with a card for each that names the content and gives the reason.
 * The rows and the state of the list come from `ListPageView`, which the controller feeds through
 * `reloadData`. Pulling the list down only emits `onRefresh`; the reading itself is the
 * controller's work.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { ScheduleFailure } from '../../../records/ScheduleFailure';

interface ListEvents {
  onRefresh: [];
}

export class SettingScheduleFailListView extends ListPageView<ScheduleFailure, object, ListEvents> {
  override hasIPhoneXBottom = false;
  override navBarOptions = ViewProps.NAVBAR_STYLE('失败原因', undefined, null, { style: { borderBottomWidth: 0 } });

  override renderChildren(): ReactNode {
    // The handlers come after the spread of `this.list`, so they win over props of the same name
    // in it.
    return (
      <Page isFixed>
        <PListView
          {...this.list}
          hideBottomView
          renderItem={({ item }) => this.renderFailure(item)}
          onRefresh={() => this.emit('onRefresh')}
        />
      </Page>
    );
  }

  /**
   * `info` is left out when there is none, so that no empty line with its margin remains. The
   * reason is always drawn and starts on a line below its label.
   */
  private renderFailure({ iconUrl, name, info, reason }: ScheduleFailure): ReactNode {
    return (
      <Card isPadded>
        <View style={styles.head}>
          <ImageView source={G_URI_IMAGE(iconUrl)} style={styles.icon} />
          <Text style={styles.name}>{name}</Text>
        </View>
        {info ? <Text style={styles.info}>{info}</Text> : null}
        <Text style={styles.reason}>{`失败原因：\n${reason}`}</Text>
      </Card>
    );
  }
}

/**
 * The name takes the width that the icon leaves, so a long one wraps beside it and doesn't run out
 * of the card.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 52, height: 52, borderRadius: ViewProps.CORNER_SMALL },
  name: { ...ViewProps.TEXT_TITLE, flex: 1, marginLeft: ViewProps.SPACE, fontWeight: 'bold' },
  info: { ...ViewProps.TEXT_BODY, marginTop: ViewProps.SPACE_SMALL },
  reason: { ...ViewProps.TEXT_BODY, marginTop: ViewProps.SPACE_SMALL, color: ViewProps.COLOR_WARNING },
});
