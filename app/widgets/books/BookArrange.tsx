/*
 * Gets its grid from plain flex wrapping: the container is made just wide enough for `columnCount`
 * cells, so the next one moves to the row below.
 */
import { Fragment, memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { ScrollRow } from '../lists/ScrollRow';

interface BookArrangeProps<Item> {
  data?: Item[];
  /**
   * The result should measure `itemWidth` by `itemHeight`, since the cells get no size of their
   * own here.
   */
  renderItem: (info: { item: Item; index: number }) => ReactNode;
  columnCount?: number;
  itemWidth?: number;
  itemHeight?: number;
  hMargin?: number;
  vMargin?: number;
}

function Arrange<Item>(props: BookArrangeProps<Item>) {
  const {
    data = [],
    renderItem,
    columnCount = 5,
    itemWidth = 100,
    itemHeight = 120,
    hMargin = 10,
    vMargin = 8,
  } = props;
  // Both sizes count the gaps and the outer padding: by default 5 × 100 + 6 × 10 = 560 wide and 2
  // × 120 + 3 × 8 = 264 high. Index 5 then starts the second row, and more than 2 × `columnCount`
  // items would run past the fixed height.
  return (
    <ScrollRow directionalLockEnabled bounces={false} scrollEventThrottle={16}>
      <View
        style={{
          flexDirection: 'row',
          flexWrap: 'wrap',
          alignContent: 'flex-start',
          width: itemWidth * columnCount + hMargin * (columnCount + 1),
          height: 2 * itemHeight + 3 * vMargin,
          columnGap: hMargin,
          rowGap: vMargin,
          paddingHorizontal: hMargin,
          paddingVertical: vMargin,
        }}
      >
        {data.map((item, index) => (
          <Fragment key={index}>{renderItem({ item, index })}</Fragment>
        ))}
      </View>
    </ScrollRow>
  );
}

/** Two rows of items that scroll sideways together. */
export const BookArrange = memo(Arrange) as typeof Arrange;
