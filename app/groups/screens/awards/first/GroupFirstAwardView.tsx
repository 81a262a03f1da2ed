/*
 * Draws the page of the first award from one record: its period on top, then a picture, the
 * courses that bring the award, and the progress with the awards themselves. Nothing but the frame
 * and its loading state is drawn until the record is there. Presses on awards and courses are
 * emitted with the item concerned, and the controller acts on them. After a claim the page is
 * drawn again from the adjusted record.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { ScrollRow } from '@/widgets/lists/ScrollRow';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { AwardEntity } from '../../../records/AwardEntity';
import type { FirstAwardCourse, FirstAwardEntity } from '../../../records/FirstAwardEntity';
import { AwardCell } from '../../../widgets/AwardCell';
import { Tips } from '../../../widgets/Tips';
import { AwardProgressRow } from '../AwardProgressRow';
import { CourseTile } from './CourseTile';

/**
 * Each event carries the record that was pressed, so the controller needs no index into the lists.
 */
interface FirstAwardEvents {
  onPressAward: [award: AwardEntity];
  onPressAwardImage: [award: AwardEntity];
  onPressCourse: [course: FirstAwardCourse];
}

/** Which courses bring the award, and how far the child is. */
export class GroupFirstAwardView extends ValuePageView<FirstAwardEntity, object, FirstAwardEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('首次奖励', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;

  /**
   * The courses stand in a row that scrolls sideways. Three tiles fit the card's width, and a
   * fourth is reached by scrolling.
   */
  private renderCourses({ courses }: FirstAwardEntity): ReactNode {
    return (
      <Card>
        <SectionTitle hasBar title="首次奖励相关课程" />
        <Text style={styles.note}>首次奖励限领1次，加入该组课程中任意一个即可。</Text>
        <ScrollRow contentContainerStyle={styles.courses}>
          {courses.map((course, index) => (
            <CourseTile key={index} course={course} onPress={() => this.emit('onPressCourse', course)} />
          ))}
        </ScrollRow>
      </Card>
    );
  }

  /**
   * One progress row serves all the awards below it, because the days are counted for the record
   * as a whole and not for each award. Its text and its bar are both taken from that record, so
   * they change together.
   */
  private renderAwards(award: FirstAwardEntity): ReactNode {
    return (
      <Card>
        <SectionTitle hasBar title="任务奖励" />
        <Text style={styles.note}>加入多个相同首次奖励的课程时，以打卡进度最快的课程为准</Text>
        <AwardProgressRow title="奖励期打卡天数" text={award.getProgressText()} progress={award.getProgress()} />
        <View style={styles.awards}>
          <Text style={ViewProps.TEXT_TITLE}>首次奖励</Text>
          {award.awards.map((item, index) => (
            <AwardCell
              key={index}
              award={item}
              onPress={(pressed) => this.emit('onPressAward', pressed)}
              onPressAwardImage={(pressed) => this.emit('onPressAwardImage', pressed)}
            />
          ))}
        </View>
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    const { value } = this.state;
    // Shown above the scrolling part, so it stays in place while the rest moves. A condition with
    // null is used since an empty text must not be left as a child of the page, where React Native
    // takes text only inside a text element.
    const duration = value?.getGetAwardDuration();
    // Two colours make a gradient, a single one is used for both ends and gives an even ground,
    // and without any the ground is white. The second default reads the first, so their order
    // matters.
    const [from = '#fff', to = from] = value?.bgGradient ?? [];
    return (
      <Page isFixed {...this.loading}>
        {duration ? <Tips tips={duration} /> : null}
        {value && (
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
            <ImageView resizeMode="cover" source={G_URI_IMAGE(value.headImageUrl)} style={styles.picture} />
            <LinearGradient colors={[from, to]} style={styles.ground}>
              {this.renderCourses(value)}
              {this.renderAwards(value)}
            </LinearGradient>
          </ScrollView>
        )}
      </Page>
    );
  }
}

/**
 * Both content and ground grow, so the gradient reaches the bottom of the page even when the cards
 * are short. The space at the end of the ground includes the device's own margin.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  picture: { width: '100%', height: G_PD_WIDTH(280), backgroundColor: ViewProps.COLOR_BG_LABEL },
  ground: { flexGrow: 1, paddingBottom: ViewProps.SPACE + G_IOS_IPHONEX_MARGIN_BOTTOM },
  note: { ...ViewProps.TEXT_NOTE, marginTop: 10, paddingHorizontal: ViewProps.SPACE },
  courses: { padding: ViewProps.SPACE, gap: ViewProps.SPACE },
  awards: { padding: ViewProps.SPACE },
});
