import { useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { isOwnAddress } from '@/framework/utils/addresses';
import { getWebHost } from '@/framework/utils/links';
import { callSafely } from '@/framework/utils/listeners';
import { Image } from '../basic/Image';
import { NButton } from '../basic/NButton';
import { signInScript } from './signInScript';
import { WebFrame } from './WebFrame';
import type { WebFrameHandle, WebFrameProps, WebSource } from './WebFrameProps';

export type { WebSource };

export interface WebPageProps extends Omit<WebFrameProps, 'ref' | 'source' | 'onLoad' | 'onError' | 'onMessage'> {
  source?: WebSource | null;
  style?: StyleProp<ViewStyle>;
  /** The box of the spinner; the whole page unless it says otherwise. */
  loadingStyle?: StyleProp<ViewStyle>;
  /**
   * Answers the cookie `Authorization` that signs the user in on the page, such as "Bearer " and the token. It is
   * asked after every load of a page of the maker's own, and no other page gets it.
   */
  getSignIn?: () => Promise<string>;
  /** What a page of the maker's own asks for. Nobody else is heard here, nor an advert within such a page. */
  onMessage?: (text: string) => void;
  /** What `script` tells of the page, such as its height. Any page can say the same: it may decide nothing. */
  onReport?: (text: string) => void;
  onLoadEnd?: () => void;
}

type LoadState = 'loading' | 'loaded' | 'failed';

/** An address that isn't of the web would show files of the phone, or a text that passes for a page. */
const isShowable = (source: WebSource): boolean => !('uri' in source) || getWebHost(source.uri) !== '';

function LoadingPage(props: WebPageProps) {
  const { source, style, loadingStyle, getSignIn, onLoadEnd, onMessage, onReport, ...frameProps } = props;
  const [loadState, setLoadState] = useState<LoadState>('loading');
  const frame = useRef<WebFrameHandle>(null);

  async function signIn(address: string): Promise<void> {
    if (!getSignIn || !isOwnAddress(address)) return;
    try {
      const cookie = await getSignIn();
      frame.current?.runScript(signInScript(address, cookie));
    } catch (error) {
      Logger.info('A web page stays without sign-in.', error);
    }
  }

  function handleLoad(address: string): void {
    setLoadState('loaded');
    void signIn(address);
    onLoadEnd?.();
  }

  function handleMessage(text: string, sender: string): void {
    callSafely(() => onReport?.(text));
    if (isOwnAddress(sender)) callSafely(() => onMessage?.(text));
  }

  if (!source) return <View style={style} />;
  if (loadState === 'failed' || !isShowable(source)) {
    return (
      <View style={[style, styles.failure]}>
        <Image source={G_IMAGE('icon_vlk_error_1.png') as number} contentFit="contain" style={styles.picture} />
        <Text style={styles.failureText}>网络请求失败</Text>
        <NButton isBordered text="重新加载" style={styles.reload} onPress={() => setLoadState('loading')} />
      </View>
    );
  }
  return (
    <View style={[styles.page, style]}>
      <WebFrame
        ref={frame}
        source={source}
        {...frameProps}
        onLoad={handleLoad}
        onError={() => setLoadState('failed')}
        onMessage={handleMessage}
      />
      {loadState === 'loading' && (
        <View accessible accessibilityLabel="加载中" style={[styles.loading, loadingStyle]}>
          <ActivityIndicator color={ViewProps.COLOR_MAIN} />
        </View>
      )}
    </View>
  );
}

/** A web page inside a screen. Every web page of the app is shown by this component. */
export function WebPage(props: WebPageProps) {
  // Another page starts anew, also after one that failed.
  return <LoadingPage key={JSON.stringify(props.source)} {...props} />;
}

const styles = StyleSheet.create({
  page: { overflow: 'hidden' },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  failure: { minHeight: 260, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 108, height: 129 },
  reload: { width: 140, height: 40, marginTop: 20 },
  failureText: { marginTop: 16, fontSize: 16, color: ViewProps.COLOR_SUBTITLE },
});
