/*
 * Draws the tabs of NFC cards and turns touches into events for the controller. Lists come in
 * through `showCards`, the new state renders again, and `renderCards` picks the list of its tab by
 * code. Presses leave through `emit`, carrying either the card or the code of the tab.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED } from '@/widgets/lists/PagedList';
import type { CollapsibleTabView } from '@/widgets/tabs/CollapsibleTabView';
import type { ShownTabs } from '@/widgets/tabs/PagedTabs';
import { TabView } from '@/widgets/tabs/TabView';
import type { MineNfcListEntity } from '../../records/MineNfcListEntity';
import { NfcCardList } from './NfcCardList';

export interface NfcTab {
  readonly code: string;
  readonly name: string;
}

interface MineNfcEvents {
  onChangeTab: [from: number, to: number];
  onPressItem: [card: MineNfcListEntity];
  onPressBindNfc: [card: MineNfcListEntity];
  onPressReBindNfc: [card: MineNfcListEntity];
  onPressDeleteBindNfc: [card: MineNfcListEntity];
  onPressReload: [code: string];
  onRefresh: [code: string];
}

type NfcLists = ShownTabs<NfcTab, MineNfcListEntity>['lists'];

export class AccountMineNfcView extends BasePageView<
  { initialPage: number; mModuleCodes: readonly NfcTab[] },
  MineNfcEvents,
  { lists: NfcLists }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('我的NFC', G_IMAGE('icon_about.png'));
  override state: { lists: NfcLists } = { lists: {} };

  private readonly tabs = createRef<CollapsibleTabView<NfcTab>>();

  /**
   * Replaces the whole map, so the caller has to pass the lists of all tabs together. A code
   * without an entry is drawn as `NOTHING_LOADED`.
   */
  showCards(lists: NfcLists): void {
    this.setState({ lists });
  }

  /**
   * Turns the page from code, as the novice guide does. While the tab view is not mounted the ref
   * is null and the call does nothing.
   */
  goToPage(index: number): void {
    this.tabs.current?.goToPage(index);
  }

  private renderCards(code: string): ReactNode {
    return (
      <NfcCardList
        code={code}
        cards={this.state.lists[code] ?? NOTHING_LOADED}
        onPress={(card) => this.emit('onPressItem', card)}
        onPressBindNfc={(card) => this.emit('onPressBindNfc', card)}
        onPressReBindNfc={(card) => this.emit('onPressReBindNfc', card)}
        onPressDeleteBindNfc={(card) => this.emit('onPressDeleteBindNfc', card)}
        onRefresh={() => this.emit('onRefresh', code)}
        onPressReload={() => this.emit('onPressReload', code)}
      />
    );
  }

  override renderChildren(): ReactNode {
    // `mModuleCodes` is readonly and is the controller's own array, so the tab view gets a copy of
    // it. `initialPage` has to be the index that the controller opens, or the first load would
    // fill a tab that is not on the screen.
    const { initialPage, mModuleCodes } = this.props.args;
    return (
      <Page isFixed>
        <TabView<NfcTab>
          ref={this.tabs}
          isCustom
          tabs={[...mModuleCodes]}
          tabNameConvert={({ name }) => name}
          initialPage={initialPage}
          activeTextStyle={styles.activeTab}
          inactiveTextStyle={styles.tab}
          renderScene={({ item }) => this.renderCards(item.code)}
          onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  tab: { fontSize: 15, color: ViewProps.COLOR_BODY_MINOR },
  activeTab: { fontSize: 15, fontWeight: '600', color: ViewProps.COLOR_MAIN },
});
