import type { ReactNode } from 'react';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import { NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import type { TextbookEntity, TextbookTag } from '../../../records/TextbookEntity';
import { TextbookCell } from './TextbookCell';

interface ETClassifyEvents {
  onReloadTags: [];
  onPressVersion: [version: TextbookTag];
  onChangeTab: [from: number, to: number];
  onLoadMore: [code: string];
  onPressReload: [code: string];
  onPressTextBook: [textbook: TextbookEntity];
}

interface ETClassifyState {
  status: Loaded<unknown>['status'];
  versions: TextbookTag[];
  version?: TextbookTag;
  shown: ShownTabs<TextbookTag, TextbookEntity>;
}

export class ETClassifyView extends BasePageView<object, ETClassifyEvents, ETClassifyState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('教材分级词汇', null, null, { style: { borderBottomWidth: 0 } });
  override hasIPhoneXBottom = true;
  override state: ETClassifyState = { status: 'loading', versions: [], shown: NO_TABS };

  reloadData(fields: Partial<ETClassifyState>): void {
    this.setState(fields as ETClassifyState);
  }

  override renderChildren(): ReactNode {
    const { status, versions, version, shown } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadTags')}>
        {versions.length > 0 && (
          <ChoiceRow
            color={ViewProps.COLOR_MAIN}
            choices={versions}
            selected={versions.findIndex(({ tagId }) => tagId === version?.tagId)}
            onChoose={(choice) => this.emit('onPressVersion', choice)}
          />
        )}
        {shown.tabs.length === 0 && <Empty />}
        <PagedTabView
          pullModel
          shown={shown}
          onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
          onLoadMore={(code) => this.emit('onLoadMore', code)}
          onPressReload={(code) => this.emit('onPressReload', code)}
          renderPage={({ list }) => (
            <PListView<TextbookEntity>
              {...list}
              renderItem={({ item }) => (
                <TextbookCell textbook={item} onPress={() => this.emit('onPressTextBook', item)} />
              )}
            />
          )}
        />
      </Page>
    );
  }
}
