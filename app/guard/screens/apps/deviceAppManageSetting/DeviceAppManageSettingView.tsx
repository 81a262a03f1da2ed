/*
 * Shows the apps of one limit as rows that can be ticked, with one button below that acts on all
 * ticked ones. The controller brings rows through reloadData, while ticking stays in the view's
 * own state until the button emits the package names. The status in the arguments decides what the
 * button offers: apps without a limit can be forbidden, those of another status can be allowed.
 */
import type { ReactNode } from 'react';
import type { ApkSetting, LimitStatus } from '@/domain/deviceApps/DeviceApp';
import { ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import { AppIcon, hasSquareIcons } from '../AppIcon';
import { AppListHeader } from '../AppListHeader';
import { GREEN_FILL, RED_FILL } from '../buttonColors';
import { describeNone } from '../limits';

interface SettingEvents {
  handleOnLoadMoreNormal: [];
  handleonRefresh: [];
  onDisAble: [packNames: string[]];
  onEnAble: [packNames: string[]];
}

/**
 * Holds package names and not row positions, so a choice survives when more rows are loaded.
 */
interface SettingState extends ListState<ApkSetting> {
  selected: RowSelection<string>;
}

interface SettingArgs {
  status: LimitStatus;
  /** The device's model. */
  codeName: string;
}

export class DeviceAppManageSettingView extends ListPageView<ApkSetting, SettingArgs, SettingEvents, SettingState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('多选');
  override state: SettingState = { paged: NOTHING_LOADED, selected: new RowSelection<string>() };

  /**
   * Keeps only the chosen names that are still among the rows. With a, b and c chosen and only a
   * and c listed, a and c stay chosen, so the button can't send an app that the list no longer
   * has.
   */
  override reloadData(paged: PagedRows<ApkSetting>): void {
    const apps = paged.rows.map(({ packName }) => packName);
    // The updater form trims the latest selection, also when a tick is still waiting to be
    // applied.
    this.setState(({ selected }) => ({ paged, selected: selected.among(apps) }));
  }

  clearSelection(): void {
    this.setState({ selected: new RowSelection<string>() });
  }

  /**
   * Text, event and colours are chosen together, so that the button can't say one thing and emit
   * another. The const tuples keep the event names literal, which lets emit check them against
   * SettingEvents.
   */
  private renderButton(): ReactNode {
    const { ids } = this.state.selected;
    const [text, event, colors] =
      this.props.args.status === 'NO_LIMIT'
        ? (['设置禁用', 'onDisAble', RED_FILL] as const)
        : (['设置允许', 'onEnAble', GREEN_FILL] as const);
    // With nothing chosen the button is disabled and gets no colours of its own.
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
          {...this.list}
          onLoadMore={() => this.emit('handleOnLoadMoreNormal')}
          onRefresh={() => this.emit('handleonRefresh')}
          ListHeaderComponent={paged.rows.length > 0 ? <AppListHeader count={paged.total} /> : undefined}
          renderEmptyView={() => <Empty text={describeNone(this.props.args.status)} />}
          renderItem={({ item: { packName, apkName, iconUrl } }) => (
            <Card>
              <Row
                title={apkName}
                left={<AppIcon iconUrl={iconUrl} size={44} isSquare={hasSquareIcons(this.props.args.codeName)} />}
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
