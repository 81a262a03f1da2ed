import type { ReactNode } from 'react';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { SyncBookReportEntity, type WordEntity } from '../../../records/EnglishEntities';
import { SyncStudyReportContent } from '../SyncStudyReportContent';

interface SyncStudyReportEvents {
  onReloadPress: [];
  onPressReStudy: [words: WordEntity[]];
  onPressReciteDetail: [report: SyncBookReportEntity];
  onPressTestDetail: [report: SyncBookReportEntity];
}

export class SyncStudyReportView extends BasePageView<
  { title: string },
  SyncStudyReportEvents,
  Loaded<SyncBookReportEntity>
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title, null, null, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;
  override state: Loaded<SyncBookReportEntity> = { status: 'loading' };

  reloadData({ value, status }: Loaded<SyncBookReportEntity>): void {
    this.setState({ value, status });
  }

  override renderChildren(): ReactNode {
    const { value: report = new SyncBookReportEntity(), status } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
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
