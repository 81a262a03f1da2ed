/*
 * Shows a list of languages with one ticked and keeps the choice to itself until the parent
 * confirms. A press on a row only moves the tick; the button at the bottom hands the ticked
 * language and its position to the caller, while cancelling passes on no choice. The sheet doesn't
 * close itself: both handlers leave that to whoever shows it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { NButton } from '../basic/NButton';

/**
 * Generic, so that the caller gets back its own objects with all their fields, though the sheet
 * reads only `name`.
 */
interface AudioLanguageSelectProps<Language extends { name: string }> {
  /**
   * Rows are keyed and ticked by position: if the list changes while the sheet is shown, the tick
   * stays at its number and may then mean another language.
   */
  buttons?: Language[];
  /** The row ticked when the sheet opens. */
  index?: number;
  /**
   * Both are undefined if nothing is ticked. An index beyond the list, such as 2 for two
   * languages, comes back with an undefined language, so check the language and not just the
   * index.
   */
  onPress?: (language: Language | undefined, index: number | undefined) => void;
  onCancelPress?: () => void;
  bottomTitle?: string;
}

/** The sheet in which parents pick the language that a book is read in. */
export function AudioLanguageSelect<Language extends { name: string }>(props: AudioLanguageSelectProps<Language>) {
  const { buttons = [], onPress, onCancelPress, bottomTitle = '确定' } = props;
  // The prop counts only when the sheet is mounted. A later change of `index` doesn't move the
  // tick, and a sheet that stays mounted keeps the last one.
  const [ticked, setTicked] = useState(props.index);
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <Text noFit accessibilityRole="header" style={styles.headerText}>
          绘本语言切换
        </Text>
        <Button accessibilityLabel="取消" style={styles.cancel} onPress={onCancelPress}>
          <Text noFit style={styles.headerText}>
            取消
          </Text>
        </Button>
      </View>
      <ScrollView bounces={false} style={styles.rows}>
        {buttons.map((language, index) => (
          <Button
            key={index}
            accessibilityLabel={language.name}
            accessibilityRole="radio"
            accessibilityState={{ checked: index === ticked }}
            preventDoubleClick={false}
            style={styles.row}
            onPress={() => setTicked(index)}
          >
            <Image source={G_IMAGE('book_playing.png') as number} style={styles.sound} />
            <Text noFit numberOfLines={1} style={styles.name}>
              {language.name}
            </Text>
            {index === ticked && <Image source={G_IMAGE('book_select.png') as number} style={styles.tick} />}
          </Button>
        ))}
      </ScrollView>
      <NButton
        text={bottomTitle}
        style={styles.confirm}
        onPress={() => onPress?.(ticked === undefined ? undefined : buttons[ticked], ticked)}
      />
    </View>
  );
}

/**
 * Spread into the header and each row. It must stand above the styles, which read it as soon as
 * the module loads.
 */
const line = { borderBottomWidth: 1, borderBottomColor: ViewProps.BG_COLOR_3 };

/**
 * The list doesn't grow beyond its rows, and scrolls once they pass 0.6 of `G_WIN_HEIGHT`: at 800
 * that is 480, or ten rows of 45 and part of the next. Header and button lie outside it and stay
 * in place. The `G_` values are read once, at load.
 */
const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  header: {
    ...line,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 45,
    paddingLeft: 15,
  },
  headerText: { fontSize: 16, color: ViewProps.FONT_COLOR_1 },
  cancel: { height: 44, paddingHorizontal: 15, justifyContent: 'center' },
  rows: { flexGrow: 0, maxHeight: G_WIN_HEIGHT * 0.6 },
  row: { ...line, flexDirection: 'row', alignItems: 'center', height: 45, paddingLeft: 15, paddingRight: 22 },
  sound: { width: 20, height: 20 },
  name: { flex: 1, marginHorizontal: 12, fontSize: 15, color: ViewProps.FONT_COLOR_1 },
  tick: { width: 14, height: 10 },
  confirm: { width: G_PD_WIDTH(345), height: G_PD_WIDTH(50), marginVertical: 20, marginLeft: G_PD_WIDTH(15) },
});
