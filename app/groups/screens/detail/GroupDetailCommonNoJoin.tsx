/*
 * Shows a group that the child hasn't joined as one long column of sections, with tabs that fade
 * in over it and mark the section reached. Each section's layout stores its height in a ref, and
 * places are worked out from those heights whenever a scroll, a tab press or a guide asks for one.
 * The first sections are rendered at once and the rest after a frame; allModuleLoad is reported
 * when the late parts have settled. Each scroll event moves the animated value, then the tabs,
 * then the number of comments drawn.
 */
import { type ReactNode, type Ref, startTransition, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { Tabbar } from '@/widgets/tabs/Tabbar';
import { GroupDetailType, PunchType } from '../../GroupConsts';
import { DayDetailEntity } from '../../records/DayDetailEntity';
import { GroupBottomView } from '../../widgets/GroupBottomView';
import type { GroupBodyProps } from './GroupDetailPage';
import {
  AdjustSection,
  AdSection,
  AwardSection,
  EdifySection,
  HeaderSection,
  IntroSection,
  OutlineSection,
  ResourceSection,
  TopicSection,
} from './NoJoinSections';
import { sectionOffsets, sectionTabs } from './sectionTabs';

interface SectionFrame {
  /**
   * A scroll position and not a place on the screen: the section's top less what covers the page.
   * It can be negative for a section near the top, and scrollToOffset then goes to 0.
   */
  offset: number;
  height: number;
}

/** What novice guides need of the page. */
export interface NoJoinHandle {
  scrollToOffset: (offset: number) => void;
  /** Where a section stands under the tabs; nothing while the page has none. */
  frameOf: (section: GroupDetailType) => SectionFrame | undefined;
}

/** They fill the window; the others follow once they stand. */
const FIRST_SECTIONS = 2;
/**
 * Also set as the tab bar's style, so that COVERED agrees with what is drawn.
 */
const TABBAR_HEIGHT = 40;
/** What lies over the page once it has scrolled. */
const COVERED = ViewProps.NAV_HEIGHT + TABBAR_HEIGHT;
const FADES_OVER = 40;
/** Of many hundreds of comments more are drawn as the page is scrolled. */
const MORE_COMMENTS = 20;

/** The sections in their order, as far as they have something to show. */
function drawSections(
  props: GroupBodyProps,
  commentCount: number,
  onArticleShown: () => void,
): { code: GroupDetailType; content: ReactNode }[] {
  const { group, type, ad, intro, comments, isNotShowComment, report } = props;
  // False for other kinds of group, which drops the sections that need a day group. Setting
  // `group` again gives these sections its narrowed type.
  const day = group instanceof DayDetailEntity && { ...props, group };
  const { edifyAlbum } = group;
  // The order of these keys is the order on the page, since Object.keys keeps it. A falsy entry
  // leaves its section out. The intro is absent while it loads but present after a failure, so
  // that the section can show that.
  const drawn: Record<GroupDetailType, ReactNode> = {
    Header: <HeaderSection {...props} />,
    AD: ad && <AdSection {...props} />,
    Award: group.groupAwards.length > 0 && <AwardSection {...props} />,
    Intro: (intro.value || intro.status === 'failed') && <IntroSection {...props} onShown={onArticleShown} />,
    Resource: day && day.group.materials.length > 0 && <ResourceSection {...day} />,
    Outline: group.tasks.length > 0 && <OutlineSection {...props} />,
    Adjust: day && <AdjustSection {...day} />,
    Edify: type === PunchType.course && edifyAlbum && (
      <EdifySection edifyAlbum={edifyAlbum} onPress={() => report('onPressEdify')} />
    ),
    Topic: !isNotShowComment && Boolean(comments.value?.length) && <TopicSection {...props} count={commentCount} />,
  };
  const codes = Object.keys(drawn) as GroupDetailType[];
  return codes.filter((code) => Boolean(drawn[code])).map((code) => ({ code, content: drawn[code] }));
}

/** What a group offers, in one column. Tabs lead to its sections once the picture has scrolled away. */
export function GroupDetailCommonNoJoin({ ref, ...props }: GroupBodyProps & { ref?: Ref<NoJoinHandle> }) {
  const { group, type, intro, comments, resourceIsRead, report } = props;
  const scroller = useRef<ScrollViewInstance>(null);
  // A ref, since a new height alone needs no render. The height of a section that has gone stays
  // in here, so readers have to check that the section is still on the page.
  const heights = useRef<Partial<Record<GroupDetailType, number>>>({});
  const [scrollY] = useState(() => new Animated.Value(0));
  // 0 means not measured yet, and the tabs stay hidden until then.
  const [headerHeight, setHeaderHeight] = useState(0);
  const [activeTab, setActiveTab] = useState(0);
  const [areTabsShown, setTabsShown] = useState(false);
  const [commentCount, setCommentCount] = useState(MORE_COMMENTS);
  const [isComplete, setComplete] = useState(false);
  // The content height at which drawMore last acted.
  const fullHeight = useRef(0);
  const [isArticleShown, setArticleShown] = useState(false);
  /** A tab was pressed, and not the page moved since: on its way it passes tabs that aren't meant. */
  const isJumping = useRef(false);

  const sections = drawSections(props, commentCount, () => setArticleShown(true));
  const codes = sections.map(({ code }) => code);
  const tabs = sectionTabs(type, codes);
  // The scroll position that puts a section's top right under the tabs. With a top at 900 and
  // COVERED at 130 it is 770. A section without a known offset counts as standing at 0.
  const placeOf = (code: GroupDetailType) => (sectionOffsets(codes, heights.current).get(code) ?? 0) - COVERED;
  /** From there on the first section would stand under the tabs. */
  const tabsFrom = Math.max(FADES_OVER, headerHeight - COVERED);

  const scrollToOffset = (y: number): void => scroller.current?.scrollTo({ y: Math.max(0, y), animated: true });
  // Has no dependency list on purpose of its closures: the handle is rebuilt on each render, so
  // frameOf sees the sections of the latest one.
  useImperativeHandle(ref, () => ({
    scrollToOffset,
    frameOf: (code) => {
      const height = heights.current[code];
      // A section that hasn't been laid out, or is 0 high, has no frame, and neither has one that
      // was dropped after it had been measured.
      return height && codes.includes(code) ? { height, offset: placeOf(code) } : undefined;
    },
  }));

  useEffect(() => {
    // The frame lets the first sections appear before the others are begun, and the transition
    // keeps that larger render from blocking more urgent updates.
    const frame = requestAnimationFrame(() => startTransition(() => setComplete(true)));
    // Without this the state would be set after an unmount within the first frame.
    return () => cancelAnimationFrame(frame);
  }, []);

  // An article that comes late would move the page under a parent who has gone to a section below it.
  const isInPlace =
    isComplete && intro.status !== 'loading' && (isArticleShown || !intro.value) && comments.status !== 'loading';
  // A failed intro has no value and so isn't waited for; one with a value must also have reported
  // its article as shown. The report is repeated if isInPlace turns false and true again, or if
  // `report` becomes another function.
  useEffect(() => {
    if (isInPlace) report('allModuleLoad');
  }, [isInPlace, report]);

  const endJump = (): void => {
    isJumping.current = false;
  };

  // Called for each scroll event. The tabs' visibility is updated during a jump as well, while the
  // active tab then stays the one that was pressed.
  const follow = (y: number): void => {
    // With a header of 390 and COVERED at 130, tabsFrom is 260: the tabs are mounted beyond 220
    // and fully opaque at 260. A low header gives tabsFrom 40, so the fade begins at 0 and never
    // at a negative offset.
    setTabsShown(headerHeight > 0 && y > tabsFrom - FADES_OVER);
    if (isJumping.current) return;
    // The 1 allows for a scroll that stops a fraction short: a section placed at 770 counts as
    // reached at 769.6.
    const reached = tabs.findLastIndex(({ code }) => placeOf(code) <= y + 1);
    // Above the first tab's section findLastIndex gives -1, and the first tab is kept active.
    setActiveTab(Math.max(0, reached));
  };

  /** Once for each height of the page: it takes a moment until it has grown. */
  const drawMore = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent): void => {
    // True when less than two windows remain below the visible one. With a window of 800 and
    // content of 4000 that is beyond 1600, where 4000 - 1600 - 800 = 1600 are left.
    const isNearEnd = contentOffset.y + 3 * layoutMeasurement.height > contentSize.height;
    // Scroll events keep coming before the added comments have been laid out. As long as the
    // height is the same, they must not raise the count again.
    if (!isNearEnd || contentSize.height === fullHeight.current) return;
    fullHeight.current = contentSize.height;
    // The count may pass the number of comments: with 45 of them it goes 20, 40, 60 and then
    // stops.
    if (commentCount < (comments.value?.length ?? 0)) setCommentCount(commentCount + MORE_COMMENTS);
  };

  return (
    <View style={styles.page}>
      <ScrollView
        ref={scroller}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
        // Browsers report no drag, but the finger and the wheel.
        {...{ onScrollBeginDrag: endJump, onTouchMove: endJump, onWheel: endJump }}
        onScroll={({ nativeEvent }) => {
          // Set first and apart from the React state, so the nav bar and the tabs' opacity follow
          // without waiting for a render.
          scrollY.setValue(nativeEvent.contentOffset.y);
          follow(nativeEvent.contentOffset.y);
          drawMore(nativeEvent);
        }}
      >
        {sections.slice(0, isComplete ? sections.length : FIRST_SECTIONS).map(({ code, content }) => (
          <View
            key={code}
            onLayout={({ nativeEvent: { layout } }) => {
              heights.current[code] = layout.height;
              // The header's height is needed as state besides the ref, because tabsFrom and the
              // range of the fade are computed while rendering.
              if (code === GroupDetailType.Header) setHeaderHeight(layout.height);
            }}
          >
            {content}
          </View>
        ))}
      </ScrollView>
      {areTabsShown && isInPlace && tabs.length > 0 && (
        <Animated.View
          style={[
            styles.tabs,
            {
              opacity: scrollY.interpolate({
                inputRange: [tabsFrom - FADES_OVER, tabsFrom],
                outputRange: [0, 1],
                extrapolate: 'clamp',
              }),
            },
          ]}
        >
          <Tabbar
            tabs={tabs}
            activeTab={activeTab}
            tabNameConvert={({ name }) => name}
            badgePage={resourceIsRead ? -1 : tabs.findIndex(({ code }) => code === GroupDetailType.Resource)}
            activeTextStyle={styles.activeTab}
            inactiveTextStyle={styles.tab}
            style={styles.tabbar}
            goToPage={(index) => {
              // Set here because `follow` leaves the active tab alone during the jump.
              setActiveTab(index);
              // Has to be set before the scroll starts, or its first events would mark the tabs
              // passed on the way. It stays set after the arrival, until the user moves the page.
              isJumping.current = true;
              scrollToOffset(placeOf(tabs[index]!.code));
            }}
          />
        </Animated.View>
      )}
      <GroupBottomView joinAction={group.joinAction} onPressAction={(action) => report('onPressAction', action)} />
      <AnimateNav
        scrollY={scrollY}
        name={group.title}
        preLeftView={<ImageView source={G_IMAGE('back_invert.png')} style={styles.back} />}
        preRightView={<ImageView source={G_IMAGE('group_doc.png')} style={styles.right} />}
        delayRightView={<ImageView source={G_IMAGE('group_doc_black.png')} style={styles.darkRight} />}
        onLeftPress={() => report('onBackPress')}
        onRightPress={() => report('onRightPress')}
      />
    </View>
  );
}

/**
 * The tabs are placed absolutely right under the nav bar, so they take no room in the column and
 * their coming and going doesn't shift the sections.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.COLOR_BG },
  content: { paddingBottom: ViewProps.SPACE },
  tabs: { position: 'absolute', top: ViewProps.NAV_HEIGHT, left: 0, right: 0 },
  tabbar: { height: TABBAR_HEIGHT },
  tab: { fontSize: 17, fontWeight: '600', color: ViewProps.COLOR_BODY_MINOR },
  activeTab: { fontSize: 17, fontWeight: '600', color: ViewProps.COLOR_MAIN },
  back: { width: 30, height: 30 },
  right: { width: 30, height: 30 },
  darkRight: { width: 22, height: 22 },
});
