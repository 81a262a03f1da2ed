/*
 * Lists the kinds of collected information under a notice, one card per group. The content comes
 * from the constant INFORMATION_TYPES, so the page has no loading state. A pressed row emits a
 * jump to the detail page with its type as the parameter.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { INFORMATION_TYPES } from './informationTypes';

/**
 * The empty string in the middle becomes a blank line between the two paragraphs once they are
 * joined.
 */
const NOTICE = [
  'Velko将全力保护你的个人信息安全，并保障你的个人信息处理中的权益。你可以按照信息类型查询Velko对你个人信息的收集、处理情况。并对个人信息进行便携的管理。',
  '',
  '以下只统计2025年2月之后更新的Velko客户端（版本为v3.0.7）所收集的信息。你使用旧版本Velko期间的信息情况，Velko无法完整统计到。',
].join('\n');

/** Every kind of personal information that the app collects. */
export class SettingCollectionInfoListView extends BasePageView<object, { onJump: [jump: PageJump] }> {
  override hasIPhoneXBottom = true;
  override navBarOptions = ViewProps.NAVBAR_STYLE('个人信息收集列表');

  /**
   * Group titles and types also serve as React keys, so a title must be unique in the list and a
   * type unique within its group.
   */
  override renderChildren(): ReactNode {
    return (
      <Page>
        <Text style={styles.notice}>{NOTICE}</Text>
        {INFORMATION_TYPES.map(({ title, types }) => (
          <Fragment key={title}>
            <SectionTitle title={title} />
            <Card>
              {types.map(({ type, name }) => (
                <Row
                  key={type}
                  title={name}
                  onPress={() => this.emit('onJump', { code: 'SettingCollectionDetail', params: { type } })}
                />
              ))}
            </Card>
          </Fragment>
        ))}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  notice: { ...ViewProps.TEXT_NOTE, marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE },
});
