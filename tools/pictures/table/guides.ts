/*
 * Makes the speech bubbles that lead a user through the app, as a table from file name to still
 * picture. An entry gives words, the direction of the tail and perhaps a width to explain or
 * press, which both go through bubble. There all measures are settled first, since still needs the
 * width and height, and the drawing function then only places the parts: box, tail, mark, lines of
 * words and button. Without a given width the words decide how wide the bubble is; with one, the
 * words must fit.
 */
import { mark } from '../brand.ts';
import { colour } from '../colours.ts';
import { type PictureTable, type Still, still } from '../picture.ts';
import { box, text } from '../shapes.ts';

/**
 * The start of the name tells the edge and the ending the corner. The code reads both as text, so
 * a new value must keep this pattern; one that doesn't start with up counts as down.
 */
type Tail = 'up' | 'down' | 'upRight' | 'upLeft' | 'downLeft' | 'downRight';

/**
 * Takes the height of the whole picture, tail included, not that of the box.
 */
const pointer = (tail: Tail, width: number, height: number) => {
  // At a corner the tail stands 34 from the side. It reaches 9 to each side of x, so on the left
  // it covers 25 to 43 and stays clear of the box's rounding of 16.
  const x = tail.endsWith('Right') ? width - 34 : tail.endsWith('Left') ? 34 : width / 2;
  // The tail is 10 high though only 9 are kept free for it, so it runs one unit into the box and
  // no seam shows between the two white shapes. The curve at the tip rounds it off.
  return tail.startsWith('up')
    ? `<path d="M${x - 9} 10L${x - 1.5} 1.500Q${x} 0 ${x + 1.5} 1.500L${x + 9} 10Z" fill="#fff"/>`
    : `<path d="M${x - 9} ${height - 10}L${x - 1.5} ${height - 1.5}Q${x} ${height} ${x + 1.5} ${height - 1.5}L${x + 9} ${height - 10}Z" fill="#fff"/>`;
};

/** How many letters wide the words are; Latin ones take little more than half the room. */
const letters = (words: string) =>
  Array.from(words, (letter) => (letter < '\u2000' ? 0.58 : 1)).reduce((a, b) => a + b, 0);

/**
 * Side of the square mark, and also the least height of the row it shares with the words.
 */
const MARK = 30;
/**
 * Stands between mark and words, and falls away together with the mark.
 */
const GAP = 10;
/**
 * Margin on each side when the words set the width. A given width keeps back only 1.5 times this,
 * 24 in all.
 */
const SIDE = 16;

/** A speech bubble that explains a part of the screen; its tail points at that part. */
function bubble(words: string, tail: Tail, givenWidth?: number, action?: string): Still {
  // Lines break only where the words hold a line break; a long line gets smaller letters instead
  // of wrapping.
  const lines = words.split('\n');
  // Counted in full-width letters, so three Latin ones add 1.74. The widest line sets the letter
  // size for all lines.
  const longest = Math.max(...lines.map(letters));
  // Without a given width the room is endless, so the mark stays and the size is 15. At a width of
  // 122, six letters beside the mark would get (122 - 40 - 24) / 6 = 9.7, less than 10, so the
  // mark goes; alone they could have 98 / 6 = 16.3 and are held to 15.
  const roomBeside = (markWidth: number) =>
    givenWidth ? givenWidth - markWidth - SIDE * 1.5 : Number.POSITIVE_INFINITY;
  // Words that nobody could read stand alone.
  const markWidth = roomBeside(MARK + GAP) / longest < 10 ? 0 : MARK + GAP;
  // Fourteen letters in a width of 270 get (270 - 40 - 24) / 14 = 14.7, a little under the limit
  // of 15.
  const size = Math.min(15, roomBeside(markWidth) / longest);
  const contentWidth = markWidth + longest * size;
  // Thirteen letters without a given width need 40 + 13 * 15 = 235, and the margins make it 267.
  // Latin letters bring fractions, hence the rounding up.
  const width = givenWidth ?? Math.ceil(contentWidth + SIDE * 2);
  // The 22 for each line must match the step between rows in the drawing below.
  const wordsHeight = lines.length * 22;
  // One line is 22 high and gives way to the mark's 30; two lines are 44 and lead.
  const rowHeight = Math.max(wordsHeight, MARK);
  // Leaves 11 above the row and 11 at the bottom. A button adds 34: 26 for itself and 8 between it
  // and the row.
  const body = rowHeight + 22 + (action ? 34 : 0);
  return still(width, body + 9, () => {
    // A tail at the top pushes the whole box down by 9; one at the bottom uses the 9 left under
    // it.
    const top = tail.startsWith('up') ? 9 : 0;
    const left = (width - contentWidth) / 2;
    // Centres the lines in the row. For a single line with the tail below, this is 0 + 11 + 4 +
    // 16.5 = 31.5.
    const first = top + 11 + (rowHeight - wordsHeight) / 2 + 16.5;
    return (
      box(0, top, width, body, 16, colour.white) +
      pointer(tail, width, body + 9) +
      (markWidth ? mark(left, top + 11 + (rowHeight - MARK) / 2, MARK) : '') +
      lines
        .map((line, row) => text(line, left + markWidth, first + row * 22, size, colour.title, 'text-anchor="start"'))
        .join('') +
      (action
        ? box(width / 2 - 42, top + body - 37, 84, 26, 13, colour.yellow) +
          text(action, width / 2, top + body - 19.5, 13, colour.title)
        : '')
    );
  });
}

