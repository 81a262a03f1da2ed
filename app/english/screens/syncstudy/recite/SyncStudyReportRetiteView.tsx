/*
 * Shows how a lesson was recited: its text in two colours, the overall figures, and the wrong
 * words to study again. The report's errorWords are used twice, by markErrors to cut the text and
 * by the card below, whose button sends the same list to the controller.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { SyncBookReportEntity } from '../../../records/SyncBookReportEntity';
import type { WordEntity } from '../../../records/WordEntity';
import { MemoryDataCell } from '../../../widgets/MemoryDataCell';
import { NO_REPORT } from '../lessonReport';
import { WordPills } from '../WordPills';
import { markErrors } from './markErrors';

export class SyncStudyReportRetiteView extends ValuePageView<
  SyncBookReportEntity,
  { title: string },
  { onPressReStudy: [words: WordEntity[]] }
> {
  /**
   * Worked out once, when the view is made, so the title has to be among the args by then.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title, null, null, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;

  private renderLesson({ content, errorWords }: SyncBookReportEntity): ReactNode {
    const parts = markErrors(
      content,
      errorWords.map(({ word }) => word),
    );
    // The parts are nested in one Text so that they flow as a paragraph. They are keyed by index,
    // since the same word can come more than once.
    return (
      <Card isPadded>
        <GroupHeader title="课文背诵概况" />
        <Text style={styles.text}>
          {parts.map(({ text, isWrong }, index) => (
            <Text key={index} style={isWrong ? styles.wrong : styles.right}>
              {text}
            </Text>
          ))}
        </Text>
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    // Until a report has come a blank entity takes its place, so the fields below can be read
    // without checks.
    const { value: report = new SyncBookReportEntity() } = this.state;
    const { profileReport, errorWords } = report;
    // The wrong words don't hang on isEmpty: their card is shown whenever there is at least one.
    return (
      <Page {...this.loading}>
        {report.isEmpty ? (
          <Empty text={NO_REPORT} />
        ) : (
          <>
            {this.renderLesson(report)}
            <MemoryDataCell entity={profileReport} title={profileReport.title} />
          </>
        )}
        {errorWords.length > 0 && (
          <WordPills
            title={`错误词汇 (${errorWords.length}个)`}
            words={errorWords}
            onPressStudy={() => this.emit('onPressReStudy', errorWords)}
          />
        )}
      </Page>
    );
  }
}

/**
 * All three share size and line height, so a wrong word differs from its neighbours in colour
 * alone.
 */
const styles = StyleSheet.create({
  text: { fontSize: 15, lineHeight: 22.5 },
  right: { fontSize: 15, lineHeight: 22.5, color: '#66CC52' },
  wrong: { fontSize: 15, lineHeight: 22.5, color: '#FF7040' },
});
