/*
 * Shows the test of a lesson as a list in sections: the overall figures or a note at its head,
 * then the sentences, then the words. makeSections turns the report into rows of one shape, so a
 * single kind of cell draws both sections. The cells get the shared sound, and a press on play
 * goes out as an event for the controller to act on.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { BottomButton } from '@/widgets/common/BottomButton';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { SyncBookReportEntity } from '../../../records/SyncBookReportEntity';
import { MemoryDataCell } from '../../../widgets/MemoryDataCell';
import { NO_REPORT } from '../lessonReport';
import { type ScoredText, SyncStudyScoreCell } from './SyncStudyScoreCell';

interface TestSection {
  title: string;
  /**
   * Sentences fill title, info, score and audioUrl; words have just the first two.
   */
  data: ScoredText[];
}

/**
 * A section without rows is dropped, so no heading with a count of 0 appears. A report with 4
 * sentences and no words gives one section, "句子（4）".
 */
const makeSections = ({ sentences, words }: SyncBookReportEntity): TestSection[] =>
  [
    {
      title: `句子（${sentences.length}）`,
      data: sentences.map(({ text, translate, score, audioUrl }) => ({
        title: text,
        info: translate,
        score,
        audioUrl,
      })),
    },
    { title: `单词（${words.length}）`, data: words.map(({ word, translate }) => ({ title: word, info: translate })) },
  ].filter(({ data }) => data.length > 0);

export class SyncStudyReportTestView extends ValuePageView<
  SyncBookReportEntity,
  { title: string; sound: PageSound },
  { onPressPlay: [audioUrl: string]; onPressStudy: [] }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title, null, null, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    // The blank entity before loading lets the sections, the head and the button be worked out
    // from one report without checks.
    const { value: report = new SyncBookReportEntity() } = this.state;
    // One word in letters is enough for the button. The controller pushes only such words, so for
    // a lesson without them the button would have nothing to send.
    const canStudy = report.words.some(({ alphabetWord }) => alphabetWord);
    // The figures are the head of the list and scroll away with the rows. An empty report changes
    // only this head; the sections follow from the rows alone.
    return (
      <Page
        isFixed
        {...this.loading}
        bottom={canStudy && <BottomButton text="推送学习" onPress={() => this.emit('onPressStudy')} />}
      >
        <VLKSectionList<ScoredText, TestSection>
          sections={makeSections(report)}
          contentContainerStyle={{ paddingBottom: ViewProps.SPACE }}
          ListHeaderComponent={
            report.isEmpty ? (
              <Empty text={NO_REPORT} />
            ) : (
              <MemoryDataCell entity={report.profileReport} title={report.profileReport.title} />
            )
          }
          renderSectionHeader={({ section }) => <SectionTitle title={section.title} />}
          renderItem={({ item }) => (
            <SyncStudyScoreCell
              {...item}
              sound={this.props.args.sound}
              onPressPlay={(audioUrl) => this.emit('onPressPlay', audioUrl)}
            />
          )}
        />
      </Page>
    );
  }
}
