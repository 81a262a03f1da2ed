/*
 * Opens sheets through `UIKit` on a simulated screen, taps them by their texts or labels, and
 * compares what the callbacks received. All callbacks write to one shared array that is emptied
 * when a page is opened, so a test opens its page before its first sheet. Waiting for the slide
 * after opening and closing matters too, since a sheet on its way out no longer answers.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { UIKit } from '../UIKit';

const answers: unknown[] = [];
/**
 * Each argument becomes an entry of its own, so a callback with a start and an end adds two.
 * `void` hides the length that `push` returns.
 */
const keep = (...values: unknown[]) => void answers.push(...values);
/**
 * The route added last, looked up anew at each call because each test opens its own page.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1)!;
/** The time that a sheet takes to slide in or out. */
const slide = (open?: () => unknown) => settle(open, 350);
/**
 * For taps that take a sheet away: without the wait, the next step would meet the sheet still
 * sliding.
 */
const tapAndClose = async (name: string) => {
  await tap(name);
  await slide();
};

/**
 * Titles in the order on screen. The anchors and the fixed number of characters keep longer labels
 * out.
 */
const rows = () => screen.queryAllByLabelText(/^(周.|单次|删除..)$/).map(({ props }) => props.accessibilityLabel);
/**
 * Reads the state given to screen readers, not the picture of the mark.
 */
const marked = () =>
  screen
    .queryAllByLabelText(/^(周.|单次|删除..)$/)
    .filter(({ props }) => props.accessibilityState.checked)
    .map(({ props }) => props.accessibilityLabel);

const openPage = () => {
  // Emptied in place, because `keep` writes to this very array.
  answers.length = 0;
  return openScreen('Example');
};

test('an action sheet reports the record of the button, also of one that looks like cancel', async () => {
  await openPage();
  const buttons = [
    { id: 1, title: '编辑', disabled: true },
    { id: 2, title: '取消' },
  ];
  await slide(() => UIKit.showActionSheet(page(), buttons, keep));
  await tap('编辑');
  // Both the record's own button and the sheet's cancel button read 取消; the record's comes first.
  const [own, cancel] = screen.getAllByText('取消');
  await slide(async () => {
    await fireEvent.press(own!);
    // The sheet is still sliding out: its other buttons are dead.
    await fireEvent.press(cancel!);
  });
  // One entry proves two things: the disabled 编辑 gave no answer, and neither did the second press
  // during the slide.
  expect(answers).toEqual([buttons[1]]);
  await slide(() => UIKit.showActionSheet(page(), [], keep));
  // An empty list leaves not even a cancel button on the screen.
  expect(screen.queryByText('取消')).toBeNull();
});

test('the next sheet can open while the last one slides out, and survives taps on it', async () => {
  await openPage();
  // Serves as the callback of the first sheet, so the second one opens while the first is being
  // answered.
  const next = () => UIKit.showActionSheet(page(), [{ title: 'b' }], keep);
  await slide(() => UIKit.showActionSheet(page(), [{ title: 'a' }], next));
  // Fetched while only the first sheet is there; pressed after the second was asked for, it must
  // not close that one.
  const [cancel] = screen.getAllByText('取消');
  await slide(async () => {
    await fireEvent.press(screen.getByText('a'));
    await fireEvent.press(cancel!);
  });
  expect(screen.queryByText('a')).toBeNull();
  await tapAndClose('b');
  expect(answers).toEqual([{ title: 'b' }]);
});

test('picked photos, a video and a camera without a picture are told apart', async () => {
  const { host } = await openPage();
  // Leaving the camera rejects; the sheet is expected to report this as `[null]` instead of
  // failing.
  const openCamera = () => Promise.reject(new Error('cancelled'));
  // Only the camera is replaced, so both album choices still use the simulated picker.
  Object.assign(host.phone, { mediaPicker: { ...host.phone.mediaPicker, openCamera } });
  for (const name of ['从手机相册选择图片', '从手机相册选择视频', '拍照']) {
    await slide(() => UIKit.showImageActionSheet(page(), keep));
    await tapAndClose(name);
  }
  const picked = [expect.objectContaining({ path: expect.any(String) })];
  // Each choice adds two entries, the list of files and a number for the kind: 1 for pictures, 2
  // for a video, 3 for the camera.
  expect(answers).toEqual([picked, 1, picked, 2, [null], 3]);
});

// The ids come out of row order, one of them as text. The answers must be numbers in row order:
// [0, '6'] becomes [6, 0], Saturday before Sunday.
test.each([
  ['showWeekSheet', { selectIds: [0, '6'] }, ['周六', '周日'], [6, 0]],
  ['showWeekNewSheet', { selectIds: [2, 1] }, ['周一', '周日'], [2, 1]],
] as const)('%s answers in the order of its rows', async (operation, options, expectedMarks, expected) => {
  await openPage();
  await slide(() => UIKit[operation](page(), options, keep));
  expect(marked()).toEqual(expectedMarks);
  await tapAndClose('确定');
  expect(answers).toEqual([expected]);
});

