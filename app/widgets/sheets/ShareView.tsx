/*
 * Lays the share buttons out in one row of equal widths, with a cancel button below and, on
 * request, a preview of the picture above. It keeps no state: a press hands the button's record to
 * the caller, and closing the sheet is left to the callbacks.
 */
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import type { ShareButton } from '@/framework/utils/Consts';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { SheetPanel } from './SheetPanel';

interface ShareViewProps {
  /** "image" shows the picture that will be shared above the buttons. */
  type?: 'base' | 'image';
  /**
   * Not drawn for the type "base".
   */
  imageSource?: ImageSourcePropType;
  buttons?: readonly ShareButton[];
  onPress?: (button: ShareButton) => void;
  onCancelPress?: () => void;
}

/**
 * The preview is an upright 9:16 frame: 160 wide makes it 160 * 16 / 9, about 284, high.
 */
const PREVIEW_WIDTH = 160;
/**
 * Used twice, as the padding of the button row and in the width left for the buttons. Both must
 * agree, or the buttons no longer fill the row exactly.
 */
const SIDE_MARGIN = 20;

/** Where to share to. */
export function ShareView({ type = 'base', imageSource, buttons = [], onPress, onCancelPress }: ShareViewProps) {
  const { width } = useHWContext();
  // Catches values that the types rule out, such as null, for which the default does not step in.
  if (type !== 'base' && type !== 'image') return null;
  // At a width of 390, five buttons get (390 - 40) / 5 = 70 each. Without buttons the result is
  // Infinity, but then no button uses it.
  const buttonWidth = (width - 2 * SIDE_MARGIN) / buttons.length;
  return (
    <View style={styles.sheet}>
      {type === 'image' && (
        <View style={styles.preview}>
          <Image source={imageSource as number} contentFit="contain" style={styles.previewPicture} />
        </View>
      )}
      <SheetPanel bottomSpace={20}>
        <View style={styles.buttons}>
          {buttons.map((button) => (
            <Button
              key={button.id}
              accessibilityLabel={button.title}
              style={[styles.button, { width: buttonWidth }]}
              onPress={() => onPress?.(button)}
            >
              <Image source={G_IMAGE(button.icon) as number} contentFit="cover" style={styles.icon} />
              <Text numberOfLines={1} style={styles.title}>
                {button.title}
              </Text>
            </Button>
          ))}
        </View>
        <Button style={styles.cancel} onPress={onCancelPress}>
          <Text style={styles.cancelText}>取消</Text>
        </Button>
      </SheetPanel>
    </View>
  );
}

/**
 * The corners are rounded here as well as in the panel, because a preview sits above the panel;
 * `overflow` clips it to them.
 */
const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    overflow: 'hidden',
    backgroundColor: ViewProps.COLOR_TOPIC_BG,
  },
  preview: {
    paddingTop: 24,
    paddingBottom: 20,
    alignItems: 'center',
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
  },
  previewPicture: { width: PREVIEW_WIDTH, height: (PREVIEW_WIDTH * 16) / 9 },
  buttons: { flexDirection: 'row', paddingHorizontal: SIDE_MARGIN },
  button: { paddingVertical: 20, alignItems: 'center' },
  icon: { width: 40, height: 40, borderRadius: 20 },
  title: { marginTop: 8, fontSize: 12, color: ViewProps.COLOR_BODY },
  cancel: {
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: BORDER_SIZE_1,
    borderTopColor: ViewProps.COLOR_SPLIT,
  },
  cancelText: { fontSize: 17, color: ViewProps.COLOR_BODY },
});
