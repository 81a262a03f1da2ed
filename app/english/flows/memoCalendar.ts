import dayjs from 'dayjs';
import { EnglishApi } from '../api/EnglishApi';
import { CalendarEntity } from '../records/CalendarEntity';

/** For a `ChosenDay`: when the child has learned with the Memoro device. */
export const memoCalendar = {
  earliest: '2021-04-01',
  loadMonth: async (day: string): Promise<CalendarEntity[]> => {
    const { calendars } = (await EnglishApi.getMemoCourseCalendar(dayjs(day).format('YYYY-MM'))).data ?? {};
    return CalendarEntity.entitysWithArray(calendars?.filter(({ learning }) => learning));
  },
};
