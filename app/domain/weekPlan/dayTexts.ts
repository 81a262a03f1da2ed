import { formatWeekday } from '@/framework/utils/weekdays';

/** Weekdays as texts, for either way of counting them: `order` is the one in which days follow each other. */
export function makeDayTexts(order: readonly number[], weekend: readonly number[], nameOf = formatWeekday) {
  const getLearnDays = (weekdays: readonly number[] = []): string => {
    if (weekdays.length === 2 && weekend.every((day) => weekdays.includes(day))) return '周末';
    return weekdays.map((weekday) => `${nameOf(weekday)} `).join('');
  };

  /** Three days or more in a row become one expression. */
  const handleDayArray = (weekdays?: readonly number[] | null): string => {
    if (!weekdays?.length) return '永不';
    if (weekdays.length > 7) return '每天';
    const places = weekdays.map((weekday) => order.indexOf(weekday)).sort((a, b) => a - b);
    const first = places[0]!;
    const isUnbroken = first >= 0 && places.every((place, index) => place === first + index);
    if (places.length < 3 || !isUnbroken) return getLearnDays(weekdays);
    if (places.length === 7) return '每天';
    return `${nameOf(order[first])}至${nameOf(order[places.at(-1)!])}`;
  };

  return { getLearnDays, handleDayArray };
}
