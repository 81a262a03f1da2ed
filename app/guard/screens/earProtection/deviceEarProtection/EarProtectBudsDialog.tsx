/*
 * Extends the message dialog with an underlined link below its usual buttons. The inherited
 * buttons are drawn first by the base class and keep their behaviour; the caller supplies the
 * link's text and what a press on it does.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { type MessageDialogProps, MessageDialogView } from '@/widgets/dialogs/MessageDialogView';

interface EarProtectBudsDialogProps extends MessageDialogProps {
  bottomTitle?: string;
  bottomOnPress?: () => void;
}

/** A notice with a link under its buttons. */
export class EarProtectBudsDialog extends MessageDialogView<EarProtectBudsDialogProps> {
  override renderButtons(): ReactNode {
    // Both are optional. Without a title the link has an empty text, but its button is still
    // drawn.
    const { bottomTitle = '', bottomOnPress } = this.props;
    return (
      <>
        {super.renderButtons()}
        <Button style={styles.link} onPress={bottomOnPress}>
          <Text style={styles.linkText}>{bottomTitle}</Text>
        </Button>
      </>
    );
  }
}

const styles = StyleSheet.create({
  link: { alignItems: 'center', paddingBottom: 16 },
  linkText: { ...ViewProps.TEXT_SMALL, textDecorationLine: 'underline' },
});
