/*
 * Fills one page with samples of the option classes, to see how they look. The options are created
 * directly with fixed values and handed to the page's show, so most of them carry no setting id
 * and nothing is loaded for them. Long texts, pictures and the waiting state are spread over the
 * samples on purpose, so that awkward layouts turn up side by side. The helpers above the exported
 * function make the plain rows and the checkable entries that it puts into groups.
 */
import { samplePicture } from '@/widgets/books/samplePictures';
import type { BaseOption } from '../../../options/BaseOption';
import { CheckableGroupOption } from '../../../options/CheckableGroupOption';
import { CheckableOption, ImageCheckableOption } from '../../../options/CheckableOption';
import { ClickableOption } from '../../../options/ClickableOption';
import { DefOption, DefStyle } from '../../../options/DefOption';
import { DialContentOption } from '../../../options/DialContentOption';
import { DraggableGroupOption } from '../../../options/DraggableGroupOption';
import { EmptyOption } from '../../../options/EmptyOption';
import { GroupOption, GroupStyle } from '../../../options/GroupOption';
import { ImageButtonsOption } from '../../../options/ImageButtonsOption';
import { JumpOption } from '../../../options/JumpOption';
import { LearningTextBookOption } from '../../../options/LearningTextBookOption';
import { SliderOption } from '../../../options/SliderOption';
import { SortableOption } from '../../../options/SortableOption';
import { SwitchOption } from '../../../options/SwitchOption';
import { TextInputOption } from '../../../options/TextInputOption';
import type { SettingRows } from '../../../rows/SettingRows';

/**
 * Long enough to wrap, to show how a remark below a switch takes several lines.
 */
const LONG_NOTE =
  '长时间不使用设备时，则会自动关机。开启后将延长设备续航时间，但关机后无法支持远程管控，如需远程管控请关闭。';
/**
 * Used with a long value in one row and with a waiting switch in another, as both compete with the
 * name for the width.
 */
const LONG_NAME = '一个名字很长很长、在小手机上一行怎么也放不下的设置项目';

/**
 * A function rather than a constant, so each showing gets new option objects. The rows differ in
 * what they combine: a second name with a picture, a value of two parts, texts too long for their
 * line, and a picture reduced to 24.
 */
const rows = (): BaseOption[] => [
  DefOption.create({ name: '版本', value: '4.3.2.1' }),
  DefOption.create({ name: '糖糖的手表', subName: 'vlkk1w', icon: samplePicture(1, 100, 100), value: '在线' }),
  JumpOption.create({ name: '可用时段', valueConvertor: () => ['周一至周五', '18:00-20:30'] }),
  ClickableOption.create({ name: LONG_NAME, value: '一个同样很长很长的值，也要好好地待在一行里' }),
  SwitchOption.create({ name: LONG_NAME, value: true, waitApply: true }),
  JumpOption.create({
    name: '主屏',
    value: '学习模式',
    waitApply: true,
    icon: samplePicture(4, 100, 100),
    viewStyle: DefStyle.create({ iconSize: 24 }),
  }),
  SwitchOption.create({ name: '省电模式', value: false, remark: LONG_NOTE }),
];

/**
 * The index serves as the value and the first entry starts checked: 小, 中, 大 get 0, 1, 2, with 小
 * checked. The picture group doesn't use this helper, as it needs ImageCheckableOption and starts
 * on its second entry.
 */
const checkable = (...names: string[]): CheckableOption[] =>
  names.map((name, index) => CheckableOption.create({ name, value: index, isChecked: index === 0 }));

/** Every kind of option, with long texts and while it waits for the device. */
export const showOptionKinds = (page: SettingRows) =>
  page.show(
    GroupOption.create({ title: '行', waitApply: true, children: rows() }),
    SliderOption.create({
      value: 60,
      iconMin: 'icon_setting_brightness_min.png',
      iconMax: 'icon_setting_brightness_max.png',
      // The name comes from a function here, where the other samples give it as plain text.
      nameConvertor: () => '亮度',
    }),
    CheckableGroupOption.create({ title: '单选', children: checkable('小', '中', '大') }),
    CheckableGroupOption.create({ title: '多选', isMultiMode: true, children: checkable('片头', '片尾') }),
    CheckableGroupOption.create({
      title: '图片',
      numColumns: 2,
      viewStyle: GroupStyle.create({ itemSparator: 15 }),
      children: ['星空', '草地', '海边'].map((name, index) =>
        ImageCheckableOption.create({ name, icon: samplePicture(index, 300, 300), isChecked: index === 1 }),
      ),
    }),
    DraggableGroupOption.create({
      title: '拖动排序',
      children: ['时钟', '天气', '日程', '今日课程'].map((name, index) =>
        SortableOption.create({ name, sortable: index > 0 }),
      ),
    }),
    TextInputOption.create({ subName: '设备锁机后可显示填写的信息\n请勿输入管理员手机号作为联系方式', value: '' }),
    DialContentOption.create({
      isChecked: true,
      content: { name: '看图识字', contents: [0, 1, 2].map((index) => ({ coverUrl: samplePicture(index, 200, 200) })) },
    }),
    ImageButtonsOption.create({
      name: '扫码授权百度网盘',
      icon: samplePicture(3, 690, 426),
      ext: [
        { remark: '还没有账号？', name: '立即注册' },
        { name: '解除授权', color: '#FF5454' },
      ],
    }),
    LearningTextBookOption.create({
      name: '三年级上册 Unit 3',
      subName: '人教版PEP',
      icon: samplePicture(2, 300, 400),
      waitApply: true,
    }),
    EmptyOption.create(),
  );
