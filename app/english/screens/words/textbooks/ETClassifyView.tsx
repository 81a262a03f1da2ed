/*
 * Draws a row of versions above tabs of grades, each with its list of textbooks. Its state is
 * filled in parts by the controller: tags with their status, the chosen version, and the tabs
 * shown. Choosing a version doesn't change the state here; the event goes to the controller, which
 * sends the new version back.
 */
import type { ReactNode } from 'react';
import { type Loaded, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import { NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import type { TextbookEntity, TextbookTag } from '../../../records/TextbookEntity';
import { TextbookCell } from './TextbookCell';

interface ETClassifyEvents {
  onReloadTags: [];
  onPressVersion: [version: TextbookTag];
  onPressTextBook: [textbook: TextbookEntity];
}

/**
 * The status belongs to the loading of the tags and governs the whole page; the lists of books
 * carry their own within shown.
 */
interface ETClassifyState extends TabsState<TextbookTag, TextbookEntity> {
  status: Loaded<unknown>['status'];
  versions: TextbookTag[];
  version?: TextbookTag;
}

export class ETClassifyView extends TabsPageView<object, ETClassifyEvents, ETClassifyState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('教材分级词汇', null, null, { style: { borderBottomWidth: 0 } });
  /**
   * Starts as loading and without tabs, so the page can be drawn before the tags are there.
   */
  override state: ETClassifyState = { status: 'loading', versions: [], shown: NO_TABS };

  override renderChildren(): ReactNode {
    // The row of versions is left out when there are none. The selected index is found by tagId:
    // with versions 71 and 72 and 72 chosen it is 1, and it is -1 as long as no version is set.
    const { status, versions, version } = this.state;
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
        <PagedTabView
          pullModel
          {...this.tabs}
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
