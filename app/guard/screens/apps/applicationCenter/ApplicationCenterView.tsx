import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { AppstoreApp, InstallStatus } from '../../../records/AppstoreApp';
import { AppIcon } from '../AppIcon';
import { GREEN, GREEN_FILL } from '../buttonColors';

interface CenterEvents {
  onPressItem: [app: AppstoreApp];
  onPressInstall: [app: AppstoreApp];
  handleonRefresh: [];
}

interface StatusButton {
  text: string;
  isFilled?: boolean;
  event?: 'onPressInstall' | 'onPressItem';
}

const BUTTONS: Record<InstallStatus, StatusButton> & Partial<Record<string, StatusButton>> = {
  WAITING_INSTALL: { text: '安装', isFilled: true, event: 'onPressInstall' },
  UNINSTALL: { text: '安装', isFilled: true, event: 'onPressInstall' },
  DOWNLOADING: { text: '下载中' },
  INSTALLATION: { text: '安装中', event: 'onPressInstall' },
  INSTALLED: { text: '查看', event: 'onPressItem' },
  UPDATED: { text: '更新', isFilled: true, event: 'onPressInstall' },
};

export class ApplicationCenterView extends ListPageView<AppstoreApp, object, CenterEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('应用中心');

  private renderButton(app: AppstoreApp): ReactNode {
    const button = BUTTONS[app.status];
    if (!button) return null;
    const { text, isFilled, event } = button;
    // An app that comes to the device for the first time stands out from one that is renewed.
    const color = text === '查看' || app.installed === 1 ? GREEN : ViewProps.COLOR_WARNING;
    return (
      <NButton
        isSmall
        text={text}
        isBordered={!isFilled}
        linearColors={GREEN_FILL}
        style={!isFilled && { borderColor: color }}
        textStyle={!isFilled && { color }}
        onPress={event && (() => this.emit(event, app))}
      />
    );
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          {...this.list}
          onRefresh={() => this.emit('handleonRefresh')}
          renderEmptyView={() => <Empty text="暂无应用" />}
          renderItem={({ item }) => (
            <Card>
              <Row
                title={item.name}
                lines={item.info || undefined}
                left={<AppIcon iconUrl={item.iconUrl} size={52} />}
                right={this.renderButton(item)}
                onPress={() => this.emit('onPressItem', item)}
              />
            </Card>
          )}
        />
      </Page>
    );
  }
}
