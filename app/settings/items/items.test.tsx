/*
 * Runs the option items on a real screen of the app and checks what they draw and what they
 * report. The helper show opens the screen, replaces the consumer's handler with one that records
 * and agrees, and loads the given options under one root group. The tests then tap or send touch
 * events and compare the screen and the reports. Both page and reports are shared by the tests and
 * set afresh by show, so it has to run before anything reads them.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { DApplication } from '@/framework';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import type { BaseOption } from '../options/BaseOption';
import { CheckableGroupOption } from '../options/CheckableGroupOption';
import { CheckableOption, ImageCheckableOption } from '../options/CheckableOption';
import { DefOption, DefStyle } from '../options/DefOption';
import { GroupOption, GroupStyle } from '../options/GroupOption';
import { ImageButtonsOption } from '../options/ImageButtonsOption';
import { SliderOption } from '../options/SliderOption';
import { SortableOption } from '../options/SortableOption';
import { TextInputOption } from '../options/TextInputOption';
import { TitleButtonOption } from '../options/TitleButtonOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import { OptionBuilder } from '../tasks/OptionBuilder';
import { mapValueToRange } from './SliderOptionItem';

/**
 * The controller that was opened last, set by show. Tests replace its handler to play a consumer
 * that refuses.
 */
let page: BaseSettingController;
/** What the consumers of all options were told. */
const reports: { option: BaseOption; mutualEvent: string }[] = [];

/**
 * The screen must be open before its controller can be found in the route map. The list of reports
 * is emptied in place, so that the handler and the tests go on using the same one.
 */
async function show(...children: BaseOption[]) {
  await openScreen('SettingDemo');
  page = [...DApplication.getRouteMap().values()].at(-1) as unknown as BaseSettingController;
  reports.length = 0;
  page.onHandleOptionMutual = async (mutual) => {
    reports.push(mutual);
    return true;
  };
  await settle(() => page.reloadSettingViewData('option', GroupOption.create({ children })));
}

// Covers rounding down, halves that go up (3.5 steps to 40, 8.5 to 90), values outside the range,
// and a last step that would overshoot: 100 by 40 would be 120 and stays 100.
test.each([
  [34, 0, 100, 10, 30],
  [35, 0, 100, 10, 40],
  [110, 0, 100, 10, 100],
  [85, 0, 100, 10, 90],
  [4, 20, 100, 1, 20],
  [100, 0, 100, 40, 100],
])('%d between %d and %d in steps of %d is %d', (value, min, max, step, result) =>
  expect(mapValueToRange(value, min, max, step)).toBe(result),
);

test('rows show what is there: no empty values, several lines, a note only with its text', async () => {
  await show(
    DefOption.create({ name: '空', value: 0 }),
    DefOption.create({ name: '两行', valueConvertor: () => ['周一', '18:00'] }),
    DefOption.create({ name: '没有说明', remarksArray: [{ text: '不显示' }] }),
    DefOption.create({ name: '有说明', remark: '原文', remarksArray: [{ text: '彩色', color: '#f00' }] }),
  );
  // A value of 0 leaves no text. Coloured remarks need a remark to be shown at all, and then take
  // the place of its plain text.
  expect([screen.queryByText('0'), screen.queryByText('不显示'), screen.queryByText('原文')]).toEqual([
    null,
    null,
    null,
  ]);
  expect(screen.getByText('彩色')).toBeOnTheScreen();
  // The first line has the dark colour and the second the grey one.
  const colors = ['周一', '18:00'].map((text) => StyleSheet.flatten(screen.getByText(text).props.style).color);
  expect(colors).toEqual(['#26323F', '#7A8A99']);
});

