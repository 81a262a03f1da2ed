/*
 * Shows the header of a studied item above the pages of its history, with a button at the bottom
 * to send it to the device. The item's status governs the page as a whole, while the list has its
 * own paging state and its own reload. What differs between kinds comes from the detail in the
 * arguments. Presses leave as events and are handled by the controller.
 */
import type { ReactNode } from 'react';
import { type Loaded, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { BottomButton } from '@/widgets/common/BottomButton';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { EvaluationEntity } from '../../../records/EvaluationEntity';
import { LetterEntity } from '../../../records/LetterEntity';
import { PhonemeEntity } from '../../../records/PhonemeEntity';
import type { StudyItem } from '../../../records/StudyItem';
import { EvaluationCell } from './EvaluationCell';
import { StudyItemHeaderCell } from './StudyItemHeaderCell';
import type { StudyDetail } from './studyDetails';

/**
 * The tuples are the arguments an event carries. Only a press on play has one, since the
 * controller must know which entry is meant.
 */
interface StudyDetailEvents {
  onLoadMore: [];
  onReloadHistory: [];
  onPressPlay: [evaluation: EvaluationEntity];
  onPressRelated: [];
  onPressReload: [];
  onPressBottom: [];
}

/**
 * The status is that of the item alone. Whether the history is loading or has failed is part of
 * its PagedRows.
 */
interface StudyDetailState {
  item?: StudyItem;
  status: Loaded<unknown>['status'];
  history: PagedRows<EvaluationEntity>;
}

export class StudyDetailView extends StatePageView<
  { detail: StudyDetail; sound: PageSound },
  StudyDetailEvents,
  StudyDetailState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.detail.title, null, null, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;
  /**
   * Starts as loading with an empty history, so the first drawing needs no data from the
   * controller.
   */
  override state: StudyDetailState = { status: 'loading', history: NOTHING_LOADED };

  /**
   * The count of related words is read from letters and phonemes; for other items, or before one
   * is loaded, it is 0. Whether the row appears depends on the detail and not on the count, so a
   * word has no such row, and a letter with no related words still has one.
   */
  private renderHeader(): ReactNode {
    const { item } = this.state;
    const count = item instanceof LetterEntity || item instanceof PhonemeEntity ? item.relateWordCnt : 0;
    return (
      <>
        {item?.uid ? <StudyItemHeaderCell item={item} /> : null}
        {this.props.args.detail.related && (
          <Card>
            <Row title={`查看${count}个关联单词`} onPress={() => this.emit('onPressRelated')} />
          </Card>
        )}
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { item, status, history } = this.state;
    const { detail, sound } = this.props.args;
    // Needs both a loaded item with a uid other than 0 and a kind the device takes. Spellings have
    // no pushType, so their page has no button even when the item is there.
    const canStudy = Boolean(item?.uid) && detail.pushType !== undefined;
    return (
      <Page
        isFixed
        status={status}
        bottom={canStudy && <BottomButton text="开始学习" onPress={() => this.emit('onPressBottom')} />}
        onReloadPress={() => this.emit('onPressReload')}
      >
        <PListView<EvaluationEntity>
          paged={history}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadHistory')}
          ListHeaderComponent={<>{this.renderHeader()}</>}
          renderEmptyView={() => <Empty picture="letter_nodata.png" />}
          renderItem={({ item: evaluation }) => (
            <EvaluationCell
              evaluation={evaluation}
              sound={sound}
              onPressPlay={() => this.emit('onPressPlay', evaluation)}
            />
          )}
        />
      </Page>
    );
  }
}
