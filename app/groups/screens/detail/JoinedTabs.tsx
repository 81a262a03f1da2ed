/*
 * Holds the bodies of the tabs of a joined group: the article, the open tasks, the topics and the
 * resources of a daily course. They take the same GroupBodyProps, keep no state and send presses
 * and reloads out through report. The two lists pass their paged value on to the list widget and
 * name their tab's code when a reload is wanted, so that only that tab is read again. The article
 * tells three cases apart by its value: undefined shows only the loading or failed state, an empty
 * string shows the empty picture, and a text shows the article.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { PListView } from '@/widgets/lists/PListView';
import { IntroPage } from '@/widgets/media/IntroPage';
import { HPageViewHoc } from '@/widgets/tabs/HPageViewHoc';
import { PageScrollView } from '@/widgets/tabs/tabPages';
import { MODULE_GROUP, PunchType } from '../../GroupConsts';
import type { DayDetailEntity } from '../../records/DayDetailEntity';
import type { TopicListEntity } from '../../records/TopicListEntity';
import { GroupTopicCell } from '../../widgets/GroupTopicCell';
import { StatusColumn, TaskCell } from '../../widgets/TaskCell';
import { WidePicture } from '../../widgets/WidePicture';
import type { GroupBodyProps, GroupTask } from './GroupDetailPage';

/**
 * Wrapped once at module level: wrapping during a render would make a new component type each
 * time, and React would mount the list anew and lose its scroll position. Its header counts what
 * is still locked, and appears only when there are rows. A lockedCount of 3 reads 剩余3个课程待解锁 for a
 * course, and says 任务 for the other types.
 */
const TaskList = HPageViewHoc(PListView<GroupTask>);
/**
 * Kept at module level for the same reason as TaskList.
 */
const TopicList = HPageViewHoc(PListView<TopicListEntity>);

/** The tab with the article on the group. */
export const GroupIntroView = ({ intro: { value, status }, report }: GroupBodyProps) => (
  <PageScrollView style={styles.page} contentContainerStyle={styles.card}>
    {status === 'loading' && <LoadingCover />}
    {status === 'failed' && <GroupNetErrorView onReloadPress={() => report('onReloadIntro')} />}
    {value === '' && <Empty style={styles.empty} />}
    {value && (
      <IntroPage source={{ html: value }} initHeight={50} onPressItem={(message) => report('onWebPress', message)} />
    )}
  </PageScrollView>
);

/** The tab with the days or tasks that are open. */
export const GroupTaskListView = ({ type, tasks, lockedCount, played, report }: GroupBodyProps) => (
  <TaskList
    paged={tasks}
    style={styles.page}
    contentContainerStyle={styles.card}
    ListHeaderComponent={
      tasks.rows.length > 0 ? (
        <View style={styles.locked}>
          <StatusColumn top={30}>
            <ImageView source={G_IMAGE('group_locked.png')} style={styles.lock} />
          </StatusColumn>
          <Text style={styles.lockedText}>
            {`剩余${lockedCount}个${type === PunchType.course ? '课程' : '任务'}待解锁`}
          </Text>
        </View>
      ) : undefined
    }
    renderItem={({ item }) => (
      <TaskCell
        showHubIcon
        taskEntity={item}
        played={played}
        onPressTodo={(task) => report('onPressTodo', task)}
        onPressImage={(work) => report('onPressImage', work)}
        onPressCell={(work, isBook) => report('onPressCell', work, isBook)}
      />
    )}
    onPressReload={() => report('onReloadTab', MODULE_GROUP.LIST.code)}
  />
);

/** The tab with what there is to talk about. */
export const GroupTopicListView = ({ topics, report }: GroupBodyProps) => (
  <TopicList
    paged={topics}
    style={styles.page}
    contentContainerStyle={styles.card}
    renderItem={({ item, index }) => (
      <GroupTopicCell topicEntity={item} cellIndex={index} onPress={(topic) => report('onPressTopicCell', topic)} />
    )}
    onPressReload={() => report('onReloadTab', MODULE_GROUP.TOPIC.code)}
  />
);

/** The tab with what goes with a daily course. */
export const GroupResourceView = ({ group: { materials }, report }: GroupBodyProps<DayDetailEntity>) => (
  <PageScrollView style={styles.page} contentContainerStyle={styles.card}>
    {materials.length === 0 && <Empty style={styles.empty} />}
    {materials.map((resource, index) => (
      <WidePicture
        key={index}
        label={`配套资源${index + 1}`}
        url={resource.imgUrl}
        width={G_WIN_WIDTH - 2 * ViewProps.SPACE}
        style={styles.resource}
        onPress={() => report('onPressResource', resource)}
      />
    ))}
  </PageScrollView>
);

/**
 * The numbers of the locked row belong together: the row is at least 44 high, the text has a line
 * height of 44, and the lock of 22 gets a top margin of 11, which is (44 - 22) / 2, to stand in
 * the middle. The side margins of a resource match the 2 * SPACE taken off its width. The card is
 * rounded only at the bottom, as it goes on from what is above it.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.COLOR_BG },
  card: {
    paddingBottom: 20,
    marginBottom: ViewProps.SPACE,
    borderBottomLeftRadius: ViewProps.CORNER,
    borderBottomRightRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  empty: { flexGrow: 0, paddingVertical: 90 },
  locked: { flexDirection: 'row', minHeight: 44 },
  lock: { width: 22, height: 22, marginTop: 11 },
  lockedText: { ...ViewProps.TEXT_BODY, lineHeight: 44, color: ViewProps.COLOR_BODY_MINOR },
  resource: { marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE },
});
