/*
 * Shows a joined group as tabs under a scrolling header, with a nav bar laid over them and, once
 * the punching has ended, a bar of buttons at the foot. The group and its tabs come in as props,
 * and presses and tab changes go out through `report` under the name of an event. The only state
 * is what TabView hands back: the header's height, which returns to TabView, and the animated
 * scroll value, which drives the nav bar.
 */
import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { TabView } from '@/widgets/tabs/TabView';
import { MODULE_GROUP } from '../../GroupConsts';
import { CourseDetailEntity, type EndedCourseButton } from '../../records/CourseDetailEntity';
import { DayDetailEntity } from '../../records/DayDetailEntity';
import type { GroupDetailEntity } from '../../records/GroupDetailEntity';
import { Tips } from '../../widgets/Tips';
import type { GroupBodyProps, GroupTab } from './GroupDetailPage';
import { JoinedHeader } from './JoinedHeader';
import { GroupIntroView, GroupResourceView, GroupTaskListView, GroupTopicListView } from './JoinedTabs';

/**
 * For ended groups that aren't courses. The type 'over' disables the button, so it only tells the
 * state.
 */
const ENDED: EndedCourseButton[] = [{ text: '课程已结束', type: 'over' }];

/** The task list. */
export const FIRST_TAB = 1;

const buttonsOf = (group: GroupDetailEntity): EndedCourseButton[] =>
  group instanceof CourseDetailEntity ? group.getButtomInfo() : ENDED;

/** A group that the child is in, with its tabs under a header that scrolls away. */
export function GroupDetailCommonJoin(props: GroupBodyProps) {
  const { group, tabs, resourceIsRead, report } = props;
  // An estimate for the first render, replaced as soon as TabView reports the header's height.
  const [headerHeight, setHeaderHeight] = useState(G_PD_WIDTH(600));
  // The nav bar needs a value to follow before TabView has handed over its own through
  // makeScrollTrans. The initialiser is a function so that only the first render creates one.
  const [scrollY, setScrollY] = useState(() => new Animated.Value(0));

  // Draws the scene of a tab by its code. The three codes tested are drawn for every kind of
  // group.
  const drawTab = ({ code }: GroupTab): ReactNode => {
    if (code === MODULE_GROUP.DETAIL.code) return <GroupIntroView {...props} />;
    if (code === MODULE_GROUP.LIST.code) return <GroupTaskListView {...props} />;
    if (code === MODULE_GROUP.TOPIC.code) return <GroupTopicListView {...props} />;
    // Any remaining code counts as the resource tab, which only a DayDetailEntity can fill. The
    // check also narrows the type of `group`, which is why it is passed again after the spread.
    // For other groups the scene is empty.
    return group instanceof DayDetailEntity && <GroupResourceView {...props} group={group} />;
  };

  // Empty while the group is running. Of several buttons the first is drawn with a border, and one
  // alone is not. A press on 'edify' reports onPressJoinEdify, and any other type that isn't
  // disabled reports onPressJoinAgain. The type is the React key too, so a list must not hold the
  // same type twice.
  const buttons = group.punchIsEnd ? buttonsOf(group) : [];
  // The badge marks the resource tab while it is unread. Its index is -1 once it is read, and also
  // when the group has no such tab, as findIndex then gives -1 itself. The nav bar is rendered
  // last so that it lies over the tabs and their header.
  return (
    <View style={styles.page}>
      <TabView<GroupTab>
        headerRespond
        tabs={[...tabs]}
        initialPage={FIRST_TAB}
        tabNameConvert={({ name }) => name}
        frozeTop={ViewProps.NAV_HEIGHT}
        makeHeaderHeight={() => headerHeight}
        onHeaderHeight={setHeaderHeight}
        makeScrollTrans={setScrollY}
        tabbarProps={{
          badgePage: resourceIsRead ? -1 : tabs.findIndex(({ code }) => code === MODULE_GROUP.RESOURCE.code),
        }}
        activeTextStyle={styles.activeTab}
        inactiveTextStyle={styles.tab}
        renderScrollHeader={() => <JoinedHeader {...props} />}
        renderScene={({ item }) => drawTab(item)}
        onChangeTab={(from, to) => report('onChangeTab', from, to)}
      />
      {group.punchIsEnd && group instanceof CourseDetailEntity && <Tips tips="课程已结束" style={styles.ended} />}
      {group.punchIsEnd && (
        <BottomBar>
          {buttons.map(({ text, type }, index) => (
            <NButton
              key={type}
              text={text}
              disabled={type === 'over'}
              isBordered={index === 0 && buttons.length > 1}
              onPress={() => report(type === 'edify' ? 'onPressJoinEdify' : 'onPressJoinAgain')}
            />
          ))}
        </BottomBar>
      )}
      <AnimateNav
        scrollY={scrollY}
        name={group.title}
        preLeftView={<ImageView source={G_IMAGE('back_invert.png')} style={styles.button} />}
        preRightView={<ImageView source={G_IMAGE('more_bg_gray.png')} style={styles.button} />}
        delayRightView={<ImageView source={G_IMAGE('more_bg_white.png')} style={styles.button} />}
        onLeftPress={() => report('onBackPress')}
        onRightPress={() => report('onRightPress')}
      />
    </View>
  );
}

/**
 * Both tab styles share size and weight and differ only in colour, so switching doesn't shift the
 * names.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.COLOR_BG },
  tab: { fontSize: 17, fontWeight: '600', color: ViewProps.COLOR_BODY_MINOR },
  activeTab: { fontSize: 17, fontWeight: '600', color: ViewProps.COLOR_MAIN },
  ended: { textAlign: 'center' },
  button: { width: 30, height: 30 },
});
