import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import { formatMegabytes } from '@/framework/utils/texts';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { ScrollRow } from '@/widgets/lists/ScrollRow';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { AppstoreApp, InstallStatus } from '../../../records/AppstoreApp';
import { AppIcon } from '../AppIcon';
import { GREEN_FILL } from '../buttonColors';

interface DetailEvents {
  onPressInstall: [];
  onPressUnInstall: [];
  /** One of the app's agreements. */
  onPressOther: [link: string];
  onPressComplain: [];
  onPressScreenshot: [index: number];
}

interface DetailState extends Loaded<AppstoreApp> {
  unInstallDisAble: boolean;
}

interface InstallButton {
  text: string;
  /** A button without colours tells how far the device is. */
  colors?: readonly [string, string];
}

const INSTALL: InstallButton = { text: 'WIFI下载安装', colors: GREEN_FILL };
const BUTTONS: Record<InstallStatus, InstallButton> & Partial<Record<string, InstallButton>> = {
  WAITING_INSTALL: INSTALL,
  UNINSTALL: INSTALL,
  DOWNLOADING: { text: '正在下载' },
  INSTALLATION: { text: '正在安装' },
  INSTALLED: { text: '已是最新版本' },
  UPDATED: { text: '立即更新', colors: ['#FFCC1A', '#FFA200'] },
};

const SCREENSHOT_WIDTH = (G_WIN_WIDTH - 40) / 2.5;

const isOnDevice = ({ status }: AppstoreApp): boolean => status === 'INSTALLED' || status === 'UPDATED';

export class ApplicationDetailView extends ValuePageView<AppstoreApp, object, DetailEvents, DetailState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('应用详情', undefined, undefined, { isCustom: true });
  override hasIPhoneXBottom = true;
  override state: DetailState = { status: 'loading', unInstallDisAble: false };

  override reloadData(loaded: Loaded<AppstoreApp>): void {
    this.setState({ value: undefined, ...loaded }, this.showRemoval);
  }

  disableRemoval(unInstallDisAble: boolean): void {
    this.setState({ unInstallDisAble }, this.showRemoval);
  }

  private readonly showRemoval = (): void => {
    const { value, unInstallDisAble } = this.state;
    this.setNavBarRight(
      value && isOnDevice(value) ? (
        <Button
          accessibilityLabel="卸载"
          disabled={unInstallDisAble}
          style={styles.removal}
          onPress={() => this.emit('onPressUnInstall')}
        >
          <ImageView source={G_IMAGE('ui_delete_big.png')} style={styles.removalIcon} />
          <Text style={ViewProps.TEXT_BODY}>卸载</Text>
        </Button>
      ) : undefined,
    );
  };

  private renderHeader({ iconUrl, name, version, size }: AppstoreApp): ReactNode {
    return (
      <Card isPadded style={styles.header}>
        <AppIcon isSquare iconUrl={iconUrl} size={64} />
        <View style={styles.titles}>
          <Text numberOfLines={2} style={ViewProps.TEXT_HEADING}>
            {name}
          </Text>
          <Text style={ViewProps.TEXT_NOTE}>{`版本：${version}`}</Text>
        </View>
        <Text style={ViewProps.TEXT_BODY}>{formatMegabytes(size)}</Text>
      </Card>
    );
  }

  private renderScreenshots({ screenshotUrls }: AppstoreApp): ReactNode {
    return (
      <Card style={styles.section}>
        <SectionTitle title="应用截图" />
        <ScrollRow contentContainerStyle={styles.screenshots}>
          {screenshotUrls.map((uri, index) => (
            <ImageView
              key={uri}
              needPlaceholder
              resizeMode="cover"
              accessibilityLabel={`截图${index + 1}`}
              source={{ uri }}
              style={styles.screenshot}
              onPress={() => this.emit('onPressScreenshot', index)}
            />
          ))}
        </ScrollRow>
      </Card>
    );
  }

  private renderText(title: string, text: string): ReactNode {
    return (
      <Card style={styles.section}>
        <SectionTitle title={title} />
        <Text style={styles.text}>{text}</Text>
      </Card>
    );
  }

  private renderOthers({ userAgreement, privacyPolicy, roleExplain }: AppstoreApp): ReactNode {
    const links = {
      '《用户协议》': userAgreement,
      '《隐私政策》': privacyPolicy,
      '《权限使用说明》': roleExplain,
      投诉该应用: '',
    };
    return (
      <Card>
        <SectionTitle title="其他" />
        {Object.entries(links).map(([title, link]) => (
          <Row
            key={title}
            title={title}
            onPress={() => (link ? this.emit('onPressOther', link) : this.emit('onPressComplain'))}
          />
        ))}
      </Card>
    );
  }

  private renderInstall({ status }: AppstoreApp): ReactNode {
    const button = BUTTONS[status];
    if (!button) return null;
    const { text, colors } = button;
    return (
      <BottomBar>
        <NButton text={text} disabled={!colors} linearColors={colors} onPress={() => this.emit('onPressInstall')} />
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    const { value, status } = this.state;
    return (
      <Page
        status={status}
        bottom={value && this.renderInstall(value)}
        onReloadPress={() => this.emit('onReloadPress')}
      >
        {value && (
          <>
            {this.renderHeader(value)}
            {value.screenshotUrls.length > 0 && this.renderScreenshots(value)}
            {this.renderText('功能介绍', value.introduce)}
            {this.renderText('开发者', value.developer)}
            {this.renderOthers(value)}
          </>
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  removal: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 44, marginRight: ViewProps.SPACE },
  removalIcon: { width: 16, height: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  titles: { flex: 1, gap: 4 },
  section: { paddingBottom: ViewProps.SPACE },
  screenshots: { gap: 10, paddingTop: 14, paddingHorizontal: ViewProps.SPACE },
  screenshot: { width: SCREENSHOT_WIDTH, height: 200, borderRadius: ViewProps.CORNER_SMALL },
  text: { ...ViewProps.TEXT_BODY, paddingTop: 10, paddingHorizontal: ViewProps.SPACE },
});
