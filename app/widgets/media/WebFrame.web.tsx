import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { getPageAddress, toDocument, type WebFrameProps } from './WebFrameProps';

const FRAME_STYLE: CSSProperties = { flex: 1, width: '100%', border: 0 };

/**
 * A text shown in a frame has no origin that the browser could name. What it sends bears this key instead, which no
 * other page sees: neither one that a link in the text leads to, nor one in a frame within it.
 */
const PAGE_KEY = String(Math.random());

/** Pages talk to the app through this name, as they do on a phone. */
const BRIDGE = `window.ReactNativeWebView = {
  postMessage: (text) => parent.postMessage({ pageKey: '${PAGE_KEY}', text }, '*'),
};`;

/** Phones put no bar beside what scrolls. */
const NO_BARS = '<style>html { scrollbar-width: none }</style>';

interface KeyedMessage {
  pageKey?: string;
  text?: unknown;
}

function toFrameText(html: string, address: string, script = ''): string {
  const head = `<base href="${encodeURI(address)}">${NO_BARS}<script>${BRIDGE}</script>`;
  const text = toDocument(html);
  const withBridge = /<head>/i.test(text) ? text.replace(/<head>/i, (tag) => tag + head) : head + text;
  return `${withBridge}<script>${script}</script>`;
}

type Content = { src: string } | { srcDoc: string };

/** A frame doesn't tell when its page can't be reached, so the page is asked for first. */
async function loadPage(uri: string, script?: string): Promise<Content> {
  const answer = await fetch(uri, { mode: 'no-cors' });
  // What may be read is shown as a text, which can report its height.
  return answer.type === 'opaque' ? { src: uri } : { srcDoc: toFrameText(await answer.text(), uri, script) };
}

/**
 * A frame of the browser. It can't run scripts in pages of other servers: they get no sign-in cookie here.
 */
export function WebFrame(props: WebFrameProps) {
  const { ref, source, script, scrollEnabled = true } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const address = getPageAddress(source);
  const html = 'html' in source ? source.html : undefined;
  const [loaded, setLoaded] = useState<Content>();
  useImperativeHandle(ref, () => ({ runScript: () => {} }), []);

  const handleError = useEffectEvent(props.onError);
  useEffect(() => {
    if (html !== undefined || !address) return;
    let isCurrent = true;
    loadPage(address, script).then(
      (content) => isCurrent && setLoaded(content),
      () => isCurrent && handleError(),
    );
    return () => {
      isCurrent = false;
    };
  }, [html, address, script]);

  const handleMessage = useEffectEvent(({ source: sender, origin, data }: MessageEvent<KeyedMessage | string>) => {
    if (sender !== frame.current?.contentWindow) return;
    const { pageKey, text } = typeof data === 'string' ? { text: data } : (data ?? {});
    if (typeof text === 'string') props.onMessage?.(text, pageKey === PAGE_KEY ? address : origin);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => handleMessage(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const content = html === undefined ? loaded : { srcDoc: toFrameText(html, address, script) };
  if (!content) return null;
  return (
    <iframe
      ref={frame}
      title="网页"
      {...content}
      // A text would share the app's own origin, and with it everything that the app stores.
      sandbox={'src' in content ? 'allow-scripts allow-forms allow-same-origin' : 'allow-scripts allow-forms'}
      scrolling={scrollEnabled ? undefined : 'no'}
      style={FRAME_STYLE}
      onLoad={() => props.onLoad(address)}
    />
  );
}
