import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useHWContext } from '@/framework';
import { getJSON } from '@/framework/utils/records';
import { WEBVIEW_HEIGHT_SCRIPT } from './pageHeightScript';
import { WebPage, type WebPageProps, type WebSource } from './WebPage';
import { webSignIn } from './webSignIn';

/** What a page posts to the app. */
export interface PageMessage {
  type: string;
  height?: number;
  data?: unknown;
}

interface IntroPageProps extends Pick<WebPageProps, 'acceptsOtherCookies' | 'getSignIn'> {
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
const HEIGHT_REPORTS = new Set(['setHeight', 'heightIsEqual']);

const usualSignIn = webSignIn('  ');

/** Nothing when it isn't JSON. */
function readMessage(text: string): PageMessage | undefined {
  const message = getJSON<unknown>(text);
  return typeof message === 'object' && message !== null ? (message as PageMessage) : undefined;
}

/** A web page as high as its content, to stand inside a screen that scrolls. */
export function IntroPage(props: IntroPageProps) {
  const { source, initHeight, style, disableWhiteList = false, onPressItem, firstShowAll, onLoadEnd } = props;
  const { acceptsOtherCookies, getSignIn = usualSignIn } = props;
  const { width } = useHWContext();
  const [webViewHeight, setWebViewHeight] = useState(initHeight || G_WIN_HEIGHT);

  function handleReport(text: string): void {
    const message = readMessage(text);
    if (!message) Logger.info('A message of a web page was dropped.');
    const { type, height } = message ?? {};
    if (typeof height !== 'number') return;
    if (type === 'heightIsEqual') firstShowAll?.(height);
    else if (type === 'setHeight' && height > SMALLEST_HEIGHT) setWebViewHeight(height);
  }

  function handleMessage(text: string): void {
    const message = readMessage(text);
    if (message && !HEIGHT_REPORTS.has(message.type)) onPressItem?.(message);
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
      acceptsOtherCookies={acceptsOtherCookies}
      getSignIn={getSignIn}
      onReport={handleReport}
      onMessage={handleMessage}
      onLoadEnd={onLoadEnd}
    />
  );
}

const styles = StyleSheet.create({
  loading: { height: 50, justifyContent: 'flex-start', paddingTop: 10 },
});
