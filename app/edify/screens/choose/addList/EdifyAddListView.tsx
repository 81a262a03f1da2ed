/*
 * Draws the module switch in the navigation bar and, below it, the category tabs and rows of the
 * current module. The controller fills the state, through showModule for tabs and rows and through
 * reloadData for the loading status. Presses, tab changes and requests for more rows go back to it
 * as events. Switching is done here first and then told to the controller, which loads what is
 * missing.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { type Loaded, Text, ViewProps } from '@/framework';
import { MODULE_CODE } from '@/framework/tracking/ModuleCode';
import { Button } from '@/widgets/basic/Button';
import { Page } from '@/widgets/basic/Page';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { type CodedTab, NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import { CourseRow } from '../../../widgets/CourseRow';
import type { AddListRow, ModuleCode } from './EdifyAddListController';

interface AddListEvents {
  onReloadPress: [];
  onPressModule: [code: ModuleCode];
  onChangeTab: [from: number, to: number];
  onLoadMore: [code: string];
  onPressReload: [code: string];
  onPressCell: [row: AddListRow, index: number];
}

interface AddListState {
  module: ModuleCode;
  /**
   * How loading the categories went; it counts only while the current module has no entry in
   * modules.
   */
  status: Loaded<unknown>['status'];
  modules: Partial<Record<ModuleCode, ShownTabs<CodedTab, AddListRow>>>;
}

/**
 * A single code is only ever a course or an album module, so own albums need no title here.
 */
const SINGLE_TITLES: Partial<Record<ModuleCode, string>> = {
  EDIFY_ADDLIST_COURSE: '熏陶课程',
  EDIFY_ADDLIST_ALBUM: '熏陶专辑',
};

export class EdifyAddListView extends StatePageView<{ codes: ModuleCode[] }, AddListEvents, AddListState> {
  /**
   * This runs while the instance is being constructed. It works because renderModules is a
   * prototype method that reads only props; as an arrow field declared further down it would still
   * be undefined here.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.renderModules(this.props.args.codes[0]!));
  override hasIPhoneXBottom = true;
  override state: AddListState = { module: this.props.args.codes[0]!, status: 'loading', modules: {} };

  readonly targets = new GuideTargets();

  showModule(module: ModuleCode, shown: ShownTabs<CodedTab, AddListRow>): void {
    // Merges into the latest state, so two modules that report shortly after each other don't drop
    // each other's lists.
    this.setState(({ modules }) => ({ modules: { ...modules, [module]: shown } }));
  }

  /**
   * Setting 'ready' clears a 'failed' left by the previous module, so a module without tabs shows
   * as loading, not as failed. It comes before the event, so that a status the controller reports
   * in answer isn't overwritten.
   */
  private press(module: ModuleCode): void {
    this.setState({ module, status: 'ready' });
    // The bar is handed over as a finished element and doesn't follow the state, so the
    // highlighted tab has to be drawn anew.
    this.setNavBarTitle(this.renderModules(module));
    this.emit('onPressModule', module);
  }

  /** They stand in the navigation bar. */
  private renderModules(current: ModuleCode): ReactElement {
    const { codes } = this.props.args;
    const [only] = codes;
    if (codes.length === 1) return <Text style={styles.current}>{SINGLE_TITLES[only!]}</Text>;
    return (
      <View style={styles.modules}>
        {codes.map((code) => (
          <Button
            key={code}
            role="tab"
            aria-selected={code === current}
            accessibilityLabel={MODULE_CODE[code].name}
            style={styles.module}
            onPress={() => this.press(code)}
          >
            <Text noFit style={code === current ? styles.current : styles.other}>
              {MODULE_CODE[code].name}
            </Text>
          </Button>
        ))}
      </View>
    );
  }

  /**
   * Picks the row by the current module. Courses and official albums share CourseRow, where an
   * empty cover also falls back to coverUrl; only albums add their counts of days and tracks.
   */
  private readonly renderRow = ({ item, index }: { item: AddListRow; index: number }): ReactNode => {
    const { module } = this.state;
    const onPress = () => this.emit('onPressCell', item, index);
    if (module === 'EDIFY_ADDLIST_MY')
      return <AlbumItem countsAlways album={item} showBottom={false} onPress={onPress} />;
    const isAlbum = module === 'EDIFY_ADDLIST_ALBUM';
    // Only the first row is marked, as the place the novice guide points at.
    return (
      <View ref={index === 0 ? this.targets.mark('first') : undefined}>
        <CourseRow {...item} cover={item.cover || item.coverUrl} onPress={onPress}>
          {isAlbum ? (
            <Text style={ViewProps.TEXT_SMALL}>{`天数:${item.dayCnt ?? 0}  音频数:${item.tracksCnt ?? 0}`}</Text>
          ) : undefined}
        </CourseRow>
      </View>
    );
  };

  /**
   * Without an entry for the module, 'failed' shows the failure and any other status, even
   * 'ready', shows loading. Once there are tabs, the status no longer matters and each list
   * reports for itself. The tab view is keyed by module, so switching mounts a new one and no tab
   * position is carried over.
   */
  override renderChildren(): ReactNode {
    const { module, status, modules } = this.state;
    const shown = modules[module] ?? NO_TABS;
    const isKnown = modules[module] !== undefined;
    return (
      <Page
        isFixed
        isLoading={!isKnown && status !== 'failed'}
        isFailed={!isKnown && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
        style={{ backgroundColor: ViewProps.BG_COLOR_2 }}
      >
        <PagedTabView
          key={module}
          pullModel
          shown={shown}
          renderTabBar={module === 'EDIFY_ADDLIST_MY' ? () => null : undefined}
          onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
          onLoadMore={(code) => this.emit('onLoadMore', code)}
          onPressReload={(code) => this.emit('onPressReload', code)}
          renderPage={({ tab, index, list }) => (
            <PListView
              {...list}
              moduleCode={module}
              extendTrackData={module !== 'EDIFY_ADDLIST_MY' && { tabId: tab.code, tabName: tab.name, tabIndex: index }}
              renderItem={this.renderRow}
            />
          )}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  modules: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  module: { height: G_NAVBAR_HEIGHT, justifyContent: 'center' },
  current: { fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  other: { fontSize: 16, fontWeight: 'bold', color: ViewProps.COLOR_BODY_MINOR },
});