test('a joined group is rounded at its ends, fixed corners stay, and items apart are round', async () => {
  const fixed = DefStyle.create({ fixBorderRadii: [15, 15] });
  // Climbs from the text to the nearest view with a minHeight, which is the row, and returns its
  // two left corners.
  const rowOf = (name: string) => {
    let view = screen.getByText(name).parent;
    while (StyleSheet.flatten(view!.props.style)?.minHeight === undefined) view = view!.parent;
    const style = StyleSheet.flatten(view!.props.style);
    return [style.borderTopLeftRadius, style.borderBottomLeftRadius];
  };
  const rows = (...names: string[]) => names.map((name) => DefOption.create({ name }));
  await show(
    GroupOption.create({
      children: [
        ...rows('上', '中'),
        DefOption.create({ name: '藏', visible: false }),
        DefOption.create({ name: '下', viewStyle: fixed }),
      ],
    }),
    GroupOption.create({ viewStyle: GroupStyle.create({ itemSparator: 15 }), children: rows('甲', '乙') }),
    GroupOption.create({ children: rows('独') }),
  );
  // "下" fixes just its top corners at 15, so the bottom one keeps the 12 of the group's end. The
  // hidden row before it leaves no gap in the rounding. With a separator each row is round by
  // itself.
  expect(['上', '中', '下', '甲', '乙', '独'].map(rowOf)).toEqual([
    [12, 0],
    [0, 0],
    [15, 12],
    [12, 12],
    [12, 12],
    [12, 12],
  ]);
});

test('a title has a button or says that the group waits; without a title there is neither', async () => {
  const button = TitleButtonOption.create({ title: '添加', waitApply: true });
  await show(
    GroupOption.create({ title: '有按钮', titleButton: button }),
    GroupOption.create({ title: '在等待', waitApply: true }),
    GroupOption.create({ titleButton: TitleButtonOption.create({ title: '看不见' }) }),
  );
  expect(screen.getByText('添加(等待设备响应)')).toBeOnTheScreen();
  // The texts are matched whole, so the button's longer text doesn't count and the one match is
  // the group that waits. A button in a group without a title isn't drawn.
  expect([screen.queryByText('等待设备响应'), screen.queryByText('看不见')]).toEqual([expect.anything(), null]);
  await tap('添加(等待设备响应)');
  expect(reports).toMatchObject([{ option: { id: button.id }, mutualEvent: button.mutualEvent }]);
});

test('checks: one or several, not when the group is closed, and back when the consumer refuses', async () => {
  const choices = (...names: string[]) => names.map((name, value) => CheckableOption.create({ name, value }));
  const isChecked = (role: 'radio' | 'checkbox', name: string) =>
    screen.queryByRole(role, { name, checked: true }) !== null;
  await show(
    CheckableGroupOption.create({ children: choices('小', '大') }),
    CheckableGroupOption.create({ isMultiMode: true, children: choices('片头', '片尾') }),
    CheckableGroupOption.create({ checkable: false, children: choices('关') }),
  );
  // "大" takes the mark from "小" because that group allows one choice, while "片头" and "片尾" can both
  // be checked.
  for (const name of ['小', '大', '片头', '片尾']) await tap(name);
  expect([isChecked('radio', '小'), isChecked('radio', '大')]).toEqual([false, true]);
  expect([isChecked('checkbox', '片头'), isChecked('checkbox', '片尾')]).toEqual([true, true]);
  expect(screen.getByRole('radio', { name: '关' })).toBeDisabled();
  // A radio that is already chosen can't be pressed again, just like one in a closed group.
  expect(screen.getByRole('radio', { name: '大' })).toBeDisabled();
  expect(reports).toHaveLength(4);

  // This consumer refuses, so the tap on "小" must end with "大" checked again.
  page.onHandleOptionMutual = async () => false;
  await tap('小');
  expect([isChecked('radio', '小'), isChecked('radio', '大')]).toEqual([false, true]);
});

