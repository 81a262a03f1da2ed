/*
 * Shows a notice that the choice applies to all courses, and below it the groups with a switch for
 * each type. The groups come from the value that the base class keeps in the state, and a switch
 * sends its type to the controller, which saves it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { QuestionType, QuestionTypeGroup } from '../../records/QuestionTypeGroup';

/**
 * The only event declared here is the press on a type; reloading comes with this.loading from the
 * base class.
 */
export class MemoryCourseFilterSubjectView extends ValuePageView<
  QuestionTypeGroup[],
  object,
  { onPressItem: [type: QuestionType] }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('筛选学科题型');

  /**
   * The new position of a switch is ignored: the event carries the type as drawn, and the
   * controller reverses its choose. The groups are keyed by position, the cards by their type. The
   * footer appears under at least one group; without groups the empty sign takes its place.
   */
  override renderChildren(): ReactNode {
    // Until something has loaded there is no value, and the empty array lets the page be drawn.
    const { value: groups = [] } = this.state;
    return (
      <Page {...this.loading}>
        <View style={styles.notice}>
          <Text noFit style={styles.sign}>
            !
          </Text>
          <Text style={styles.text}>题型设置对所有课程包有效哦～</Text>
        </View>
        {groups.map(({ groupName, questionTypes }, index) => (
          <View key={index}>
            <GroupHeader title={groupName} textStyle={styles.title} style={styles.header} />
            {questionTypes.map((type) => (
              <Card key={type.questionType} style={styles.card}>
                <Row title={type.name} isOn={type.choose} onSwitch={() => this.emit('onPressItem', type)} />
              </Card>
            ))}
          </View>
        ))}
        {groups.length > 0 ? <NoMoreFooter /> : <Empty />}
      </Page>
    );
  }
}

/**
 * The sign is a circle, since its radius of 8 is half of its 16 by 16 box; the line height of 16
 * centres the mark vertically. The card drops its top margin and keeps 10 below, so neighbouring
 * cards are 10 apart.
 */
const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.COLOR_LETTER_DATABG,
  },
  sign: {
    width: 16,
    height: 16,
    borderRadius: 8,
    fontSize: 11,
    lineHeight: 16,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#FFF',
    backgroundColor: ViewProps.COLOR_MAIN,
    overflow: 'hidden',
  },
  text: { ...ViewProps.TEXT_NOTE, flex: 1 },
  header: { marginTop: 6, paddingHorizontal: ViewProps.SPACE, backgroundColor: 'transparent' },
  title: { fontWeight: 'bold' },
  card: { marginTop: 0, marginBottom: 10 },
});
