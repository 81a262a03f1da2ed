import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useRefusal } from '@/framework/screen/PageShown';
import { Text } from '@/framework/style/Text';
import type { ImageName } from '@/resources/images';
import { Button } from './Button';
import { Image } from './Image';
import { NButton } from './NButton';

interface GroupNetErrorViewProps {
  title?: string;
  /** The server's reason when left out; '' where nothing has failed. */
  detail?: string;
  buttonTitle?: string;
  errorImage?: ImageName | '';
  onReloadPress?: () => void;
  /** The page has no navigation bar: the view draws its own back button. */
  hiddenNavi?: boolean;
  onBackPress?: () => void;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
}

/** A load has failed; the button tries again. Where the server has refused it, its reason stands below. */
export function GroupNetErrorView(props: GroupNetErrorViewProps) {
  const refusal = useRefusal();
  const { title = '数据加载失败', detail = refusal, buttonTitle = '重新加载', errorImage, hiddenNavi = false } = props;
  return (
    <View style={[styles.container, props.style]}>
      {hiddenNavi && (
        <View style={[styles.bar, { width: G_WIN_WIDTH }]}>
          <Button accessibilityLabel="返回" style={styles.back} onPress={props.onBackPress}>
            <Image source={G_IMAGE('icon_navi_back.png') as number} contentFit="contain" style={styles.backPicture} />
          </Button>
        </View>
      )}
      <Image
        source={G_IMAGE(errorImage || 'net_error.png') as number}
        contentFit="contain"
        style={[styles.picture, props.imageStyle]}
      />
      <Text style={[styles.text, styles.title, props.textStyle]}>{title}</Text>
      {detail ? <Text style={[styles.text, styles.detail, props.textStyle]}>{detail}</Text> : null}
      <View style={[styles.buttonRow, { width: G_WIN_WIDTH }]}>
        <NButton text={buttonTitle} style={[styles.button, props.buttonStyle]} onPress={props.onReloadPress} />
      </View>
    </View>
  );
}

/** Small phones have less room, and the button has to stand in it. */
const TOP = Math.min(140, G_WIN_HEIGHT * 0.17);
const ABOVE_BUTTON = Math.min(64, G_WIN_HEIGHT * 0.08);

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center' },
  bar: { marginTop: G_STATUS_HEIGHT },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  backPicture: { width: 8, height: 16 },
  picture: { width: 160, height: 120, marginTop: TOP },
  text: { paddingHorizontal: 30, fontSize: 18, textAlign: 'center', color: '#A4A8B2' },
  title: { marginTop: 40 },
  detail: { marginTop: 10 },
  buttonRow: { paddingHorizontal: 30 },
  button: { marginTop: ABOVE_BUTTON, height: 49 },
});
