/*
 * Draws the same courses in three ways, chosen by `sourceDisplay`: `singleLine` gives a carousel
 * of CourseSlide, `2MultiLines` a grid of CourseTile, and anything else, including no value, a
 * list of CourseRow. The carousel lies directly on the page, while the other two share a box.
 * Presses on an item go to `onPressItem` in each of them.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '../../basic/Button';
import { TagLine } from '../../lessons/TagLine';
import { CardCarousel } from '../CardCarousel';
import { CardGrid } from '../CardGrid';
import { CardHeader } from '../CardHeader';
import { CardPicture } from '../CardPicture';
import type { CardItem, CardViewProps } from '../CardRecord';
import { cardStyles, GAP, ROW_GAP } from '../cardLayout';
import { CourseSlide } from './CourseSlide';

type ItemProps = Pick<CardViewProps, 'onPressItem'> & { item: CardItem };

/**
 * The picture's height follows the column, rounded down to a whole number: a width of 150 gives
 * 88. It uses `longImage`, unlike the row and the slide, which use `image`.
 */
function CourseTile({ item, width, onPressItem }: ItemProps & { width: number }) {
  return (
    <Button accessibilityLabel={item.title} onPress={() => onPressItem?.(item)}>
      <CardPicture
        isStretched
        address={item.longImage}
        width={width}
        height={Math.floor(width / 1.7)}
        radius={12}
        mask={item.mask}
      />
      <Text numberOfLines={1} style={[cardStyles.title, styles.tileTitle]}>
        {item.title}
      </Text>
    </Button>
  );
}

/**
 * The picture keeps its 80 by 80 and the texts take the width that is left, centred against it.
 */
function CourseRow({ item, onPressItem }: ItemProps) {
  return (
    <Button accessibilityLabel={item.title} style={styles.row} onPress={() => onPressItem?.(item)}>
      <CardPicture address={item.image} width={80} height={80} radius={10} mask={item.mask} />
      <View style={styles.rowTexts}>
        <Text noFit numberOfLines={1} style={cardStyles.boldTitle}>
          {item.title}
        </Text>
        <Text noFit numberOfLines={1} style={[cardStyles.detail, styles.userName]}>
          {item.userName}
        </Text>
        <TagLine tags={item.tags} />
      </View>
    </Button>
  );
}

/** Courses: to leaf through, as wide tiles in two columns, or one below the other. */
export function CourseCard({ card, onPressItem, onPressMore }: CardViewProps) {
  const { sourceDisplay } = card;
  const items = card.ceil ?? [];
  // `slideWidth` is the distance from one slide to the next: CourseSlide's 280 plus its left
  // margin of 15 make 295. The height of 220 leaves 10 beyond the slide's 210.
  if (sourceDisplay === 'singleLine') {
    return (
      <View style={cardStyles.card}>
        <CardHeader card={card} onPressMore={onPressMore} />
        <CardCarousel
          items={items}
          height={G_PD_WIDTH(220)}
          slideWidth={G_PD_WIDTH(295)}
          renderItem={(item) => <CourseSlide item={item} onPressItem={onPressItem} />}
        />
      </View>
    );
  }
  // Rows are keyed by their place, so two courses with the same title don't clash.
  return (
    <View style={cardStyles.box}>
      <CardHeader isBoxed card={card} onPressMore={onPressMore} />
      {sourceDisplay === '2MultiLines' ? (
        <CardGrid
          items={items}
          columns={2}
          renderItem={(item, width) => <CourseTile item={item} width={width} onPressItem={onPressItem} />}
        />
      ) : (
        items.map((item, index) => <CourseRow key={index} item={item} onPressItem={onPressItem} />)
      )}
    </View>
  );
}

/**
 * Every row brings its own bottom margin, the last one too, which keeps it off the box's lower
 * edge. Three rows thus take 3 × (80 + 20) = 300 below the header.
 */
const styles = StyleSheet.create({
  tileTitle: { marginTop: 8 },
  row: { flexDirection: 'row', height: 80, marginHorizontal: GAP, marginBottom: ROW_GAP },
  rowTexts: { flex: 1, justifyContent: 'center', marginLeft: 12 },
  userName: { marginTop: 3, marginBottom: 6 },
});
