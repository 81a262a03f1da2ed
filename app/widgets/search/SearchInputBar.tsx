/*
 * Draws a text field in a capsule, with optional back, clear and cancel buttons around it. The
 * text lives in the parent: typing and clearing both go out through `onChangeText` and come back
 * as `searchText`. The field itself is reached through an inner ref, which serves the delayed
 * focus and the small handle given to the parent.
 */
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { Button } from '../basic/Button';
import { ImageView } from '../basic/ImageView';
import { TextField, type TextFieldHandle, type TextFieldProps } from '../basic/TextField';

/**
 * The parent gets these two methods and not the whole field, so the field's other methods stay
 * inside the bar.
 */
export type SearchInputBarHandle = Pick<TextFieldHandle, 'focus' | 'blur'>;

/** What is not named here goes to the text input. */
interface SearchInputBarProps extends Omit<TextFieldProps, 'ref' | 'style' | 'value'> {
  ref?: Ref<SearchInputBarHandle>;
  /**
   * When left out, the field gets an empty text instead of undefined, and there is no clear
   * button.
   */
  searchText?: string;
  onSearchPress?: TextFieldProps['onSubmitEditing'];
  showBackButton?: boolean;
  onPressBack?: () => void;
  /** Shows the cancel button. */
  onPressCancel?: () => void;
  showBottom?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Goes to the capsule, while `style` goes to the whole row and `inputStyle` to the text. Each
   * comes last in its list and so wins over the styles below.
   */
  contentStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** The keyboard would make the page's way in stutter. */
const FOCUS_DELAY_MS = 800;

/** The search field of a search page. The page holds the text. */
export function SearchInputBar(props: SearchInputBarProps) {
  // `inputProps` is spread in the middle of the field's props. A caller can replace what stands
  // before it, such as the limit of 50 characters, but not what stands after it, such as
  // `allowFontScaling`. `autoFocus` is taken out here so that the field doesn't focus at once; the
  // effect does it later.
  const {
    ref,
    searchText = '',
    onChangeText,
    onSearchPress,
    showBackButton = true,
    onPressBack,
    onPressCancel,
    showBottom = false,
    autoFocus = false,
    style,
    contentStyle,
    inputStyle,
    ...inputProps
  } = props;
  const input = useRef<TextFieldHandle>(null);
  // Both functions read `input.current` when they are called, so the handle can be made once and
  // still reach the field that is mounted then. Without a field they do nothing.
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus(), blur: () => input.current?.blur() }), []);
  useEffect(() => {
    if (!autoFocus) return;
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY_MS);
    // Leaving the page within the 800 ms, or turning `autoFocus` off, stops the pending focus.
    return () => clearTimeout(timer);
  }, [autoFocus]);

  // The clear button sends an empty text the same way as typing does, so a parent that ignores
  // `onChangeText` also keeps the old text on screen.
  return (
    <View style={[styles.row, showBottom && styles.bottomLine, style]}>
      {showBackButton && (
        <Button accessibilityLabel="返回" style={styles.button} onPress={onPressBack}>
          <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.backPicture} />
        </Button>
      )}
      <View style={[styles.capsule, contentStyle]}>
        <ImageView source={G_IMAGE('searchIcon.png')} style={styles.icon} />
        <TextField
          ref={input}
          accessibilityLabel="搜索"
          placeholderTextColor="#B3B3B3"
          returnKeyType="search"
          maxLength={50}
          {...inputProps}
          allowFontScaling={false}
          value={searchText}
          onChangeText={onChangeText}
          onSubmitEditing={onSearchPress}
          style={[styles.input, inputStyle]}
        />
        {searchText ? (
          <Button accessibilityLabel="清除" style={styles.clear} onPress={() => onChangeText?.('')}>
            <ImageView source={G_IMAGE('icon_alert_close.png')} style={styles.clearPicture} />
          </Button>
        ) : null}
      </View>
      {onPressCancel && (
        <Button style={styles.button} onPress={onPressCancel}>
          <Text noFit style={styles.cancel}>
            取消
          </Text>
        </Button>
      )}
    </View>
  );
}

/**
 * The capsule takes the width that the 50 wide buttons leave, and inside it the input takes what
 * the icon and the clear button leave.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    paddingRight: 15,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  bottomLine: { borderBottomWidth: 1, borderBottomColor: '#F5F5F5' },
  button: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  backPicture: { width: 8, height: 16 },
  capsule: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 30,
    marginRight: 10,
    borderRadius: 15,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  icon: { width: 14, height: 14, marginLeft: 16, marginRight: 4 },
  input: {
    flex: 1,
    minWidth: 0,
    height: 30,
    marginRight: 8,
    fontSize: 12,
  },
  clear: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  clearPicture: { width: 14, height: 14 },
  cancel: { fontSize: 15, color: '#6c6c6c' },
});
