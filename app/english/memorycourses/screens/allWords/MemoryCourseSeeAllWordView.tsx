/*
 * Draws the loaded knowledge points as chips under a heading with their total. The argument
 * isSeeLearned words both the navigation title and that heading.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { KnowledgeChips } from '../../widgets/KnowledgeChips';
import type { Knowledge } from './MemoryCourseSeeAllWordController';

export class MemoryCourseSeeAllWordView extends ValuePageView<Knowledge, { isSeeLearned: boolean }> {
  /**
   * Worked out once, when the view is made, so the base constructor must have set the props by
   * then.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.isSeeLearned ? '全部已学知识' : '课程内全部知识');

  override renderChildren(): ReactNode {
    // Before the first load there is no value: the heading then counts 0 and the chips get an
    // empty list.
    const { value: { points, count } = { points: [], count: 0 } } = this.state;
    const name = this.props.args.isSeeLearned ? '已学知识' : '全部知识';
    return (
      <Page {...this.loading}>
        <GroupHeader title={`${name}(${count}个)`} textStyle={styles.title} style={styles.header} />
        <KnowledgeChips points={points} />
        <NoMoreFooter text="没有更多了..." />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  header: { marginTop: 6, paddingHorizontal: ViewProps.SPACE, backgroundColor: 'transparent' },
  title: { fontWeight: 'bold' },
});
