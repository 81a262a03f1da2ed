/*
 * Draws a bar with the title and buttons above a list of cards, and covers both while loading. The
 * bar, the cover and the error text follow React state, while the cards are pushed into the
 * ListView through a ref. The controller drives the page by calling its methods; presses travel
 * the other way as events, and the view decides nothing about them itself.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { NCardView } from '@/widgets/cards/NCardView';
import { ListView } from '@/widgets/lists/ListView';
import { LoadingCover } from '@/widgets/lists/LoadingView';

interface DynamicCardEvents {
  /**
   * The index is the card's place in the list, by which the controller later swaps that card for
   * its new content.
   */
  onPressCard: [kind: string, data: unknown, index: number];
  onLoadMore: [];
  onReloadPress: [];
  onPressShare: [];
  onBackPress: [];
}

interface DynamicCardState {
  isShowLoading: boolean;
  title: string;
  showShare: boolean;
  /** Why the server has refused the cards. */
  reason?: string;
}

/** The cards are drawn by the host and differ in height, so that drawing them late would make the list jump. */
const CARDS_AT_ONCE = 80;

export class DynamicCardView extends BasePageView<{ title: string }, DynamicCardEvents, DynamicCardState> {
  override hasIPhoneXBottom = true;
  /**
   * The title from the args stands until reloadData brings one, and the share button stays hidden
   * until then.
   */
  override state: DynamicCardState = { isShowLoading: false, title: this.props.args.title, showShare: false };

  /**
   * The cards are not in this component's state. While the list is not mounted, calls through this
   * ref do nothing.
   */
  private readonly list = createRef<ListView<object>>();

  showLoading(isShowLoading: boolean): void {
    this.setState({ isShowLoading });
  }

  reloadData(cards: object[], title: string, showShare: boolean): void {
    this.setState({ title, showShare });
    this.list.current?.reloadData(cards);
  }

  reloadDataAndNoMore(cards: object[]): void {
    this.list.current?.reloadDataAndNoMore(cards);
  }

  showNoMoreDataView(): void {
    this.list.current?.showNoMoreDataView();
  }

  showLoadMoreFailed(): void {
    this.list.current?.showLoadMoreFailed();
  }

  /**
   * The reason goes into state, where renderErrorComponent picks it up as the detail. An undefined
   * reason replaces an earlier one and comes out as an empty text, so an old message can't linger.
   */
  showErrorView(reason: string | undefined): void {
    this.setState({ reason });
    this.list.current?.showErrorView();
  }

  /**
   * The button holds only a picture, so the label is what a screen reader has to say.
   */
  private renderBarButton(label: string, picture: ImageName, onPress: () => void): ReactNode {
    return (
      <Button accessibilityLabel={label} style={styles.barButton} onPress={onPress}>
        <ImageView source={G_IMAGE(picture)} style={styles.barPicture} />
      </Button>
    );
  }

  /**
   * When sharing is off, an empty box of the same size stands in for the button. Without it the
   * title, which fills the remaining width, would move off centre. A card reports only kind and
   * data, so the index is added here from the list's own renderItem.
   */
  override renderChildren(): ReactNode {
    const { isShowLoading, title, showShare, reason } = this.state;
    return (
      <View style={styles.page}>
        <View style={styles.bar}>
          {this.renderBarButton('返回', 'icon_navi_back.png', () => this.emit('onBackPress'))}
          <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          {showShare ? (
            this.renderBarButton('分享', 'icon_navi_share_2.png', () => this.emit('onPressShare'))
          ) : (
            <View style={styles.barButton} />
          )}
        </View>
        <ListView<object>
          ref={this.list}
          initialNumToRender={CARDS_AT_ONCE}
          renderItem={(card, index) => (
            <NCardView data={card} onPress={(kind, data) => this.emit('onPressCard', kind, data, index)} />
          )}
          renderEmptyComponent={() => <Empty />}
          contentContainerStyle={styles.cards}
          emptyContainerStyle={styles.emptyArea}
          errorContainerStyle={styles.emptyArea}
          renderErrorComponent={() => (
            <GroupNetErrorView detail={reason ?? ''} onReloadPress={() => this.emit('onReloadPress')} />
          )}
          onLoadMore={() => this.emit('onLoadMore')}
        />
        {isShowLoading && <LoadingCover />}
      </View>
    );
  }
}

/**
 * The height of the bar includes its top padding: with a status bar of 24 it is 68 high, which
 * leaves 44 below the status bar, just what a button needs.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'rgba(247, 247, 247, 1)' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: G_STATUS_HEIGHT + 44,
    paddingTop: G_STATUS_HEIGHT,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  barButton: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  barPicture: { width: 22, height: 16 },
  title: { ...ViewProps.TEXT_HEADING, flex: 1, fontSize: 18, textAlign: 'center' },
  cards: { paddingTop: 12, paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM },
  emptyArea: { backgroundColor: 'transparent' },
});
