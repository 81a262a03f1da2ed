/*
 * Draws a server note as native texts and views. The HTML library comes through `Late`, its
 * `parseHtml` turns the string into a list of nodes, and `renderNode` walks each of them down to
 * its leaves. The attributes of a text tag become its style on the way.
 */
import type { Node } from '@native-html/render';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Late } from '@/framework/late/Late';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { isElement, isText } from './htmlNodes';
import { loadHtmlLibrary } from './loadHtmlLibrary';

interface HtmlTextProps {
  htmlText?: string | null;
  style?: StyleProp<ViewStyle>;
}

/**
 * An absent, empty or non-numeric attribute gives undefined, and so does "0": "16" becomes 16,
 * "abc" becomes NaN and then undefined.
 */
const toNumber = (value: string | undefined): number | undefined => Number(value) || undefined;

function textStyle({ size, color, lineheight, weight }: Record<string, string>): TextStyle {
  // "bold" stays a word and "600" becomes the number 600; any other word, such as "normal", is
  // dropped.
  const fontWeight = weight === 'bold' ? weight : (toNumber(weight) as TextStyle['fontWeight']);
  const style = { fontSize: toNumber(size), color: color || undefined, lineHeight: toNumber(lineheight), fontWeight };
  // A style that is there but undefined would hide the one of the text around it.
  return Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined));
}

/**
 * `isInText` is true for children of a text tag. They get no base style, so they inherit size and
 * color from the text around them. A view starts again with false, because bare strings may not
 * stand in it.
 */
function renderNode(node: Node, key: number, isInText = false): ReactNode {
  const baseStyle = isInText ? null : styles.text;
  if (isText(node)) {
    if (isInText) return node.data;
    return (
      <Text key={key} style={baseStyle}>
        {node.data}
      </Text>
    );
  }
  if (!isElement(node)) return null;
  switch (node.name) {
    case 'text':
      return (
        <Text key={key} style={[baseStyle, textStyle(node.attribs)]}>
          {node.children.map((child, index) => renderNode(child, index, true))}
        </Text>
      );
    case 'view':
      return <View key={key}>{node.children.map((child, index) => renderNode(child, index))}</View>;
    default:
      // An unknown tag goes together with everything inside it.
      return null;
  }
}

/** Draws the notes that the server writes with the tags `Text` and `View`; whatever else stands in them is left out. */
export function HtmlText({ htmlText, style }: HtmlTextProps) {
  if (!htmlText) return null;
  return (
    <View style={style}>
      <Late load={loadHtmlLibrary}>
        {({ parseHtml }) => parseHtml(htmlText).map((node, index) => renderNode(node, index))}
      </Late>
    </View>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, color: ViewProps.COLOR_BODY },
});
