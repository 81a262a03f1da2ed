/*
 * Sample buttons for trying out the dialogs by hand. Each table maps a button's name to a function
 * that opens something on the page it is given, and the four tables become the four entries of
 * `gallery`. What a dialog hands back goes to `tell`, which shows it as a toast.
 */
import { type Openers, openerSample, tell } from '../facade/OpenerButtons';
import { askAndCall } from '../flows/askAndCall';
import type { WidgetSample } from '../gallery';
import { UIKit } from '../UIKit';
import { TextInputDialog } from './TextInputDialog';

/**
 * Repeated five times, to show what a dialog does with a message that is much too long.
 */
const LONG_TEXT =
  '您是该家庭的管理员，解散后，将失去此家庭的信息和积分。设备会恢复出厂设置，宝贝的学习记录、收藏的专辑、熏听计划、语音留言和相册都无法找回。'.repeat(
    5,
  );
/**
 * Metro turns a required asset into a number, hence the cast.
 */
const VIDEO = { source: require('../media/sample.mp4') as number };
const PAY_TIPS = [
  '1. 加入小组后，请在开课前激活打卡卡片，逾期不予退款。',
  '2. 完成全部打卡任务，可获得对应的Vel币奖励。',
  '3. 每位宝贝只能加入一次。',
];

const questions: Openers = {
  一个按钮: (page) => UIKit.showConfirmDialog(page, '温馨提示', '家庭成员已满，不能继续任务啦'),
  两个按钮: (page) =>
    UIKit.showAlertDialog(page, '删除日程', '删除后，设备将不再提醒宝贝，确定删除吗？', () => tell('确定')),
  // An empty title takes up no place. There is no callback, so '确定' just closes the dialog.
  没有标题: (page) => UIKit.showAlertDialog(page, '', '确定删除日程？'),
  很长的文字: (page) => UIKit.showAlertDialog(page, '解除家庭绑定', LONG_TEXT),
  倒计时: (page) =>
    UIKit.showAlertDialog(page, '恢复出厂设置', '设备上的全部内容都会被清除。', () => tell('确定'), {
      timer: true,
      countDown: 3,
    }),
  // False means that a tap beside the dialog closes it; by default such a tap does nothing.
  点击空白处关闭: (page) =>
    UIKit.showConfirmDialog(page, '新内容', '有3个新的故事，去听听吧。', null, { touchAreaEnable: false }),
  带图片: (page) =>
    UIKit.showSingleButtonConfirmDialog(page, '绑定成功', '现在可以给宝贝发消息了', '开始使用', undefined, {
      imageUri: 'icon_vendor_wechat.png',
    }),
  // `tell` gets true for starting over and false for skipping, and shows the word as it is.
  重新排序: (page) => UIKit.showEdifyResourceChangeDialog(page, tell),
  推送到设备: (page) => void UIKit.showPushTracksToDeviceDialog(page, [{ uid: 1 }]),
  '确认后请求，失败': (page) =>
    askAndCall(page, { message: '确定退出小组？', call: () => Promise.reject({ msg: '小组不存在' }) }),
};

const inputs: Openers = {
  // The text is undefined when nothing was typed, so the toast then says so.
  文字: (page) =>
    UIKit.showTextInputDialog(page, '标签名称', '请输入名称', (text) => tell(text ?? '没有输入'), {
      cancelTitle: '取消',
      enterTitle: '确定',
    }),
  // Differs from the sample above through its placeholder: this exact text selects the numeric
  // keyboard and the limit of 11 characters.
  手机号码: (page) =>
    UIKit.showTextInputDialog(page, '添加家庭成员', '请输入手机号码', (text) => tell(text ?? '没有输入'), {
      cancelTitle: '取消',
      enterTitle: '确定',
    }),
  // Opens the dialog view on the page directly, so nothing closes it on its own. Both handlers
  // have to remove the modal, and an empty text gives a toast and leaves it open.
  由页面关闭: (page) =>
    void page.showModalToggle({
      touchAreaEnable: true,
      style: { alignItems: 'center', justifyContent: 'center' },
      children: (
        <TextInputDialog
          title="重命名"
          content="请输入名称"
          value="英语跟读"
          maxLength={10}
          onCancel={() => void page.removeModalTaggle()}
          onEnsure={(text) => (text ? void page.removeModalTaggle() : tell('请输入名称'))}
        />
      ),
    }),
};

const notices: Openers = {
  付款前: (page) => UIKit.showConfirmPayView(page, PAY_TIPS, () => tell('已确认')),
  '付款前，带格式': (page) =>
    UIKit.showConfirmPayView(
      page,
      '<view><text size="14" lineheight="22">加入后</text><text size="14" color="#FF7040" weight="bold">不可退款</text></view>',
      () => tell('已确认'),
      { isHtml: true, noLastTime: true },
    ),
  任务完成: (page) => UIKit.showMissionFinished(page, 20, () => tell('继续任务')),
  // Without the viewport tag a phone lays the page out for a much wider window and shows the text
  // small.
  规则网页: (page) =>
    UIKit.showWeb(
      page,
      '<meta name="viewport" content="width=device-width"><h3>活动规则</h3><p>每天完成一次打卡。</p>',
      () => tell('同意规则'),
    ),
};

/**
 * The buttons of a moving-picture dialog don't close it, so each of them removes the modal itself.
 * The still picture closes when it is pressed.
 */
const pictures: Openers = {
  图片: (page) =>
    UIKit.showAlertImageView(page, { image: 'guide_add_time2.png', width: 280, height: 360 }, () => tell('图片')),
  '动图，两个按钮': (page) =>
    UIKit.showGifDialog(page, '恭喜宝贝完成课程', '坚持了21天，获得一枚新的勋章。', {
      gifUrl: 'icon_course_end.gif',
      buttons: [
        { text: '稍后再说', onPress: () => void page.removeModalTaggle() },
        { text: '查看勋章', onPress: () => void page.removeModalTaggle() },
      ],
    }),
  '动图，一个按钮': (page) =>
    UIKit.showGifDialog(page, undefined, '课程已经结束啦', {
      gifUrl: 'icon_course_end.gif',
      buttons: [{ text: '好的', onPress: () => void page.removeModalTaggle() }],
    }),
  // Plays the packaged file; the sample after it gives an address instead, to show a video that
  // fails to load.
  视频弹窗: (page) => UIKit.showVideoDialogPlayer(page, VIDEO),
  '视频弹窗，打不开': (page) => UIKit.showVideoDialogPlayer(page, { uri: 'https://media.velko.example/none.mp4' }),
  全屏视频: (page) => UIKit.showVideoPlayer(page, VIDEO),
};

export const gallery: WidgetSample[] = [
  openerSample('提问与提示', questions),
  openerSample('输入', inputs),
  openerSample('须知与任务', notices),
  openerSample('图片与视频', pictures),
];
