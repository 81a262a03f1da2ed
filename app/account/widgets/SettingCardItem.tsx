/*
 * Draws a setting as a card with a title, explaining lines and something at the right end: a
 * custom view, a switch or an arrow. `SettingCardItem` first settles what a press does and what
 * stands at the end, then wraps the content in a button only if there is something to press. The
 * value belongs to the caller: a switch merely reports the wish through `onSwitch` and shows the
 * new state once `isOn` changes.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Switch } from '@/widgets/basic/Switch';

interface SettingCardItemProps {
  title: string;
  /** Lines that explain the setting. */
  detail?: readonly string[];
  /**
   * Shows the tag 已激活 beside the title; it asks for no password here.
   */
  isNeedPassword?: boolean;
  /** Only dims the card. */
  isWifiVer?: boolean;
  /** With `onSwitch` the card has a switch. Without a value nobody knows how it is set, and nobody can change it. */
  isOn?: boolean;
  onSwitch?: (isOn: boolean) => void;
  /** Anything else in the place of the arrow. */
  renderRightView?: () => ReactNode;
  /**
   * Takes the press of the whole row. On a card with a switch, only the switch itself then changes
   * the value.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

const ARROW = <ImageView source={G_IMAGE('arrow_gray.png')} style={{ width: 12, height: 12 }} />;

function renderSwitch({ title, isOn, onSwitch, onPress }: SettingCardItemProps): ReactNode {
  // An unknown value must not look like "off", so a text takes the place of the switch.
  if (isOn === undefined) return <Text style={styles.unknown}>未获取到</Text>;
  const control = <Switch accessibilityLabel={title} value={isOn} onValueChange={onSwitch} />;
  // The arrow below the switch tells that the row leads somewhere as well.
  if (!onPress) return control;
  return (
    <View style={styles.switchAndArrow}>
      {control}
      {ARROW}
    </View>
  );
}

/** One setting of the parents, on a card of its own. */
export function SettingCardItem(props: SettingCardItemProps) {
  const { title, detail = [], isNeedPassword = false, isWifiVer = false, isOn, onSwitch, renderRightView } = props;
  // With a known value and no `onPress`, a tap anywhere on the row flips it: `isOn` true calls
  // `onSwitch(false)`. While the value is undefined there is no handler, and the row becomes a
  // plain view.
  const turn = onSwitch && isOn !== undefined ? () => onSwitch(!isOn) : undefined;
  const onPress = props.onPress ?? turn;
  // A custom view wins over the switch, but the row still flips the value if `onSwitch` is given
  // without `onPress`.
  const renderEnd = renderRightView ?? (onSwitch && (() => renderSwitch(props)));
  const content = (
    <>
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <Text style={styles.title}>{title}</Text>
          {isNeedPassword && (
            <Text noFit style={styles.tag}>
              已激活
            </Text>
          )}
        </View>
        {detail.map((line, index) => (
          <Text key={index} style={[styles.detail, index === 0 && styles.firstDetail]}>
            {line}
          </Text>
        ))}
      </View>
      {renderEnd ? renderEnd() : ARROW}
    </>
  );
  // The order of styles matters: a caller's style can override the opacity but not the background,
  // which comes last.
  return (
    <Card style={[{ opacity: isWifiVer ? 0.5 : 1 }, props.style, styles.ground]}>
      {onPress ? (
        <Button
          // A screen reader reaches a control at the right only when the row isn't one button.
          accessible={!renderEnd}
          accessibilityRole={renderEnd ? 'none' : 'button'}
          accessibilityLabel={renderEnd ? undefined : title}
          style={styles.row}
          onPress={onPress}
        >
          {content}
        </Button>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: ViewProps.BG_COLOR_2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 58,
    paddingHorizontal: ViewProps.SPACE,
    paddingVertical: 14,
  },
  texts: { flex: 1, marginRight: 10 },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  title: { ...ViewProps.TEXT_TITLE, flexShrink: 1 },
  tag: {
    marginLeft: ViewProps.SPACE_SMALL,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    fontSize: 10,
    color: ViewProps.COLOR_WARNING,
    backgroundColor: ViewProps.COLOR_EDIFY_WARNING,
    overflow: 'hidden',
  },
  detail: { ...ViewProps.TEXT_NOTE, marginTop: 8 },
  firstDetail: { marginTop: 13 },
  unknown: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_WEAK_TEXT },
  switchAndArrow: { alignItems: 'flex-end', gap: 14 },
});
