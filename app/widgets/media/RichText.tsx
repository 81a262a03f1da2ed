import type { MixedStyleDeclaration } from '@native-html/render';
import { useEffect, useMemo, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Late } from '@/framework/late/Late';
import { useHWContext } from '@/framework/style/HWContext';
import { LARGEST_FONT_SCALE } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { loadHtmlLibrary } from './loadHtmlLibrary';

interface RichTextProps {
  html?: string | null;
  style?: StyleProp<ViewStyle>;
  textStyle?: MixedStyleDeclaration;
  /** A tap on a link. Nothing opens unless the owner opens it. */
  onLinkPress?: (address: string) => void;
}

const BASE_STYLE: MixedStyleDeclaration = { fontSize: 14, lineHeight: 22, color: ViewProps.COLOR_BODY };
const TAG_STYLES = { a: { color: ViewProps.COLOR_MAIN, textDecorationLine: 'none' } } as const;
const TEXT_PROPS = { maxFontSizeMultiplier: LARGEST_FONT_SCALE };

/** Ordinary HTML of the server, drawn with the app's own texts and pictures: no script in it runs. */
export function RichText({ html, style, textStyle, onLinkPress }: RichTextProps) {
  const screen = useHWContext();
  const [width, setWidth] = useState(screen.width);
  const linkHandler = useRef(onLinkPress);
  useEffect(() => {
    linkHandler.current = onLinkPress;
  }, [onLinkPress]);

  // The library lays the whole text out again for every record that is not the one it knows.
  const source = useMemo(() => ({ html: html ?? '' }), [html]);
  const baseStyle = useMemo(() => ({ ...BASE_STYLE, ...textStyle }), [textStyle]);
  const renderersProps = useMemo(
    () => ({
      a: {
        onPress: (_event: unknown, address: string) => {
          if (/^https?:/i.test(address)) linkHandler.current?.(address);
        },
      },
    }),
    [],
  );

  if (!html) return null;
  return (
    <View style={style} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Late load={loadHtmlLibrary}>
        {({ RenderHTML }) => (
          <RenderHTML
            source={source}
            contentWidth={width}
            baseStyle={baseStyle}
            tagsStyles={TAG_STYLES}
            defaultTextProps={TEXT_PROPS}
            renderersProps={renderersProps}
          />
        )}
      </Late>
    </View>
  );
}
