/*
 * Draws a picture that can be zoomed, with a round back button above it and a strip for saving and
 * sharing below. The view decides nothing itself: each press is emitted as an event, and the
 * controller that listens does the work.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { ZoomImage } from '../../../widgets/ZoomImage';

/**
 * The empty lists mean that the events carry no arguments; the controller knows the address
 * already.
 */
interface ImageEvents {
  onBackPress: [];
  onDownloadPress: [];
  onSharePress: [];
}

export class CommonImageView extends BasePageView<{ url: string }, ImageEvents> {
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    // Swiping the picture down and pressing the arrow emit the same event, so both ways out stay
    // alike.
    const goBack = () => this.emit('onBackPress');
    return (
      <View style={styles.page}>
        <ZoomImage url={this.props.args.url} onSwipeDown={goBack} />
        <Button accessibilityLabel="返回" style={styles.back} onPress={goBack}>
          <ImageView source={G_IMAGE('icon_navi_back_1.png')} style={styles.arrow} />
        </Button>
        <View style={styles.strip}>
          <ImageView
            accessibilityLabel="保存到相册"
            source={G_IMAGE('group_image_download.png')}
            style={styles.button}
            onPress={() => this.emit('onDownloadPress')}
          />
          <ImageView
            accessibilityLabel="分享"
            source={G_IMAGE('group_image_share.png')}
            style={styles.button}
            onPress={() => this.emit('onSharePress')}
          />
        </View>
      </View>
    );
  }
}

/**
 * The strip adds the bottom margin to its height and again as padding, so the buttons keep 90 to
 * stand in: with a margin of 34 it is 124 tall, and the lowest 34 stay empty.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  // The arrow is white, and so are many pictures.
  back: {
    position: 'absolute',
    top: G_STATUS_HEIGHT + 7,
    left: 10,
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0000004d',
  },
  arrow: { width: 8, height: 16, marginRight: 2 },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 90 + G_IOS_IPHONEX_MARGIN_BOTTOM,
    paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM,
    paddingHorizontal: 15,
    backgroundColor: '#0000001f',
  },
  button: { width: 54, height: 54 },
});
