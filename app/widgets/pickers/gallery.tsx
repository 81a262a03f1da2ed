/*
 * Builds the samples of the pickers for the widget gallery. The first sample has a button for each
 * promise-based picker, the next ones show a picker in the page with a button that slides the same
 * element up from the bottom, and the last is a bare time wheel. The answers of the pickers end in
 * one toast helper.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { type BaseController, DApplication } from '@/framework';
import { deviceTime } from '@/framework/utils/zones';
import { NButton } from '../basic/NButton';
import { openerSample } from '../facade/OpenerButtons';
import type { WidgetSample } from '../gallery';
import { DatePicker } from './DatePicker';
import { DateWheel } from './DateWheel';
import { MulPicker } from './MulPicker';
import { NumberPicker } from './NumberPicker';
import { pickChoice } from './pickChoice';
import { pickDuration } from './pickDuration';
import type { PickerItem } from './pickerColumns';
import { pickNumber } from './pickNumber';
import { pickPeriod } from './pickPeriod';
import { pickTimeOfDay } from './pickTimeOfDay';
import { SolePickerView } from './SolePickerView';
import { TimeSpanPickerView } from './TimeSpanPickerView';

/**
 * JSON keeps the type visible: the text "30" appears with its quotes, the number 30 without.
 */
const tell = (value: unknown): void =>
  DApplication.showToast(value instanceof Date ? value.toLocaleString() : JSON.stringify(value));

/**
 * The last row is `to` only when the steps land on it: 5 to 50 by 5 gives 45 / 5 + 1 = 10 rows.
 * Values are strings, the label adds the unit.
 */
const numbers = (from: number, to: number, step: number, unit: string): PickerItem[] =>
  Array.from({ length: Math.floor((to - from) / step) + 1 }, (_, row) => ({
    value: String(from + row * step),
    label: `${from + row * step}${unit}`,
  }));

/**
 * One list for each column; `parsentValue` holds the `value` of a row in the list before. So 121
 * belongs to 12, and 12 to 1, which is the path that the sample starts on. Row 3 has nothing under
 * it.
 */
const regions: PickerItem[][] = [
  [
    { value: 1, label: '贵州省' },
    { value: 2, label: '内蒙古自治区' },
    { value: 3, label: '台湾省' },
  ],
  [
    { value: 11, label: '贵阳市', parsentValue: 1 },
    { value: 12, label: '黔西南布依族苗族自治州', parsentValue: 1 },
    { value: 21, label: '呼和浩特市', parsentValue: 2 },
  ],
  [
    { value: 111, label: '南明区', parsentValue: 11 },
    { value: 112, label: '云岩区', parsentValue: 11 },
    { value: 121, label: '兴义市', parsentValue: 12 },
    { value: 211, label: '新城区', parsentValue: 21 },
  ],
];

/**
 * These elements are made once, when the module loads, so `deviceTime()` is read then and not each
 * time a sample is shown.
 */
const pickers: Record<string, ReactElement> = {
  '日期，从今天起': <DatePicker title="开始日期" onConfirmPress={tell} />,
  '日期，没有下限，到今天为止': (
    <DatePicker minDate={null} maxDate={deviceTime()} value="2024-02-29" title="宝宝生日" onConfirmPress={tell} />
  ),
  '时间，每30分钟': (
    <DatePicker mode="time" minDate="2020-01-01" minuteStep={30} value="2024-05-01 08:30:00" onConfirmPress={tell} />
  ),
  日期和时间: <DatePicker mode="datetime" onConfirmPress={tell} />,
  月份: <DatePicker mode="month" minDate="2020-01-01" maxDate={deviceTime()} onConfirmPress={tell} />,
  年份: <DatePicker mode="year" minDate={null} onConfirmPress={tell} />,
  '省、市、县': <MulPicker cascade data={regions} initValue={[1, 12, 121]} title="选择地区" onOk={tell} />,
  防疲劳: (
    <NumberPicker
      isAntiFatigue
      title="防疲劳模式"
      data={[numbers(10, 60, 10, '分钟'), numbers(10, 60, 10, '分钟')]}
      initValue={['30', '10']}
      onOk={tell}
    />
  ),
  '数量，起始值不在范围内': (
    <NumberPicker title="每天学习的新单词" data={[numbers(5, 50, 5, '个')]} initValue={['63']} onOk={tell} />
  ),
  '天数，很长的一列': <SolePickerView data={numbers(15, 365, 1, '')} initValue={200} onOk={tell} />,
  时间段: (
    <TimeSpanPickerView
      hourCount={24}
      initHour={0}
      interval={1}
      startTime={{ hour: 21, minute: 30 }}
      endTime={{ hour: 6, minute: 45 }}
      onEnterPress={(start, end) => tell([start, end])}
    />
  ),
  '时间段，默认': <TimeSpanPickerView onEnterPress={(start, end) => tell([start, end])} />,
};

const LIMITS = [
  { value: 0, label: '允许' },
  { value: 1, label: '始终禁止' },
  { value: 2, label: '限时段使用' },
];

/** The short calls for settings and rules. */
const picks = {
  // Value 2 is matched by its text and stands on the third row.
  选项: (page: BaseController) => pickChoice(page, { title: '使用限制', choices: LIMITS, value: 2 }),
  数字: (page: BaseController) => pickNumber(page, { title: '使用时长', from: 15, to: 45, unit: '分钟', value: 30 }),
  // Times of day are seconds since midnight: 8 * 3600 is 08:00.
  时刻: (page: BaseController) => pickTimeOfDay(page, { title: '开始时间', value: 8 * 3600, minuteStep: 30 }),
  // Without a value and left at zero, this answers undefined after its own toast, so the toast for
  // no choice follows.
  时长: (page: BaseController) => pickDuration(page, { title: '每日使用时长', refuseZero: '使用时长不能为0' }),
  时间段: (page: BaseController) =>
    pickPeriod(page, {
      value: [8 * 3600, 10 * 3600],
      // Gives the toast text or false. Equal times are refused as well, as the test is `<=`.
      refuse: ([start, end]) => end <= start && '结束时间不能早于开始时间',
    }),
};

/**
 * The element is used in two places, and React mounts each one with its own state: turning the
 * wheel in the page doesn't turn the one in the sheet.
 */
function renderPicker(picker: ReactElement, controller: BaseController) {
  return (
    <View>
      {picker}
      <NButton
        isBordered
        text="从底部弹出"
        style={styles.open}
        onPress={() => void controller.showBottomToggle({ children: picker })}
      />
    </View>
  );
}

/**
 * The `??` replaces only a missing answer. Choice 0 is a real answer, which `||` would report as
 * nothing chosen.
 */
export const gallery: WidgetSample[] = [
  openerSample(
    '设置和规则用的选择器',
    Object.fromEntries(
      Object.entries(picks).map(([name, pick]) => [
        name,
        (page: BaseController) => void pick(page).then((answer) => tell(answer ?? '没有选择')),
      ]),
    ),
  ),
  ...Object.entries(pickers).map(([title, picker]) => ({
    title,
    render: (controller: BaseController) => renderPicker(picker, controller),
  })),
  {
    title: '页面里的时间滚轮',
    // Months count from 0 in this constructor, so 4 is May, and the wheel starts at 07:05.
    render: () => <DateWheel mode="time" date={new Date(2024, 4, 1, 7, 5)} onDateChange={() => {}} />,
  },
];

const styles = StyleSheet.create({
  open: { width: 160, height: 36, marginTop: 12, alignSelf: 'center' },
});
