/*
 * Offers a recording or a reading for sharing: `shareNote` opens a sheet with the buttons, and the
 * pressed one reaches `share`, which chooses by the button's `id`. The ids in `ShareType` tie
 * `BUTTONS` to those branches, so a new button needs a branch of its own.
 */
import { type BaseController, DApplication, Utils } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { ShareButton } from '@/framework/utils/Consts';
import { openSheet } from '@/widgets/facade/overlays';
import { ShareView } from '@/widgets/sheets/ShareView';
import type { RecordNoteShareDetailEntity } from '../records/RecordNoteDetailEntity';

const ShareType = { CHAT: 1, TIMELINE: 2, COPY: 3 } as const;

const BUTTONS: readonly ShareButton[] = [
  { id: ShareType.CHAT, title: '分享微信', icon: 'icon_record_note_share_chat.png' },
  { id: ShareType.TIMELINE, title: '分享朋友圈', icon: 'icon_record_note_share_timeline.png' },
  { id: ShareType.COPY, title: '复制连接', icon: 'icon_record_note_share_copy.png' },
];

async function share({ id }: ShareButton, detail: RecordNoteShareDetailEntity): Promise<void> {
  const { title, description: desc, imageUrl: image, link: url } = detail;
  if (id === ShareType.COPY) {
    await Utils.setClipboardContent(url);
    DApplication.showToast('复制成功');
    return;
  }
  const { SHARE_WECHAT_SCENE_CHAT, SHARE_WECHAT_SCENE_TIMELINE, SHARE_WECHAT_CONTENT_LINK } = VLKNativePlugin;
  // Copying has returned by now, so whatever isn't the chat goes to the timeline; a further id
  // would land there too.
  const scene = id === ShareType.CHAT ? SHARE_WECHAT_SCENE_CHAT : SHARE_WECHAT_SCENE_TIMELINE;
  VLKNativePlugin.shareWechat(scene, SHARE_WECHAT_CONTENT_LINK, { title, desc, image, url });
}

/** Lets others hear a recording, or how a child has read. */
export function shareNote(page: BaseController, detail: RecordNoteShareDetailEntity | undefined): void {
  // A missing detail and an empty link end alike, with a toast and no sheet, so `share` is only
  // reached with a link.
  if (!detail?.link) {
    DApplication.showToast('暂无分享信息');
    return;
  }
  openSheet(page, (closing) => (
    <ShareView
      buttons={BUTTONS}
      onPress={closing({ after: (button: ShareButton) => void share(button, detail) })}
      onCancelPress={closing()}
    />
  ));
}
