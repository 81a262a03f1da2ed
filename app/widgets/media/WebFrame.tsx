import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import type { WebView as PhoneWebView } from 'react-native-webview';
import { useIsSeen } from '@/framework/screen/useIsSeen';
import { LARGEST_FONT_SCALE } from '@/framework/style/Text';
import { getPageAddress, toDocument, type WebFrameProps } from './WebFrameProps';

const WEB_ADDRESS = /^(https?|about):/i;
/** What a web view can show itself. Local files are out of reach for a page, and links to other apps open nothing. */
const LOADABLE_ADDRESS = /^(https?|about|data|blob):/i;

const SILENCE = "document.querySelectorAll('video, audio').forEach((media) => media.pause()); true;";

/** The phone's web view. */
export function WebFrame(props: WebFrameProps) {
  const { ref, source, script, scrollEnabled = true, acceptsOtherCookies = false, onlyWebAddresses = false } = props;
  // Loaded with the first web page, not with every screen that could show one.
  const { WebView } = require('react-native-webview') as typeof import('react-native-webview');
  const view = useRef<PhoneWebView<object>>(null);
  const [life, setLife] = useState(0);
  /** A phone that needs memory ends a page, and leaves it white. */
  const startAnew = (): void => setLife(life + 1);
  useImperativeHandle(ref, () => ({ runScript: (text) => view.current?.injectJavaScript(text) }), []);
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isSeen) view.current?.injectJavaScript(SILENCE);
  }, [isSeen]);

  const pageAddress = getPageAddress(source);
  // A text shown as a page may go by the address "about:blank".
  const nameAddress = (address: string) => (/^https?:/i.test(address) ? address : pageAddress);
  const loadable = onlyWebAddresses ? WEB_ADDRESS : LOADABLE_ADDRESS;
  return (
    <WebView<object>
      key={life}
      ref={view}
      source={'uri' in source ? source : { html: toDocument(source.html), baseUrl: pageAddress }}
      style={styles.page}
      injectedJavaScript={script}
      domStorageEnabled
      thirdPartyCookiesEnabled={acceptsOtherCookies}
      mixedContentMode="compatibility"
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => loadable.test(url)}
      setSupportMultipleWindows={false}
      scrollEnabled={scrollEnabled}
      showsVerticalScrollIndicator={scrollEnabled}
      bounces={false}
      overScrollMode="never"
      // Android then also follows a page that is made for a width of its own.
      scalesPageToFit={'uri' in source}
      allowsInlineMediaPlayback
      textZoom={100 * Math.min(PixelRatio.getFontScale(), LARGEST_FONT_SCALE)}
      automaticallyAdjustContentInsets={false}
      // A finger that scrolls the page isn't a press on what lies around it, such as a dialog that it would close.
      onStartShouldSetResponder={() => true}
      onContentProcessDidTerminate={startAnew}
      onRenderProcessGone={startAnew}
      renderError={() => <View />}
      onLoad={({ nativeEvent }) => props.onLoad(nameAddress(nativeEvent.url))}
      onError={props.onError}
      onMessage={({ nativeEvent }) => props.onMessage?.(nativeEvent.data, nativeEvent.url)}
    />
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: 'transparent' },
});
