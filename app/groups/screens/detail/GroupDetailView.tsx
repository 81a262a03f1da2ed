/*
 * Draws the page from one state object, which the controller fills through `reloadData`, and sends
 * presses back as events. A loaded group leads to the joined or the not-joined body, each given
 * the arguments, the state and a `report` function. Until there is a group, an error page or a
 * loading cover takes their place.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { NOTHING_LOADED } from '@/widgets/lists/PagedList';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { GroupDetailCommonJoin } from './GroupDetailCommonJoin';
import { GroupDetailCommonNoJoin, type NoJoinHandle } from './GroupDetailCommonNoJoin';
import type { GroupDetailEvents, GroupPageArgs, GroupPageState, Report } from './GroupDetailPage';

/** One group, whatever its kind: what it offers, or how a child is doing that has joined. */
export class GroupDetailView extends StatePageView<GroupPageArgs, GroupDetailEvents, GroupPageState> {
  override hasIPhoneXBottom = true;
  override state: GroupPageState = {
    detail: { status: 'loading' },
    intro: { status: 'loading' },
    comments: { status: 'loading' },
    tasks: NOTHING_LOADED,
    lockedCount: 0,
    topics: NOTHING_LOADED,
    resourceIsRead: false,
  };

  /**
   * Set only while the not-joined body is drawn, and null otherwise.
   */
  readonly noJoinPage = createRef<NoJoinHandle>();

  /**
   * A field rather than a closure in `renderChildren`, so the bodies get the same function on
   * every render. The cast restores the link between an event's name and its arguments.
   */
  private readonly tell = ((name: never, ...args: never) => this.emit(name, ...args)) as Report;

  override renderChildren(): ReactNode {
    const { detail, ...state } = this.state;
    const { value: group, status } = detail;
    // Tested before the status, so a group that is still held stays on screen when a later read is
    // running or has failed.
    if (group) {
      const props = { ...this.props.args, ...state, group, report: this.tell };
      return group.isJoin ? (
        <GroupDetailCommonJoin {...props} />
      ) : (
        <GroupDetailCommonNoJoin ref={this.noJoinPage} {...props} />
      );
    }
    // Needed in both cases below, so that the parent can leave without waiting for the group.
    const goBack = () => this.emit('onBackPress');
    if (status === 'failed') {
      return <GroupNetErrorView hiddenNavi onBackPress={goBack} onReloadPress={() => this.emit('onReloadPress')} />;
    }
    return (
      <View style={styles.loading}>
        <LoadingCover />
        <ImageView accessibilityLabel="返回" source={G_IMAGE('edify_back.png')} style={styles.back} onPress={goBack} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
  back: { position: 'absolute', top: G_STATUS_HEIGHT + 7, left: 10, width: 30, height: 30 },
});
