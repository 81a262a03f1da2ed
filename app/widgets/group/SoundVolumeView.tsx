import { Component, type ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ImageView } from '../basic/ImageView';

interface SoundVolumeViewProps {
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** How the view starts; from then on its operations decide. */
  isShow?: boolean;
  isOut?: boolean;
}

interface SoundVolumeViewState {
  level: Level;
  isShow: boolean;
  /** The finger has left the record button. */
  isOut: boolean;
}

/** The first picture is the loudest. */
const PICTURES = {
  1: 'icon_sound_volume_6.png',
  2: 'icon_sound_volume_5.png',
  3: 'icon_sound_volume_4.png',
  4: 'icon_sound_volume_3.png',
  5: 'icon_sound_volume_2.png',
  6: 'icon_sound_volume_1.png',
} as const;

type Level = keyof typeof PICTURES;

const isLevel = (level: number): level is Level => level in PICTURES;

/** Lies over the page while a voice message is recorded with the finger on the button. */
export class SoundVolumeView extends Component<SoundVolumeViewProps, SoundVolumeViewState> {
  override state: SoundVolumeViewState = {
    level: 1,
    isShow: this.props.isShow ?? false,
    isOut: this.props.isOut ?? false,
  };

  /** Takes levels from 1 to 6, also as a text; any other changes nothing. */
  refreshVolume(level: number | string): void {
    const wholeLevel = Math.trunc(Number(level));
    if (isLevel(wholeLevel)) this.setState({ level: wholeLevel });
  }

  refreshPosition(isOut: boolean): void {
    if (isOut !== this.state.isOut) this.setState({ isOut });
  }

  show(): void {
    if (!this.state.isShow) this.setState({ isShow: true });
  }

  hide(): void {
    if (this.state.isShow) this.setState({ isShow: false });
  }

  override render(): ReactNode {
    const { level, isShow, isOut } = this.state;
    if (!isShow) return null;
    return (
      <View style={[styles.panel, this.props.style]}>
        <ImageView source={G_IMAGE(PICTURES[level])} style={[styles.picture, this.props.imageStyle]} />
        <Text noFit style={styles.hint}>
          {isOut ? '松开手指，取消发送' : '手指上滑，取消发送'}
        </Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panel: { width: 146, height: 146, alignItems: 'center', borderRadius: 5, backgroundColor: '#26262699' },
  picture: { width: 75, height: 70, marginTop: 16 },
  hint: { marginTop: 34, fontSize: 13, lineHeight: 18, color: '#fff' },
});