test('a week sheet offers only the days that can be selected, and needs one', async () => {
  await openPage();
  await slide(() => UIKit.showWeekNewSheet(page(), { canSelectDays: [2, 4] }, keep));
  expect(rows()).toEqual(['周一', '周三']);
  await tap('确定');
  // With nothing marked 确定 is disabled; had it answered, an empty list would be here.
  expect(answers).toEqual([]);
  await tap('周三');
  await tapAndClose('确定');
  expect(answers).toEqual([[4]]);
});

test('in a list of its own the row with the id 0 excludes the others', async () => {
  await openPage();
  // The index serves as the id, so 单次 gets 0.
  const datas = ['单次', '周一', '周二'].map((title, id) => ({ id, title }));
  await slide(() => UIKit.showWeekSheet(page(), { datas }, keep));
  await tap('周一');
  await tap('周二');
  expect(marked()).toEqual(['周一', '周二']);
  await tap('单次');
  expect(marked()).toEqual(['单次']);
  // The other direction: marking a day must clear 单次.
  await tap('周二');
  expect(marked()).toEqual(['周二']);
});

test('the general sheet answers with the row, or with the ids of several', async () => {
  await openPage();
  const datas = [
    { id: 1, title: '删除当天' },
    { id: 2, title: '删除所有' },
  ];
  // The text '1' has to mark the row with the number 1, whose mark then moves to the row tapped
  // next.
  await slide(() => UIKit.showBottomGeneralDialog(page(), { datas, defaultSelect: ['1'] }, keep));
  await tap('删除所有');
  expect(marked()).toEqual(['删除所有']);
  await tapAndClose('确定');
  await slide(() => UIKit.showBottomGeneralDialog(page(), { isMultipleSelect: true }, keep));
  await tap('周日');
  await tap('周一');
  await tapAndClose('确定');
  // The first answer is the sheet's own copy of the row, hence the added `isSelected`. The second
  // follows the rows, Monday 1 before Sunday 0, although Sunday was tapped first.
  expect(answers).toEqual([{ id: 2, title: '删除所有', isSelected: true }, [1, 0]]);
});

test('an app is only installed after its agreements were accepted', async () => {
  await openPage();
  const datas = { name: 'App', size: 524_288, status: 'WAITING_INSTALL' };
  await slide(() => UIKit.showApplicationInstallSheet(page(), { datas }, ({ type }) => keep(type)));
  // 524,288 bytes are half of 1,048,576.
  expect(screen.getByText('0.50MB')).toBeOnTheScreen();
  // Tapped before the agreements were accepted, so it must not add a `toUpgrade`; the one expected
  // below comes from the last tap.
  await tap('WIFI下载安装');
  await tap('《隐私政策》');
  await tap('阅读并同意');
  await tapAndClose('WIFI下载安装');
  expect(answers).toEqual(['toPrivacy', 'toUpgrade']);
});

test.each(['取消', '关闭'])('leaving the share sheet with "%s" calls back', async (way) => {
  await openPage();
  await slide(() => UIKit.showShareView(page(), [], keep, () => keep('left')));
  expect(screen.getByText('朋友圈')).toBeOnTheScreen();
  await tapAndClose(way);
  expect(answers).toEqual(['left']);
  expect(screen.queryByText('朋友圈')).toBeNull();
});

test('a time picker stays open until the screen accepts the time', async () => {
  await openPage();
  await slide(() => UIKit.showTimeSpanPicker(page(), {}, keep));
  await tap('确定');
  // With no options the span runs from 5:00 to 8:00; start and end arrive as two arguments and so
  // as two entries.
  expect(answers).toEqual([
    { hour: 5, minute: 0 },
    { hour: 8, minute: 0 },
  ]);
  // This tap needs the sheet to be open still, after 确定 has already answered.
  await tapAndClose('取消');
  expect(screen.queryByText('开始时间')).toBeNull();
});

test('a region is given as the records of its levels', async () => {
  await openPage();
  await slide(() => UIKit.showAddressPicker(page(), { callback: keep }));
  await tapAndClose('确定');
  // The levels come as one list in a single argument, so they are one entry.
  const [province, city, county] = answers[0] as { value: number; parsentValue?: number }[];
  expect(city?.parsentValue).toBe(province?.value);
  expect(county?.parsentValue).toBe(city?.value);
});

test('days are numbers, 15 at first, and never outside the range', async () => {
  await openPage();
  await slide(() => UIKit.showDayPicker(page(), { callback: keep }));
  await tapAndClose('确定');
  // 40 lies above `max`, so the picker has to answer 30.
  await slide(() => UIKit.showDayPicker(page(), { defaultValue: 40, min: 1, max: 30, callback: keep }));
  await tapAndClose('确定');
  expect(answers).toEqual([15, 30]);
});
