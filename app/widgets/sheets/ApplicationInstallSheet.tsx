/*
 * Shows an app's icon, name and size, the notes of a newer version if there is one, a box to agree
 * with two documents, and a download button. `datas` decides what is shown and how the button is
 * worded. The one piece of state is `hasAgreed`, which the box toggles and which enables the
 * button. Presses leave as action objects through the two callbacks; nothing is downloaded here.
 */
import { Component, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HWContext, Text, ViewProps } from '@/framework';
import { formatMegabytes } from '@/framework/utils/texts';
import { Button } from '../basic/Button';
import { CheckButton } from '../basic/CheckButton';
import { Image } from '../basic/Image';
import { SheetButton } from './SheetButton';
import { SheetPanel } from './SheetPanel';

/** An app of the device's application centre. */
export interface DeviceApplication {
  /**
   * Goes through `G_URI_IMAGE` before it is shown; without it the icon stays an empty circle.
   */
  iconUrl?: string;
  name?: string;
  /** One line about the app. */
  info?: string;
  /** In bytes. */
  size?: number;
  /** "WAITING_INSTALL": not on the device yet; "UPDATED": there is a newer version. */
  status?: string;
  version?: string;
  versionInfo?: string;
}

/**
 * The same action stands for a first installation and for an update, so a receiver that must tell
 * them apart has to look at the app's `status`.
 */
export type InstallAction = { type: 'toUpgrade' };
export type AgreementAction = { type: 'toUserAgreement' | 'toPrivacy' };

interface ApplicationInstallSheetProps {
  datas: DeviceApplication;
  onEnterPress?: (action: InstallAction) => void;
  onPressAgreement?: (action: AgreementAction) => void;
}

/** Before an app is installed or updated on the device: what it is, and the agreements. */
export class ApplicationInstallSheet extends Component<ApplicationInstallSheetProps, { hasAgreed: boolean }> {
  /**
   * Subscribes the class to `HWContext`: React draws the sheet again when the context's value
   * changes.
   */
  static override contextType = HWContext;

  /**
   * Lives as long as the mounted sheet, so a sheet opened anew asks for the agreement again.
   */
  override state = { hasAgreed: false };

  /**
   * Works from the previous state rather than `this.state`, so two quick presses handled together
   * toggle twice and end where they began.
   */
  private readonly _toAgree = (): void => this.setState(({ hasAgreed }) => ({ hasAgreed: !hasAgreed }));
  /**
   * Doesn't look at `hasAgreed` itself. The rule that agreement comes first is kept by
   * `renderBottom`, which disables the button.
   */
  private readonly onEnterPress = (): void => this.props.onEnterPress?.({ type: 'toUpgrade' });
  private readonly onPressUserAgreement = (): void => this.props.onPressAgreement?.({ type: 'toUserAgreement' });
  private readonly onPressPrivacy = (): void => this.props.onPressAgreement?.({ type: 'toPrivacy' });

  renderInfo(): ReactNode {
    // A missing size counts as 0 bytes and is still formatted and shown.
    const { iconUrl, name, info, size = 0 } = this.props.datas;
    // With no address, or an empty one, the source is null and the background of the icon's style
    // shows. The cast to a number is for the type checker and changes nothing at run time. The
    // texts take the width between icon and size, and are cut after one line.
    return (
      <View style={styles.info}>
        <Image source={iconUrl ? (G_URI_IMAGE(iconUrl) as number) : null} contentFit="cover" style={styles.icon} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={1} style={styles.description}>
            {info}
          </Text>
        </View>
        <Text style={styles.size}>{formatMegabytes(size)}</Text>
      </View>
    );
  }

  renderContent(): ReactNode {
    const { status, version, versionInfo } = this.props.datas;
    // Just "UPDATED" brings the version part; for any other status, or none, React draws nothing
    // here.
    if (status !== 'UPDATED') return null;
    // A missing version leaves the title ending after its colon. The notes scroll inside a height
    // of 160, about seven lines of 22, so that long notes don't push the agreement and the button
    // away.
    return (
      <View style={styles.version}>
        <Text style={styles.versionTitle}>{`发现新版本：${version ?? ''}`}</Text>
        {versionInfo ? (
          <ScrollView style={styles.notes}>
            <Text style={styles.notesText}>{versionInfo}</Text>
          </ScrollView>
        ) : null}
      </View>
    );
  }

  /**
   * The two links stand beside the check button and not inside it, so opening a document doesn't
   * change the tick. The picture and `isChecked` both come from `hasAgreed` and can't disagree.
   */
  rendAgreement(): ReactNode {
    const { hasAgreed } = this.state;
    return (
      <View style={styles.agreement}>
        <CheckButton isChecked={hasAgreed} accessibilityLabel="阅读并同意" style={styles.agree} onPress={this._toAgree}>
          <Image
            source={G_IMAGE(hasAgreed ? 'book_push_select.png' : 'book_push_unselect.png') as number}
            contentFit="contain"
            style={styles.tick}
          />
          <Text style={styles.agreementText}>阅读并同意</Text>
        </CheckButton>
        <Button accessibilityRole="link" style={styles.link} onPress={this.onPressUserAgreement}>
          <Text style={styles.linkText}>《用户协议》</Text>
        </Button>
        <Text style={styles.agreementText}>和</Text>
        <Button accessibilityRole="link" style={styles.link} onPress={this.onPressPrivacy}>
          <Text style={styles.linkText}>《隐私政策》</Text>
        </Button>
      </View>
    );
  }

  renderBottom(): ReactNode {
    // Any status other than "WAITING_INSTALL", also a missing one, gets the wording for an update.
    const text = this.props.datas.status === 'WAITING_INSTALL' ? 'WIFI下载安装' : 'WIFI下载更新';
    // Disabled until the box is ticked, and again when the tick is taken away.
    return <SheetButton text={text} disabled={!this.state.hasAgreed} onPress={this.onEnterPress} />;
  }

  override render(): ReactNode {
    return (
      <SheetPanel>
        {this.renderInfo()}
        {this.renderContent()}
        {this.rendAgreement()}
        {this.renderBottom()}
      </SheetPanel>
    );
  }
}

/**
 * `BORDER_SIZE_1` and `G_PD_WIDTH` are read once, when the module loads, so these globals must
 * exist before it is first imported. The agreement row may still wrap when its parts don't fit
 * side by side.
 */
const styles = StyleSheet.create({
  info: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 15,
    paddingVertical: 20,
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
  },
  icon: { width: 60, height: 60, borderRadius: 30, backgroundColor: ViewProps.COLOR_BG_LABEL },
  texts: { flex: 1, marginHorizontal: 12 },
  name: { fontSize: 15, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  description: { marginTop: 10, fontSize: 13, color: ViewProps.COLOR_BODY_MINOR },
  size: { fontSize: 16, color: ViewProps.COLOR_WARNING },
  version: { padding: 15 },
  versionTitle: { fontSize: 16, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  notes: { flexGrow: 0, maxHeight: 160, marginTop: 10 },
  notesText: { fontSize: 14, lineHeight: 22, color: ViewProps.COLOR_BODY },
  agreement: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', paddingHorizontal: 15 },
  agree: { flexDirection: 'row', alignItems: 'center', height: 44 },
  tick: { width: 22, height: 22, marginRight: 8 },
  // One line, also on small phones.
  agreementText: { fontSize: G_PD_WIDTH(16), color: ViewProps.COLOR_BODY },
  link: { height: 44, justifyContent: 'center' },
  linkText: { fontSize: G_PD_WIDTH(16), color: ViewProps.COLOR_WARNING },
});
