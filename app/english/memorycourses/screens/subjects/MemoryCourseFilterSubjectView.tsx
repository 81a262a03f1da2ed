import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import type { QuestionType, QuestionTypeGroup } from '../../records/QuestionTypeGroup';

export class MemoryCourseFilterSubjectView extends BasePageView<
  object,
  { onReloadPress: []; onPressItem: [type: QuestionType] },
  Loaded<QuestionTypeGroup[]>
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('筛选学科题型');
  override state: Loaded<QuestionTypeGroup[]> = { status: 'loading' };

  reloadData({ value, status }: Loaded<QuestionTypeGroup[]>): void {
    this.setState({ value, status });
  }

  override renderChildren(): ReactNode {
    const { value: groups = [], status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <View style={styles.notice}>
          <Text noFit style={styles.sign}>
            !
          </Text>
          <Text style={styles.text}>题型设置对所有课程包有效哦～</Text>
        </View>
        {groups.map(({ groupName, questionTypes }, index) => (
          <View key={index}>
            <GroupHeader title={groupName} style={styles.header} />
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
  header: { paddingHorizontal: ViewProps.SPACE, backgroundColor: 'transparent' },
  card: { marginTop: 0, marginBottom: 10 },
});
