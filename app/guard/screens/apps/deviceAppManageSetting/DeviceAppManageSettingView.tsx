import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import type { ApkSetting, LimitStatus } from '../../../records/DeviceApp';
import { AppIcon } from '../AppIcon';
import { AppListHeader } from '../AppListHeader';
import { describeNone } from '../limits';

interface SettingEvents {
  handleOnLoadMoreNormal: [];
  handleonRefresh: [];
  onReloadPress: [];
  onDisAble: [packNames: string[]];
  onEnAble: [packNames: string[]];
}

interface SettingState {
  paged: PagedRows<ApkSetting>;
  selected: RowSelection<string>;
}

const RED = [ViewProps.COLOR_FF7575, ViewProps.COLOR_FF7575] as const;
const GREEN = ['#45C88B', '#45C88B'] as const;

export class DeviceAppManageSettingView extends BasePageView<{ status: LimitStatus }, SettingEvents, SettingState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('多选');
  override hasIPhoneXBottom = true;
  override state: SettingState = { paged: NOTHING_LOADED, selected: new RowSelection<string>() };

  reloadData({ paged }: Pick<SettingState, 'paged'>): void {
    this.setState({ paged });
  }

  clearSelection(): void {
    this.setState({ selected: new RowSelection<string>() });
  }

  private renderButton(): ReactNode {
    const { ids } = this.state.selected;
    const [text, event, colors] =
      this.props.args.status === 'NO_LIMIT'
        ? (['设置禁用', 'onDisAble', RED] as const)
        : (['设置允许', 'onEnAble', GREEN] as const);
    const isEmpty = ids.length === 0;
    return (
      <BottomBar>
        <NButton
          text={text}
          disabled={isEmpty}
          linearColors={isEmpty ? undefined : colors}
          onPress={() => this.emit(event, ids)}
        />
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    const { paged, selected } = this.state;
    return (
      <Page isFixed bottom={paged.total > 0 && this.renderButton()}>
        <PListView
          paged={paged}
          onLoadMore={() => this.emit('handleOnLoadMoreNormal')}
          onRefresh={() => this.emit('handleonRefresh')}
          onPressReload={() => this.emit('onReloadPress')}
          ListHeaderComponent={paged.rows.length > 0 ? <AppListHeader count={paged.total} /> : undefined}
          renderEmptyView={() => <Empty text={describeNone(this.props.args.status)} />}
          renderItem={({ item: { packName, apkName, iconUrl } }) => (
            <Card>
              <Row
                title={apkName}
                left={<AppIcon iconUrl={iconUrl} style={styles.icon} />}
                isChecked={selected.has(packName)}
                onPress={() => this.setState({ selected: selected.toggle(packName) })}
              />
            </Card>
          )}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  icon: { width: 44, height: 44, borderRadius: 22 },
});
