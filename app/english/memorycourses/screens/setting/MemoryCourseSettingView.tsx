/*
 * Shows the limit of reviews as a row to press and the other settings as switches. Nothing is
 * changed here: each action sends an event, and the row follows the value in the state.
 */
import type { ReactNode } from 'react';
import { MemoryCourseSetting, NO_LIMIT } from '@/domain/deviceSettings/MemoryCourseSetting';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { ValuePageView } from '@/widgets/pages/ValuePageView';

interface MemoryCourseSettingEvents {
  onPressReviewCnt: [limit: number];
  /**
   * Holds just the field that was switched.
   */
  postSetting: [change: Partial<MemoryCourseSetting>];
}

/**
 * Used for the row here and for the labels of the picker, so both show a limit alike: 30 becomes
 * "30个".
 */
export const describeLimit = (limit: number): string => (limit === NO_LIMIT ? '无限制' : `${limit}个`);

/**
 * The first entry is the name of the field, used both to read the setting and to post it. "as
 * const" keeps these names literal, so a wrong one fails to compile.
 */
const SWITCHES = [
  ['autoRead', '自动读题', '仅限一、二年级课程'],
  ['autoSkip', '自动跳题', '跳过解析，到下一题'],
  ['forbidSet', '课程设置禁用', '禁止孩子误删课程和修改学习参数'],
] as const;

export class MemoryCourseSettingView extends ValuePageView<MemoryCourseSetting, object, MemoryCourseSettingEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Mirelo课程设置');

  override renderChildren(): ReactNode {
    // Before a value has loaded, a new setting supplies its defaults, so the rows can be drawn.
    const { value: setting = new MemoryCourseSetting() } = this.state;
    const { reviewLimit } = setting;
    return (
      <Page {...this.loading}>
        <Card>
          <Row
            title="复习数限制"
            value={describeLimit(reviewLimit)}
            onPress={() => this.emit('onPressReviewCnt', reviewLimit)}
          />
        </Card>
        {SWITCHES.map(([name, title, lines]) => (
          <Card key={name}>
            <Row
              title={title}
              lines={lines}
              isOn={setting[name]}
              onSwitch={(isOn) => this.emit('postSetting', { [name]: isOn })}
            />
          </Card>
        ))}
      </Page>
    );
  }
}
