/*
 * Shows the ranking as one scrolling list, with the banner and the child's own row as its header
 * and a nav bar laid over it. The loading picture and the error view take the place of the rows,
 * so the header and the way back stay there in every state. Scrolling moves an animated value, and
 * the nav bar follows that.
 */
import type { ReactNode } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { ClockShine } from '@/widgets/basic/ClockShine';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import { LoadingPicture } from '@/widgets/lists/LoadingView';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { RankedMember, Ranking } from '../../../api/GroupApi';
import { RankRow } from './RankRow';

interface RankEvents {
  onBackPress: [];
}

/**
 * Given by position in the list and not by the member's rank. Indices 0 to 2 get a medal; from
 * index 3 on the lookup yields undefined, and RankRow writes the rank instead.
 */
const MEDALS = ['icon_group_rank_1.png', 'icon_group_rank_2.png', 'icon_group_rank_3.png'] as const;

/** The child itself stands over all the others. */
const RankHeader = ({ self }: { self?: RankedMember | null }) => (
  <View style={styles.header}>
    <ImageView accessibilityLabel="排行榜" source={G_IMAGE('group_rank_new.png')} style={styles.banner} />
    <ClockShine />
    {self && (
      <View style={styles.self}>
        <RankRow member={self} />
      </View>
    )}
  </View>
);

export class GroupRankNewView extends ValuePageView<Ranking, object, RankEvents> {
  override hasIPhoneXBottom = true;

  /**
   * Carries the offset from the list to the nav bar without a change of state, so scrolling
   * doesn't render the page anew.
   */
  private readonly scrollY = new Animated.Value(0);

  /**
   * Called for a list without rows. When the load has succeeded and there are simply no members,
   * it gives false and the space under the header stays blank.
   */
  private renderEmpty(): ReactNode {
    const { status } = this.state;
    if (status === 'loading') return <LoadingPicture style={styles.loading} />;
    return status === 'failed' && <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />;
  }

  override renderChildren(): ReactNode {
    const { selfInfo, memberInfos } = this.state.value ?? {};
    // Before the load, and when the answer names no members, this is an empty list, so the tests
    // of its length below hold in every state.
    const members = memberInfos ?? [];
    return (
      <View style={styles.page}>
        <FlatList
          data={members}
          bounces={false}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          contentContainerStyle={styles.content}
          onScroll={({ nativeEvent }) => this.scrollY.setValue(nativeEvent.contentOffset.y)}
          keyExtractor={(_member, index) => String(index)}
          ListHeaderComponent={<RankHeader self={selfInfo} />}
          ListEmptyComponent={<View>{this.renderEmpty()}</View>}
          ListFooterComponent={<>{members.length > 0 && <NoMoreFooter />}</>}
          renderItem={({ item, index }) => (
            <View style={[styles.row, index === 0 && styles.first, index === members.length - 1 && styles.last]}>
              <RankRow member={item} medal={MEDALS[index]} />
            </View>
          )}
        />
        <AnimateNav scrollY={this.scrollY} name="排行榜" onLeftPress={() => this.emit('onBackPress')} />
      </View>
    );
  }
}

const BANNER_HEIGHT = G_PD_WIDTH(210);
/**
 * How far the child's own row reaches up over the banner. A RankRow is 66 high, so 33 lies on the
 * banner and 66 - 33 = 33 hangs below it. The header adds those 33 and a SPACE to the banner's
 * height, because the row is placed absolutely and takes no room itself.
 */
const OVERLAP = 33;

/**
 * The rows have square corners and together look like one card: the first rounds its top and the
 * last its bottom. A single member is both and gets all four corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.COLOR_BG },
  content: { paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM },
  header: { height: BANNER_HEIGHT + OVERLAP + ViewProps.SPACE },
  banner: { width: '100%', height: BANNER_HEIGHT },
  self: {
    position: 'absolute',
    left: ViewProps.SPACE,
    right: ViewProps.SPACE,
    top: BANNER_HEIGHT - OVERLAP,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.BG_COLOR_2,
    boxShadow: '0 2px 8px #4D63801F',
  },
  loading: { height: 200 },
  row: { marginHorizontal: ViewProps.SPACE, backgroundColor: ViewProps.BG_COLOR_2 },
  first: { borderTopLeftRadius: ViewProps.CORNER, borderTopRightRadius: ViewProps.CORNER },
  last: { borderBottomLeftRadius: ViewProps.CORNER, borderBottomRightRadius: ViewProps.CORNER },
});
