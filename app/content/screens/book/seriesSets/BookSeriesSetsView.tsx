/*
 * Draws the page of a set of series as a list of comments whose header holds the set itself:
 * banner, name, score, introduction and series. The load state it inherits goes to the commented
 * page as a whole, while the navigation bar uses only the loaded value. Both are tied together by
 * scrollY, which the list's scrolling feeds and the bar reads.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CommentedPage } from '@/domain/comments/CommentedPage';
import { ScoreAndStar } from '@/domain/comments/ScoreAndStar';
import { Text, ViewProps } from '@/framework';
import { CommentType } from '@/framework/enums';
import type { Id } from '@/framework/records/Id';
import { followScroll } from '@/framework/style/animation';
import { ClockShine } from '@/widgets/basic/ClockShine';
import { ImageView } from '@/widgets/basic/ImageView';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { BookSeriesSetsEntity } from '../../../records/BookSeriesEntity';
import { SeriesCell, type SeriesRecord } from '../../../widgets/SeriesCell';

interface SeriesSetsEvents {
  onBackPress: [];
  onRightPress: [];
  onPressSeries: [series: SeriesRecord];
  onPressStar: [index: number];
}

interface SeriesSetsArgs {
  uid: Id;
  /**
   * Goes on to the commented page and also removes the heading for comments, so no title is left
   * over nothing.
   */
  isNotShowComment: boolean;
}

export class BookSeriesSetsView extends ValuePageView<BookSeriesSetsEntity, SeriesSetsArgs, SeriesSetsEvents> {
  override hasIPhoneXBottom = true;

  private readonly scrollY = new Animated.Value(0);
  /**
   * Made once from scrollY and therefore declared after it: class fields are set in order, and the
   * other way round it would be given undefined.
   */
  private readonly handleScroll = followScroll(this.scrollY);

  /**
   * Gets a loaded set, so it needs no check for a missing one. An empty introduction or an empty
   * list of series takes its heading away with it. The series are keyed by their position, which
   * fits cells that are simply drawn again when the set is reloaded.
   */
  private renderHeader({ bannerUrl, name, score, intro, seriesList }: BookSeriesSetsEntity): ReactNode {
    return (
      <View style={styles.header}>
        <ImageView resizeMode="cover" source={G_URI_IMAGE(bannerUrl)} style={styles.banner} />
        <ClockShine />
        <View style={styles.head}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <ScoreAndStar score={score} />
        </View>
        {intro !== '' && (
          <>
            <SectionTitle title="套系简介" />
            <Text style={styles.intro}>{intro}</Text>
          </>
        )}
        {seriesList.length > 0 && (
          <>
            <SectionTitle title="系列标题" />
            <View style={styles.series}>
              {seriesList.map((series, index) => (
                <SeriesCell key={index} series={series} onPress={(item) => this.emit('onPressSeries', item)} />
              ))}
            </View>
          </>
        )}
        {!this.props.args.isNotShowComment && <SectionTitle title="评论" />}
      </View>
    );
  }

  override renderChildren(): ReactNode {
    // Undefined until the set has arrived. Until then the bar has no title, no share pictures and
    // no press on the right, while going back works from the start. The two share pictures are
    // given separately, one for the bar at first and one for later.
    const { value } = this.state;
    return (
      <View style={styles.page}>
        <CommentedPage
          {...this.props.args}
          loaded={this.state}
          type={CommentType.booklistgroup}
          contentContainerStyle={styles.comments}
          onScroll={this.handleScroll}
          renderHeader={(value) => this.renderHeader(value)}
          onPressStar={(index) => this.emit('onPressStar', index)}
          onReloadPress={() => this.emit('onReloadPress')}
        />
        <AnimateNav
          scrollY={this.scrollY}
          name={value?.name}
          onLeftPress={() => this.emit('onBackPress')}
          preRightView={value && <ImageView source={G_IMAGE('share_invert.png')} style={styles.share} />}
          delayRightView={value && <ImageView source={G_IMAGE('share_gray.png')} style={styles.share} />}
          onRightPress={value && (() => this.emit('onRightPress'))}
        />
      </View>
    );
  }
}

/**
 * The banner's grey fills its place until the picture is there. The thick lower border of the head
 * serves as the gap before the next section, and the series wrap onto further rows.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.BG_COLOR_2 },
  comments: { paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM },
  /** The comments are loaded together with what they are about. */
  waiting: { display: 'none' },
  header: { backgroundColor: ViewProps.BG_COLOR_2 },
  banner: { width: G_WIN_WIDTH, height: G_PD_WIDTH(200), backgroundColor: '#EEE' },
  head: { padding: ViewProps.SPACE, gap: 8, borderBottomWidth: 10, borderBottomColor: '#F7F7F7' },
  name: { fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  intro: { ...ViewProps.TEXT_BODY, paddingVertical: 8, paddingHorizontal: ViewProps.SPACE },
  series: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: 10 },
  share: { width: 24, height: 24 },
});
