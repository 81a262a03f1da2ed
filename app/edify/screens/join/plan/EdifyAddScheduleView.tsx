import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import type { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import { EdifyPlanNewModel } from '../../../records/EdifyPlanNewModel';
import { COURSES_TAKEN, ConflictBanner } from '../../../widgets/ConflictBanner';
import { EdifySettingRow } from '../../../widgets/EdifySettingRow';
import { SettingsCard } from '../../../widgets/SettingsCard';
import { EdifyCourseNewCell } from './EdifyCourseNewCell';
import { PLAN_NOTE } from './planNote';

interface AddScheduleEvents {
  onPressAdjust: [course: EdifyCoursePlanModel];
  onPressSure: [];
}

export class EdifyAddScheduleView extends BasePageView<object, AddScheduleEvents, { plan: EdifyPlanNewModel }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('加入熏听');
  override state = { plan: new EdifyPlanNewModel() };

  reloadData(fields: { plan: EdifyPlanNewModel }): void {
    this.setState(fields);
  }

  override renderChildren(): ReactNode {
    const { plan } = this.state;
    const courses = plan.noRepetResources;
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="确定" onPress={() => this.emit('onPressSure')} />
          </BottomBar>
        }
      >
        {courses.some((course) => course.hasConflict) && <ConflictBanner text={COURSES_TAKEN} />}
        <SettingsCard>
          <EdifySettingRow title="课程名称" content={plan.name} />
          <EdifySettingRow title="预计熏陶天数" content={plan.getMaxDurationDays()} />
        </SettingsCard>
        <Card isPadded>
          <Text style={ViewProps.TEXT_HEADING}>课程计划</Text>
          <Text style={styles.note}>{PLAN_NOTE}</Text>
          {courses.map((course) => (
            <EdifyCourseNewCell
              key={course.uid}
              title={course.name}
              detail={`每周${course.weekdays.length}节课`}
              image={G_URI_IMAGE(course.coverUrl)}
              showError={course.hasConflict}
              coursePlanModel={course}
              onPressBtn={() => this.emit('onPressAdjust', course)}
            />
          ))}
        </Card>
      </Page>
    );
  }
}

const styles = StyleSheet.create({ note: { ...ViewProps.TEXT_NOTE, marginTop: 8 } });
