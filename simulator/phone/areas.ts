/*
 * Lists the areas of the app that can be opened from the phone's home screen, each with its title,
 * icon and starting page. The optional fields describe the ways in that differ from opening that
 * page directly: other parameters, a native page before it, or a call to the host. The list is
 * plain data, and the one call into the host sits in a function that runs only when an area is
 * opened.
 */
import { VLKNativePlugin } from '@/framework/host';
import type { ImageName } from '@/resources/images';

/**
 * Title, icon and route are required. An area with nothing else, such as 设备主页, rests on its route
 * name alone.
 */
interface AppArea {
  title: string;
  icon: ImageName;
  /** The page that a parent starts from. The area is on the home screen as soon as this page is built. */
  routeName: string;
  /** In place of the page's example. */
  params?: Record<string, unknown>;
  /** The host has a page of its own that leads on. */
  nativeCode?: string;
  /** The host finds out first which page the parent needs. */
  open?: () => void;
}

/**
 * Titles tell the areas apart, route names don't: 我的录音 and 领读管理 both lead to `RecordNoteCategory`
 * and differ in their `action`, RECORD or ECHO. A lookup by route name alone would mix them up.
 */
export const areas: AppArea[] = [
  {
    title: '绑定设备',
    icon: 'icon_device_k1.png',
    routeName: 'ConfigWifiConnect',
    // Wrapped in a function because the list is built when the module loads. A bare call here
    // would start binding a device at once. The route name above is still needed, as the type
    // requires it.
    open: () => VLKNativePlugin.doBindDevice(),
  },
  { title: '设备主页', icon: 'icon_device_k2.png', routeName: 'AccountDeviceHome' },
  { title: '家庭', icon: 'bd_tabbar_pan_select.png', routeName: 'AccountFamilyCircle' },
  { title: '家长守护', icon: 'guard_password.png', routeName: 'ParentGuardHome' },
  { title: '设备设置', icon: 'device_home_manage.png', routeName: 'BabySetting' },
  { title: '熏听', icon: 'edify_icon_radio.png', routeName: 'EdifyHome' },
  { title: '绘本', icon: 'book_doll.png', routeName: 'BookCategory' },
  {
    title: '我的专辑',
    icon: 'icon_record_note_collected.png',
    routeName: 'AlbumTagManager',
    nativeCode: 'MineFavoriteHome',
  },
  { title: '日程', icon: 'guard_schedule.png', routeName: 'SchedulePlanList' },
  { title: '学习小组', icon: 'icon_vendor_moment.png', routeName: 'GroupList' },
  { title: '聊天', icon: 'guard_messages.png', routeName: 'ChitChatMessage' },
  { title: '自然拼读', icon: 'subject_node_item_4.png', routeName: 'LetterCard' },
  { title: '教材词汇', icon: 'book_report_words.png', routeName: 'ETClassify' },
  { title: '记忆报告', icon: 'subject_map_study_report.png', routeName: 'Memory' },
  { title: 'Mirelo课程', icon: 'book_month_books.png', routeName: 'MemoryCourseList' },
  { title: '难点收藏', icon: 'comment_header_star.png', routeName: 'KnowledgeHome' },
  { title: '成长地图', icon: 'guard_location.png', routeName: 'SubjectMain' },
  { title: '绘本地图', icon: 'subject_node_item_2.png', routeName: 'SubjectPictureBook' },
  { title: '口语记录', icon: 'subject_oral_node_btn.png', routeName: 'SubjectOralRecord' },
  { title: '云空间', icon: 'icon_vendor_save.png', routeName: 'CloudSpaceDetail' },
  {
    title: '我的录音',
    icon: 'guard_record_note.png',
    routeName: 'RecordNoteCategory',
    params: { action: 'RECORD' },
  },
  {
    title: '领读管理',
    icon: 'record_note_icon_radio.png',
    routeName: 'RecordNoteCategory',
    params: { action: 'ECHO' },
  },
  { title: '网盘', icon: 'guard_file.png', routeName: 'BaiduNetHome' },
  { title: 'Vel币', icon: 'icon_mission_finished_coin_1.png', routeName: 'CoinHome' },
  { title: 'Vel币商城', icon: 'icon_vip_recharge.png', routeName: 'MallHome' },
  { title: '勋章', icon: 'medalCnt.png', routeName: 'MedalMain' },
  { title: '通知', icon: 'icon_notification_system.png', routeName: 'Notification' },
  { title: '评论', icon: 'icon_vendor_QQ.png', routeName: 'BookCommentList' },
  { title: '消息', icon: 'icon_notification.png', routeName: 'CommonMessageList' },
  { title: '推荐好友', icon: 'icon_vendor_weibo.png', routeName: 'CommonFriendRecommend' },
  // What was started elsewhere goes on until it is paused here.
  { title: '播放器', icon: 'record_note_icon_play.png', routeName: 'RadioCategories', nativeCode: 'PlayerCenter' },
  { title: '组件', icon: 'guard_app_manage.png', routeName: 'Example' },
];
