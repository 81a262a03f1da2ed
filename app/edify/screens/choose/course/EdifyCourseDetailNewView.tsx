/*
 * Draws the plan tab of an official course: a heading with a help button and, below it, one card
 * for each resource. The base view calls renderOwnTab with the loaded course, and that maps the
 * resources through renderResource. Presses leave as events, with the resource where one is meant,
 * and the controller decides which page or explanation follows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { PageScrollView } from '@/widgets/tabs/tabPages';
import type { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import type { OfficialCourse } from '../../../records/OfficialCourse';
import { OfficialCourseView } from './OfficialCourseView';

/**
 * flex weighs the columns of a row against each other. With 1.4, 1 and 1 the first takes 1.4 /
 * 3.4, about 41% of the width, and the others about 29% each.
 */
const Column = ({ title, value, flex = 1 }: { title: string; value: string | number; flex?: number }) => (
  <View style={[styles.column, { flex }]}>
    <Text style={ViewProps.TEXT_SMALL}>{title}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

export class EdifyCourseDetailNewView extends OfficialCourseView {
  /**
   * An arrow field keeps `this` bound when the method is handed to map. The uid serves as React
   * key, so it has to differ between the resources of a course. The joined mark goes by this one
   * resource's courseId, while findJoined in the controller asks the same of all of them: a card
   * can carry the mark while the page still offers joining.
   */
  private readonly renderResource = (resource: EdifyCoursePlanModel): ReactNode => (
    <Card key={resource.uid} isPadded>
      <View style={styles.title}>
        <Text noFit style={styles.time}>
          {resource.startTime}
        </Text>
        <Text numberOfLines={1} style={styles.name}>
          {resource.name}
        </Text>
        {Number(resource.courseId) > 0 && (
          <Text noFit style={styles.joined}>
            已加入
          </Text>
        )}
      </View>
      <View style={styles.columns}>
        <Column flex={1.4} title="播放算法" value={resource.getName()} />
        <Column title={resource.getLessonMode()} value={resource.lessonModeDesc} />
        <Column title="预计天数" value={resource.planDays} />
      </View>
      <Button
        accessibilityLabel={`${resource.name} 查看排课详情`}
        style={styles.link}
        onPress={() => this.emit('onPressPLanDetail', resource)}
      >
        <Text style={styles.linkText}>(查看排课详情)</Text>
      </Button>
    </Card>
  );

  /**
   * Runs once the course is loaded, so resources can be read directly. Without resources the
   * banner stands alone.
   */
  protected override renderOwnTab({ resources }: OfficialCourse): ReactNode {
    return (
      <PageScrollView contentContainerStyle={styles.page}>
        <View style={styles.banner}>
          <Text style={ViewProps.TEXT_HEADING}>推荐排课计划</Text>
          <Button accessibilityLabel="推荐排课计划说明" hitSlop={10} onPress={() => this.emit('onPressPLanTips')}>
            <ImageView source={G_IMAGE('icon_about.png')} style={styles.about} />
          </Button>
        </View>
        {resources.map(this.renderResource)}
      </PageScrollView>
    );
  }
}

/**
 * overflow: 'hidden' on time is what makes iOS clip the text's background to the rounded corners.
 * column sets no flex, since Column adds it inline.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: ViewProps.SPACE },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingTop: ViewProps.SPACE,
    paddingLeft: ViewProps.SPACE,
  },
  about: { width: 16, height: 16 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  time: {
    paddingHorizontal: 8,
    borderRadius: 10,
    fontSize: 13,
    lineHeight: 20,
    color: '#FFF',
    backgroundColor: ViewProps.COLOR_MAIN,
    overflow: 'hidden',
  },
  name: { ...ViewProps.TEXT_TITLE, flex: 1 },
  joined: { ...ViewProps.TEXT_SMALL, color: ViewProps.COLOR_MAIN },
  columns: { flexDirection: 'row', marginTop: 12 },
  column: { alignItems: 'center', gap: 4 },
  value: { ...ViewProps.TEXT_BODY, textAlign: 'center' },
  link: { alignSelf: 'center', marginTop: 10, paddingHorizontal: 10 },
  linkText: { ...ViewProps.TEXT_NOTE, textDecorationLine: 'underline', color: ViewProps.COLOR_MAIN },
});
