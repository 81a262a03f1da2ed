import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { ZoomImage } from '../../../widgets/ZoomImage';

interface ImageEvents {
  onBackPress: [];
  onDownloadPress: [];
  onSharePress: [];
}

export class CommonImageView extends BasePageView<{ url: string }, ImageEvents> {
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    const goBack = () => this.emit('onBackPress');
    return (
      <View style={styles.page}>
        <ZoomImage url={this.props.args.url} onSwipeDown={goBack} />
        <ImageView
          accessibilityLabel="返回"
          source={G_IMAGE('icon_navi_back_1.png')}
          style={styles.back}
          onPress={goBack}
        />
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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  back: { position: 'absolute', top: G_STATUS_HEIGHT, left: 0, width: 44, height: G_NAVBAR_HEIGHT },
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
