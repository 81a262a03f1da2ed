/*
 * Stacks a picture, a panel with title, message and buttons, and a round close button. The picture
 * and the panel share one width, and each rounds only its outer corners, so together they look
 * like one card. The component keeps no state: presses go to the callbacks in the props, and
 * closing is left to them.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { NButton } from '../basic/NButton';
import { DialogCloseButton } from './DialogCloseButton';
import { pictureSource } from './pictureSource';

interface GifDialogButton {
  /**
   * Also serves as the React key, so two buttons of one dialog need different texts.
   */
  text: string;
  /** Does the work and closes the dialog. */
  onPress: () => void;
}

export interface GifDialogProps {
  title?: string;
  message?: string;
  /** The moving picture: an address or the name of a picture of the app. */
  gifUrl?: string;
  /** One or two. */
  buttons?: readonly GifDialogButton[];
  /**
   * Without it the picture is announced as an image instead of a button.
   */
  onPressGif?: () => void;
  onClosePress?: () => void;
}

/**
 * With exactly this many buttons the first is outlined and the second filled; a single one is
 * filled.
 */
const MOST_BUTTONS = 2;
/**
 * Width divided by height: a width of 280 gives a picture 160 high. Fractions are cut off, so 281
 * gives 160 too.
 */
const PICTURE_RATIO = 1.75;

/** Good news with a moving picture on top. */
export const GifDialogView = memo(function GifDialogView(props: GifDialogProps) {
  const { title = '提示', message = '', gifUrl, buttons = [], onPressGif, onClosePress } = props;
  // Called for the subscription, not for its value: `memo` skips renders with equal props, but a
  // change of the context still gets through and the width is worked out anew.
  useHWContext();
  const width = G_PD_WIDTH(280);
  // A longer list shows no button at all, not the first two of it.
  const shownButtons = buttons.length <= MOST_BUTTONS ? buttons : [];
  return (
    <View style={styles.dialog}>
      <Button
        accessibilityRole={onPressGif ? 'button' : 'image'}
        accessibilityLabel={title}
        pressInOpacity={1}
        style={styles.picture}
        onPress={onPressGif}
      >
        <Image
          source={pictureSource(gifUrl) as number}
          contentFit="cover"
          style={{ width, height: Math.floor(width / PICTURE_RATIO) }}
        />
      </Button>
      <View style={[styles.panel, { width }]}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.message}>{message}</Text>
        <View style={styles.buttons}>
          {shownButtons.map(({ text, onPress }, index) => (
            <NButton
              key={text}
              text={text}
              isBordered={shownButtons.length === MOST_BUTTONS && index === 0}
              style={styles.button}
              onPress={onPress}
            />
          ))}
        </View>
      </View>
      <DialogCloseButton onPress={onClosePress} />
    </View>
  );
});

const styles = StyleSheet.create({
  dialog: { alignItems: 'center' },
  picture: { borderTopLeftRadius: 14, borderTopRightRadius: 14, backgroundColor: ViewProps.BG_COLOR_2 },
  panel: {
    paddingTop: 10,
    borderBottomLeftRadius: 14,
    borderBottomRightRadius: 14,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  title: {
    marginTop: 10,
    marginHorizontal: 20,
    textAlign: 'center',
    fontSize: 17,
    fontWeight: '600',
    color: ViewProps.COLOR_TITLE,
  },
  message: {
    marginTop: 15,
    marginHorizontal: 20,
    textAlign: 'center',
    fontSize: 14,
    lineHeight: 21,
    color: ViewProps.COLOR_TITLE,
  },
  buttons: { flexDirection: 'row', gap: 20, marginTop: 20, marginHorizontal: 15, marginBottom: 20 },
  button: { flex: 1, height: 45 },
});
