/*
 * Draws the messages as a list of rows with a dot for unread ones, an avatar, the text and the
 * date. Rows and paging state come in through `refreshListData` and reach `PListView` by way of
 * `this.list`. Presses, pulls and reloads go out as events, and the controller does the loading.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GroupMessage } from '@/domain/shared/ApiUtils';
import { Text, Utils, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { ListEmptyView } from '@/widgets/group/ListEmptyView';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';

/**
 * `onReloadPress` and `onLoadMore`, which the controller binds as well, aren't declared here and
 * so come with `ListPageView`.
 */
interface MessageListEvents {
  onMessageRefresh: [];
  onCellPress: [message: GroupMessage];
}

/**
 * Just this status hides the dot. A message without a status shows as unread, although the
 * controller sends off only those with status 0.
 */
const READ = 1;

export class CommonMessageListView extends ListPageView<GroupMessage, unknown, MessageListEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('消息列表');

  refreshListData(paged: PagedRows<GroupMessage>): void {
    this.reloadData(paged);
  }

  /**
   * An arrow function in a field keeps `this` when the list calls it, and the list gets the same
   * function at every render.
   */
  private readonly renderMessage = ({ item }: { item: GroupMessage }): ReactNode => {
    // Read rows keep the dot's place but not its colour, so that the avatars line up. A screen
    // reader meets the dot as an element of its own only while the message is unread.
    const { status, message = '', created = '', member } = item;
    return (
      <Button style={styles.row} onPress={() => this.emit('onCellPress', item)}>
        <View
          accessible={status !== READ}
          accessibilityLabel={status === READ ? undefined : '未读'}
          style={[styles.dot, status !== READ && styles.unread]}
        />
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(member?.avatarUrl)} style={styles.avatar} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.message}>
            {message}
          </Text>
          <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
            {Utils.formatDateString(created, 'yyyy-mm-dd')}
          </Text>
        </View>
      </Button>
    );
  };

  /**
   * The list chooses between rows, empty view and error view. The error view's button emits
   * `onReloadPress` and a pull emits `onMessageRefresh`, which the controller binds to two
   * different methods of its `PagedList`.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          testID="messages"
          {...this.list}
          renderItem={this.renderMessage}
          renderEmptyView={() => <ListEmptyView info="哎， 暂时还没有消息~" style={styles.empty} />}
          renderErrorView={() => <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />}
          onRefresh={() => this.emit('onMessageRefresh')}
        />
      </Page>
    );
  }
}

/**
 * The empty view fills what the bars leave, so that its text stands in the middle. In a window of
 * 800 with a status bar of 40 and a navigation bar of 44, that is 800 - 40 - 44 - 44 = 672.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 64,
    paddingRight: ViewProps.SPACE,
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  dot: { width: 10, height: 10, marginHorizontal: 8, borderRadius: 5 },
  unread: { backgroundColor: ViewProps.COLOR_WARNING },
  avatar: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  texts: { flex: 1, marginLeft: 12, gap: 6 },
  message: { fontSize: 14, color: ViewProps.COLOR_TITLE },
  empty: {
    height: G_WIN_HEIGHT - G_STATUS_HEIGHT - G_NAVBAR_HEIGHT - 44,
    justifyContent: 'center',
    paddingTop: 0,
  },
});
