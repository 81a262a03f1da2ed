/*
 * Supplies sample calendars. PunchCalendar plays the parent that CommonCalendar needs: it holds
 * the date and the fold state, and a tap or the button feeds new values back. The other samples
 * pass fixed props and so stay as they are.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DApplication } from '@/framework';
import type { WidgetSample } from '../gallery';
import { Calendar } from './Calendar';
import { CommonCalendar } from './CommonCalendar';

function PunchCalendar({ start, startsFolded = false }: { start: Date; startsFolded?: boolean }) {
  const [date, setDate] = useState(start);
  const [isFold, setIsFold] = useState(startsFolded);
  // Built from start, not from the current date, so the tinted days stay put while the mark moves.
  const dates = [3, 8, 9, 10, 21].map((day) => ({ punchDate: new Date(start.getFullYear(), start.getMonth(), day) }));
  return (
    <View style={{ alignItems: 'center' }}>
      <CommonCalendar
        date={date}
        dates={dates}
        isFold={isFold}
        onPressItem={(pressed) => {
          DApplication.showToast(pressed.toLocaleString());
          setDate(pressed);
        }}
        onPressBottom={() => setIsFold(!isFold)}
      />
    </View>
  );
}

/**
 * One array kept outside the render function, so the dates prop keeps its identity between
 * renders.
 */
const noDates: [] = [];

/**
 * Month numbers count from 0: 9 is October, which needs six rows in 2022.
 */
export const gallery: WidgetSample[] = [
  { title: '打卡日历，六行', render: () => <PunchCalendar start={new Date(2022, 9, 20, 10, 30)} /> },
  { title: '收起', render: () => <PunchCalendar startsFolded start={new Date(2024, 2, 20, 10, 30)} /> },
  {
    title: '没有记录，没有按钮，四行',
    render: () => (
      <View style={{ alignItems: 'center' }}>
        <CommonCalendar date="2026-02-28" dates={noDates} />
      </View>
    ),
  },
  { title: '基本日历', render: () => <Calendar date="2024-05-01" /> },
  { title: '基本日历，收起', render: () => <Calendar isFold date="2024-05-22" /> },
];
