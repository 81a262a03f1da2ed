/*
 * Puts the report of an earlier lesson into the shared SyncStudyReportContent. It passes no
 * textbook, so the book, the lesson's heading and the way to the history drop out. Presses leave
 * with the report on show or its words.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { SyncBookReportEntity } from '../../../records/SyncBookReportEntity';
import type { WordEntity } from '../../../records/WordEntity';
import { SyncStudyReportContent } from '../SyncStudyReportContent';

/**
 * Reciting and test carry the whole report, since the controller opens their pages with its uid
 * and title.
 */
interface SyncStudyReportEvents {
  onPressReStudy: [words: WordEntity[]];
  onPressReciteDetail: [report: SyncBookReportEntity];
  onPressTestDetail: [report: SyncBookReportEntity];
}

export class SyncStudyReportView extends ValuePageView<SyncBookReportEntity, { title: string }, SyncStudyReportEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title, null, null, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    const { value: report = new SyncBookReportEntity() } = this.state;
    // The content brings its own ScrollView, unlike that of the recite view, which is laid
    // straight into its Page.
    return (
      <Page isFixed {...this.loading}>
        <SyncStudyReportContent
          reportEntity={report}
          onPressReStudy={() => this.emit('onPressReStudy', report.words)}
          onPressReciteDetail={() => this.emit('onPressReciteDetail', report)}
          onPressTestDetail={() => this.emit('onPressTestDetail', report)}
        />
      </Page>
    );
  }
}
