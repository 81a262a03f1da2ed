/*
 * Draws the courses of a plan that is about to be joined, one cell for each course in the plan's
 * list. The plan comes in through the state, and the two kinds of button only emit events, the
 * adjust one together with the course of its cell. Nothing is changed or sent from here.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import { EdifyPlanNewModel } from '../../../records/EdifyPlanNewModel';
import { COURSES_TAKEN } from '../../../widgets/ConflictBanner';
import { CoursePlanPage } from '../../../widgets/CoursePlanPage';
import { EdifyCourseNewCell } from './EdifyCourseNewCell';

interface AddScheduleEvents {
  onPressAdjust: [course: EdifyCoursePlanModel];
  onPressSure: [];
}

export class EdifyAddScheduleView extends StatePageView<object, AddScheduleEvents, { plan: EdifyPlanNewModel }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('加入熏听');
  /**
   * An empty model rather than none, so the first render can read the name and the courses without
   * a check.
   */
  override state = { plan: new EdifyPlanNewModel() };

  override renderChildren(): ReactNode {
    const { plan } = this.state;
    // One course with `hasConflict` is enough for the banner; with none, `conflict` is false.
    const courses = plan.noRepetResources;
    return (
      <CoursePlanPage
        name={plan.name}
        days={plan.getMaxDurationDays()}
        conflict={courses.some((course) => course.hasConflict) && COURSES_TAKEN}
        onPressSure={() => this.emit('onPressSure')}
      >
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
      </CoursePlanPage>
    );
  }
}
