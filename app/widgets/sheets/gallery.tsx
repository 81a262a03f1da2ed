/*
 * Collects functions that each open one sheet or picker on the page they get, and turns them into
 * gallery samples in four groups. Most callbacks pass their answer to `tell`. The data also
 * reaches special cases, such as a disabled action, a long list and a row that excludes the
 * others.
 */
import { type Openers, openerSample, tell } from '../facade/OpenerButtons';
import { showImageShareSheet } from '../flows/shareImage';
import type { WidgetSample } from '../gallery';
import { UIKit } from '../UIKit';

/**
 * Ids count from 1 in the order of the titles, so `defaultSelect: [1]` below marks the first row.
 */
const numbered = (titles: readonly string[]) => titles.map((title, index) => ({ id: index + 1, title }));

const actions: Openers = {
  操作: (page) =>
    UIKit.showActionSheet(
      page,
      [
        { id: 1, title: '编辑' },
        { id: 2, title: '移动到其他文件夹', disabled: true },
        { id: 3, title: '删除', textColor: '#FF7040' },
      ],
      tell,
    ),
  很多操作: (page) =>
    UIKit.showActionSheet(page, numbered(Array.from({ length: 24 }, (_, row) => `第${row + 1}单元的全部内容`)), tell),
  选择图片或视频: (page) => UIKit.showImageActionSheet(page, tell),
};

/**
 * `size` is in bytes: 48,234,496 is 46 times 1,048,576, so 46MB.
 */
const APP = {
  iconUrl: '',
  name: '汉字乐园',
  info: '每天十分钟，轻松认识两千个常用汉字',
  size: 48_234_496,
  version: '2.3.0',
  versionInfo: '· 新增拼音闯关\n· 修复部分设备无法播放声音的问题',
};

const choices: Openers = {
  // In this sheet 0 is Sunday and 6 is Saturday. The next one counts Sunday as 1, so its 2 and 4
  // are Monday and Wednesday.
  星期: (page) => UIKit.showWeekSheet(page, { selectIds: [0, 6] }, tell),
  '星期，部分可选': (page) => UIKit.showWeekNewSheet(page, { canSelectDays: [2, 4] }, tell),
  // `id && id + 1` leaves the first index at 0 and moves the others up, which gives 0, 2, 3 and 4.
  // So 单次 gets the id that excludes the rest, and 周一 has the 2 that starts marked.
  自定义周期: (page) =>
    UIKit.showWeekNewSheet(
      page,
      { datas: ['单次', '周一', '周二', '周三'].map((title, id) => ({ id: id && id + 1, title })), selectIds: [2] },
      tell,
    ),
  单选: (page) =>
    UIKit.showBottomGeneralDialog(
      page,
      { title: '删除日程', datas: numbered(['删除当天', '删除所有']), defaultSelect: [1] },
      tell,
    ),
  // Without `datas` the rows are the weekdays, and the answer is a list of ids.
  多选: (page) => UIKit.showBottomGeneralDialog(page, { isMultipleSelect: true }, tell),
  安装应用: (page) => UIKit.showApplicationInstallSheet(page, { datas: { ...APP, status: 'WAITING_INSTALL' } }, tell),
  更新应用: (page) => UIKit.showApplicationInstallSheet(page, { datas: { ...APP, status: 'UPDATED' } }, tell),
  绘本语言: (page) =>
    UIKit.showAudioLanguage(page, [{ name: '中文' }, { name: '英文' }, { name: '中英双语' }], 1, tell, '立即播放'),
};

const shares: Openers = {
  // An empty list still shows the standard buttons.
  分享: (page) => UIKit.showShareView(page, [], tell, () => tell('取消')),
  分享内容: (page) => UIKit.showContentShareView(page, tell),
  分享图片: (page) => UIKit.showImageShareView(page, G_IMAGE('guide_add_time2.png'), tell),
  // `page.viewPage` is read when `getImage` is called, not when this sample is set up.
  分享页面: (page) => showImageShareSheet(page, { getImage: () => ({ view: page.viewPage }) }),
};

const pickers: Openers = {
  日期: (page) => UIKit.showDatePicker(page, { title: '开始日期' }, tell),
  时间: (page) =>
    UIKit.showTimePicker(page, { title: '提醒时间', minuteStep: 5 }, (time) => {
      tell(time);
      void page.removeBottomToggle();
    }),
  时间段: (page) =>
    UIKit.showTimeSpanPicker(page, { hourCount: 24, interval: 1, initHour: 0 }, (start, end) => {
      tell(start, end);
      // The picker stays open after 确定, which lets a screen refuse the times; a caller that
      // accepts them has to take the sheet away itself.
      void page.removeBottomToggle();
    }),
  地区: (page) => UIKit.showAddressPicker(page, { callback: tell }),
  天数: (page) => UIKit.showDayPicker(page, { callback: tell }),
  数量: (page) =>
    UIKit.showNumberPicker(page, {
      title: '每天学习的新单词',
      data: [5, 10, 15, 20].map((value) => ({ value, label: `${value}个` })),
      initValue: [10],
      onOk: tell,
    }),
};

export const gallery: WidgetSample[] = [
  openerSample('操作', actions),
  openerSample('选择', choices),
  openerSample('分享', shares),
  openerSample('时间、地区与数量', pickers),
];
