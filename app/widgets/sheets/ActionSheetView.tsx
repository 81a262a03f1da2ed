/*
 * Draws a sheet with a header or title, a scrolling list of actions and a cancel row below it. The
 * list and the cancel row use the same `ActionRow`, which takes its look from the title. Presses
 * go to the callbacks; the sheet doesn't close itself.
 */
import type { ReactNode } from 'react';
import { type ColorValue, ScrollView, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { SheetPanel } from './SheetPanel';

export interface ActionButton {
  title: string;
  textColor?: ColorValue;
  disabled?: boolean;
}

/**
 * Generic, so that `onPress` gets back the very object from `buttons`, with any further fields the
 * caller put on it.
 */
interface ActionSheetViewProps<Action extends ActionButton> {
  header?: ReactNode;
  /** Shown when there is no header. */
  title?: string;
  buttons?: readonly Action[];
  onPress?: (button: Action) => void;
  onCancelPress?: () => void;
}

const CANCEL_TITLE = '取消';
/**
 * On a window 800 high the list gets at most 480, a little over nine rows of 50; the rest scrolls.
 */
const MOST_OF_SCREEN = 0.6;

interface ActionRowProps {
  action: ActionButton;
  onPress?: () => void;
}

function ActionRow({ action: { title, textColor, disabled = false }, onPress }: ActionRowProps) {
  // The title decides the look, not the behaviour: an entry of `buttons` with this title looks
  // like the cancel row but still calls `onPress`.
  const looksLikeCancel = title === CANCEL_TITLE;
  // Disabled wins over the action's own colour, and an empty colour falls back to the body colour.
  const color = disabled ? ViewProps.COLOR_WEAK_TEXT : textColor || ViewProps.COLOR_BODY;
  return (
    <Button disabled={disabled} style={[styles.row, looksLikeCancel && styles.cancelRow]} onPress={onPress}>
      <Text numberOfLines={1} style={[styles.text, looksLikeCancel && styles.cancelText, { color }]}>
        {title}
      </Text>
    </Button>
  );
}

/** Things to do, one below the other, and a way out. */
export function ActionSheetView<Action extends ActionButton>(props: ActionSheetViewProps<Action>) {
  // Without buttons there is no cancel row either, just the header or title.
  const { header, title, buttons = [], onPress, onCancelPress } = props;
  return (
    <SheetPanel bottomSpace={20}>
      {header ||
        (title ? (
          <View style={styles.row}>
            <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
              {title}
            </Text>
          </View>
        ) : null)}
      {buttons.length > 0 && (
        <>
          <ScrollView style={[styles.list, { maxHeight: G_WIN_HEIGHT * MOST_OF_SCREEN }]}>
            {buttons.map((button, index) => (
              <ActionRow key={index} action={button} onPress={() => onPress?.(button)} />
            ))}
          </ScrollView>
          <ActionRow action={{ title: CANCEL_TITLE }} onPress={onCancelPress} />
        </>
      )}
    </SheetPanel>
  );
}

/**
 * `flexGrow: 0` keeps a short list as high as its rows instead of filling the space up to its
 * limit.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  row: { height: 50, paddingHorizontal: 10, alignItems: 'center', justifyContent: 'center' },
  cancelRow: { borderTopWidth: 1, borderTopColor: ViewProps.COLOR_SPLIT },
  title: { fontSize: 17, color: ViewProps.COLOR_SUBTITLE },
  text: { fontSize: 15 },
  cancelText: { fontSize: 17 },
});
