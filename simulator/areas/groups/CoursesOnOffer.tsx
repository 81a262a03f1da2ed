/*
 * Lists the first courses on offer, each row leading to its detail, and ends with a row that leads
 * to more. It draws nothing unless the page code is coursePage.
 */
import { RouteRow } from '../../phone/RouteRow';
import type { NativePageProps } from '../SimulatedArea';
import { coursesOnOffer, GROUP_CARD } from './catalogue';

const SHOWN = 6;

/** The host's page of courses to join. */
export const CoursesOnOffer = ({ params }: NativePageProps) =>
  params.pageCode === 'coursePage' && (
    <>
      {coursesOnOffer.slice(0, SHOWN).map(({ uid, name }) => (
        <RouteRow key={uid} title={name} routeName="GroupCourseDetail" params={{ uid }} />
      ))}
      <RouteRow title="更多课程" routeName="GroupCardMore" params={{ uid: GROUP_CARD, title: '打卡课程' }} />
    </>
  );
