/*
 * Shows three settings of the memory courses: the daily review limit and two switches. One
 * PageRecord reads them from the server and writes changes back. Each row takes its value and its
 * way of saving from the record by field name, so a row needs no handler of its own.
 */
import { MemoryCourseSetting } from '@/domain/deviceSettings/MemoryCourseSetting';
import { SettingApi } from '../../../api/SettingApi';
import { PageRecord } from '../../../data/PageRecord';
import { recordOf } from '../../../data/readers';
import { BaseSettingController } from '../../../page/BaseSettingController';

/**
 * Stands as 999 for no limit, followed by twenty steps: index 0 gives 10, index 19 gives 200.
 */
const REVIEW_LIMITS = [
  { name: '无限制', value: 999 },
  ...Array.from({ length: 20 }, (_, index) => 10 * (index + 1)).map((value) => ({ name: `${value}个`, value })),
];

/** How the child studies with the memory courses. */
export class SettingMemoryController extends BaseSettingController {
  override readonly title = 'Mirelo';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const course = new PageRecord(this, {
      read: recordOf(MemoryCourseSetting, SettingApi.getMemoryCourseSetting),
      write: SettingApi.postMemoryCourseSetting,
    });
    const makeRows = () => [
      rows.pick({
        name: '复习限制',
        remark: '每日复习题目数量限制，建议控制新学量，复习不限制',
        choices: REVIEW_LIMITS,
        text: (limit) => `${limit}个`,
        ...course.field('reviewLimit'),
      }),
      rows.switch({ name: '自动跳题', remark: '跳过解析，到下一题', ...course.field('autoSkip') }),
      rows.switch({
        name: '自动播放题目',
        remark: '“自动播放题目”设置打开时，如题目有声音会自动播放，建议幼儿开启',
        ...course.field('autoRead'),
      }),
    ];
    // The rows are built by a function, so they can be made anew from the record's present values.
    return rows.show(rows.from(course, makeRows));
  }
}
