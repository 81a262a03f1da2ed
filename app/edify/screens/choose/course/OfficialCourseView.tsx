/*
 * Lays out an official course: a header with picture, name and tags over collapsible tabs, a
 * bottom bar and a navigation bar that follows the scrolling. The controller feeds the state
 * through reloadData, and renderChildren picks what to show from course, status and isJoined. Tabs
 * are drawn by renderTab, which handles the article and the comments itself and leaves the
 * remaining one to the subclass. User actions go back to the controller as events.
 */
import { createRef, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { SaleOption } from '@/domain/albums/SaleBar';
import { CommentListComponent } from '@/domain/comments/CommentListComponent';
import { type Loaded, Text, ViewProps } from '@/framework';
import { CommentType } from '@/framework/enums';
import type { Id } from '@/framework/records/Id';
import { ClockShine } from '@/widgets/basic/ClockShine';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { TagLine } from '@/widgets/lessons/TagLine';
import type { PageMessage } from '@/widgets/media/IntroPage';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import type { CollapsibleTabView } from '@/widgets/tabs/CollapsibleTabView';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PageFlatList } from '@/widgets/tabs/tabPages';
import type { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import type { CourseAlbum, CourseTrack, OfficialCourse } from '../../../records/OfficialCourse';
import { ArticlePage } from '../../../widgets/ArticlePage';
import { HeaderTabs } from '../../../widgets/HeaderTabs';
import { CourseSaleBar } from './CourseSaleBar';
import { EdifyDetailTabs } from './EdifyDetailTabs';

/**
 * Events of the subclasses' tabs are declared here as well: onPressPLanDetail and onPressPLanTips,
 * for instance, are emitted by EdifyCourseDetailNewView.
 */
interface OfficialCourseEvents {
  onReloadPress: [];
  onBackPress: [];
  onPressJoin: [];
  onPressLogout: [];
  onPressPurchase: [option: SaleOption];
  onPressStar: [star: number];
  onWebPress: [message: PageMessage];
  onPressPLanDetail: [resource: EdifyCoursePlanModel];
  onPressPLanTips: [];
  onPressHeader: [album: CourseAlbum];
  onPressTrack: [tracks: CourseTrack[], index: number];
  onPressMore: [tracks: CourseTrack[], index: number];
}

/**
 * course, html and isJoined arrive separately and in no fixed order, so each must be allowed to be
 * undefined while the others are set.
 */
interface OfficialCourseState extends TabsState<CodedTab, never> {
  course?: OfficialCourse;
  status: Loaded<unknown>['status'];
  html?: string;
  /** Nobody knows yet. */
  isJoined?: boolean;
  /** The albums whose tracks are shown, and the tracks of those that have been. */
  unfolded: ReadonlySet<string>;
  tracks: ReadonlyMap<string, CourseTrack[]>;
  scrollY: Animated.Value;
}

/**
 * Used for the picture's style and for the initial height of the header, which have to agree.
 */
const PICTURE_HEIGHT = G_PD_WIDTH(180);

/** The page of an official course: its picture and name over the tabs, and what it costs. */
export abstract class OfficialCourseView extends TabsPageView<{ uid: Id }, OfficialCourseEvents, OfficialCourseState> {
  override hasIPhoneXBottom = false;
  /**
   * shown starts as NO_TABS because the controller opens the tabs after the course is loaded.
   * scrollY is a stand-alone value at first and is replaced by the one HeaderTabs hands to
   * makeScrollTrans.
   */
  override state: OfficialCourseState = {
    status: 'loading',
    shown: NO_TABS,
    unfolded: new Set(),
    tracks: new Map(),
    scrollY: new Animated.Value(0),
  };

  /**
   * Marks the views 'header', 'content' and 'join'. They come and go with rendering: 'content'
   * needs a course, and 'join' belongs to the sale bar of a course that is not joined.
   */
  readonly targets = new GuideTargets();
  /**
   * Empty until a course is rendered, hence the optional call in showOwnTab.
   */
  private readonly tabView = createRef<CollapsibleTabView<CodedTab>>();

  /**
   * Called with a loaded course for whichever tab is neither DETAIL nor COMMENT.
   */
  protected abstract renderOwnTab(course: OfficialCourse): ReactNode;
  /** What stands at the bottom of a course that the device has. */
  protected renderLeave(): ReactNode {
    // By default a joined course has nothing at the bottom.
    return null;
  }

  /** The one between the article and the comments. */
  showOwnTab(): void {
    // The code of the own tab depends on the subclass, so it is found by elimination. DETAIL,
    // PLAN, COMMENT gives index 1; PLAN, COMMENT gives 0.
    const others: string[] = [EdifyDetailTabs.DETAIL.code, EdifyDetailTabs.COMMENT.code];
    this.tabView.current?.goToPage(this.state.shown.tabs.findIndex(({ code }) => !others.includes(code)));
  }

  private readonly renderTab = ({ tab }: { tab: CodedTab }): ReactNode => {
    const { course, html } = this.state;
    if (tab.code === EdifyDetailTabs.DETAIL.code) {
      return <ArticlePage html={html} onWebPress={(message) => this.emit('onWebPress', message)} />;
    }
    // Without a course this returns undefined, which React draws as nothing.
    if (tab.code !== EdifyDetailTabs.COMMENT.code) return course && this.renderOwnTab(course);
    return (
      <CommentListComponent
        uid={this.props.args.uid}
        type={CommentType.edifyplan}
        ContainerPageView={PageFlatList}
        onPressStar={(star) => this.emit('onPressStar', star)}
      />
    );
  };

  /**
   * The picture comes from a URI and may be missing for a while, so its size is fixed in the style
   * and the name below does not jump.
   */
  private renderHeader({ picture, name, tags }: OfficialCourse): ReactNode {
    return (
      <View ref={this.targets.mark('header')}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(picture)} style={styles.picture} />
        <ClockShine />
        <View style={styles.head}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <TagLine tags={tags} />
        </View>
      </View>
    );
  }

  /**
   * The join button is built here and handed over as an element, which keeps its guide mark and
   * its event in this class.
   */
  private renderSale(course: OfficialCourse): ReactNode {
    return (
      <CourseSaleBar
        course={course}
        joinButton={
          <View ref={this.targets.mark('join')}>
            <NButton text="免费加入" onPress={() => this.emit('onPressJoin')} />
          </View>
        }
        onPress={(option) => this.emit('onPressPurchase', option)}
      />
    );
  }

  /**
   * Loading and failure cover the page only while there is no course, so a failed refresh leaves
   * the old one visible. The bottom has three cases: nothing while isJoined is undefined,
   * renderLeave for true and the sale bar for false. This keeps a joined course from briefly
   * offering a purchase. AnimateNav stands outside Page, so the way back remains while the course
   * is loading or has failed, and it comes last in order to lie on top.
   */
  override renderChildren(): ReactNode {
    const { course, status, isJoined, scrollY } = this.state;
    return (
      <View style={styles.content}>
        <Page
          isFixed
          style={ViewProps.CONTAINER_FULL_STYLE}
          isLoading={!course && status !== 'failed'}
          isFailed={!course && status === 'failed'}
          onReloadPress={() => this.emit('onReloadPress')}
          bottom={course && isJoined !== undefined && (isJoined ? this.renderLeave() : this.renderSale(course))}
        >
          {course && (
            <View ref={this.targets.mark('content')} style={styles.content}>
              <HeaderTabs
                ref={this.tabView}
                initHeight={PICTURE_HEIGHT + 90}
                frozeTop={ViewProps.NAV_HEIGHT}
                makeScrollTrans={(scrolled) => this.setState({ scrollY: scrolled })}
                {...this.tabs}
                header={this.renderHeader(course)}
                renderPage={this.renderTab}
              />
            </View>
          )}
        </Page>
        <AnimateNav scrollY={scrollY} name={course?.name} onLeftPress={() => this.emit('onBackPress')} />
      </View>
    );
  }
}

/**
 * content is used for the outer view and for the one around the tabs; without flex: 1 on both, the
 * tabs would not get the full height.
 */
const styles = StyleSheet.create({
  content: { flex: 1 },
  picture: { width: G_WIN_WIDTH, height: PICTURE_HEIGHT },
  head: { gap: 8, padding: ViewProps.SPACE, backgroundColor: ViewProps.BG_COLOR_2 },
  name: { fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
