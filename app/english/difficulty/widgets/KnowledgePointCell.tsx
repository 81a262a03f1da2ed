/*
 * Draws a library point as a row that is either opened or ticked. Whether isSelected is passed
 * decides between a plain button with an arrow and a check button with a tick image. Both wrap the
 * same PointBox, which holds the title, a line of text and the badges.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { ImageView } from '@/widgets/basic/ImageView';
import type { KnowledgePointEntity } from '../records/KnowledgePointEntity';
import { PointBadges } from './PointBadges';

interface KnowledgePointCellProps {
  point: KnowledgePointEntity;
  /** With it the point can be chosen. */
  isSelected?: boolean;
  onPress: () => void;
}

interface PointBoxProps {
  title: string;
  line: string;
  point: KnowledgePointEntity;
  /**
   * Placed to the right of the texts, such as the arrow.
   */
  children?: ReactNode;
}

/** What stands in the white box of a point. */
export const PointBox = ({ title, line, point, children }: PointBoxProps) => (
  <View style={styles.box}>
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={2} style={ViewProps.TEXT_NOTE}>
        {line}
      </Text>
      <PointBadges point={point} />
    </View>
    {children}
  </View>
);

export const PointArrow = () => <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />;

/**
 * Sources A and B give "来源:A,B", then four spaces and the date of creation. Without sources
 * nothing stands after the colon.
 */
const describeSource = ({ sources, created }: KnowledgePointEntity): string =>
  `来源:${sources.map(({ name }) => name).join(',')}    ${formatDateString(created, 'yyyy年mm月dd日')}`;

/** A point of the library, to open or to choose. */
export function KnowledgePointCell({ point, isSelected, onPress }: KnowledgePointCellProps) {
  // Built once for both kinds of row; the arrow appears just where a press opens the point.
  const box = (
    <PointBox title={point.name} line={describeSource(point)} point={point}>
      {isSelected === undefined && <PointArrow />}
    </PointBox>
  );
  // Compared with undefined because false has its own meaning: the point can be chosen but isn't.
  // A test for a falsy value would turn unticked rows into rows that open.
  if (isSelected === undefined) {
    return (
      <Button style={styles.row} onPress={onPress}>
        {box}
      </Button>
    );
  }
  // The check button is labelled with the point's name, as the tick image carries no label.
  return (
    <CheckButton isChecked={isSelected} accessibilityLabel={point.name} style={styles.row} onPress={onPress}>
      <ImageView
        source={G_IMAGE(isSelected ? 'group_punch_yellow.png' : 'book_push_unselect.png')}
        style={styles.check}
      />
      {box}
    </CheckButton>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: ViewProps.SPACE,
    marginHorizontal: ViewProps.SPACE,
  },
  check: { width: 20, height: 20 },
  box: {
    flex: 1,
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: ViewProps.SPACE,
    borderRadius: 16,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: ViewProps.FONT_COLOR_9 },
  arrow: { width: 12, height: 12 },
});
