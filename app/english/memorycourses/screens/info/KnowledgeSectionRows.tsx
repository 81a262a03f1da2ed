/*
 * Draws one section of a course's knowledge: a heading with the total, the points at hand as
 * chips, and a button to the page with all of them when there are many.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { KnowledgeChips } from '../../widgets/KnowledgeChips';
import type { KnowledgeSection } from './courseKnowledge';

/** With more of them there is a page for all. */
const FEW_POINTS = 10;

/**
 * The button goes by the points at hand and not by the count in the heading: 10 points have none,
 * 11 have one. Where it leads is left to onPressAll.
 */
export const KnowledgeSectionRows = ({
  section,
  onPressAll,
}: {
  section: KnowledgeSection;
  onPressAll: () => void;
}) => (
  <View>
    <GroupHeader title={`${section.name}（共${section.count}个）`} textStyle={styles.title} style={styles.header} />
    <KnowledgeChips points={section.points} />
    {section.points.length > FEW_POINTS && (
      <Button accessibilityLabel={`查看全部${section.name}`} style={styles.all} onPress={onPressAll}>
        <Text style={ViewProps.TEXT_NOTE}>查看全部</Text>
        <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
      </Button>
    )}
  </View>
);

const styles = StyleSheet.create({
  header: { marginTop: 6, paddingHorizontal: ViewProps.SPACE, backgroundColor: 'transparent' },
  title: { fontWeight: 'bold' },
  all: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  arrow: { width: 8, height: 11 },
});
