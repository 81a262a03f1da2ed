/*
 * Shows the share card with a row of buttons under it. The loaded info, the drawn QR code and the
 * shape of the corners are kept in one state and handed down to the card, so a change of any of
 * them redraws it. Presses go out as events with the button itself. For a picture, showCorners is
 * awaited first and getContentView then gives the view that wraps the card, without the buttons.
 */
import { createRef, type ReactNode } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import type { ShareButton } from '@/framework/utils/Consts';
import { Button } from '@/widgets/basic/Button';
import { SharedPicture } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { GroupShareInfo } from '../../../api/GroupApi';
import { GroupShareCard } from './GroupShareCard';

interface ShareEvents {
  onPressShare: [button: ShareButton];
}

interface ShareState extends Loaded<GroupShareInfo> {
  /**
   * Comes after the info, through refreshQRcodeImage; the card has no code in its foot before
   * that.
   */
  qrCode: string;
  /** A picture for the album has none. */
  hasRoundCorners: boolean;
}

export class GroupCommonShareView extends ValuePageView<
  GroupShareInfo,
  { buttons: readonly ShareButton[] },
  ShareEvents,
  ShareState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('分享');
  override hasIPhoneXBottom = true;
  override state: ShareState = { status: 'loading', qrCode: '', hasRoundCorners: true };

  private readonly card = createRef<HostInstance>();

  refreshQRcodeImage(qrCode: string): void {
    this.setState({ qrCode });
  }

  /** Settles when the card is drawn so. */
  showCorners(hasRoundCorners: boolean): Promise<void> {
    // React calls resolve once the new state is committed. setState itself returns earlier, and a
    // picture taken at that moment could show the old corners.
    return new Promise((resolve) => {
      this.setState({ hasRoundCorners }, resolve);
    });
  }

  /**
   * Null while the card is not mounted, so a caller has to reckon with having no view.
   */
  getContentView(): HostInstance | null {
    return this.card.current;
  }

  override renderChildren(): ReactNode {
    // No value is there before the first answer. The empty object lets the card be drawn all the
    // same, with its own fallbacks for what is missing.
    const { value = {}, qrCode, hasRoundCorners } = this.state;
    return (
      <Page {...this.loading}>
        <View style={styles.card}>
          <SharedPicture ref={this.card}>
            <GroupShareCard info={value} qrCode={qrCode} hasRoundCorners={hasRoundCorners} />
          </SharedPicture>
        </View>
        <View style={styles.buttons}>
          {this.props.args.buttons.map((button) => (
            <Button
              key={button.id}
              accessibilityLabel={button.title}
              style={styles.button}
              onPress={() => this.emit('onPressShare', button)}
            >
              <ImageView source={G_IMAGE(button.icon)} style={styles.icon} />
              <Text noFit style={ViewProps.TEXT_SMALL}>
                {button.title}
              </Text>
            </Button>
          ))}
        </View>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingTop: ViewProps.SPACE },
  buttons: { flexDirection: 'row', marginTop: 20, paddingHorizontal: 30 },
  button: { flex: 1, alignItems: 'center', gap: 6 },
  icon: { width: 44, height: 44, borderRadius: 22, overflow: 'hidden' },
});
