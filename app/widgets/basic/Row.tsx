import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { Button, type ButtonProps } from './Button';
import { ImageView } from './ImageView';
import { Switch, SwitchPicture } from './Switch';

interface RowProps {
  title?: string;
  /** Small, beside the title: what is special about it. */
  tag?: string;
  /** What stands under the title. */
  lines?: string | readonly string[];
  /** A picture before the texts. */
  left?: ReactNode;
  /** What is set, at the right. */
  value?: string;
  /** Anything else at the right, as a small button. */
  right?: ReactNode;
  /** Opens what the row names. With `isChecked` it chooses the row, with `onSwitch` a press on the switch does not count. */
  onPress?: () => void;
  /** With `onSwitch` the row has a switch. Without a value nobody knows how it is set, and nobody can change it. */
  isOn?: boolean;
  onSwitch?: (isOn: boolean) => void;
  /** The row is one of several choices. */
  isChecked?: boolean;
  /** What is set could not be read. */
  isUnknown?: boolean;
  /** The device has not applied what was set. */
  isWaiting?: boolean;
  disabled?: boolean;
}

const WAITING_TEXT = '等待设备响应';
const ARROW = <ImageView source={G_IMAGE('arrow_gray.png')} style={{ width: 8, height: 11 }} />;

/** A screen reader reads the title, then this. */
function describeRest({ tag, lines = [], isWaiting }: RowProps, value?: string): string {
  return [tag, ...[lines].flat(), value, isWaiting && WAITING_TEXT].filter(Boolean).join('，');
}

/** What a press on the row does, for fingers and for screen readers. */
function pressProps(props: RowProps, isUnknown: boolean): ButtonProps {
  const { title, onPress, isOn, onSwitch, isChecked, right, disabled } = props;
  if (onSwitch && !onPress && !right) {
    return {
      role: 'switch',
      'aria-checked': isOn,
      accessibilityLabel: title,
      disabled: disabled || isUnknown,
      onPress: () => onSwitch(!isOn),
    };
  }
  if (isChecked !== undefined) {
    return { role: 'radio', 'aria-checked': isChecked, accessibilityLabel: title, disabled, onPress };
  }
  // A screen reader reaches a control at the right only when the row isn't one button.
  const hasControl = Boolean(onSwitch ?? right);
  return {
    accessible: !hasControl,
    role: hasControl ? 'none' : 'button',
    accessibilityLabel: title,
    disabled: disabled || (!onPress && isUnknown),
    onPress: onPress ?? (() => onSwitch?.(!isOn)),
  };
}

/** One thing in a card, with what is set or can be done at its right. All of it can be pressed. */
export function Row(props: RowProps) {
  const { title, tag, lines = [], left, value, right, onPress, isOn, onSwitch, isChecked, isWaiting, disabled } = props;
  const isUnknown = props.isUnknown ?? (onSwitch !== undefined && isOn === undefined);
  const shownValue = isUnknown ? '未获取到' : value;

  const renderEnd = (): ReactNode => {
    if (isChecked !== undefined) {
      return (
        <ImageView
          source={G_IMAGE(isChecked ? 'icon_group_selected.png' : 'icon_group_unselect.png')}
          style={styles.check}
        />
      );
    }
    if (onSwitch && isOn !== undefined && !isUnknown) {
      if (!onPress && !right) return <SwitchPicture value={isOn} />;
      return (
        <>
          {right}
          <Switch accessibilityLabel={title} value={isOn} disabled={disabled} onValueChange={onSwitch} />
        </>
      );
    }
    return right ?? (onPress && ARROW);
  };

  const content = (
    <>
      {left}
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {tag ? (
            <Text noFit style={styles.tag}>
              {tag}
            </Text>
          ) : null}
        </View>
        {[lines].flat().map((line, index) => (
          <Text key={index} style={styles.line}>
            {line}
          </Text>
        ))}
      </View>
      {(shownValue || isWaiting) && (
        <View style={styles.values}>
          {shownValue ? (
            <Text numberOfLines={2} style={[styles.value, isUnknown && styles.weak]}>
              {shownValue}
            </Text>
          ) : null}
          {isWaiting && <Text style={ViewProps.TEXT_SMALL}>{WAITING_TEXT}</Text>}
        </View>
      )}
      {renderEnd()}
      <View style={styles.separator} />
    </>
  );
  if (!onPress && !onSwitch) return <View style={[styles.row, disabled && styles.disabled]}>{content}</View>;
  return (
    <Button
      pressInOpacity={1}
      pressInColor={ViewProps.COLOR_BG}
      disabledOpacity={0.5}
      style={styles.row}
      accessibilityValue={{ text: describeRest(props, shownValue) }}
      {...pressProps(props, isUnknown)}
    >
      {content}
    </Button>
  );
}

const styles = StyleSheet.create({
  // The line under the last row lies outside the card.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 58,
    marginBottom: -BORDER_SIZE_1,
    paddingHorizontal: ViewProps.SPACE,
    paddingVertical: 12,
  },
  disabled: { opacity: 0.5 },
  texts: { flex: 1 },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  title: { ...ViewProps.TEXT_TITLE, flexShrink: 1 },
  tag: {
    marginLeft: ViewProps.SPACE_SMALL,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    fontSize: 11,
    color: ViewProps.COLOR_BODY_MINOR,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
    overflow: 'hidden',
  },
  line: { ...ViewProps.TEXT_NOTE, marginTop: 4 },
  values: { flexShrink: 1, maxWidth: '50%', alignItems: 'flex-end' },
  value: { ...ViewProps.TEXT_BODY, textAlign: 'right' },
  weak: { color: ViewProps.COLOR_WEAK_TEXT },
  check: { width: 20, height: 20 },
  separator: {
    position: 'absolute',
    left: ViewProps.SPACE,
    right: ViewProps.SPACE,
    bottom: 0,
    height: BORDER_SIZE_1,
    backgroundColor: ViewProps.COLOR_SPLIT,
  },
});
