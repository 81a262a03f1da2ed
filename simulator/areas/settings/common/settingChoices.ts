/*
 * Builds the fixed table of options that the setting pages offer, keyed by the type they request.
 * Plain lists of names are numbered first and may then be given pictures; lists with special
 * values or tips are written out.
 */
import { samplePicture } from '../../../media/sampleMedia';

interface Choice {
  name: string;
  /**
   * What a setting stores when this choice is picked. It needn't be the place in the list:
   * `APP_VIEW_MODE` goes 0, 2, 3.
   */
  value: string | number;
  iconUrl?: string;
  tips?: string;
}

/**
 * Numbers the names from 0, so '标准', '大', '特大' get 0, 1, 2. Reordering them changes what an
 * already stored number means.
 */
const choices = (...names: string[]): Choice[] => names.map((name, value) => ({ name, value }));
/** Some pictures are called by the setting, too. */
const withPictures = (list: Choice[], setting = ''): Choice[] =>
  list.map((choice) => ({ ...choice, iconUrl: samplePicture('screen', setting + choice.name) }));

/** What the server offers for each kind of setting. */
export const SETTING_CHOICES: Record<string, Choice[]> = {
  APP_VIEW_MODE: withPictures([
    { name: '网格', value: 0 },
    { name: '列表', value: 2 },
    { name: '平铺', value: 3 },
  ]),
  APP_VIEW_SIZE: withPictures(
    [80, 100, 120].map((value) => ({ name: `${value}%`, value })),
    '图标',
  ),
  FONT_SIZE: withPictures(choices('标准', '大', '特大'), '字体大小'),
  FONT_STYLE: withPictures(choices('默认字体', '楷体', '圆体')),
  MAINSCREEN_MODE: withPictures(choices('学习模式', '极简模式')),
  PLAYER_BG: withPictures(choices('星空', '草地', '海边', '晚霞')),
  PLAYER_FONT_SIZE: withPictures(choices('小', '中', '大'), '字幕'),
  PLAYER_LANG: withPictures(choices('中文', '英文', '中英双语')),
  PLAYER_SKIP_CONTENT: choices('片头', '片尾'),
  RING_MODE: choices('响铃', '振动', '响铃并振动', '静音').map((choice) => ({
    ...choice,
    iconUrl: samplePicture('sign', choice.name),
  })),
  SOUND_EFFECT: [
    { name: '标准', value: 0, tips: '原汁原味，适合大多数内容' },
    { name: '人声增强', value: 1, tips: '突出讲故事的声音，适合睡前收听' },
    { name: '低音增强', value: 2, tips: '适合音乐和儿歌' },
  ],
  SUBSCREEN_CONTENT: choices('猜你喜欢', '最近播放', '我的收藏'),
};
