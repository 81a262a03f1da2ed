/*
 * Turns a table of text into small tiles with a white sign, keyed by the Chinese or brand name
 * they stand for. Each line is split into name, icon and colour; icon and colour together make a
 * key under which the finished sample is kept. Lines with the same key get the same sample object,
 * so the result has more names than pictures. All this happens once, while the module loads.
 */
import type { Ink } from '../colours.ts';
import { tile } from '../shapes.ts';
import { type Samples, sample } from './Sample.ts';

/**
 * Goes to sample as width and height. The call to tile does not receive it, so a change here does
 * not reach that call.
 */
const SIZE = 44;

/** Settings, apps, kinds of content: a line for each tells its sign and the colour of its ground. */
const SIGNS = `
童锁 lock-key-fill accent
使用时长控制 hourglass-medium-fill deepBlue
整机时长 timer-fill deepBlue
可用时段 clock-fill teal
防沉迷 eye-fill green
视频管控 video-camera-fill warning
应用管理 squares-four-fill blue
内容管控 shield-check-fill green
AI角色 robot-fill violet
搜索 magnifying-glass-bold accent
搜索结果 list-magnifying-glass-bold accent
同步学 chalkboard-teacher-fill violet
分级阅读 books-fill warning
Sumvio calculator-fill teal
Mirelo brain-fill pink
百度网盘 cloud-fill blue
网易云音乐 music-notes-fill red
相册 image-fill green
Vel聊 chats-circle-fill accent
看图识字 puzzle-piece-fill violet
Cantavo microphone-fill deepBlue
显示与亮度 sun-fill accent
视图 layout-fill blue
主屏 house-fill violet
表盘 watch-fill accent
极简模式 circles-four-fill teal
学习模式 graduation-cap-fill warning
应用列表 list-bullets-bold deepBlue
图标大小 resize-fill green
副屏 devices-fill pink
快捷入口 lightning-fill accent
快捷内容 sparkle-fill violet
控制中心 sliders-horizontal-fill violet
字体 text-t-bold green
系统字体 text-t-bold green
字体大小 text-aa-bold teal
声音 speaker-high-fill blue
智能护耳 ear-fill teal
铃声与音量 bell-ringing-fill accent
通话模式 vibrate-fill violet
音量设置 speaker-simple-high-fill blue
铃声设置 bell-fill warning
提醒时长 clock-countdown-fill deepBlue
播放器 play-circle-fill warning
播放背景 panorama-fill green
字幕字体 subtitles-fill violet
字幕语言 translate-bold deepBlue
跳过片头片尾 skip-forward-fill teal
音效 equalizer-fill pink
日程与闹钟 calendar-check-fill deepBlue
日程 calendar-dots-fill deepBlue
闹钟 alarm-fill warning
会员 crown-simple-fill accent
联合会员 handshake-fill violet
Vel币 letter-circle-v-fill warning
电话与短信 chat-text-fill green
电话 phone-fill blue
网络 wifi-high-bold teal
蜂窝下载 cell-signal-full-fill deepBlue
蓝牙 bluetooth-bold deepBlue
电池 battery-high-fill green
省电模式 leaf-fill teal
找回设备 crosshair-bold warning
通用 gear-six-fill subtitle
设备信息 info-fill subtitle
时区 globe-hemisphere-east-fill blue
个人信息收集列表 clipboard-text-fill violet
拼音乐园 text-aa-bold green
科学小实验 flask-fill teal
汉字描红 pencil-line-fill warning
小小画板 palette-fill pink
英语听力天天练 headphones-fill violet
恐龙百科 footprints-fill green
桌面 app-window-fill subtitle
消息通知 bell-fill warning
设置未生效 warning-circle-fill accent
日程未执行 calendar-x-fill warning
孩子的申请 hand-waving-fill blue
我的NFC contactless-payment-fill blue
关注主播 microphone-stage-fill red
我的奖品 gift-fill accent
系统升级 arrow-fat-lines-up-fill green
书架 books-fill accent
分类 circles-four-fill blue
最新 sparkle-fill warning
报告 chart-bar-fill green
心愿单 heart-fill pink
故事 book-open-text-fill blue
认知 shapes-fill green
双语 translate-bold violet
科普 rocket-launch-fill warning
课程 graduation-cap-fill blue
专辑 vinyl-record-fill violet
周课表 calendar-dots-fill accent
课表 calendar-dots-fill accent
历史 clock-counter-clockwise-bold teal
我的 smiley-fill warning
儿歌 music-notes-fill accent
英语口语 chats-teardrop-fill violet
英语 text-aa-bold violet
古诗 scroll-fill warning
睡前故事 moon-stars-fill deepBlue
我的课文 notebook-fill teal
我收藏的 star-fill accent
绘本 book-open-fill warning
复读 repeat-bold teal
打卡课程 medal-fill violet
Mirelo学 brain-fill pink
中文教材 book-bookmark-fill red
英文教材 book-bookmark-fill violet
熏听 headphones-fill blue
熏听课程 headphones-fill blue
应用 squares-four-fill blue
响铃 bell-ringing-fill accent
振动 vibrate-fill violet
响铃并振动 bell-simple-ringing-fill warning
静音 bell-slash-fill subtitle
听写跟读 microphone-fill blue
知识难点 lightbulb-fill warning
录音笔记 record-fill warning
打电话给妈妈 phone-call-fill green
中国移动 cell-tower-fill deepBlue
中国联通 cell-tower-fill red
妈妈录的儿歌 user-sound-fill pink
每日精选 seal-check-fill accent
分享 share-network-fill blue
读文章 newspaper-fill teal
陪伴 hand-heart-fill pink
邀请家人 users-three-fill violet
熏听计划 calendar-plus-fill accent
录声音 microphone-fill warning
成长 plant-fill green
英文儿歌 music-notes-fill accent
古诗三百首 scroll-fill warning
科学小百科 rocket-launch-fill teal
奶奶讲的故事 hand-heart-fill pink
家庭日记 heart-fill pink
课堂录音 chalkboard-teacher-fill blue
练琴 piano-keys-fill violet
提取码空间 key-fill accent`;

/**
 * Filled by the map below while signs is being built, so it must be declared before it.
 */
const tiles: Samples = {};

/** White signs on coloured tiles. Names that look the same share one. */
export const signs: Samples = Object.fromEntries(
  SIGNS.trim()
    .split('\n')
    .map((line) => {
      // Fields are parted by single spaces, so a name cannot contain one: its second half would be
      // taken for the icon. The empty defaults satisfy the types and do not report a line that is
      // too short. The trim before the split matters too, since the table opens with a line break
      // that would otherwise yield an entry with an empty name.
      const [name = '', icon = '', ground = ''] = line.split(' ');
      // Drops the weight at the end of the icon's name: 'lock-key-fill' with accent becomes
      // 'lock-key accent'. Two weights of one icon on the same colour would therefore count as one
      // tile, and the earlier line would win.
      const file = `${icon.replace(/-(fill|bold)$/, '')} ${ground}`;
      // Makes a sample only for the first line with this key. 字体 and 系统字体 both ask for text-t-bold
      // on green, so the second reuses the first's. The cast is needed because split yields plain
      // strings, which means that the compiler does not notice a misspelt colour in the table. The
      // full icon name is used here, with its weight.
      tiles[file] ??= sample(file, SIZE, SIZE, tile(icon, ground as Ink).draw);
      return [name, tiles[file]];
    }),
);
