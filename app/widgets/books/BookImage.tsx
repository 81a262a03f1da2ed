/*
 * Stacks a cover, its page edge, labels and tick mark in one box, and wraps that box in a button
 * if `onPress` is given. The tick is kept in local state, which starts from the props and is taken
 * from them again when `isEdit` changes. A tap in selection mode flips that state and reports the
 * new value, while a tap outside it goes to `onPress`. What hangs at the right side is shifted by
 * the page edge's width, so that it lines up with the cover and not with the box.
 */
import { memo, type ReactNode, useState } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import type { MaskEntry } from './BookRecord';
import { Mask } from './Mask';

interface BookImageProps {
  img?: ImageSourcePropType;
  imageWidth: number;
  imageHeight: number;
  /** Draws the page edge; the widget is then `shadowMargin` wider than the cover. */
  pageShadow?: boolean;
  /**
   * Needed in selection mode too: without it the widget is a plain view and can't be ticked,
   * though the tick mark is still drawn.
   */
  onPress?: () => void;
  /** Taps tick and untick the book. */
  isEdit?: boolean;
  /** Whether the book is ticked when it shows in selection mode. */
  isSelected?: boolean;
  /**
   * Gets the state after the tap, so true means that the book has just been ticked.
   */
  onSelectItem?: (isSelected: boolean) => void;
  isSerial?: boolean;
  isSerialFont?: number;
  /** The label at the bottom left. */
  describe?: string;
  mask?: MaskEntry[];
  /** Keeps the decoded cover in memory, for lists that show it again and again. */
  useCachedImage?: boolean;
  style?: StyleProp<ViewStyle>;
  /** What the book is called, for those who can't see the cover. */
  accessibilityLabel?: string;
  /**
   * Drawn last, above everything else in the box.
   */
  children?: ReactNode;
}

/** The width of the page edge that peeks out beside a cover. */
const shadowMargin = G_PD_WIDTH(5);
/**
 * How much shorter the page edge is than the cover, at the top and again at the bottom.
 */
const PAGE_INSET = G_PD_WIDTH(10);
const TICK_SIZE = G_PD_WIDTH(22);
/**
 * The two radii are also handed to `Mask`, so that a corner tag follows the rounding of the cover
 * under it.
 */
const SPINE_RADIUS = 3;
const EDGE_RADIUS = 8;

function SerialLabel({ imageWidth, right, fontSize }: { imageWidth: number; right: number; fontSize: number }) {
  // The label scales with the cover: a width of 100 gives 42, and 42 / 2.4 = 17.5 gives a height
  // of 17. The font size doesn't follow and has to be chosen by the caller.
  const width = Math.floor(imageWidth * 0.42);
  return (
    <View style={[styles.serial, { width, height: Math.floor(width / 2.4), right }]}>
      <Text noFit numberOfLines={1} style={{ fontSize, color: ViewProps.FONT_COLOR_1 }}>
        系列绘本
      </Text>
    </View>
  );
}

function BookCover(props: BookImageProps) {
  const { img, imageWidth, imageHeight, pageShadow = true, onPress, isEdit = false, isSelected = false } = props;
  const { isSerial = false, isSerialFont = 9, describe, mask, useCachedImage = true, accessibilityLabel } = props;
  // `isEdit` is stored beside the tick to notice when the mode changes.
  const [selection, setSelection] = useState({ isEdit, isSelected });
  // Setting state while drawing makes React draw again at once, before the old tick is seen. The
  // condition stops the loop, as both values are equal on the second pass. A change of
  // `isSelected` alone is not picked up, so taps made during selection are not overwritten by the
  // parent.
  if (selection.isEdit !== isEdit) setSelection({ isEdit, isSelected });

  const pageWidth = pageShadow ? shadowMargin : 0;
  const boxStyle = [{ width: imageWidth + pageWidth, height: imageHeight }, props.style];
  // Order matters, as later elements cover earlier ones. The page edge comes first and is twice
  // `shadowMargin` wide: with a margin of 5 and a cover of 100 it spans 95 to 105, so half of it
  // hides behind the cover and fills the gap at the rounded corners.
  const content = (
    <>
      {pageShadow && <View style={[styles.page, { height: imageHeight - 2 * PAGE_INSET }]} />}
      <Image
        source={img as { uri: string }}
        contentFit="cover"
        cachePolicy={useCachedImage ? 'memory-disk' : 'disk'}
        style={[styles.cover, { width: imageWidth, height: imageHeight }]}
      />
      {isSerial && <SerialLabel imageWidth={imageWidth} right={pageWidth} fontSize={isSerialFont} />}
      {describe ? (
        <View style={[styles.describe, { maxWidth: imageWidth - 10 }]}>
          <Text noFit numberOfLines={1} style={styles.describeText}>
            {describe}
          </Text>
        </View>
      ) : null}
      {mask?.map((entry, index) => (
        <Mask
          key={index}
          mask={entry}
          right={pageWidth}
          borderTopLeftRadius={SPINE_RADIUS}
          borderTopRightRadius={EDGE_RADIUS}
          borderBottomLeftRadius={SPINE_RADIUS}
          borderBottomRightRadius={EDGE_RADIUS}
        />
      ))}
      {isEdit && (
        <Image
          source={G_IMAGE(selection.isSelected ? 'book_isSelect.png' : 'book_unSelect.png') as number}
          style={[styles.tick, { right: pageWidth + 8 }]}
        />
      )}
      {props.children}
    </>
  );
  if (!onPress) return <View style={boxStyle}>{content}</View>;

  // The state and the callback both use the value of the current drawing, so they report the same
  // result.
  const toggle = () => {
    setSelection({ isEdit, isSelected: !selection.isSelected });
    props.onSelectItem?.(!selection.isSelected);
  };
  // `onPress` is not called in selection mode. Double click prevention is switched off there, so a
  // tick can be taken back right away.
  return (
    <Button
      accessibilityLabel={accessibilityLabel}
      accessibilityState={isEdit ? { selected: selection.isSelected } : undefined}
      style={boxStyle}
      preventDoubleClick={!isEdit}
      onPress={isEdit ? toggle : onPress}
    >
      {content}
    </Button>
  );
}

/** A cover drawn as a book: a page edge at the right, corner tags, and a tick mark in selection mode. */
export const BookImage = Object.assign(memo(BookCover), { shadowMargin });

const styles = StyleSheet.create({
  page: {
    position: 'absolute',
    top: PAGE_INSET,
    right: 0,
    width: 2 * shadowMargin,
    borderTopRightRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: '#E6EBF0',
  },
  cover: {
    borderTopLeftRadius: SPINE_RADIUS,
    borderBottomLeftRadius: SPINE_RADIUS,
    borderTopRightRadius: EDGE_RADIUS,
    borderBottomRightRadius: EDGE_RADIUS,
    overflow: 'hidden',
    backgroundColor: '#F2F6FA',
  },
  serial: {
    position: 'absolute',
    top: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: 5,
    borderBottomLeftRadius: 5,
    backgroundColor: ViewProps.FONT_COLOR_4,
  },
  describe: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderTopRightRadius: 5,
    borderBottomLeftRadius: 5,
    backgroundColor: 'rgba(77,77,77,0.5)',
  },
  describeText: { fontSize: 10, color: ViewProps.FONT_COLOR_3 },
  tick: { position: 'absolute', top: 6, width: TICK_SIZE, height: TICK_SIZE },
});
