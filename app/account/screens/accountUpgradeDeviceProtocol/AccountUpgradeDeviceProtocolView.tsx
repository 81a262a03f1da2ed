/*
 * Shows the upgrade notice as a web page, with a checkbox and a confirm button below it. Three
 * conditions unlock the button: the countdown sent by the controller has run out, the end of the
 * notice was reached and the box is ticked. The last two are tracked here in the state. Until
 * there is a link the page shows as loading or failed, without the confirmation.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { REACHED_END, reportEndScript } from '@/domain/articles/reportEndScript';
import { Text, ViewProps } from '@/framework';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { WebPage } from '@/widgets/media/WebPage';
import { StatePageView } from '@/widgets/pages/StatePageView';

/**
 * Shared with the controller, which counts down from it and compares against it to see whether the
 * countdown has begun. Both sides must start from the same number.
 */
export const SECONDS_TO_READ = 10;

interface ProtocolState {
  /** Seconds of reading that are still required. */
  readSeconds: number;
  /**
   * Goes from false to true and isn't reset, not even by a reload.
   */
  isScrollToEnd: boolean;
  url: string;
  isAgreen: boolean;
  hasFailed: boolean;
}

/** What still stands before the upgrade; nothing when the parent may go on. */
function findMissingStep({ readSeconds, isScrollToEnd, isAgreen }: ProtocolState): string | undefined {
  // The order decides which hint is shown first. With 4 seconds left the button reads 请仔细阅读（4）,
  // even when the box is already ticked; the scroll hint follows at 0, and the one for the box
  // comes last.
  if (readSeconds > 0) return `请仔细阅读（${readSeconds}）`;
  if (!isScrollToEnd) return '请滑动阅读全部内容';
  return isAgreen ? undefined : '请勾选确认了解并同意';
}

export class AccountUpgradeDeviceProtocolView extends StatePageView<
  { title?: string },
  { onPressOK: []; onReloadPress: [] },
  ProtocolState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title ?? '升级协议', null, null, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;
  override state: ProtocolState = {
    readSeconds: SECONDS_TO_READ,
    isScrollToEnd: false,
    url: '',
    isAgreen: false,
    hasFailed: false,
  };

  /** Scrolling back up takes nothing away. */
  private readonly handleReport = (report: string): void => {
    // The script in the web page can report the end again and again. Checking the state first
    // avoids drawing the page anew for every repeat.
    if (report === REACHED_END && !this.state.isScrollToEnd) this.setState({ isScrollToEnd: true });
  };

  /**
   * Works from the previous state, so two quick presses cancel out even if they are handled
   * together.
   */
  private readonly toggleAgreement = (): void => this.setState(({ isAgreen }) => ({ isAgreen: !isAgreen }));

  private renderConfirmation(): ReactNode {
    const { isAgreen } = this.state;
    // One value gives the button both its text and its disabled state, so a locked button always
    // says what is still missing. The box itself can be ticked at any time.
    const missingStep = findMissingStep(this.state);
    return (
      <View style={styles.bottom}>
        <CheckButton
          accessibilityLabel="我已确认了解并同意升级后的功能变更"
          isChecked={isAgreen}
          style={styles.agreement}
          onPress={this.toggleAgreement}
        >
          <ImageView
            source={G_IMAGE(isAgreen ? 'icon_group_selected.png' : 'icon_group_unselect.png')}
            style={styles.check}
          />
          <Text style={styles.text}>
            我已确认了解并同意<Text style={styles.changes}>升级后的功能变更</Text>
          </Text>
        </CheckButton>
        <NButton
          text={missingStep ?? '确认升级'}
          disabled={missingStep !== undefined}
          onPress={() => this.emit('onPressOK')}
        />
      </View>
    );
  }

  override renderChildren(): ReactNode {
    // With no link and no failure the page is loading. A link brings in the confirmation, so
    // nobody can agree before there is a notice to read.
    const { url, hasFailed } = this.state;
    return (
      <Page
        isFixed
        isLoading={url === '' && !hasFailed}
        isFailed={hasFailed}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={url !== '' && this.renderConfirmation()}
      >
        <WebPage
          source={url ? { uri: url } : null}
          script={reportEndScript}
          style={styles.notice}
          onReport={this.handleReport}
        />
      </Page>
    );
  }
}

/**
 * The bottom padding adds the phone's own margin to 10, which keeps the button clear of the lower
 * screen edge. The notice takes the height that is left.
 */
const styles = StyleSheet.create({
  notice: { flex: 1 },
  bottom: {
    paddingHorizontal: ViewProps.SPACE,
    paddingBottom: 10 + G_IOS_IPHONEX_MARGIN_BOTTOM,
    borderTopWidth: BORDER_SIZE_1,
    borderTopColor: ViewProps.COLOR_SPLIT,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  agreement: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  check: { width: 18, height: 18, marginRight: ViewProps.SPACE_SMALL },
  text: { ...ViewProps.TEXT_BODY, flex: 1 },
  changes: { color: '#2E8CF0' },
});
