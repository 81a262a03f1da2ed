/*
 * Opens bottom sheets of share buttons: WeChat with the caller's own buttons, or a fixed set with
 * an image. The pressed button goes to `onPress` after the sheet's close has been called, so that
 * handler may open another sheet.
 */
import type { ImageSourcePropType } from 'react-native';
import { VLKNativePlugin } from '@/framework/host';
import { Consts, type ShareButton } from '@/framework/utils/Consts';
import { openSheet, type Screen } from './overlays';

type OnPress = (button: ShareButton) => void;

const loadShareView = () => (require('../sheets/ShareView') as typeof import('../sheets/ShareView')).ShareView;

/**
 * A function, so the plugin's constants are read at each opening and not while the module loads.
 */
const wechatButtons = (): ShareButton[] => [
  { id: VLKNativePlugin.SHARE_WECHAT_SCENE_CHAT, title: '微信好友', icon: 'icon_vendor_wechat.png' },
  { id: VLKNativePlugin.SHARE_WECHAT_SCENE_TIMELINE, title: '朋友圈', icon: 'icon_vendor_moment.png' },
];

/** WeChat and the screen's own places. "取消" and a tap beside the sheet run `onCancel`. */
export function showShareView(
  screen: Screen,
  extraButtons: readonly ShareButton[] = [],
  onPress?: OnPress,
  onCancel?: () => void,
): void {
  const ShareView = loadShareView();
  // Both ways of cancelling come from the same `closing`, so `onCancel` runs at most once, and not
  // after a share button was pressed.
  openSheet(
    screen,
    (closing) => (
      <ShareView
        buttons={[...wechatButtons(), ...extraButtons]}
        onPress={closing({ after: onPress })}
        onCancelPress={closing({ before: onCancel })}
      />
    ),
    { onOutsidePress: onCancel },
  );
}

export function showContentShareView(screen: Screen, onPress?: OnPress): void {
  showShareView(screen, Consts.SHARE_VENDOR_COMTENT_DATA, onPress);
}

/** The picture that will be shared stands above the buttons. */
export function showImageShareView(screen: Screen, imageSource?: ImageSourcePropType, onPress?: OnPress): void {
  const ShareView = loadShareView();
  // Cancelling just closes this sheet; the caller isn't told.
  openSheet(screen, (closing) => (
    <ShareView
      type="image"
      imageSource={imageSource}
      buttons={Consts.SHARE_VENDOR_IMAGE_DATA}
      onPress={closing({ after: onPress })}
      onCancelPress={closing()}
    />
  ));
}
