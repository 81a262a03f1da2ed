/*
 * Shows the words with a button to study them, and passes presses on a word or the button to the
 * controller. Rows and paging come from the list of the base class.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { BottomButton } from '@/widgets/common/BottomButton';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { WordEntity } from '../../../records/WordEntity';
import { WordRows } from '../../../widgets/WordRows';

interface WordListEvents {
  onPressWord: [word: WordEntity];
  onPressStudy: [];
}

export class WordListView extends ListPageView<WordEntity, object, WordListEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('关联单词');

  override renderChildren(): ReactNode {
    // The button waits for the first rows, so studying can't begin with an empty list.
    const { paged } = this.state;
    return (
      <Page
        isFixed
        bottom={paged.rows.length > 0 && <BottomButton text="开始学习" onPress={() => this.emit('onPressStudy')} />}
      >
        <WordRows {...this.list} onPressWord={(word) => this.emit('onPressWord', word)} />
      </Page>
    );
  }
}
