/*
 * Shows the settings of one course as rows, with a forecast below them of when its new knowledge
 * will be through. The rows only emit events; a new value appears when the controller hands over a
 * changed model.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { LearningModel } from '../../records/LearningModel';

interface MemoryCourseLearningModelEvents {
  onPressLeaning: [];
  onPressLeaningModel: [];
  onPressScreenCourse: [];
}

/** The server knows no number before the parent has chosen one. */
const FIRST_AMOUNT = 5;

export class MemoryCourseLearningModelView extends ValuePageView<
  LearningModel,
  object,
  MemoryCourseLearningModelEvents
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('课程设置');

  /**
   * A completed course gets a hint about the stronger mode in place of a forecast, whatever
   * predictDays says. With 0 days there is no line at all, and 12 days read 预计12天后新学完成.
   */
  private renderForecast({ completed, predictDays }: LearningModel): ReactNode {
    if (completed) {
      return <Text style={styles.forecast}>如想要课程强化复习，可以把学习强度调整为"加强学习模式"哦~</Text>;
    }
    if (predictDays === 0) return null;
    return (
      <Text style={styles.forecast}>
        预计
        <Text style={styles.days}>{`${predictDays}天`}</Text>
        后新学完成
      </Text>
    );
  }

  override renderChildren(): ReactNode {
    // Until a model has come an empty one is drawn: its amount of 0 falls back to FIRST_AMOUNT and
    // reads 5个, and the strength has no value. A completed course has nothing new left to learn,
    // so its amount can no longer be pressed, while its strength still can.
    const { value: model = new LearningModel() } = this.state;
    return (
      <Page {...this.loading}>
        <Card>
          <Row
            title="每日新学量"
            value={`${model.dailyLeaningCnt || FIRST_AMOUNT}个`}
            disabled={model.completed}
            onPress={() => this.emit('onPressLeaning')}
          />
        </Card>
        <Card>
          <Row
            title="学习强度"
            value={model.getMode()?.strengthMode}
            onPress={() => this.emit('onPressLeaningModel')}
          />
        </Card>
        <Card>
          <Row title="筛选课程包题型" onPress={() => this.emit('onPressScreenCourse')} />
        </Card>
        {this.renderForecast(model)}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  forecast: { ...ViewProps.TEXT_NOTE, margin: ViewProps.SPACE },
  days: { color: ViewProps.COLOR_MAIN },
});
