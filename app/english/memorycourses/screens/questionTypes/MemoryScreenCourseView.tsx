/*
 * Lists the types of questions in groups, each with a tick, above a button that saves them. It
 * keeps no choice itself: a press sends the type out, and the tick changes when new groups arrive
 * in the state.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Tick } from '@/widgets/basic/Tick';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { QuestionType, QuestionTypeGroup } from '../../records/QuestionTypeGroup';

interface MemoryScreenCourseEvents {
  onReloadPress: [];
  /**
   * Sends the type as drawn, with choose still at its value before the press; the controller turns
   * it round.
   */
  onPressItem: [type: QuestionType];
  onPressPreserve: [];
}

interface MemoryScreenCourseState {
  groups: QuestionTypeGroup[];
  /**
   * Set while loading. After a switch the controller sends the groups alone, so the last status
   * has to stay in place.
   */
  status: Loaded<unknown>['status'];
}

/**
 * The whole row is the button and Tick only shows the state, so both read the same choose.
 */
const TypeRow = ({ type: { name, choose }, onPress }: { type: QuestionType; onPress: () => void }) => (
  <CheckButton isChecked={choose} accessibilityLabel={name} style={styles.row} onPress={onPress}>
    <Text style={styles.name}>{name}</Text>
    <Tick isSelected={choose} />
  </CheckButton>
);

/**
 * The argument isAddCourse changes nothing but the text of the button, since saving is then the
 * first step of adding a course.
 */
export class MemoryScreenCourseView extends StatePageView<
  { isAddCourse: boolean },
  MemoryScreenCourseEvents,
  MemoryScreenCourseState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('筛选课程包题型');
  override state: MemoryScreenCourseState = { groups: [], status: 'loading' };

  /**
   * Each group becomes an array of its header and rows, so all of them need keys. The header of
   * the first group has "group 0" and its row for type 7 has "0 7", so the two can't collide.
   */
  override renderChildren(): ReactNode {
    const { groups, status } = this.state;
    return (
      <Page
        status={status}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          <BottomBar>
            <NButton
              text={this.props.args.isAddCourse ? '保存' : '保存修改'}
              onPress={() => this.emit('onPressPreserve')}
            />
          </BottomBar>
        }
      >
        {groups.length === 0 && <Empty />}
        {groups.map(({ groupName, questionTypes }, index) => [
          <GroupHeader key={`group ${index}`} title={groupName} textStyle={styles.title} style={styles.header} />,
          ...questionTypes.map((type) => (
            <TypeRow key={`${index} ${type.questionType}`} type={type} onPress={() => this.emit('onPressItem', type)} />
          )),
        ])}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  header: { marginTop: 10, paddingHorizontal: ViewProps.SPACE, backgroundColor: 'transparent' },
  title: { fontWeight: 'bold' },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginBottom: 1,
    paddingVertical: 12,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  name: { ...ViewProps.TEXT_TITLE, flex: 1 },
});