test('a slider takes the value under the finger, wherever its page has moved since it was drawn', async () => {
  await show(SliderOption.create({ value: 60, nameConvertor: () => '亮度' }));
  const bar = () => screen.getByLabelText('亮度');
  const touch = (pageX: number, locationX: number) => ({ nativeEvent: { pageX, locationX } });
  // The bar has no size in a test until it gets a layout. 220 less a margin of 10 at each end
  // leaves a track of 200.
  await fireEvent(bar(), 'layout', { nativeEvent: { layout: { width: 220 } } });
  // The left edge is 160 - 60 = 100. The move then carries a locationX of 0 that must be ignored:
  // (260 - 100 - 10) / 200 = 0.75, hence 75.
  await fireEvent(bar(), 'responderGrant', touch(160, 60));
  await fireEvent(bar(), 'responderMove', touch(260, 0));
  // The bar already shows the dragged value, but nothing is reported before the release.
  expect([bar().props['aria-valuenow'], reports]).toEqual([75, []]);
  await settle(() => fireEvent(bar(), 'responderRelease'));
  expect(reports).toMatchObject([{ option: { value: 75 }, mutualEvent: SettingEnums.OptionMutual.SlideEnd }]);

  // The phone takes the finger for something else on the way.
  await fireEvent(bar(), 'responderGrant', touch(120, 20));
  // The touch at 120 stood for 0.05 of the bar. Once it is taken away, the value is 75 again and
  // no second report follows.
  await settle(() => fireEvent(bar(), 'responderTerminate'));
  expect([bar().props['aria-valuenow'], reports.length]).toEqual([75, 1]);
});

test('a text is reported as it is typed, and stays whatever the page answers', async () => {
  await show(TextInputOption.create({ subName: '留言', value: '旧的' }));
  const box = () => screen.getByLabelText('留言');
  // Refuses everything but still records, to show that a refusal doesn't wipe the text.
  page.onHandleOptionMutual = async (mutual) => {
    reports.push(mutual);
    return false;
  };
  await settle(() => fireEvent.changeText(box(), '捡到请联系我'));
  expect(reports).toMatchObject([{ option: { value: '捡到请联系我' } }]);
  expect(box().props.value).toBe('捡到请联系我');
  // One character more than the limit: 181 go in and 180 stay.
  await settle(() => fireEvent.changeText(box(), '谢'.repeat(181)));
  expect(box().props.value).toBe('谢'.repeat(180));
});

test('cards and sortable rows report what was pressed', async () => {
  // Both rows have an icon, so that showLeft alone decides whether it is drawn as a button.
  class Removable extends SortableOption {
    override getLeftIcon = () => 'icon_setting_delete.png' as const;
  }
  await show(
    ImageButtonsOption.create({ name: '授权', ext: [{ name: '立即注册' }, { name: '解除授权' }] }),
    ImageCheckableOption.create({ name: '星空', isImageClickable: true }),
    ImageCheckableOption.create({ name: '草地' }),
    Removable.create({ name: '可删', showLeft: true }),
    Removable.create({ name: '不可删' }),
  );
  for (const name of ['解除授权', '星空', '可删']) await tap(name);
  const { ClickImageCheckableOption, ClickSortLeftIcon } = SettingEnums.OptionMutual;
  // A card button without a mutualEvent of its own reports its name. The picture and the left icon
  // report fixed events.
  expect(reports.map(({ mutualEvent }) => mutualEvent)).toEqual([
    '解除授权',
    ClickImageCheckableOption,
    ClickSortLeftIcon,
  ]);
  // Without isImageClickable or showLeft there is no button to press.
  expect([screen.queryByRole('button', { name: '草地' }), screen.queryByRole('button', { name: '不可删' })]).toEqual([
    null,
    null,
  ]);
});

// An unknown view type must fail with its number in the message. The builder's part checks that
// null in place of an array leaves children undefined.
test('an option that no item draws names itself', async () => {
  await show();
  // The cast opens a method that the type of viewPage doesn't offer here.
  const view = page.viewPage as unknown as { getOptionItemByViewType(type: number, ...others: unknown[]): void };
  expect(() => view.getOptionItemByViewType(9999, null, {})).toThrow('未知的viewType:9999 请重写该方法处理');
  expect(
    OptionBuilder.builder(GroupOption)
      .setArray('children', null, () => DefOption.create())
      .build().children,
  ).toBe(undefined);
});
