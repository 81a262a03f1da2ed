/*
 * Lays out a share page: a head with a close button, the card in the middle and a row of targets
 * below. Subclasses supply the card through renderCard, and the base wraps it in SharedPicture,
 * whose ref getContentView hands to the controller. Presses leave as events; nothing is shared
 * from here.
 */
import { createRef, type ReactNode } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { BasePageView, Text } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { SharedPicture } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import { HEAD_HEIGHT, PAGE_TOP } from '../widgets/pageTop';

interface ShareCardEvents {
  onClosePress: [];
  onSaveImg: [];
  /** To one friend, or to all of them. */
  doShareWechat: [target: 'chat' | 'timeline'];
}

interface TargetProps {
  title: string;
  picture: ImageName;
  onPress: () => void;
}

/**
 * Targets divide the row evenly through flex, so another one makes the rest narrower.
 */
const Target = ({ title, picture, onPress }: TargetProps) => (
  <Button style={styles.target} onPress={onPress}>
    <ImageView source={G_IMAGE(picture)} style={styles.icon} />
    <Text noFit style={styles.targetTitle}>
      {title}
    </Text>
  </Button>
);

/** A card between a title and the places that it can be shared to. */
export class ShareCardView<Args = unknown> extends BasePageView<Args, ShareCardEvents> {
  override hasIPhoneXBottom = true;

  /**
   * Points at the wrapper around the card alone, which keeps the head and the targets out of the
   * picture.
   */
  private readonly card = createRef<HostInstance>();

  /**
   * Meant to be overridden; without that, the page has an empty place where the card belongs.
   */
  renderCard(): ReactNode {
    return null;
  }

  /** What becomes the picture. */
  getContentView(): HostInstance | null {
    // Null before the card is mounted and after it has gone, so callers have to allow for that.
    return this.card.current;
  }

  override renderChildren(): ReactNode {
    return (
      <View style={styles.page}>
        <View style={styles.head}>
          <Text accessibilityRole="header" noFit style={styles.title}>
            分享到
          </Text>
          <ImageView
            accessibilityLabel="关闭"
            source={G_IMAGE('subject_main_close.png')}
            style={styles.close}
            onPress={() => this.emit('onClosePress')}
          />
        </View>
        <View style={styles.place}>
          <SharedPicture ref={this.card}>{this.renderCard()}</SharedPicture>
        </View>
        <View style={styles.targets}>
          <Target title="微信" picture="icon_vendor_wechat.png" onPress={() => this.emit('doShareWechat', 'chat')} />
          <Target
            title="朋友圈"
            picture="icon_vendor_moment.png"
            onPress={() => this.emit('doShareWechat', 'timeline')}
          />
          <Target title="保存到相册" picture="icon_vendor_save.png" onPress={() => this.emit('onSaveImg')} />
        </View>
      </View>
    );
  }
}

/**
 * Leaves 30 points on either side of a centred card: 315 on a screen 375 wide. The layout here
 * doesn't impose it, so a card has to apply the width itself.
 */
export const CARD_WIDTH = G_WIN_WIDTH - 60;
/**
 * Also the height of the target row below, including the bottom margin of phones that need one.
 * Changing it resizes that row and takes the difference from the card's place, which fills what is
 * left.
 */
export const TARGETS_HEIGHT = 130 + G_IOS_IPHONEX_MARGIN_BOTTOM;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F7F7F7' },
  head: { marginTop: PAGE_TOP, height: HEAD_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 18, fontWeight: '600', color: '#4d4d4d' },
  close: { position: 'absolute', top: 10, right: 10, width: 30, height: 30 },
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  targets: { flexDirection: 'row', height: TARGETS_HEIGHT, paddingTop: 20 },
  target: { flex: 1, alignItems: 'center' },
  icon: { width: 50, height: 50, borderRadius: 25, overflow: 'hidden' },
  targetTitle: { marginTop: 8, fontSize: 12, lineHeight: 17, textAlign: 'center', color: '#4D4D4D' },
});
