/*
 * Draws the invitation page: a close button, the baby's picture and name, an explanation and, at
 * the bottom, the WeChat button. It keeps no state of its own. What changes from one family to
 * another comes in with the arguments, and presses go out as events, on which the controller
 * shares the invitation or closes the page.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

/**
 * What the page shows of the baby. Either string may be '', as the controller fills that in when
 * the family has no baby or the current baby is unknown.
 */
export interface InvitedBaby {
  avatarUrl: string;
  name: string;
}

interface InviteArgs {
  baby: InvitedBaby;
  /** Where the WeChat button sends the invitation. */
  chatScene: number;
}

interface InviteEvents {
  /**
   * Hands the `chatScene` argument back unchanged, so the view needn't know the host's constants
   * for the places in WeChat.
   */
  doShareWechat: [scene: number];
  onClickBack: [];
}

export class AccountFamilyInviteView extends BasePageView<InviteArgs, InviteEvents> {
  /**
   * The space below the WeChat button is added in `styles.bottom`, which counts the bottom margin
   * in.
   */
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    const { baby, chatScene } = this.props.args;
    const { avatarUrl, name } = baby;
    return (
      <View style={styles.page}>
        <View style={styles.top}>
          <Button accessibilityLabel="关闭" style={styles.close} onPress={() => this.emit('onClickBack')}>
            <ImageView source={G_IMAGE('icon_navi_close_1.png')} style={styles.closePicture} />
          </Button>
        </View>
        <ScrollView contentContainerStyle={styles.content}>
          <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(avatarUrl)} style={styles.avatar} />
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.text}>一台Velko可以由全家人控制，邀请家人一起关心宝宝成长吧！</Text>
          <Text style={styles.note}>注意：申请需要家庭管理员审核通过后才会加入家庭</Text>
        </ScrollView>
        <View style={styles.bottom}>
          <View style={styles.divider}>
            <View style={styles.line} />
            <Text style={ViewProps.TEXT_NOTE}>发送邀请到</Text>
            <View style={styles.line} />
          </View>
          <Button accessibilityLabel="微信" style={styles.wechat} onPress={() => this.emit('doShareWechat', chatScene)}>
            <ImageView source={G_IMAGE('icon_vendor_wechat.png')} style={styles.wechatPicture} />
            <Text style={ViewProps.TEXT_NOTE}>微信</Text>
          </Button>
        </View>
      </View>
    );
  }
}

/**
 * The page pads itself by the status bar's height, since it draws its own close button at the top.
 * `flexGrow` lets the content fill the space between top and bottom, so it's centred when short
 * and scrolls when it's longer. The width of 132 in `wechat` and the padding of 18 plus the margin
 * in `bottom` are used again for the guide frame in the controller; a change to one without the
 * other moves the guide off the button.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  top: { height: G_NAVBAR_HEIGHT, alignItems: 'flex-end' },
  close: { width: 48, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  closePicture: { width: 16, height: 16 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 16, paddingHorizontal: 36 },
  avatar: { width: 100, height: 100, borderRadius: 50, overflow: 'hidden' },
  name: { ...ViewProps.TEXT_HEADING, marginTop: 16 },
  text: { ...ViewProps.TEXT_TITLE, marginTop: 28, textAlign: 'center' },
  note: { ...ViewProps.TEXT_NOTE, marginTop: 16, textAlign: 'center', color: '#ff515f' },
  bottom: { alignItems: 'center', paddingBottom: 18 + G_IOS_IPHONEX_MARGIN_BOTTOM },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { width: 36, height: BORDER_SIZE_1, backgroundColor: ViewProps.COLOR_WEAK_TEXT },
  wechat: { width: 132, height: 116, alignItems: 'center', justifyContent: 'center', gap: 8 },
  wechatPicture: { width: 52, height: 52 },
});