/** The guide goes on when the bubble itself is pressed. */
const explain = (words: string, tail: Tail, width?: number) => bubble(words, tail, width, '知道了');
/** The guide goes on when the part it points at is pressed. */
const press = (words: string, tail: Tail, width?: number) => bubble(words, tail, width);

/**
 * Longer words in an entry with a width shrink the letters or lose the mark, while the picture
 * keeps its width. Entries that call bubble without an action look just like those made by press.
 */
export const guides: PictureTable = {
  // Family and devices
  'guide_device_list.png': explain('点这里新建宝宝，再绑定设备', 'up'),
  'guide_invite_family_3.png': press('邀请家人加入', 'up', 168),
  'guide_invite_family_4.png': explain('发送到微信，家人点开就能加入', 'down', 270),
  'guide_account_mine_nfc_1.png': explain('这里可以绑定\n设备应用', 'upRight'),
  'guide_account_mine_nfc_2.png': explain('绑定后，用卡片碰一碰设备就能打开应用', 'up'),
  'guide_my_awards.png': explain('获得的奖励都在这里，可以分类查看', 'up'),
  'guide_pay_records.png': explain('切换分类，查看各种购买记录', 'up'),
  'guide_medal_3.png': explain('完成任务就能点亮勋章，快来集齐吧', 'up', 320),

  // Listening plans
  'guide_plan_entry.png': press('点这里添加课程', 'up'),
  'guide_album_entry.png': press('点这里添加专辑', 'up'),
  'guide_select_course.png': press('选择一个课程，看看里面有什么', 'up'),
  'guide_course_intro.png': explain('先看看课程介绍', 'down'),
  'guide_album2.png': explain('课程里的音频都在这里', 'down'),
  'guide_edify_detail_join.png': press('点这里加入周课表', 'down'),
  'guide_addplan3.png': explain('这是课程里的专辑', 'up'),
  'guide_addplan_left.png': explain('按顺序播放这些专辑', 'up'),
  'guide_addplan_right.png': press('点这里调整专辑', 'upRight'),
  'guide_join_table.png': press('选好了，加入周课表', 'down'),
  'guide_time2.png': press('点这里修改熏听时间', 'up'),
  'guide_add_time2.png': press('点这里添加时间', 'upRight'),
  'guide_save2.png': press('设置好后，点这里保存', 'down'),
  'guide_save.png': press('修改后别忘了保存', 'down'),
  'guide_all_arithmetic.png': explain('在这里选择学习方式和每天的数量', 'up'),
  'guide_all_time.png': explain('在这里安排每周的熏听时间', 'down'),
  'guide_remove_album.png': explain('在这里删除课程', 'upRight'),
  'guide_setting.png': explain('在这里设置熏听', 'upRight'),
  'guide_weektable.png': explain('在这里查看整周的课表', 'upRight'),
  'guide_tab.png': explain('左右切换，查看每天的课程', 'up'),
  'guide_select_abhs.png': press('点开这节课，它会按记忆规律安排复习', 'down'),
  'guide_lesson_audio.png': explain('这节课正在熏听，点开看看', 'up'),
  'guide_selection.png': explain('这里是这节课的学习设置', 'up'),
  'guide_adjust_progress.png': explain('进度太快或太慢？在这里调整', 'up'),
  'guide_adjust_newday.png': press('点这里选择学新内容的日子', 'up'),
  'guide_all_video.png': explain('勾选每周哪几天学新内容', 'down'),
  'guide_study_count.png': press('点这里设置每天新学几个', 'up'),
  'guide_all_video2.png': explain('上下滑动，选择每天的数量', 'down'),
  'guide_lesson_content.png': explain('今天要听的音频都在这里', 'down'),
  'guide_course_detail.png': press('点这里查看课程详情', 'down'),

  // Content
  'guide_radio_1.png': explain('按分类挑选喜欢的内容', 'up'),
  'guide_radio_2.png': explain('每天为宝宝推荐的好内容', 'up'),
  'guide_radio_3.png': explain('绑定NFC卡，\n碰一碰就能播放', 'up'),
  'guide_radio_4.png': explain('推送到设备，\n马上开始播放', 'up'),
  'guide_search_menu.png': explain('搜索结果按类型分好了', 'up'),
  'guide_search_type.png': explain('这里只看专辑', 'up'),
  'guide_search_content.png': explain('点开专辑，就能推送或收藏', 'up'),
  'guide_letter_tabhistory.png': explain('宝宝学了多少，这里一看就知道', 'up'),
  'guide_letter_help.png': explain('不清楚怎么用？点这里', 'upRight'),
  'guide_letter_cell.png': explain('点开卡片，查看读音和用法', 'up'),
  'guide_letter_study.png': explain('把内容推送到设备，开始学习', 'down'),

  // Reading reports
  'guide_book_daily_1.png': explain('点日期，查看其他日子', 'up', 257),
  'guide_book_daily_2.png': explain('今天读了多少本、多长时间，一目了然', 'down', 326),
  'guide_book_daily_3.png': explain('下面是今天读过的绘本', 'down', 279),
  'guide_book_month_2.png': explain('这个月的阅读成绩都在这里', 'down', 340),
  'guide_book_month_3.png': explain('有标记的日子，宝宝都读了绘本', 'down', 340),
  'guide_book_month_4.png': explain('看看宝宝每天的阅读变化', 'down', 343),
  'guide_book_month_5.png': explain('点这里分享给家人和朋友', 'down', 340),

  // Chat with the device
  'guide_chat_home_3.png': explain('点这里切换语音和文字', 'downLeft'),
  'guide_chat_home_4.png': explain('常用语在这里，点一下就能发送', 'downRight'),
  'guide_chat_home_5.png': explain('按住说话，松开发送给宝宝', 'down', 288),
  'icon_chat_guide_1.png': bubble('按住说话，\n发给宝宝的设备', 'downRight', 182),

  // Coins
  'guide_coin_home_1.png': explain('这是您的Vel币余额', 'up', 216),
  'guide_coin_home_2.png': explain('点这里充值Vel币', 'up', 194),
  'guide_coin_home_3.png': explain('这里查看Vel币规则和收支明细', 'upRight', 328),
  'guide_coin_home_4.png': explain('每天签到，都能领取Vel币', 'up', 308),
  'guide_coin_home_5.png': explain('用Vel币兑换喜欢的礼物', 'down', 240),
  'guide_coin_home_6.png': explain('商城里有更多好礼等您来换', 'down', 314),
  'guide_coin_home_7.png': explain('做任务赚Vel币', 'down', 167),
  'guide_coin_home_8.png': press('点这里去完成任务', 'downRight'),
  'guide_mall_home_2.png': press('点开看看这件礼物', 'up', 238),
  'guide_mall_home_3.png': explain('Vel币足够时，点这里就能兑换', 'down', 342),

  // Study groups
  'guide_punch_4.png': explain('这里是学习圈的介绍', 'up'),
  'guide_punch_5.png': explain('坚持打卡，就能获得这些奖励', 'up'),
  'guide_punch_6.png': explain('每天学什么，大纲里都写好了', 'up'),
  'guide_punch_7.png': explain('点这里加入学习圈', 'down'),
  'guide_punch_day_1.png': explain('付费加入，\n奖励更丰富', 'downRight'),
  'guide_punch_day_1_2.png': explain('免费加入，\n也有打卡奖励', 'downLeft'),
  'guide_punch_day_2.png': explain('打卡满天数，就能领取对应奖励', 'down'),
  'guide_punch_day_3.png': explain('准备好了就从这里加入', 'down'),
  'guide_punch_day_4.png': explain('确认内容后，点这里支付', 'down'),
  'guide_punch_day_5.png': press('点这里确认支付', 'down'),

  // English map
  'guide_en_map_age.png': explain('按年龄分好阶段', 'up', 210),
  'guide_en_map_node.png': explain('每一站都有新内容', 'up', 209),
  'guide_oral_home_2.png': press('点这里练口语', 'up'),
  'guide_oral_home_3.png': press('点这里开始口语练习', 'down', 222),
  'guide_oral_home_4.png': press('点一下，跟着读出来', 'down'),
  'guide_en_map_node_info.png': explain('这一站有听、读、看、练四种内容', 'up'),
  'guide_en_map_node_edify.png': press('点开这里，听一听', 'down'),
  'subject_map_cloud_guide.png': bubble('点这里看说明', 'upRight', 122),
  'icon_picture_book_guide_1.png': bubble('点下面的书，换一组绘本', 'down', 216),
};
