import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useHWContext } from '@/framework';
import { isOwnAddress } from './ownAddress';
import { WEBVIEW_HEIGHT_SCRIPT } from './pageHeightScript';
import { WebPage, type WebSource } from './WebPage';
import { webSignIn } from './webSignIn';

/** What a page posts to the app. */
export interface PageMessage {
  type: string;
  height?: number;
  data?: unknown;
}

interface IntroPageProps {
  source?: WebSource | null;
  /** The height until the page has reported its own. */
  initHeight?: number;
  style?: StyleProp<ViewStyle>;
  /** The phone's own rule decides which addresses load. */
  disableWhiteList?: boolean;
  /** Messages that are not about the height, as `act` of `WebViewManager` takes them. */
  onPressItem?: (message: PageMessage) => void;
  firstShowAll?: (height: number) => void;
  onLoadEnd?: () => void;
}

const SMALLEST_HEIGHT = 50;

const getSignIn = webSignIn('  ');

/** A web page as high as its content, to stand inside a screen that scrolls. */
export function IntroPage(props: IntroPageProps) {
  const { source, initHeight, style, disableWhiteList = false, onPressItem, firstShowAll, onLoadEnd } = props;
  const { width } = useHWContext();
  const [webViewHeight, setWebViewHeight] = useState(initHeight || G_WIN_HEIGHT);

  function handleMessage(text: string, address: string): void {
    try {
      const message = (JSON.parse(text) || {}) as PageMessage;
      const { type, height = 0 } = message;
      if (type === 'setHeight') {
        if (height > SMALLEST_HEIGHT) setWebViewHeight(height);
      } else if (type === 'heightIsEqual') {
        firstShowAll?.(height);
      } else if (isOwnAddress(address)) {
        // Messages open pages of the app and give commands to the host: not for a page that a link led to.
        onPressItem?.(message);
      }
    } catch (error) {
      Logger.info('A message of a web page was dropped.', error);
    }
  }

  if (!source) return null;
  return (
    <WebPage
      source={source}
      style={[{ width, height: webViewHeight }, style]}
      loadingStyle={styles.loading}
      script={WEBVIEW_HEIGHT_SCRIPT}
      scrollEnabled={false}
      onlyWebAddresses={disableWhiteList}
      getSignIn={getSignIn}
      onMessage={handleMessage}
      onLoadEnd={onLoadEnd}
    />
  );
}

const styles = StyleSheet.create({
  loading: { height: 50, justifyContent: 'flex-start', paddingTop: 10 },
});
