import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { BottomButton } from '@/widgets/common/BottomButton';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import type { WordEntity } from '../../../records/EnglishEntities';
import { WordRows } from '../../../widgets/WordRows';

interface WordListEvents {
  onLoadMore: [];
  onReloadPress: [];
  onPressWord: [word: WordEntity];
  onPressStudy: [];
}

export class WordListView extends BasePageView<object, WordListEvents, { paged: PagedRows<WordEntity> }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('关联单词');
  override hasIPhoneXBottom = true;
  override state = { paged: NOTHING_LOADED as PagedRows<WordEntity> };

  reloadData(paged: PagedRows<WordEntity>): void {
    this.setState({ paged });
  }

  override renderChildren(): ReactNode {
    const { paged } = this.state;
    return (
      <Page
        isFixed
        bottom={paged.rows.length > 0 && <BottomButton text="开始学习" onPress={() => this.emit('onPressStudy')} />}
      >
        <WordRows
          paged={paged}
          onPressWord={(word) => this.emit('onPressWord', word)}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
        />
      </Page>
    );
  }
}
