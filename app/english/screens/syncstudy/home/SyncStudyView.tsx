/*
 * Draws the subject tabs and, in each, the lesson's report or the reason why there is none: still
 * loading, failed, or no textbook chosen. The controller feeds it through refreshData, and
 * renderLesson turns the state of a tab into what is seen. Presses leave as events that carry the
 * textbook or the words, so the controller needn't look up which tab was open.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import type { CodedTab, ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import type { SyncTextBookEntity } from '../../../records/SyncTextBookEntity';
import type { WordEntity } from '../../../records/WordEntity';
import { SyncStudyReportContent } from '../SyncStudyReportContent';
import type { CurrentLesson } from './SyncStudyController';

/**
 * The events for history, reciting and test carry the whole textbook, as the controller takes
 * different ids from it.
 */
interface SyncStudyEvents {
  onBackPress: [];
  onPressHistoryDetail: [textbook: SyncTextBookEntity];
  onPressReciteDetail: [textbook: SyncTextBookEntity];
  onPressTestDetail: [textbook: SyncTextBookEntity];
  onPressReStudy: [words: WordEntity[]];
}

export class SyncStudyView extends TabsPageView<object, SyncStudyEvents, TabsState<CodedTab, CurrentLesson>> {
  /**
   * PagedTabs calls this through the controller; setting the state is what draws the tabs anew.
   */
  refreshData(shown: ShownTabs<CodedTab, CurrentLesson>): void {
    this.setState({ shown });
  }

  private renderLesson({ paged, onPressReload }: TabListProps<CurrentLesson>): ReactNode {
    // The controller loads one row at most, so the first is the lesson, or undefined without a
    // textbook or an answer.
    const [lesson] = paged.rows;
    // Has to be asked before the missing lesson: a failed tab without rows would otherwise show
    // the loading cover and offer no reload.
    if (paged.status === 'failed') return <GroupNetErrorView onReloadPress={onPressReload} />;
    // Without a row only 'ready' means that the answer has come and named no textbook. In any
    // other state it is too early to say so.
    if (!lesson) return paged.status === 'ready' ? <Empty text="还没有选择同步学习的教材哦" /> : <LoadingCover />;
    const { textbook, report } = lesson;
    return (
      <SyncStudyReportContent
        bookEntity={textbook}
        reportEntity={report}
        onPressHistoryDetail={() => this.emit('onPressHistoryDetail', textbook)}
        onPressReciteDetail={() => this.emit('onPressReciteDetail', textbook)}
        onPressTestDetail={() => this.emit('onPressTestDetail', textbook)}
        onPressReStudy={() => this.emit('onPressReStudy', report.words)}
      />
    );
  }

  override renderChildren(): ReactNode {
    return (
      <View style={styles.page}>
        <PagedTabView
          {...this.tabs}
          tabbarProps={{
            style: { height: 45 },
            renderLeftView: () => (
              <Button accessibilityLabel="返回" style={styles.back} onPress={() => this.emit('onBackPress')}>
                <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.backPicture} />
              </Button>
            ),
          }}
          renderPage={({ list }) => this.renderLesson(list)}
        />
      </View>
    );
  }
}

/**
 * The arrow is drawn 8 by 16 but can be pressed in a field of 44 by 44. The padding at the top
 * keeps the tabs below the status bar.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.COLOR_BG },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  backPicture: { width: 8, height: 16 },
});
